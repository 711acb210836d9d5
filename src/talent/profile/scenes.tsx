import type {PropsWithChildren, ReactElement} from 'react';
import {Animated, StyleSheet, Text, View, type FlatList, type FlatListProps} from 'react-native';
import {useCollapsibleScene} from '@/foundation/controls/tabs/collapsibleScenes';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props<Item> extends Pick<FlatListProps<Item>, 'data' | 'renderItem' | 'keyExtractor' | 'testID'> {
  tabKey: number;
  /** The paging state from `usePagedList`. */
  paging: {
    isLoading: boolean;
    error?: string;
    onRetry: () => void;
    onLoadMore: () => void;
    ListFooterComponent: ReactElement | null;
  };
  skeleton: ReactElement;
  emptyText: string;
}

// The animated list's own types reject generic items.
const AnimatedList = Animated.FlatList as unknown as typeof FlatList;

/** A paged list as one of the profile's tabs. */
export function SceneList<Item>({tabKey, paging, skeleton, emptyText, ...list}: Props<Item>) {
  const {contentContainerStyle, ...scene} = useCollapsibleScene(tabKey);
  const {isLoading, error, onRetry} = paging;
  return (
    <AnimatedList
      {...scene}
      {...list}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[contentContainerStyle, styles.content]}
      onEndReached={paging.onLoadMore}
      onEndReachedThreshold={0.5}
      ListHeaderComponent={<View style={styles.top} />}
      ListFooterComponent={paging.ListFooterComponent}
      ListEmptyComponent={
        isLoading ? skeleton : error ? <SceneFailed error={error} onRetry={onRetry} /> : <EmptyScene text={emptyText} />
      }
    />
  );
}

/** Any other content as one of the profile's tabs. */
export function ScenePage({tabKey, children}: PropsWithChildren<{tabKey: number}>) {
  const {contentContainerStyle, ...scene} = useCollapsibleScene(tabKey);
  return (
    <Animated.ScrollView
      {...scene}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[contentContainerStyle, styles.content]}
    >
      {children}
    </Animated.ScrollView>
  );
}

/** A tab is taller than its visible part, so the message stays at the top instead of in the middle. */
export const SceneFailed = (props: {error: string; onRetry: () => void}) => (
  <View>
    <LoadFailed {...props} />
  </View>
);

export const EmptyScene = ({text, testID}: {text: string; testID?: string}) => (
  <Text role="status" style={styles.empty} testID={testID}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  content: {paddingHorizontal: 16},
  top: {height: 10},
  empty: {...TextStyle.REGULAR_MEDIUM, marginTop: 90, color: RuvoColor.GREY400, textAlign: 'center'},
});
