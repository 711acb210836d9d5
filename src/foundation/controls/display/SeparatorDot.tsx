import {Children, type PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {RuvoColor} from '../../theme/theme';

export const SeparatorDot = () => <View style={styles.dot} />;

/** A wrapping row with a dot between its children. */
export const DotSeparatedRow = ({children, align = 'start'}: PropsWithChildren<{align?: 'start' | 'end'}>) => (
  <View style={styles.clip}>
    <View style={[styles.row, styles[align]]}>
      {Children.toArray(children).map((child, index) => (
        <View key={index} style={[styles.item, align === 'end' && styles.reversed]}>
          <SeparatorDot />
          {child}
        </View>
      ))}
    </View>
  </View>
);

const GAP = 8;
const DOT = 4;

const styles = StyleSheet.create({
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: RuvoColor.GREY300},
  clip: {overflow: 'hidden'},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GAP, rowGap: 4},
  // Every item has a dot on the aligned side; the negative margin clips the outermost one of each line.
  start: {marginStart: -(DOT + GAP)},
  end: {marginEnd: -(DOT + GAP), justifyContent: 'flex-end'},
  item: {flexDirection: 'row', alignItems: 'center', gap: GAP},
  reversed: {flexDirection: 'row-reverse'},
});
