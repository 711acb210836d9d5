import {useEffect} from 'react';
import {navigate} from '@/foundation/platform/navigation';
import {CountryCodes} from '@/foundation/tables/countries';
import {TestIDType} from '@/foundation/theme/constants';
import {useNumberStep} from '@/widgets/phone/useNumberStep';
import {VerifyPhoneComponent} from '@/widgets/phone/VerifyPhoneComponent';
import {useIDV} from '../flow/IDVProvider';
import {StepFrame, StepTitle} from '../shared/StepFrame';

export function IDVVerifyPhone() {
  const {Country} = useIDV().kycDetails;
  const {form, page, isSending, send} = useNumberStep((payload) => navigate('IDVVerifyPhoneOTP', {payload}));

  // Without a match the field falls back to the country of the IP address.
  useEffect(() => {
    const country = CountryCodes.find(({name}) => name === Country);
    if (country) form.current?.suggestCountry(country);
  }, [Country, form]);

  return (
    <StepFrame
      ref={page}
      title="Verify Your Identity"
      step={1}
      button={{title: 'Send Code', onPress: send, isLoading: isSending, testID: TestIDType.Action + 'SendCode'}}
    >
      <StepTitle title="Verify Phone Number" note="Confirm the name and address for your account" />
      <VerifyPhoneComponent ref={form} onSubmit={send} />
    </StepFrame>
  );
}
