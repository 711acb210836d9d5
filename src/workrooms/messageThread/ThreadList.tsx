import {useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef} from 'react';
import {StyleSheet, type NativeScrollEvent} from 'react-native';
import {FastList, type ListHandle} from '@/foundation/controls/lists/FastList';
import {RefreshControl} from '@/foundation/platform/RefreshControl';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles} from '@/foundation/theme/theme';
import {useOpenedPages} from '../shared/useOpenedPages';
import {DayLabel, FoldEntry, MessageItem} from './MessageItem';
import type {ThreadEntry} from './threadEntries';
import type {useThreadMessages} from './useThreadMessages';
import type {useThreadView} from './useThreadView';

interface Props {
  messages: ReturnType<typeof useThreadMessages>;
  view: ReturnType<typeof useThreadView>;
}

const isNearEnd = ({contentSize, contentOffset, layoutMeasurement}: NativeScrollEvent) =>
  contentSize.height - contentOffset.y - layoutMeasurement.height < 50;

export function ThreadList({messages, view}: Props) {
  const {shownEntries, visit} = view;
  const list = useRef<ListHandle>(null);
  const openedPagesOf = useOpenedPages();
  const visitedKey = visit?.hits[visit.at];
  const dayIndices = useMemo(() => shownEntries.flatMap(({kind}, i) => (kind === 'day' ? i : [])), [shownEntries]);

  useEffect(() => void list.current?.scrollToEnd(), [messages.endRequests]);

  const showVisited = useEffectEvent(() => {
    const index = shownEntries.findIndex(({key}) => key === visitedKey);
    if (index < 0) return;
    messages.setAtBottom(false);
    list.current?.scrollToIndex({index, viewPosition: 0.4});
  });
  // A layout effect, or a thread that the search has just unfolded would first scroll to its end.
  useLayoutEffect(() => showVisited(), [visit]);

  function unfold() {
    messages.setAtBottom(false);
    view.unfold();
  }

  function renderEntry({item}: {item: ThreadEntry}) {
    if (item.kind === 'day') return <DayLabel label={item.mDate} />;
    if (item.kind === 'fold') return <FoldEntry title={item.remainingMessages} onShowAllPress={unfold} />;
    return (
      <MessageItem
        entryKey={item.key}
        message={item.message}
        expansion={view.expansions[item.key] ?? 'collapsed'}
        openedPages={openedPagesOf(item.key)}
        searchStep={item.key === visitedKey ? visit?.step : undefined}
        onExpand={view.expand}
      />
    );
  }

  return (
    <FastList
      ref={list}
      data={shownEntries}
      keyExtractor={({key}) => key}
      renderItem={renderEntry}
      stickyHeaderIndices={dayIndices}
      refreshControl={<RefreshControl refreshing={messages.isRefreshing} onRefresh={messages.refresh} />}
      onScroll={({nativeEvent}) => messages.setAtBottom(isNearEnd(nativeEvent))}
      // The keyboard and a growing composer would cover the newest message.
      onLayout={() => messages.isAtBottom() && list.current?.scrollToEnd({animated: false})}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={CommonStyles.flex}
      contentContainerStyle={styles.content}
      testID={TestIDType.List + 'Thread'}
    />
  );
}

const styles = StyleSheet.create({content: {paddingVertical: 8}});
