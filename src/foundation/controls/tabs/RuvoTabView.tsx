import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {AnimatedView} from '../../platform/AnimatedView';
import {windowWidth} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';

export interface TabRoute {
  key: string;
  title: string;
  testID?: string;
}

interface Props {
  activeTabIndex?: number;
  routes?: readonly TabRoute[];
  onTabPressed?: (index: number) => void;
  marginBottom?: number;
  borderBottomWidth?: number;
  /** False: the tabs share the width equally. */
  scrollEnabled?: boolean;
}

/** A tab bar with a sliding indicator. The screen renders the content. */
export function RuvoTabView({
  activeTabIndex = -1,
  routes = [],
  onTabPressed,
  marginBottom = 16,
  borderBottomWidth = 1,
  scrollEnabled = true,
}: Props) {
  const strip = useRef<ScrollView>(null);
  const [widths, setWidths] = useState<Record<string, number>>({});
  const measure = (what: string, width: number) =>
    setWidths((known) => (known[what] === width ? known : {...known, [what]: width}));

  // Positions are summed from widths: on the web, onLayout does not fire when a view moves without resizing.
  const tabWidth = ({key}: TabRoute) => widths[`tab ${key}`] ?? 0;
  const active = routes[activeTabIndex] as TabRoute | undefined;
  const width = active ? (widths[`title ${active.key}`] ?? 0) : 0;
  const before = routes.slice(0, Math.max(0, activeTabIndex)).reduce((sum, route) => sum + tabWidth(route), 0);
  const x = active ? before + (tabWidth(active) - width) / 2 : 0;

  const showActive = useEffectEvent(() =>
    strip.current?.scrollTo({x: Math.max(0, START + x + width / 2 - windowWidth / 2)}),
  );
  useEffect(() => {
    if (width) showActive();
  }, [x, width]);

  const tabs = (
    <>
      {routes.map((route, index) => {
        const isActive = index === activeTabIndex;
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-selected={isActive}
            onPress={() => onTabPressed?.(index)}
            onLayout={({nativeEvent}) => measure(`tab ${route.key}`, nativeEvent.layout.width)}
            style={[styles.tab, !scrollEnabled && styles.equalTab]}
            testID={route.testID}
          >
            <Text
              numberOfLines={1}
              onLayout={({nativeEvent}) => measure(`title ${route.key}`, nativeEvent.layout.width)}
              style={[styles.title, isActive && styles.activeTitle]}
            >
              {route.title}
            </Text>
          </Pressable>
        );
      })}
      {width > 0 && <AnimatedView style={[styles.line, {width, transform: [{translateX: x}], ...sliding}]} />}
    </>
  );

  return (
    <View role="tablist" style={[styles.strip, {marginBottom, borderBottomWidth}]}>
      {scrollEnabled ? (
        <ScrollView
          ref={strip}
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.scrolled}
        >
          <View style={styles.row}>{tabs}</View>
        </ScrollView>
      ) : (
        <View style={styles.row}>{tabs}</View>
      )}
    </View>
  );
}

const START = 16;

const styles = StyleSheet.create({
  strip: {height: 40, backgroundColor: RuvoColor.WHITE, borderBottomColor: RuvoColor.GREY300},
  scrolled: {paddingHorizontal: START},
  row: {flexDirection: 'row', height: '100%'},
  tab: {justifyContent: 'center', alignItems: 'center'},
  equalTab: {flex: 1},
  title: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, paddingHorizontal: 8},
  activeTitle: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.BLACK},
  line: {position: 'absolute', bottom: 0, left: 0, height: 3, backgroundColor: RuvoColor.PRIMARY},
});
const sliding = {transitionProperty: 'transform', transitionDuration: 300} as const;
