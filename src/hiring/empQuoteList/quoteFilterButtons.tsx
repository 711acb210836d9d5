import {MultiChoiceFilterButton} from '@/widgets/filters/choiceFilterButtons';
import {FilterButton} from '@/widgets/filters/FilterButton';
import type {SingleOption} from '@/widgets/filters/filterOptions';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import {TestIDType} from '@/foundation/theme/constants';
import type {QuoteListQuery} from './quoteQuery';

export interface QuoteChipProps {
  filters: QuoteListQuery;
  onApplyFilter: (change: Partial<QuoteListQuery>) => void;
}

export interface TopSkill {
  Key: string;
  Value: number | string;
}

export const SkillsFilterButton = ({topSkills, ...chip}: QuoteChipProps & {topSkills: readonly TopSkill[]}) => (
  <MultiSelectFilterButton
    {...chip}
    title="Skills"
    sheetHeight={405}
    field="skills"
    rows={topSkills.map(({Key, Value}) => ({text: Key, value: Value}))}
    disabled={!topSkills.length}
  />
);

export const PaymentTermsFilterButton = (chip: QuoteChipProps) => (
  <MultiSelectFilterButton
    {...chip}
    title="Payment Terms"
    sheetHeight={400}
    field="paymentTerms"
    rows={[
      {text: 'Fixed Price (Milestones)', value: 'FixedCost'},
      {text: 'Hourly (Time Tracked)', value: 'Hourly'},
      {text: 'Task Based', value: 'CustomContract'},
      {text: 'Placeholder', value: 'PlaceHolder'},
      {text: 'Recurring', value: 'RecurringPayment'},
    ]}
  />
);

export const HiringStatusFilterButton = (chip: QuoteChipProps) => (
  <MultiSelectFilterButton
    {...chip}
    title="Hiring Status"
    sheetHeight={353}
    testID="Status"
    field="hiringStates"
    rows={[
      {text: 'Previously Hired', value: 'PreviouslyHired'},
      {text: 'Never Hired', value: 'NeverHired'},
      {text: 'Contacted', value: 'Contacted'},
      {text: 'Invited', value: 'Invited'},
    ]}
  />
);

interface MultiSelectProps extends QuoteChipProps {
  title: string;
  sheetHeight: number;
  field: 'skills' | 'paymentTerms' | 'hiringStates';
  rows: {text: string; value: number | string}[];
  disabled?: boolean;
  testID?: string;
}

function MultiSelectFilterButton({
  filters,
  onApplyFilter,
  title,
  sheetHeight,
  field,
  rows,
  disabled,
  testID = title.replace(' ', ''),
}: MultiSelectProps) {
  return (
    <MultiChoiceFilterButton<number | string>
      {...{title, sheetHeight, rows, disabled}}
      sheetTitle={`Filter by ${title}`}
      values={filters[field]}
      onChange={(values) => onApplyFilter({[field]: values})}
      testID={TestIDType.Action + testID}
    />
  );
}

// The server expects "ShortListed", with a capital L, in the combined filter.
const quoteTypes = [
  {text: 'All Quotes', codes: []},
  {text: 'Premium Quotes', codes: ['PremiumOnly']},
  {text: 'Shortlisted Quotes', codes: ['Shortlisted']},
  {text: 'Premium & Shortlisted Quotes', codes: ['PremiumOnly', 'ShortListed']},
];

export function QuoteTypeFilterButton({filters, onApplyFilter}: QuoteChipProps) {
  const openFilter = useFilterSheet();
  const chosen = quoteTypes.findIndex(({codes}) => codes.join() === filters.quoteTypes.join());

  function open() {
    const option: SingleOption = {type: 'single', options: quoteTypes.map(({text}) => text), filterType: chosen};
    openFilter({
      title: 'Filter by Quote Type',
      height: 353,
      options: [option],
      onApply: () => onApplyFilter({quoteTypes: quoteTypes[option.filterType ?? 0].codes}),
      onClear: () => onApplyFilter({quoteTypes: []}),
    });
  }
  return (
    <FilterButton
      title="Quote Type"
      isSelected={chosen > 0}
      openBottomSheet={open}
      testID={TestIDType.Action + 'QuoteType'}
    />
  );
}
