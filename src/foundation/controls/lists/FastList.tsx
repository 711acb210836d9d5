import {FlashList, type FlashListRef} from '@shopify/flash-list';
import type {ReactElement, Ref} from 'react';
import {StyleSheet, type ScrollViewProps} from 'react-native';

export interface FastListProps<Item> extends Omit<ScrollViewProps, 'children'> {
  data: readonly Item[];
  renderItem: (row: {item: Item; index: number}) => ReactElement | null;
  keyExtractor?: (item: Item, index: number) => string;
  /** Called half a screen before the end; again after new data, or when the user scrolls back there. */
  onEndReached?: () => void;
  ListHeaderComponent?: ReactElement | null;
  ListFooterComponent?: ReactElement | null;
  ListEmptyComponent?: ReactElement | null;
  /** Rows that stay pinned at the top until the next of them arrives there, in rising order. */
  stickyHeaderIndices?: number[];
  ref?: Ref<ListHandle>;
}

export interface ListHandle {
  scrollToOffset: (to: {offset: number; animated?: boolean}) => void;
  scrollToEnd: (how?: {animated?: boolean}) => void;
  /** Also reaches rows that are not rendered yet. `viewPosition` is 0 for the top of the list, 1 for its bottom. */
  scrollToIndex: (to: {index: number; viewPosition?: number; animated?: boolean}) => void;
}

/** The virtualized list behind `RuvoFlatList`. Needs a parent with a bounded height. */
export const FastList = <Item,>({ref, style, ...props}: FastListProps<Item>) => (
  <FlashList
    {...props}
    ref={ref as Ref<FlashListRef<Item>>}
    style={StyleSheet.flatten(style)}
    // A row inserted at the top should be visible, not pushed above the viewport.
    maintainVisibleContentPosition={{disabled: true}}
  />
);
