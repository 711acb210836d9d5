import {TestIDType} from '@/foundation/theme/constants';
import {SingleChoiceFilterButton} from '@/widgets/filters/choiceFilterButtons';
import {FilterButton} from '@/widgets/filters/FilterButton';
import {radioList, tickList} from '@/widgets/filters/tickList';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import type {JobSearchFilters} from './jobSearch';

export interface JobChipProps {
  filters: JobSearchFilters;
  disabled: boolean;
  onApplyFilter: (change: Partial<JobSearchFilters>) => void;
}

const paymentTerms = [
  {text: 'All', value: undefined},
  {text: 'Hourly', value: 'hrly'},
  {text: 'Fixed Price', value: 'fixed'},
] as const;

export const PaymentTermsFilterButton = ({filters, disabled, onApplyFilter}: JobChipProps) => (
  <SingleChoiceFilterButton
    title="Payment Term"
    sheetTitle="Payment Terms"
    sheetHeight={400}
    rows={paymentTerms}
    value={filters.paymentTermFilters.filter}
    onChange={(filter) => onApplyFilter({paymentTermFilters: {filter}})}
    disabled={disabled}
    testID={TestIDType.Action + 'PaymentTerm'}
  />
);

const employerSpends = [
  {text: 'Any Amount', value: undefined},
  {text: 'Minimum $500', value: '500'},
  {text: 'Minimum $1,000', value: '1000'},
  {text: 'Minimum $5,000', value: '5000'},
  {text: 'Minimum $50,000', value: '50000'},
];
const quoteCounts = [
  {text: 'Any', value: undefined},
  {text: 'Below 10', value: '10'},
  {text: 'Below 20', value: '20'},
  {text: 'Below 30', value: '30'},
  {text: 'Below 50', value: '50'},
];
const showOnly = [
  {text: 'Featured Jobs', value: 'featured'},
  {text: 'Jobs from Verified Employers', value: 'verified'},
  {text: 'Already applied', value: 'applyto'},
  {text: 'Not Viewed', value: 'notviewed'},
];

export function MoreFilterButton({filters, disabled, onApplyFilter}: JobChipProps) {
  const openFilter = useFilterSheet();
  const {minspend, maxquotes, show = []} = filters.moreFilters;

  function open() {
    const spend = radioList(employerSpends, minspend, 'Employer Spend');
    const quotes = radioList(quoteCounts, maxquotes, 'Quotes Received');
    const flags = tickList(showOnly, show, 'Show Only');
    openFilter({
      title: 'More Filters',
      options: [spend.option, quotes.option, flags.option],
      onApply: () =>
        onApplyFilter({
          moreFilters: {minspend: spend.readChosen(), maxquotes: quotes.readChosen(), show: flags.readTicked()},
        }),
      onClear: () => onApplyFilter({moreFilters: {}}),
    });
  }

  const count = [minspend, maxquotes, show.length].filter(Boolean).length;
  return (
    <FilterButton
      title="More Filters"
      isSelected={count > 0}
      badgeCount={count}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'More'}
    />
  );
}
