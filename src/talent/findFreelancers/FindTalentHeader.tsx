import type {Place} from '@/api/records/freelancers';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {TestIDType} from '@/foundation/theme/constants';
import {CategoryFilterButton} from '@/widgets/filters/CategoryFilterButton';
import {FilterStrip} from '@/widgets/filters/FilterStrip';
import {LocationFilterButton} from '@/widgets/filters/LocationFilterButton';
import {MoreFiltersButton} from '@/widgets/filters/MoreFiltersButton';
import {StatsFilterButton} from '@/widgets/filters/StatsFilterButton';
import {StatusFilterButton} from '@/widgets/filters/StatusFilterButton';
import {TagsFilterButton} from '@/widgets/filters/TagsFilterButton';
import {showOnlyFilters, TalentTab, type SearchFilter} from './searchFilter';

const tabs = [
  {key: 'all', title: 'All Freelancers', testID: TestIDType.Tab + 'All'},
  {key: 'fav', title: 'My Favorites', testID: TestIDType.Tab + 'Fav'},
];

interface Props {
  filters: SearchFilter;
  topLocations: Place[];
  showsChips: boolean;
  /** Disables only the chips. */
  disabled: boolean;
  onApplyFilter: (change: Partial<SearchFilter>) => void;
  onTabPressed: (tab: TalentTab) => void;
}

export function FindTalentHeader({topLocations, showsChips, onTabPressed, ...chip}: Props) {
  const tab = chip.filters.activeTabIndex;
  return (
    <>
      <RuvoTabView routes={tabs} activeTabIndex={tab} onTabPressed={onTabPressed} marginBottom={0} />
      {showsChips && tab === TalentTab.All && (
        <FilterStrip>
          <CategoryFilterButton {...chip} />
          <LocationFilterButton {...chip} topLocations={topLocations} eventTag="FindFLLocFilter" />
          <StatsFilterButton {...chip} />
          <MoreFiltersButton {...chip} showOnlyFilters={showOnlyFilters} />
        </FilterStrip>
      )}
      {showsChips && tab === TalentTab.Favorites && (
        <FilterStrip>
          {/* A redirect can choose a category here too, and the user must be able to see and clear it. */}
          {chip.filters.categoryFilters.isSelected && <CategoryFilterButton {...chip} />}
          <TagsFilterButton {...chip} />
          <StatusFilterButton {...chip} />
        </FilterStrip>
      )}
    </>
  );
}
