import type {ComponentProps} from 'react';
import {useHiddenPassword} from '@/foundation/controls/fields/useHiddenPassword';
import {CustomInputField} from './CustomInputField';

/** Lets password managers suggest a new password. */
export const NewPasswordField = (props: ComponentProps<typeof CustomInputField>) => (
  <CustomInputField {...props} {...useHiddenPassword(props.text)} maxLength={32} autoComplete="new-password" />
);
