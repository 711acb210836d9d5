/*
 * Connects the shared authentication form to a mailed code. The screen holds no state: useMailCode
 * supplies the value, the error, the busy flag and the handlers for typing, resending and
 * submitting, while useChallenge supplies both exits.
 */
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';
import {useMailCode} from '../shared/useMailCode';

/** Takes an e-mailed code in place of the security answer. */
export function VerifyByMail() {
  const {enterApp, startOver} = useChallenge();
  // An accepted code leads on through enterApp. The error is a text that serves twice: its
  // presence shows the banner and its content fills it, so an empty one hides the banner.
  const code = useMailCode({wrongCode: 'Incorrect Code. Please try again.', onAccepted: enterApp});

  return (
    <AuthComponent
      title="More Authentication Needed"
      descriptionText="For security reasons, please verify your identity by entering 6-digit authentication code."
      showAPIErrorBanner={!!code.error}
      errorMsg={code.error}
      showTextInput
      autoFocus
      headerTitle="Please enter the 6-digit authentication code"
      placeholderText="Enter authentication code"
      keyboardType="numeric"
      autoComplete="one-time-code"
      maxLength={6}
      value={code.value}
      setTextInput={code.type}
      showButton1
      button1Title="Resend Code"
      onPressLinkButton1={code.resend}
      showSubmitButton
      submitButtonText="Submit Code"
      isLoading={code.isBusy}
      onPressSubmitButton={code.submit}
      showBottomView
      showSeparator
      showBottomViewButton1
      bottomViewButton1Title="Login with different account"
      onPressBottomViewButton1={startOver}
    />
  );
}
