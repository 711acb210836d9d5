/*
 * Lets the user choose where the password reset code goes and requests it. The choices are derived
 * from the account found by the e-mail address, and the chosen Id is the mode that is sent.
 */
import {useState} from 'react';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {VerificationMode} from '@/foundation/tables/codes';
import {AuthComponent} from '../shared/AuthComponent';
import {rememberedPassword} from '../shared/rememberedPassword';
import {useResetCode} from '../shared/useResetCode';
import {resetMethods} from './resetMethods';

export function GetOTPMode({route}: ScreenProps<'GetOTPMode'>) {
  const {email, phoneDetails} = route.params;
  const {isSending, sendCode} = useResetCode();
  // E-mail is a valid start for everybody, because resetMethods puts it first even when no phone
  // is verified.
  const [verificationMode, setVerificationMode] = useState<number>(VerificationMode.Email);
  const methods = resetMethods(email, phoneDetails);

  async function send() {
    // A falsy result keeps the user here with the choice intact. On success the same methods
    // travel along to OtpScreen.
    if (await sendCode(email, verificationMode))
      navigate('OtpScreen', {email, verificationMode, verifyIdentityOptions: methods});
  }

  return (
    <AuthComponent
      title="Reset Your Password"
      descriptionText="For verification purpose, we would send you a 6-digit code to confirm it is really you. Please choose where you would like to receive this code."
      showVerifyIdentitySection
      verifyIdentityOptions={methods}
      selectedOption={verificationMode}
      handleCheck={({Id}) => setVerificationMode(Id)}
      showSubmitButton
      submitButtonText="Send"
      isLoading={isSending}
      onPressSubmitButton={send}
      {...rememberedPassword}
      footerButtonName="LogIn"
    />
  );
}
