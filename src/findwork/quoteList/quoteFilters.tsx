import type {Submitter} from '@/api/records/quotes';
import {TestIDType} from '@/foundation/theme/constants';
import {MultiChoiceFilterButton, SingleChoiceFilterButton} from '@/widgets/filters/choiceFilterButtons';
import {BidType} from '../shared/quoteInfo';
import {QuoteTab, StatusFilter, type QuoteListFilters} from './quoteQuery';

export interface QuoteChipProps {
  filters: QuoteListFilters;
  disabled: boolean;
  onApplyFilter: (change: Partial<QuoteListFilters>) => void;
}

const statuses = [
  {text: 'Any Status', value: undefined},
  {text: 'Awaiting Acceptance', value: StatusFilter.AwaitingAcceptance},
  {text: 'Accepted', value: StatusFilter.Accepted},
  {text: 'Priority', value: StatusFilter.Priority},
  {text: 'Archived', value: StatusFilter.Archived},
];

export const QuoteStatusFilter = ({tab, filters, disabled, onApplyFilter}: QuoteChipProps & {tab: QuoteTab}) => (
  <SingleChoiceFilterButton
    title="Quote Status"
    sheetHeight={tab === QuoteTab.All ? 430 : 380}
    rows={statuses.filter(({value}) => tab === QuoteTab.All || value !== StatusFilter.Accepted)}
    value={filters.QuoteStatus}
    onChange={(QuoteStatus) => onApplyFilter({QuoteStatus})}
    disabled={disabled}
    testID={TestIDType.Action + 'QuoteStatus'}
  />
);

export function SubmittedByFilter({
  submittedBys,
  filters,
  disabled,
  onApplyFilter,
}: QuoteChipProps & {submittedBys: readonly Submitter[]}) {
  const ticked = filters.SubmittedBys;
  // A response lists only the submitters of its own quotes, which may leave out a ticked one.
  const offered = [
    ...submittedBys.map((one) => ticked.find(({Value}) => Value === one.Value) ?? one),
    ...ticked.filter((one) => !submittedBys.some(({Value}) => Value === one.Value)),
  ];
  return (
    <MultiChoiceFilterButton
      title="Submitted By"
      sheetHeight={430}
      rows={offered.map((submitter) => ({text: submitter.Key, value: submitter}))}
      values={ticked}
      onChange={(SubmittedBys) => onApplyFilter({SubmittedBys})}
      disabled={disabled}
      testID={TestIDType.Action + 'SubmittedBy'}
    />
  );
}

const employerSpends = [
  {text: 'Any', value: undefined},
  {text: '$500+', value: 500},
  {text: '$1,000+', value: 1000},
  {text: '$5,000+', value: 5000},
  {text: '$50,000+', value: 50000},
];

export const EmployerSpendFilter = ({filters, disabled, onApplyFilter}: QuoteChipProps) => (
  <SingleChoiceFilterButton
    title="Employer Spend"
    sheetHeight={430}
    rows={employerSpends}
    value={filters.EmployerSpent}
    onChange={(EmployerSpent) => onApplyFilter({EmployerSpent})}
    disabled={disabled}
    testID={TestIDType.Action + 'EmployerSpend'}
  />
);

const agreementTerms = [
  {text: 'Fixed Price (Milestones)', value: BidType.FixedPrice},
  {text: 'Hourly (Time Tracked)', value: BidType.Hourly},
  {text: 'Task Based', value: BidType.TaskBased},
  {text: 'Recurring', value: BidType.Recurring},
  {text: 'Placeholder', value: BidType.Placeholder},
];

export const AgreementTermsFilter = ({filters, disabled, onApplyFilter}: QuoteChipProps) => (
  <MultiChoiceFilterButton
    title="Agreement Terms"
    sheetHeight={430}
    rows={agreementTerms}
    values={filters.AgreementTerms}
    onChange={(AgreementTerms) => onApplyFilter({AgreementTerms})}
    disabled={disabled}
    testID={TestIDType.Action + 'AgreementTerms'}
  />
);
