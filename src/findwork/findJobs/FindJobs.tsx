import {useState} from 'react';
import {View} from 'react-native';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles} from '@/foundation/theme/theme';
import {NoResults} from '@/widgets/filters/NoResults';
import {SkillSuggestions} from '@/widgets/filters/SkillSuggestions';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {FindJobItem} from './FindJobItem';
import {FindJobsHeader} from './FindJobsHeader';
import {FindJobSkeleton} from './FindJobSkeleton';
import {filterSegments, getSortChoices} from './jobSearch';
import {useFindJobs} from './useFindJobs';

/** The sort sheet's height for each number of choices. */
const sortSheetHeights: Record<number, number> = {3: 280, 4: 328, 5: 350, 6: 390};

/** The freelancer's job search, invitations, watch list and matches. */
export function FindJobs({route: {params}}: ScreenProps<'FindWork'>) {
  const {list, filters, search, listProps, ...jobs} = useFindJobs(params?.tabIndex);
  const [showHeader, setShowHeader] = useState(true);
  const {isLoading, data} = listProps;
  const hasFilters = !!filterSegments(filters);
  const sortChoices = getSortChoices(list, filters);
  const canSort = data.length > 1;

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <RuvoSearchHeader {...search.headerProps} searchEnabled={!isLoading} bottomBorder={!showHeader} />
      <RuvoFlatList
        {...listProps}
        header={
          <FindJobsHeader
            activeTabIndex={list}
            filters={filters}
            showFilters={isLoading || hasFilters || data.length > 0}
            filtersDisabled={isLoading}
            topLocations={jobs.topLocations}
            onApplyFilter={jobs.applyFilter}
            onTabPressed={jobs.chooseList}
          />
        }
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        onScrollBeginDrag={search.dismiss}
        renderItem={({item, index}) => <FindJobItem item={item} index={index} onPress={() => jobs.openJob(item)} />}
        skeleton={<FindJobSkeleton />}
        skeletonCount={3}
        ListEmptyComponent={
          <NoResults
            title={
              hasFilters || filters.searchText
                ? 'No jobs to show for\nyour search criteria'
                : 'There are no jobs to show.'
            }
            testID={TestIDType.Error + 'NoJobs'}
          />
        }
        paddingBottom={canSort ? 60 : 0}
      />
      {canSort && (
        <SortFloatingButton
          sortArray={sortChoices}
          selectedIndex={sortChoices.findIndex(({Value}) => Value === filters.sort)}
          bottomSheetHeight={sortSheetHeights[sortChoices.length]}
          onSelect={(_, sort) => jobs.applyFilter({sort})}
        />
      )}
      <SkillSuggestions {...search.suggestionProps} />
    </View>
  );
}
