import {useImperativeHandle, type Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import type {Country} from '@/foundation/tables/countries';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {ChannelCard} from './ChannelCard';
import {CountryCodeTextInput} from './CountryCodeTextInput';
import type {PhoneCodeRequest} from '@/api/records/signIn';
import {usePhoneForm} from './usePhoneForm';

export interface PhoneForm {
  /** Resolves with the sent request, or with undefined after showing the error. `resend` counts from 1. */
  sendCode: (resend?: number) => Promise<PhoneCodeRequest | undefined>;
  /** For a number without a dial code, until the user picks a country. */
  suggestCountry: (country: Country) => void;
}

interface Props {
  ref?: Ref<PhoneForm>;
  /** The initial channel: `id` 1 is WhatsApp, 2 SMS. */
  verificationMode?: {id: number};
  /** Hides the channel cards; the code is sent by `verificationMode`. */
  disableOtpOptions?: boolean;
  /** Called by the keyboard's "done" key. The parent renders the submit button. */
  onSubmit?: () => void;
}

/** Asks for a phone number and the channel that delivers the code. */
export function VerifyPhoneComponent({ref, verificationMode, disableOtpOptions = false, onSubmit}: Props) {
  const form = usePhoneForm({channel: verificationMode?.id, isChannelFixed: disableOtpOptions});
  useImperativeHandle(ref, () => ({sendCode: form.sendCode, suggestCountry: form.suggestCountry}));

  return (
    <View>
      <APIErrorBanner
        isAPISuccess={!form.message}
        errorMsgForUnsuccessfulAPI={form.message}
        viewStyle={styles.banner}
        testID={TestIDType.Error + 'Banner'}
      />
      <Text style={styles.label}>Enter Phone Number</Text>
      <CountryCodeTextInput
        placeholder="Enter Phone Number"
        value={form.number}
        onChangeText={form.typeNumber}
        errorMsg={form.numberError}
        country={form.country}
        onSelectCountry={form.chooseCountry}
        onSubmitEditing={onSubmit}
        containerStyle={styles.number}
        testID={TestIDType.TextInput + 'Phone'}
      />
      {!disableOtpOptions && <Text style={styles.question}>How would you like to verify your number?</Text>}
      <Text style={styles.hint}>You will receive a 6-digit code</Text>
      {!disableOtpOptions && (
        <View style={styles.cards} accessibilityRole="radiogroup">
          {form.options.map((option) => (
            <ChannelCard
              key={option.id}
              option={option}
              isSelected={option.id === form.channel}
              onSelect={() => form.selectChannel(option.id)}
              allowsConnect={form.allowsConnect}
              onAllowConnect={form.setAllowsConnect}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {marginBottom: 16},
  label: {...TextStyle.MEDIUM_MEDIUM, marginBottom: 8},
  // Reserves one line for the error, so that the layout does not shift.
  number: {minHeight: 48 + 24},
  question: {...TextStyle.MEDIUM_LARGE, marginTop: 8},
  hint: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, marginTop: 4},
  cards: {gap: 12, marginTop: 16},
});
