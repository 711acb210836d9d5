/*
 * Lays a header and tab bar over a `TabView` and slides them up as the active tab scrolls. Scenes
 * reach the shared `scrollY` and the scroll callbacks through the context. Each change of
 * `scrollY` moves the header and is also passed to `sceneSync`, which remembers the active scene's
 * offset, snaps a half-open header and brings the other scenes into line when a scroll ends.
 */
import {useEffect, useRef, useState, type ReactNode} from 'react';
import {Animated, Platform, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {TabBar, TabView, type Route, type TabBarProps, type TabViewProps} from 'react-native-tab-view';
import {TestIDType} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {CollapsibleContextProvider} from './collapsibleScenes';
import {makeSceneSync, type SceneKey} from './sceneSync';
import {TouchThrough} from './TouchThrough';

type BarProps<R extends Route> = Parameters<NonNullable<TabViewProps<R>['renderTabBar']>>[0] & Partial<TabBarProps<R>>;

interface Props<R extends Route> extends Omit<TabViewProps<R>, 'renderTabBar'> {
  /** Tracks the active scene's scroll offset; pass your own to drive other animations. */
  animatedValue?: Animated.Value;
  renderHeader?: () => ReactNode;
  /** An estimate, used until the header has been measured. */
  headerHeight?: number;
  /**
   * Subtracted from the measured height of header and bar together, so it affects how far the
   * header can collapse.
   */
  tabBarHeight?: number;
  tabBarProps?: Partial<TabBarProps<R>>;
  headerContainerStyle?: StyleProp<ViewStyle>;
  /** Ignore tab presses during momentum scrolling. */
  preventTabPressOnGliding?: boolean;
  /** By default a partly visible header snaps open or closed. */
  disableSnap?: boolean;
  /**
   * Replaces the default bar, and with it the check that blocks presses while gliding; the two
   * extra props let a custom bar do the same.
   */
  renderTabBar?: (
    props: BarProps<R> & {isGliding: {readonly current: boolean}; preventTabPressOnGliding: boolean},
  ) => ReactNode;
  onHeaderHeightChange?: () => void;
  /**
   * A share of the header height: with 200 and 0.5, an offset of 100 snaps back to 0 and one of
   * 101 goes on to 200.
   */
  snapThreshold?: number;
  /**
   * Each scroll event restarts a pending wait, and a finger still on the screen prolongs it.
   */
  snapTimeout?: number;
  /** The route field that its scene passes to `useCollapsibleScene`. */
  routeKeyProp?: keyof R & string;
}

/**
 * Swipeable tabs under one header that collapses as the active tab scrolls. Each tab is a scroll view with the props
 * from `useCollapsibleScene`.
 */
export function CollapsibleTabView<R extends Route>({
  navigationState,
  animatedValue,
  renderHeader,
  headerHeight: firstHeight = 0,
  tabBarHeight = 48,
  tabBarProps,
  headerContainerStyle,
  preventTabPressOnGliding = true,
  disableSnap = false,
  renderTabBar,
  onHeaderHeightChange,
  snapThreshold = 0.5,
  snapTimeout = 250,
  routeKeyProp = 'key',
  ...pager
}: Props<R>) {
  const [ownValue] = useState(() => new Animated.Value(0));
  const scrollY = animatedValue ?? ownValue;
  const [headerHeight, setHeaderHeight] = useState(firstHeight);
  const [containerHeight, setContainerHeight] = useState(0);
  // A ref, because a press has to see the current value and a change needs no new render.
  const isGliding = useRef(false);

  // Has to equal the key under which the scene registers, or its offset is never recorded.
  const activeKey = navigationState.routes[navigationState.index]?.[routeKeyProp] as SceneKey;
  const settings = {activeKey, headerHeight, disableSnap, snapThreshold, snapTimeout};
  // Made once, since it holds the registered views and their offsets; a new one would forget them.
  const [sceneSync] = useState(() => makeSceneSync(settings));
  // Runs after every render, so that the long-lived object works with the latest active key and
  // header height.
  useEffect(() => sceneSync.configure(settings));
  // Subscribes again if the caller passes another `animatedValue`. The cleanup also cancels a
  // pending snap, which could otherwise scroll scenes after unmounting.
  useEffect(() => {
    const listener = scrollY.addListener(({value}) => sceneSync.scrolled(value));
    return () => {
      scrollY.removeListener(listener);
      sceneSync.stop();
    };
  }, [scrollY, sceneSync]);

  function onMomentumScrollBegin() {
    isGliding.current = true;
  }
  function onMomentumScrollEnd() {
    isGliding.current = false;
    sceneSync.settled();
  }

  const bar = (props: BarProps<R>) =>
    renderTabBar ? (
      renderTabBar({...props, ...tabBarProps, isGliding, preventTabPressOnGliding})
    ) : (
      <TabBar
        {...props}
        {...tabBarProps}
        style={styles.bar}
        tabStyle={styles.tab}
        indicatorStyle={styles.indicator}
        onTabPress={(event) => {
          // Stops the tab from changing; the caller's own `onTabPress` still runs and receives the
          // same event.
          if (preventTabPressOnGliding && isGliding.current) event.preventDefault();
          tabBarProps?.onTabPress?.(event);
        }}
      />
    );

  // At least 1, so the input range never shrinks to a single point. With a header of 200 the two
  // move one to one; a header of 20 under a bar of 48 takes 48 of scrolling to move its 20.
  const collapseDistance = Math.max(headerHeight, tabBarHeight, 1);
  // Clamped only on the right: a scroll of 300 leaves a header of 200 at -200, while overscrolling
  // to -30 pulls it down by 30.
  const translateY = scrollY.interpolate({
    inputRange: [0, collapseDistance],
    outputRange: [0, -headerHeight],
    extrapolateRight: 'clamp',
  });

  return (
    <CollapsibleContextProvider
      value={{
        activeRouteKey: activeKey,
        scrollY,
        headerHeight,
        tabBarHeight,
        containerHeight,
        register: sceneSync.register,
        onMomentumScrollBegin,
        onMomentumScrollEnd,
        onScrollBeginDrag: sceneSync.touched,
        onScrollEndDrag: sceneSync.settled,
      }}
    >
      <View
        style={styles.container}
        onLayout={({nativeEvent}) => setContainerHeight(nativeEvent.layout.height)}
        onTouchStart={sceneSync.touched}
        onTouchEnd={sceneSync.released}
        onTouchCancel={sceneSync.released}
        testID={TestIDType.Tab + 'Collapsible'}
      >
        <TabView
          commonOptions={{
            label: ({focused, labelText}) => (
              <Text style={[styles.label, focused && styles.focusedLabel]}>{labelText}</Text>
            ),
          }}
          {...pager}
          style={[styles.pager, pager.style]}
          navigationState={navigationState}
          renderTabBar={(props) => (
            <Animated.View
              pointerEvents="box-none"
              style={[styles.header, headerContainerStyle, {transform: [{translateY}]}]}
              onLayout={({nativeEvent}) => {
                // The layout covers header and bar, so 248 with a bar of 48 gives 200. The result
                // replaces the estimate and reaches `sceneSync` after the next render.
                setHeaderHeight(Math.max(nativeEvent.layout.height - tabBarHeight, 0));
                onHeaderHeightChange?.();
              }}
            >
              <TouchThrough>{renderHeader?.()}</TouchThrough>
              {bar(props)}
            </Animated.View>
          )}
        />
      </View>
    </CollapsibleContextProvider>
  );
}

const styles = StyleSheet.create({
  // Stops browsers from treating a horizontal swipe as "back".
  container: {flex: 1, overflow: 'hidden', ...({touchAction: 'pan-y'} as object)},
  // Browsers scroll an `overflow: hidden` box sideways to reveal what has the focus, header and all.
  pager: Platform.select({web: {overflow: 'clip'} as object, default: {}}),
  header: {position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1},
  bar: {
    height: 40,
    backgroundColor: RuvoColor.WHITE,
    elevation: 0,
    boxShadow: 'none',
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
  tab: {paddingHorizontal: 0},
  indicator: {backgroundColor: RuvoColor.PRIMARY},
  label: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.GREY400, marginBottom: 10},
  focusedLabel: {color: RuvoColor.BLACK},
});
