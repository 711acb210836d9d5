/*
 * Stacks a label and a value, both aligned by `align`, with digits of equal width in the value.
 */
import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {TextStyle} from '@/foundation/theme/theme';
import {textStyles} from './textStyles';

type Props = {
  label: string;
  /**
   * With null or undefined the label stays and the value's line is drawn without text.
   */
  text?: string | null;
  align?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A grey label over its value. */
export const LabelledText = ({label, text, align, style, testID}: Props) => (
  <View style={style}>
    <Text style={[textStyles.note, {textAlign: align}]}>{label}</Text>
    <Text style={[styles.text, {textAlign: align}]} testID={testID}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({text: {...TextStyle.MEDIUM_MEDIUM, fontVariant: ['tabular-nums']}});
