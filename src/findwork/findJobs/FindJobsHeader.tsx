import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {TestIDType} from '@/foundation/theme/constants';
import {CategoryFilterButton} from '@/widgets/filters/CategoryFilterButton';
import {FilterStrip} from '@/widgets/filters/FilterStrip';
import {LocationFilterButton} from '@/widgets/filters/LocationFilterButton';
import type {SearchLocation} from '@/widgets/filters/searchFilters';
import {MoreFilterButton, PaymentTermsFilterButton, type JobChipProps} from './jobFilterButtons';
import {JobList} from './jobSearch';

const tabs = [
  {key: 'findjob', title: 'Find a Job ', testID: TestIDType.Tab + 'FindJob'},
  {key: 'invitations', title: 'Invitations ', testID: TestIDType.Tab + 'Invitations'},
  {key: 'watchlist', title: 'Watchlist ', testID: TestIDType.Tab + 'Watchlist'},
  {key: 'jobmatches', title: 'Job Matches ', testID: TestIDType.Tab + 'JobMatches'},
];

interface Props extends Omit<JobChipProps, 'disabled'> {
  activeTabIndex: JobList;
  showFilters: boolean;
  filtersDisabled: boolean;
  topLocations: readonly SearchLocation[];
  onTabPressed: (list: JobList) => void;
}

/** The four lists and the filter chips. */
export function FindJobsHeader({activeTabIndex, filters, showFilters, topLocations, ...props}: Props) {
  const chip = {filters, disabled: props.filtersDisabled, onApplyFilter: props.onApplyFilter};
  // A redirect can choose a category on any list, and the user must be able to see and clear it.
  const offersCategory = activeTabIndex === JobList.All || filters.categoryFilters.isSelected;
  return (
    <>
      <RuvoTabView activeTabIndex={activeTabIndex} routes={tabs} onTabPressed={props.onTabPressed} marginBottom={0} />
      {showFilters && (
        <FilterStrip>
          {offersCategory && <CategoryFilterButton {...chip} />}
          <PaymentTermsFilterButton {...chip} />
          <LocationFilterButton {...chip} topLocations={topLocations} eventTag="JobLocFilter" />
          <MoreFilterButton {...chip} />
        </FilterStrip>
      )}
    </>
  );
}
