import {useState} from 'react';
import {View} from 'react-native';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles} from '@/foundation/theme/theme';
import {NoResults} from '@/widgets/filters/NoResults';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {QuoteItem} from './QuoteItem';
import {QuoteListHeader} from './QuoteListHeader';
import {QuoteListSkeleton} from './QuoteListSkeleton';
import {getSorting, hasFilters, QuoteTab} from './quoteQuery';
import {useQuoteList} from './useQuoteList';

/** The quotes that the freelancer has sent. */
export function QuoteList() {
  const {tab, filters, listProps, ...quotes} = useQuoteList();
  const [showHeader, setShowHeader] = useState(true);
  const {isLoading, data} = listProps;
  const sorting = getSorting(tab, filters.sort);
  const canSort = data.length > 1;

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <RuvoSearchHeader
        placeholder="Search"
        eventTag="QuoteList"
        onSearch={quotes.search}
        searchEnabled={!isLoading}
        bottomBorder={!showHeader}
      />
      <RuvoFlatList
        {...listProps}
        header={
          <QuoteListHeader
            activeTabIndex={tab}
            filters={filters}
            showFilters={isLoading || hasFilters(filters) || data.length > 0}
            filtersDisabled={isLoading}
            submittedBys={quotes.submitters}
            onApplyFilter={quotes.applyFilter}
            onTabPressed={quotes.chooseTab}
          />
        }
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        renderItem={({item, index}) => (
          <QuoteItem
            item={item}
            index={index}
            onPress={() => quotes.openQuote(item)}
            toggleQuotePriority={() => quotes.toggleQuotePriority(item)}
          />
        )}
        skeleton={<QuoteListSkeleton />}
        ListEmptyComponent={
          <NoResults title={'No quotes to show for\nyour search criteria'} testID={TestIDType.Error + 'NoQuotes'} />
        }
        paddingBottom={canSort ? 60 : 0}
      />
      {canSort && (
        <SortFloatingButton
          sortArray={sorting.choices}
          selectedIndex={sorting.index}
          bottomSheetHeight={tab === QuoteTab.All ? 250 : 338}
          onSelect={(_, sort) => quotes.applyFilter({sort})}
        />
      )}
    </View>
  );
}
