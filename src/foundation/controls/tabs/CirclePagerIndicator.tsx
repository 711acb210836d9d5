/*
 * Draws a row of dots, one per page, and fades all but the current one.
 */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoColor} from '../../theme/theme';
import {RuvoDot} from '../display/RuvoDot';

interface Props {
  circles?: number;
  /** Zero-based. */
  page?: number;
  style?: StyleProp<ViewStyle>;
}

export const CirclePagerIndicator = ({circles = 0, page, style}: Props) => (
  <View style={[styles.row, style]}>
    {Array.from({length: circles}, (_, i) => (
      <RuvoDot key={i} style={i !== page && styles.other} />
    ))}
  </View>
);

/**
 * The appended `20` is a hex alpha of 32/255, about 13% opacity, so `PRIMARY` has to be a
 * six-digit hex colour.
 */
const styles = StyleSheet.create({
  row: {width: '100%', flexDirection: 'row', justifyContent: 'center', gap: 8},
  other: {backgroundColor: `${RuvoColor.PRIMARY}20`},
});
