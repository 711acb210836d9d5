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

/** A field for a code, answer or password. Errors show only after the first submit. */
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
  // iOS suggests SMS codes by `textContentType`, which `autoComplete` would override.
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
