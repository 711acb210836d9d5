import type {Submitter} from '@/api/records/quotes';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {TestIDType} from '@/foundation/theme/constants';
import {FilterStrip} from '@/widgets/filters/FilterStrip';
import {
  AgreementTermsFilter,
  EmployerSpendFilter,
  QuoteStatusFilter,
  SubmittedByFilter,
  type QuoteChipProps,
} from './quoteFilters';
import type {QuoteTab} from './quoteQuery';

const tabs = [
  {key: 'undernegotiation', title: 'Under Negotiation ', testID: TestIDType.Tab + 'UnderNegotiation'},
  {key: 'allquotes', title: 'All Quotes ', testID: TestIDType.Tab + 'AllQuotes'},
];

interface Props extends Omit<QuoteChipProps, 'disabled'> {
  activeTabIndex: QuoteTab;
  showFilters: boolean;
  filtersDisabled: boolean;
  submittedBys: readonly Submitter[];
  onTabPressed: (tab: QuoteTab) => void;
}

/** The two lists and the filter chips. */
export function QuoteListHeader({activeTabIndex, filters, showFilters, submittedBys, ...props}: Props) {
  const chip = {filters, disabled: props.filtersDisabled, onApplyFilter: props.onApplyFilter};
  return (
    <>
      <RuvoTabView activeTabIndex={activeTabIndex} routes={tabs} onTabPressed={props.onTabPressed} marginBottom={0} />
      {showFilters && (
        <FilterStrip>
          <QuoteStatusFilter {...chip} tab={activeTabIndex} />
          {(submittedBys.length > 1 || filters.SubmittedBys.length > 0) && (
            <SubmittedByFilter {...chip} submittedBys={submittedBys} />
          )}
          <EmployerSpendFilter {...chip} />
          <AgreementTermsFilter {...chip} />
        </FilterStrip>
      )}
    </>
  );
}
