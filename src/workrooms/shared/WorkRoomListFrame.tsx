import {useState, type ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {fireEvent} from '@/foundation/platform/appEvents';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {SortFloatingButton, type SortChoice} from '@/widgets/filters/SortFloatingButton';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import {IconButton} from './IconButton';
import {WorkRoomListSkeleton} from './WorkRoomCard';

export enum WorkRoomTab {
  Active,
  Archive,
}

export const clearSearchBox = () => fireEvent('setSearchString', 'WorkRoomSearch', '');

/** The first option is the one that filters nothing. */
interface Filter {
  options: string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
}

interface Props<Item> {
  list: ComponentProps<typeof RuvoFlatList<Item>>;
  tabs: {active: WorkRoomTab; archiveCount: number; onSelect: (tab: WorkRoomTab) => void};
  search: {text: string; onSearch: (text: string) => void};
  filter: Filter;
  sort: {sortArray: readonly SortChoice[]; selectedIndex: number; onSelect: (index: number) => void};
  /** For an empty list, unless it is the result of a search. */
  emptyText: string;
}

/** The list of hired jobs in both editions: search, two tabs, a filter and a sort chip around the cards. */
export function WorkRoomListFrame<Item>({list, tabs, search, filter, sort, emptyText}: Props<Item>) {
  const [showHeader, setShowHeader] = useState(true);
  const rows = list.data?.length ?? 0;
  const canSort = rows > 1;

  const header = (
    <View style={styles.header}>
      <View style={CommonStyles.flex}>
        <RuvoTabView
          activeTabIndex={tabs.active}
          routes={[
            {key: 'active', title: 'WorkRooms ', testID: TestIDType.Tab + 'WorkRooms'},
            {key: 'archive', title: `Archive (${tabs.archiveCount}) `, testID: TestIDType.Tab + 'Archive'},
          ]}
          onTabPressed={tabs.onSelect}
          marginBottom={0}
          borderBottomWidth={0}
        />
      </View>
      {(list.isLoading || filter.selectedIndex > 0 || rows > 0) && (
        <WorkRoomFilterButton {...filter} disabled={list.isLoading} />
      )}
    </View>
  );

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <RuvoSearchHeader
        placeholder="Search"
        eventTag="WorkRoomSearch"
        onSearch={search.onSearch}
        showPostJobButton={isEmployer}
        bottomBorder={!showHeader}
      />
      <View style={CommonStyles.flex}>
        <RuvoFlatList
          {...list}
          header={header}
          showHeader={showHeader}
          setShowHeader={setShowHeader}
          skeleton={<WorkRoomListSkeleton />}
          ListEmptyComponent={
            <EmptyView
              icon={search.text ? 'search' : 'find-jobs'}
              title={search.text ? 'No Workroom to show for your search criteria.' : emptyText}
              testID={TestIDType.Error + 'NoWorkRooms'}
            />
          }
          paddingBottom={canSort ? 60 : 0}
        />
        {canSort && <SortFloatingButton {...sort} bottomSheetHeight={370} />}
      </View>
    </View>
  );
}

function WorkRoomFilterButton({options, selectedIndex, onSelect, disabled}: Filter & {disabled?: boolean}) {
  const openFilterSheet = useFilterSheet();

  function open() {
    const choice = {type: 'single' as const, options, filterType: selectedIndex};
    openFilterSheet({
      title: 'Filter By',
      options: [choice],
      height: 180 + 50 * options.length,
      onApply: () => onSelect(choice.filterType),
      onClear: () => onSelect(0),
    });
  }

  return (
    <View>
      <IconButton
        icon="filter"
        label="Filter"
        name="WorkRoomFilter"
        disabled={disabled}
        onPress={open}
        style={styles.filter}
      />
      {selectedIndex > 0 && <RuvoDot style={styles.dot} testID={TestIDType.View + 'FilterApplied'} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    marginBottom: 16,
    paddingEnd: 6,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY300,
    backgroundColor: RuvoColor.WHITE,
  },
  filter: {width: 44, height: 40},
  dot: {position: 'absolute', top: 6, end: 7, backgroundColor: RuvoColor.MILD_RED, pointerEvents: 'none'},
});
