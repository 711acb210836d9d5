import type {ComponentProps} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RuvoLabelTextInput} from '../../foundation/controls/RuvoLabelTextInput';
import {isIOS} from '../../foundation/theme/constants';
import {RuvoColor, TextStyle} from '../../foundation/theme/theme';

type FieldProps = Omit<ComponentProps<typeof RuvoLabelTextInput>, 'label' | 'value' | 'placeholder' | 'isError'>;

interface Props extends FieldProps {
  headerTitle?: string;
  text: string;
  placeholderText?: string;
  /** Errors wait until the user has pressed the button. */
  submitButtonClicked?: boolean;
  /** A grey hint under the field. */
  note?: string;
}

/** The labelled field of the signed-out screens. What an error line needs is kept free, so that nothing moves. */
export function CustomInputField({
  headerTitle = '',
  text,
  placeholderText,
  errorMsg = '',
  submitButtonClicked = false,
  note = '',
  autoComplete,
  ...field
}: Props) {
  // iOS offers codes from messages by the content type, which an autofill kind would overrule.
  const autofill = autoComplete?.endsWith('password')
    ? {autoComplete}
    : {autoComplete: isIOS ? ('off' as const) : (autoComplete ?? 'off'), textContentType: 'oneTimeCode' as const};
  return (
    <View style={styles.field}>
      <RuvoLabelTextInput
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        {...field}
        {...autofill}
        label={headerTitle}
        marginTop={0}
        value={text}
        placeholder={placeholderText}
        errorMsg={submitButtonClicked ? errorMsg : ''}
        isError={submitButtonClicked && !text}
      />
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Label, box, one line of error and a gap.
  field: {minHeight: 20 + 8 + 48 + 24 + 8},
  note: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, marginTop: 4},
});
