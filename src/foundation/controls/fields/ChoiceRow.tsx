import {Pressable, StyleSheet, Text, type StyleProp, type TextStyle as TextLook, type ViewStyle} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {TextStyle} from '../../theme/theme';
import {useIsIgnoringTaps} from '../buttons/secondTap';
import {ChoiceMark} from './ChoiceMark';

export interface ChoiceProps {
  title?: string;
  isSelected?: boolean;
  onPress?: () => void;
  marginStart?: number;
  marginTop?: number;
  textStyle?: StyleProp<TextLook>;
  testID?: string;
}

interface Props extends ChoiceProps {
  kind: 'radio' | 'checkbox';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextLook>;
}

/** The row shared by radio buttons and check boxes. */
export function ChoiceRow({
  kind,
  title,
  isSelected = false,
  onPress,
  disabled,
  marginStart,
  marginTop,
  textStyle,
  style,
  iconStyle,
  testID = '',
}: Props) {
  const isIgnoringTaps = useIsIgnoringTaps();
  return (
    <Pressable
      role={kind}
      aria-checked={isSelected}
      disabled={disabled}
      hitSlop={8}
      // In some sheets a choice applies at once, and the tap that opened the sheet may have been doubled.
      pointerEvents={isIgnoringTaps ? 'none' : undefined}
      onPress={() => onPress?.()}
      style={({pressed}) => [styles.row, {marginStart, marginTop}, pressed && styles.pressed, style]}
      testID={testID}
    >
      <ChoiceMark
        kind={kind}
        isSelected={isSelected}
        style={iconStyle}
        testID={kind === 'checkbox' ? TestIDType.Icon + testID : undefined}
      />
      <Text style={[styles.title, textStyle]} testID={TestIDType.Text + testID}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  pressed: {opacity: 0.6},
  // Without `minWidth` a browser keeps a text as wide as its longest word.
  title: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1, minWidth: 0},
});
