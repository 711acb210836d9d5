import {createContext, createElement, use, useMemo, type PropsWithChildren} from 'react';
import {Animated} from 'react-native';
import {useScrollPhases} from '../../platform/scrollPhases';
import {UseNativeDriver} from '../../theme/constants';
import type {SceneKey} from './sceneSync';

/** Creates a context whose hook throws outside its provider. */
function makeContext<Value>() {
  const Context = createContext<Value | undefined>(undefined);
  const Provider = ({value, children}: PropsWithChildren<{value: Value}>) => createElement(Context, {value}, children);
  function useCtx() {
    const value = use(Context);
    if (value === undefined) throw new Error('useCtx must be inside a Provider with a value');
    return value;
  }
  return [useCtx, Provider] as const;
}

interface Collapsible {
  activeRouteKey: SceneKey;
  /** The active scene's scroll offset. */
  scrollY: Animated.Value;
  headerHeight: number;
  tabBarHeight: number;
  containerHeight: number;
  register: (key: SceneKey, view: unknown) => void;
  onMomentumScrollBegin: () => void;
  onMomentumScrollEnd: () => void;
  onScrollBeginDrag: () => void;
  onScrollEndDrag: () => void;
}

export const [useCollapsibleContext, CollapsibleContextProvider] = makeContext<Collapsible>();

/**
 * Connects a tab's scroll view to the shared header. The header uses the native driver, so the view must be an
 * `Animated` component: `<Animated.FlatList {...useCollapsibleScene(route.key)} … />`.
 */
export function useCollapsibleScene(routeKey: SceneKey) {
  const tabs = useCollapsibleContext();
  const {scrollY, register, headerHeight, tabBarHeight, containerHeight} = tabs;
  const isActive = tabs.activeRouteKey === routeKey;

  const follow = useMemo(
    () => Animated.event([{nativeEvent: {contentOffset: {y: scrollY}}}], {useNativeDriver: UseNativeDriver}),
    [scrollY],
  );
  const ref = useMemo(() => (view: unknown) => register(routeKey, view), [register, routeKey]);
  // Inactive scenes also scroll, when they are synced.
  const {onScrollBeginDrag, onMomentumScrollEnd} = tabs;
  const phases = useScrollPhases(isActive ? {onScroll: follow, onScrollBeginDrag, onMomentumScrollEnd} : {});

  return {
    scrollEventThrottle: 16,
    ...phases,
    ref,
    scrollEnabled: isActive,
    onMomentumScrollBegin: tabs.onMomentumScrollBegin,
    onScrollEndDrag: tabs.onScrollEndDrag,
    progressViewOffset: headerHeight + tabBarHeight,
    tabBarHeight,
    contentContainerStyle: {
      paddingTop: headerHeight + tabBarHeight,
      // Even a short tab must scroll far enough to collapse the header.
      minHeight: containerHeight + headerHeight,
      paddingBottom: 10,
    },
  };
}
