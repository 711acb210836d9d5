import {Children, type PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {RuvoColor} from '@/foundation/theme/theme';

/** Parts short facts that stand in one line. */
export const SeparatorDot = () => <View style={styles.dot} />;

/** Short facts with dots between them, in as many lines as they need. */
export const DottedFacts = ({children}: PropsWithChildren) => (
  <View style={styles.window}>
    <View style={styles.facts}>
      {Children.toArray(children).map((fact, index) => (
        <View key={index} style={styles.fact}>
          <SeparatorDot />
          {fact}
        </View>
      ))}
    </View>
  </View>
);

const GAP = 8;
const DOT = 4;

const styles = StyleSheet.create({
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: RuvoColor.GREY300},
  // Every fact brings its dot, and those at the beginning of a line fall outside.
  window: {overflow: 'hidden'},
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: GAP,
    rowGap: 4,
    marginStart: -(DOT + GAP),
  },
  fact: {flexDirection: 'row', alignItems: 'center', gap: GAP},
});
