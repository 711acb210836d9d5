/*
 * Checks a six-digit code as the second step of logging in. Typed text and codes picked up by
 * useAndroidOTP both go through enterCode, and useSecondFactor checks them and reports a refusal.
 * The isBackupCode parameter changes the wording, turns off one-time-code autofill and hides the
 * resend button.
 */
import {useState} from 'react';
import {goBack, navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {useAndroidOTP} from '@/widgets/phone/useAndroidOTP';
import {AuthComponent} from '../shared/AuthComponent';
import {useSecondFactor} from '../shared/useSecondFactor';
import {tooManyCodes, useTextedCode} from '../shared/useTextedCode';

/** Takes one of the account's backup codes, or a code that was just texted. */
export function BackupCode({route}: ScreenProps<'BackupCode'>) {
  const {type, isBackupCode, isSMS} = route.params;
  const {isBusy, isRefused, check, clearResult} = useSecondFactor(type);
  const sendCode = useTextedCode();
  const [code, setCode] = useState('');
  // Kept apart from isRefused because the banner serves both; when both are set, the length
  // message wins.
  const [isTooShort, setIsTooShort] = useState(false);

  function enterCode(text: string) {
    setCode(text);
    setIsTooShort(false);
    clearResult();
  }
  useAndroidOTP(enterCode);

  function submit() {
    // '123' shows the length message and '123456' is checked. An empty field does neither, since
    // its length is not above 0.
    if (code.length === 6) check(code);
    else setIsTooShort(code.length > 0);
  }

  async function resend() {
    // A falsy result leaves this screen: goBack runs first, so that IncorrectCode does not open on
    // top of a form that can send no more codes.
    if (await sendCode({isSMS})) return;
    goBack();
    navigate('IncorrectCode', tooManyCodes);
  }

  return (
    <AuthComponent
      title="Verify Your Identity"
      showAPIErrorBanner={isTooShort || isRefused}
      errorMsg={isTooShort ? 'Enter 6 digit code' : 'Incorrect Code. Please try again.'}
      showTextInput
      autoFocus
      headerTitle={isBackupCode ? 'Enter backup code' : 'Please enter the 6-digit authentication code'}
      placeholderText={isBackupCode ? 'Enter backup code' : 'Enter 6 digit code'}
      keyboardType="numeric"
      autoComplete={isBackupCode ? 'off' : 'one-time-code'}
      maxLength={6}
      value={code}
      setTextInput={enterCode}
      showButton1={!isBackupCode}
      button1Title="Resend Code"
      onPressLinkButton1={resend}
      showSubmitButton
      submitButtonText="Submit Code"
      isLoading={isBusy}
      onPressSubmitButton={submit}
      showBottomView
      showBottomViewButton1
      bottomViewButton1Title="Go Back"
      onPressBottomViewButton1={() => navigate('PostTwoFactorAuth')}
    />
  );
}
