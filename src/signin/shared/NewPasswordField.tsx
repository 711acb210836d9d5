import type {ComponentProps} from 'react';
import {CustomInputField} from './CustomInputField';
import {useHiddenPassword} from './useHiddenPassword';

/** Lets password managers suggest a new password. */
export const NewPasswordField = (props: ComponentProps<typeof CustomInputField>) => (
  <CustomInputField {...props} {...useHiddenPassword(props.text)} maxLength={32} autoComplete="new-password" />
);
