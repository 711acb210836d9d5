import type {ComponentProps} from 'react';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {ValidationRules} from '@/foundation/helpers/validation';
import {TestIDType} from '@/foundation/theme/constants';

export function checkEmail(text: string) {
  const {required, pattern} = ValidationRules.email;
  return text.trim() ? !pattern.value.test(text) && pattern.message : required;
}

export const EmailField = (props: ComponentProps<typeof RuvoLabelTextInput>) => (
  <RuvoLabelTextInput
    placeholder="Enter Email"
    maxLength={64}
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    autoCorrect={false}
    testID={TestIDType.TextInput + 'Email'}
    {...props}
  />
);
