import type {ComponentProps} from 'react';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {useHiddenPassword} from '@/foundation/controls/fields/useHiddenPassword';

export const PasswordField = (props: ComponentProps<typeof RuvoLabelTextInput> & {value: string}) => (
  <RuvoLabelTextInput
    placeholder="Enter Password"
    maxLength={32}
    autoCapitalize="none"
    autoComplete="current-password"
    autoCorrect={false}
    {...useHiddenPassword(props.value)}
    {...props}
  />
);
