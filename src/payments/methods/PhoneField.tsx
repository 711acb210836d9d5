import type {ComponentProps} from 'react';
import {Text} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {CountryCodeTextInput} from '@/widgets/phone/CountryCodeTextInput';
import {textStyles} from '../shared/textStyles';

export const PhoneField = (props: ComponentProps<typeof CountryCodeTextInput>) => (
  <>
    <Text style={textStyles.label}>Phone</Text>
    <CountryCodeTextInput aria-label="Phone" {...props} testID={TestIDType.TextInput + 'Phone'} />
  </>
);
