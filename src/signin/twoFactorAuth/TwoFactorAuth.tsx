/*
 * Asks for the code of an authenticator app and leaves the checking to useSecondFactor, set up for
 * PIN_TYPE.GOOGLE_AUTH. The typed text is the only state held here; busy and refused come from the
 * hook and drive the button and the error banner. The other ways out are a different method or
 * starting over.
 */
import {useState} from 'react';
import {navigate} from '@/foundation/platform/navigation';
import {PIN_TYPE} from '../session/signInRules';
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';
import {useSecondFactor} from '../shared/useSecondFactor';

export function TwoFactorAuth() {
  const {startOver} = useChallenge();
  const {isBusy, isRefused, check, clearResult} = useSecondFactor(PIN_TYPE.GOOGLE_AUTH);
  // Kept as text, so a code such as 012345 keeps its leading zero. An empty field is not
  // submitted, but a shorter code is passed on to check.
  const [pin, setPin] = useState('');

  return (
    <AuthComponent
      title="More Authentication Needed"
      descriptionText="For security reasons, please verify your identity by entering 6-digit authentication code from Google Authenticator."
      showAPIErrorBanner={isRefused}
      errorMsg="Incorrect Code. Please try again."
      showTextInput
      autoFocus
      headerTitle="Please enter the 6-digit authentication code"
      placeholderText="Enter 6-digit Verification Code"
      keyboardType="numeric"
      autoComplete="one-time-code"
      maxLength={6}
      value={pin}
      setTextInput={(text) => {
        setPin(text);
        // The last result belongs to the code that was sent, not to the one now being typed.
        clearResult();
      }}
      showSubmitButton
      submitButtonText="Submit Code"
      isLoading={isBusy}
      onPressSubmitButton={() => pin && check(pin)}
      showBottomView
      showSeparator
      showBottomViewButton1
      bottomViewButton1Title="Try another way"
      onPressBottomViewButton1={() => navigate('PostTwoFactorAuth')}
      showBottomViewButton2
      bottomViewButton2Title="Go Back"
      onPressBottomViewButton2={startOver}
    />
  );
}
