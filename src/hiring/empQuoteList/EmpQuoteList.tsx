import {useCallback, useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {EmpQuoteHeader} from '../shared/EmpQuoteHeader';
import type {JobInfo} from '../shared/jobInfo';
import type {QuoteInfo} from '../shared/quoteInfo';
import {QuoteListItem} from '../shared/QuoteListItem';
import {ScrollPill} from '@/foundation/controls/buttons/ScrollPill';
import {useJobTitle} from '../shared/useJobTitle';
import {HireFilters} from './HireFilters';
import {QuoteListSkeleton} from './QuoteListSkeleton';
import {quoteSorts} from './quoteQuery';
import {useEmpQuoteList} from './useEmpQuoteList';

/** The quotes that one job received. Keyed by job, because a notification can swap the job of the open screen. */
export function EmpQuoteList({route}: ScreenProps<'EmpQuoteList'>) {
  const {jobInfo} = route.params;
  return <QuotesOfJob key={jobInfo.ProjectID} jobInfo={jobInfo} />;
}

function QuotesOfJob(props: {jobInfo: JobInfo}) {
  // A notification about the open job brings only its id: keep the fuller record, and reload the quotes.
  const [firstJobInfo] = useState(props.jobInfo);
  const {jobInfo} = useJobTitle(firstJobInfo);
  const {isArchive, quotes, listProps, newQuotes, ...list} = useEmpQuoteList(jobInfo);
  const reload = useEffectEvent(list.reload);
  useEffect(() => {
    if (props.jobInfo !== firstJobInfo) reload();
  }, [props.jobInfo, firstJobInfo]);

  const modal = useModal();
  const {bottom} = useSafeAreaInsets();
  const [showHeader, setShowHeader] = useState(true);
  const [isAtTop, setIsAtTop] = useState(true);
  // A restarted list is back at the top, but native lists fire no scroll event for that.
  if (listProps.isLoading && !isAtTop) setIsAtTop(true);
  const showSkills = useCallback(
    ({ScreenName, AllSkills}: QuoteInfo) =>
      modal.open({content: <SkillsModal freelancerScreenName={ScreenName} skills={AllSkills} />}),
    [modal],
  );
  const canSort = quotes.length > 1;

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <EmpQuoteHeader
        jobInfo={jobInfo}
        searchDisabled={!list.canFilter}
        onSearch={list.search}
        bottomBorder={!showHeader}
      />
      <View style={CommonStyles.flex}>
        <RuvoFlatList
          {...listProps}
          onRetry={list.retry}
          // The endpoint is not paged.
          onLoadMore={undefined}
          requireScrollToListener
          header={
            <>
              <RuvoTabView
                activeTabIndex={isArchive ? 1 : 0}
                routes={[
                  {key: 'active', title: 'All Quotes', testID: TestIDType.Tab + 'All'},
                  {key: 'archived', title: `Archive (${list.archivedCount})`, testID: TestIDType.Tab + 'Archived'},
                ]}
                onTabPressed={list.chooseTab}
                marginBottom={list.canFilter ? 0 : 8}
              />
              {list.canFilter && (
                <HireFilters
                  filters={list.query}
                  onApplyFilter={list.applyFilter}
                  topSkills={list.topSkills}
                  isLoading={listProps.isLoading}
                  topLocations={list.topLocations}
                />
              )}
            </>
          }
          showHeader={showHeader}
          setShowHeader={setShowHeader}
          onMomentumScrollEnd={({nativeEvent}) => {
            setIsAtTop(nativeEvent.contentOffset.y === 0);
            list.clearNewQuotes();
          }}
          renderItem={({item, index}) => (
            <QuoteListItem
              item={item}
              index={index}
              isShortListed={item.IsCompanyFavorite}
              onPress={list.openQuote}
              onPressMore={showSkills}
            />
          )}
          ListHeaderComponent={jobInfo.IsSystemArchived ? <ClearedQuotesNotice /> : null}
          skeleton={<QuoteListSkeleton />}
          ListEmptyComponent={<NoQuotes hasFilter={list.hasFilter} status={jobInfo.Status} />}
          paddingBottom={bottom + (canSort ? 60 : 0)}
        />
        {newQuotes > 0 && !isAtTop && !listProps.isLoading && !listProps.refreshing && (
          <ScrollPill
            icon="arrow-up"
            title={`${newQuotes} New Quotes`}
            onPress={() => {
              list.clearNewQuotes();
              fireEvent('ruvoFlatListScrollTo', undefined, true);
            }}
            style={{top: showHeader ? 110 : 16}}
            testID={TestIDType.Action + 'NewQuotes'}
          />
        )}
        {canSort && (
          <SortFloatingButton
            sortArray={quoteSorts}
            selectedIndex={list.sortIndex}
            onSelect={list.sort}
            bottomSheetHeight={350}
            containerStyle={{bottom: 30 + bottom}}
          />
        )}
      </View>
    </View>
  );
}

const ClearedQuotesNotice = () => (
  <Text style={styles.notice} testID={TestIDType.View + 'SystemArchived'}>
    This job was posted more than 90 days ago. Quotes from freelancers not hired for this job have been cleared.
  </Text>
);

function NoQuotes({hasFilter, status}: {hasFilter: boolean; status: JobInfo['Status']}) {
  const reasons: Partial<Record<string, string>> = {
    'Under Review': 'Your job post is under review. You will start\n receiving Quotes once it’s approved.',
    'Not Approved': 'This job was rejected. Request you to please check your email for more details.',
  };
  return (
    <EmptyView
      icon={hasFilter ? 'search' : 'text'}
      title={
        hasFilter
          ? 'No quotes to show for\nyour search criteria'
          : (reasons[String(status)] ?? 'You have not received\nany quotes yet')
      }
      testID={TestIDType.View + 'NoQuotes'}
      titleTestID={TestIDType.Text + 'NoQuotes'}
    />
  );
}

const styles = StyleSheet.create({
  notice: {
    ...TextStyle.REGULAR_MEDIUM,
    marginHorizontal: 16,
    marginBottom: 12,
    padding: 12,
    borderRadius: 4,
    backgroundColor: RuvoColor.LIGHT_ORANGE,
  },
});
