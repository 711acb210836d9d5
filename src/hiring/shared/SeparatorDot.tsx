import {Children, type PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {RuvoColor} from '@/foundation/theme/theme';

export const SeparatorDot = () => <View style={styles.dot} />;

/** A wrapping row with a dot between its children. */
export const DotSeparatedRow = ({children}: PropsWithChildren) => (
  <View style={styles.clip}>
    <View style={styles.row}>
      {Children.toArray(children).map((child, index) => (
        <View key={index} style={styles.item}>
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
  // Every item has a leading dot; the negative margin clips it at the start of each line.
  clip: {overflow: 'hidden'},
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: GAP,
    rowGap: 4,
    marginStart: -(DOT + GAP),
  },
  item: {flexDirection: 'row', alignItems: 'center', gap: GAP},
});
