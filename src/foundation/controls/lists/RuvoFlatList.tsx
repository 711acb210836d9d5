import {Fragment, useEffect, useImperativeHandle, useRef, useState, type ReactNode} from 'react';
import {StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';
import {AnimatedView} from '../../platform/AnimatedView';
import {useAppEvent} from '../../platform/appEvents';
import {RefreshControl} from '../../platform/RefreshControl';
import {useScrollPhases} from '../../platform/scrollPhases';
import {TestIDType} from '../../theme/constants';
import {CommonStyles, LoaderStyle} from '../../theme/theme';
import {FastList, type FastListProps, type ListHandle} from './FastList';
import {whenScrollingEnds, whileScrolling} from '../headers/headerHiding';
import {Loader} from '../status/Loader';
import {LoadFailed} from '../status/LoadFailed';

interface Props<Item> extends Omit<FastListProps<Item>, 'data' | 'onEndReached' | 'onScroll' | 'onScrollBeginDrag'> {
  /** The empty view is not shown while this is undefined. */
  data?: readonly Item[];
  /** Overlays the top of the list; hides when scrolling down and returns when scrolling up. */
  header?: ReactNode;
  /** Controlled by the screen, whose own header shows a border while this one is hidden. */
  showHeader?: boolean;
  setShowHeader?: (isShown: boolean) => void;
  /** The first page is loading. */
  isLoading?: boolean;
  /** The placeholder for one row while loading. Defaults to a spinner. */
  skeleton?: ReactNode;
  /** How many placeholder rows to show. The default fills the screen; tall cards need fewer. */
  skeletonCount?: number;
  /** Why the first page failed. The list then shows `LoadFailed` instead of `ListEmptyComponent`. */
  error?: string;
  onRetry?: () => void;
  onLoadMore?: () => void;
  refreshing?: boolean;
  /** Pull to refresh. */
  onRefresh?: () => void;
  onScrollBeginDrag?: () => void;
  /** Scroll to the top on the "ruvoFlatListScrollTo" event. */
  requireScrollToListener?: boolean;
  paddingBottom?: number;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** The app's standard list. Needs a parent with a bounded height. */
export function RuvoFlatList<Item>({
  data,
  header,
  showHeader = true,
  setShowHeader,
  isLoading = false,
  skeleton,
  skeletonCount = 8,
  error,
  onRetry,
  onLoadMore,
  refreshing = false,
  onRefresh,
  onScrollBeginDrag,
  requireScrollToListener = false,
  ListEmptyComponent,
  contentContainerStyle,
  paddingBottom,
  style,
  ref,
  ...own
}: Props<Item>) {
  const list = useRef<ListHandle>(null);
  useImperativeHandle(ref, () => ({
    scrollToOffset: (to) => list.current?.scrollToOffset(to),
    scrollToEnd: (how) => list.current?.scrollToEnd(how),
    scrollToIndex: (to) => list.current?.scrollToIndex(to),
  }));
  const anchor = useRef(0);
  const [measured, setMeasured] = useState(40);
  const height = header ? measured : 0;
  const isEmpty = !isLoading && data?.length === 0;
  const whenEmpty = error ? <LoadFailed error={error} onRetry={onRetry} /> : ListEmptyComponent;

  function updateHeader(rule: typeof whileScrolling, {nativeEvent}: ScrollEvent) {
    const {contentOffset, layoutMeasurement, contentSize} = nativeEvent;
    const next = rule(
      {offset: contentOffset.y, visible: layoutMeasurement.height, content: contentSize.height},
      {isShown: showHeader, height, anchor: anchor.current},
    );
    anchor.current = next.anchor;
    if (next.isShown !== showHeader) setShowHeader?.(next.isShown);
  }
  const phases = useScrollPhases({
    onScroll: (event) => updateHeader(whileScrolling, event),
    onScrollBeginDrag: () => onScrollBeginDrag?.(),
    onMomentumScrollEnd: own.onMomentumScrollEnd ?? ((event) => updateHeader(whenScrollingEnds, event)),
  });

  useEffect(() => {
    if (isLoading) list.current?.scrollToOffset({offset: 0, animated: false});
  }, [isLoading]);

  return (
    <View style={CommonStyles.flex}>
      {/* Rendered before the rows, or screen readers and the Tab key would reach the header last. */}
      {!!header && (
        <AnimatedView
          onLayout={({nativeEvent: {layout}}) => layout.height > 20 && setMeasured(layout.height)}
          style={[styles.header, !showHeader && styles.hidden, {opacity: showHeader ? 1 : 0, ...fading}]}
        >
          {header}
        </AnimatedView>
      )}
      <FastList
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScrollEndDrag={(event) => updateHeader(whenScrollingEnds, event)}
        refreshControl={
          onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={height} />
        }
        testID={TestIDType.List + 'Ruvo'}
        {...own}
        {...phases}
        ref={list}
        data={data ?? []}
        onEndReached={onLoadMore}
        ListEmptyComponent={
          isEmpty ? whenEmpty : isLoading ? <LoadingView count={skeletonCount}>{skeleton}</LoadingView> : null
        }
        scrollEnabled={!isLoading && !isEmpty}
        style={[CommonStyles.flex, style]}
        contentContainerStyle={[
          data?.length ? contentContainerStyle : CommonStyles.flatListEmptyContainer,
          {paddingTop: height, paddingBottom},
        ]}
      />
      {requireScrollToListener && <ScrollToTopListener onEvent={() => list.current?.scrollToOffset({offset: 0})} />}
    </View>
  );
}

const LoadingView = ({children, count}: {children: ReactNode; count: number}) =>
  children ? (
    Array.from({length: count}, (_, i) => <Fragment key={i}>{children}</Fragment>)
  ) : (
    <Loader size="large" style={LoaderStyle} />
  );

function ScrollToTopListener({onEvent}: {onEvent: () => void}) {
  useAppEvent('ruvoFlatListScrollTo', 'RuvoFlatList', (toTop) => toTop === true && onEvent());
  return null;
}

const styles = StyleSheet.create({
  header: {position: 'absolute', zIndex: 1, top: 0, start: 0, end: 0},
  hidden: {pointerEvents: 'none'},
});
const fading = {transitionProperty: 'opacity', transitionDuration: 200} as const;
