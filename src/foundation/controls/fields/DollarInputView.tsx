import {useState, type ReactNode, type Ref} from 'react';
import {StyleSheet, Text, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle} from 'react-native';
import {withDecimalPoint} from '../../helpers/money';
import {isNumberOnly, isValidAmount} from '../../helpers/text';
import {RuvoColor} from '../../theme/theme';
import {fieldBox, fieldStyles} from './fieldLook';

interface Props extends Omit<TextInputProps, 'style' | 'onChange'> {
  /** Called with "" on each change, to clear the error while the user corrects the amount. */
  setErrorMsg?: (message: string) => void;
  errorMsg?: string;
  /** A red border without a message. */
  isError?: boolean;
  /** Whether cents are allowed. */
  allowDecimal?: boolean;
  maxDigitsBeforeDecimal?: number;
  /** Rendered at the end, inside the box. */
  rightIcon?: ReactNode;
  inputRef?: Ref<TextInput>;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A dollar amount field that rejects keystrokes which would make the amount malformed. */
export function DollarInputView({
  onChangeText,
  setErrorMsg,
  errorMsg,
  isError = false,
  allowDecimal = true,
  maxDigitsBeforeDecimal,
  rightIcon,
  inputRef,
  containerStyle,
  style,
  ...field
}: Props) {
  const [isFocused, setFocused] = useState(false);

  function change(typed: string) {
    const text = withDecimalPoint(typed);
    // A stored amount can have cents even where none may be typed, and has to stay editable.
    const takesCents = allowDecimal || (!!field.value?.includes('.') && text.length < field.value.length);
    if (text && !(takesCents ? isValidAmount(text, maxDigitsBeforeDecimal) : isNumberOnly(text))) return;
    onChangeText?.(text);
    setErrorMsg?.('');
  }

  return (
    <View style={containerStyle}>
      <View style={[fieldBox(isError || !!errorMsg, isFocused), styles.box, style]}>
        <Text style={[fieldStyles.text, !field.value && {color: RuvoColor.GREY300}]}>$</Text>
        <TextInput
          aria-label="Amount in dollars"
          maxLength={8}
          placeholder="0.00"
          placeholderTextColor={RuvoColor.GREY300}
          returnKeyType="done"
          {...field}
          ref={inputRef}
          keyboardType={allowDecimal ? 'decimal-pad' : 'number-pad'}
          style={[fieldStyles.text, styles.field]}
          onChangeText={change}
          onFocus={(event) => {
            field.onFocus?.(event);
            setFocused(true);
          }}
          onBlur={(event) => {
            setFocused(false);
            field.onBlur?.(event);
          }}
        />
        {rightIcon}
      </View>
      {!!errorMsg && (
        <Text aria-live="polite" style={[fieldStyles.error, {marginTop: 4}]}>
          {errorMsg}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {height: 48, flexDirection: 'row', alignItems: 'center', paddingStart: 15},
  field: {flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, paddingStart: 4, paddingEnd: 16},
});
