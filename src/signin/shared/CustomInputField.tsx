import type {ComponentProps} from 'react';
import {StyleSheet, Text} from 'react-native';
import {isIOS} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SignInField} from './SignInField';

type FieldProps = Omit<ComponentProps<typeof SignInField>, 'label' | 'value' | 'placeholder' | 'isError'>;

interface Props extends FieldProps {
  headerTitle?: string;
  text: string;
  placeholderText?: string;
  submitButtonClicked?: boolean;
  /** A grey hint under the field. */
  note?: string;
}

/** A code, an answer or a password: its errors wait for the first press on the button. */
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
    <SignInField
      {...field}
      {...autofill}
      label={headerTitle}
      value={text}
      placeholder={placeholderText}
      errorMsg={submitButtonClicked ? errorMsg : ''}
      isError={submitButtonClicked && !text}
    >
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </SignInField>
  );
}

const styles = StyleSheet.create({
  note: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, marginTop: 4},
});
