import {useRef, useState} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView} from 'react-native';
import {useScrollPhases} from '@/foundation/platform/scrollPhases';

export type SectionKey = 'desc' | 'work' | 'reviews';

const TAB_BAR_HEIGHT = 40;
/** How far below the top edge a section comes to rest after a press on its tab. */
const restingPlace: Record<SectionKey, number> = {desc: 50, work: 20, reviews: 20};
/** A section is the current one once its top is nearer to the top edge than this. */
const SPY_DISTANCE = 30;

/** Keeps a sticky tab bar and the sections under it in step. `keys` are the sections from top to bottom. */
export function useSectionTabs(keys: SectionKey[]) {
  const scrollView = useRef<ScrollView>(null);
  const [heights, setHeights] = useState<Partial<Record<SectionKey | 'top', number>>>({});
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [selectedIndex, setSelectedIndex] = useState(0);

  const measure = (part: SectionKey | 'top') => (event: LayoutChangeEvent) => {
    const {height} = event.nativeEvent.layout;
    setHeights((now) => ({...now, [part]: height}));
  };
  // Summed from heights: on the web, onLayout does not fire when a view moves without resizing.
  const positionOf = (index: number) =>
    ['top' as const, ...keys.slice(0, index)].reduce((sum, part) => sum + (heights[part] ?? 0), TAB_BAR_HEIGHT);

  function selectVisible({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const reached = keys.findLastIndex((_, index) => positionOf(index) < nativeEvent.contentOffset.y + SPY_DISTANCE);
    setSelectedIndex(Math.max(reached, 0));
  }
  const phases = useScrollPhases({onMomentumScrollEnd: selectVisible});

  return {
    selectedIndex,
    select(index: number) {
      setSelectedIndex(index);
      scrollView.current?.scrollTo({y: positionOf(index) - restingPlace[keys[index]], animated: true});
    },
    scrollProps: {
      ...phases,
      ref: scrollView,
      onScrollEndDrag: selectVisible,
      onLayout: ({nativeEvent}: LayoutChangeEvent) => setVisibleHeight(nativeEvent.layout.height),
    },
    /** Props for the view above the tab bar. */
    topProps: {onLayout: measure('top')},
    sectionProps: (key: SectionKey) => ({
      onLayout: measure(key),
      // A short last section could never be scrolled up far enough to become the current one.
      style: keys.length > 1 && key === keys.at(-1) && {minHeight: visibleHeight - restingPlace[key]},
    }),
  };
}
