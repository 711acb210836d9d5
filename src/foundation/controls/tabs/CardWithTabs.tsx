import {useImperativeHandle, useRef, useState, type ReactNode, type Ref} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {CommonStyles} from '../../theme/theme';
import {RuvoTabView, type TabRoute} from './RuvoTabView';

const TAB_BAR_HEIGHT = 40;

interface Props {
  card: ReactNode;
  tabs: readonly TabRoute[];
  tab: number;
  onTabPressed: (index: number) => void;
  /** The tabs share the width instead of scrolling. */
  hasEqualTabs?: boolean;
  pageRef?: Ref<ScrollView>;
  /** The content of the active tab. */
  children: ReactNode;
}

/** A page with a card that scrolls away and a tab bar that stays. Pressing a tab scrolls the bar to the top. */
export function CardWithTabs({card, tabs, tab, onTabPressed, hasEqualTabs, pageRef, children}: Props) {
  const page = useRef<ScrollView>(null);
  useImperativeHandle(pageRef, () => page.current!);
  const cardHeight = useRef(0);
  const [pageHeight, setPageHeight] = useState(0);

  function openTab(index: number) {
    onTabPressed(index);
    setTimeout(() => page.current?.scrollTo({y: cardHeight.current}), 200);
  }

  return (
    <ScrollView
      ref={page}
      style={CommonStyles.flex}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      stickyHeaderIndices={[1]}
      onLayout={({nativeEvent}) => setPageHeight(nativeEvent.layout.height)}
    >
      <View onLayout={({nativeEvent}) => (cardHeight.current = nativeEvent.layout.height)}>{card}</View>
      <RuvoTabView
        activeTabIndex={tab}
        routes={tabs}
        onTabPressed={openTab}
        scrollEnabled={!hasEqualTabs}
        marginBottom={0}
      />
      {/* Tall enough to keep the tab bar pinned when the user switches to a short tab. */}
      <View style={{minHeight: pageHeight - TAB_BAR_HEIGHT}}>
        <View style={styles.tabContent}>{children}</View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Does not fill the tall tab, whose centre is below the fold: the spinner and the failure view stay in sight.
  tabContent: {minHeight: 120},
});
