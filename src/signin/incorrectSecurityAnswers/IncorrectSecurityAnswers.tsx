/*
 * Takes the security code that was e-mailed after failed answers and continues the log-in with it.
 * useMailCode holds the typed code, its error and the resending, and calls recover once the code
 * is accepted. recover comes from useRecovery, which is given the route's parameters, the log-in
 * payload that useSecurityAnswer navigates with.
 */
import {useSelector} from 'react-redux';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {selectUserDetail} from '@/shell/store/slices';
import {maskEmail} from '../session/signInRules';
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';
import {useMailCode} from '../shared/useMailCode';
import {useRecovery} from './useRecovery';

/** After too many wrong answers: takes the e-mailed code that unlocks the account. */
export function IncorrectSecurityAnswers({route}: ScreenProps<'IncorrectSecurityAnswers'>) {
  const {Email} = useSelector(selectUserDetail);
  const {startOver} = useChallenge();
  const {recover} = useRecovery(route.params);
  // The wording for a wrong code is supplied here, and the resulting error also decides whether
  // the banner shows.
  const code = useMailCode({wrongCode: 'Incorrect response. Please try again.', onAccepted: recover});

  // Without a stored address the description says 'your email' instead of a masked one.
  return (
    <AuthComponent
      title="Verify Your Identity"
      descriptionText={`Attempts to answer security questions have failed. We sent a security code to ${
        Email ? maskEmail(Email) : 'your email'
      }. Please enter the security code below to access your account.`}
      showAPIErrorBanner={!!code.error}
      errorMsg={code.error}
      showTextInput
      autoFocus
      headerTitle="6-digit Verification Code"
      placeholderText="Enter 6-digit Verification Code"
      keyboardType="numeric"
      autoComplete="one-time-code"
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
      bottomViewButton1Title="Login with another account"
      onPressBottomViewButton1={startOver}
    />
  );
}
