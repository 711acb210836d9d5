import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate, navigationRef} from '@/foundation/platform/navigation';
import {AuthService} from '@/api/AuthService';
import {setCheckOTPError, setShowLoader, setValidatedGoogleAuth} from '@/shell/store/slices';
import {latestOnly, type Workflow, type Workflows} from '@/shell/store/workflows';
import {isAttemptLimit, isRejected} from '../shared/refusals';
import {getCashAccountBalance, getUserDetail, proceedToAuthStack} from './accountWorkflows';
import {login} from './login';
import {logout} from './logout';

/** Checks a password reset code. */
const submitOtp: Workflow<'SUBMIT_OTP'> = async ({payload}, {dispatch, pause}) => {
  const {email, verificationMode, verificationCode} = payload;
  dispatch(setCheckOTPError(''));
  dispatch(setShowLoader(true));
  const answer = await pause(AuthService.submitOtp(email, verificationMode, verificationCode));
  // Ignore the response if the user has left the screen.
  if (navigationRef.getCurrentRoute()?.name !== 'OtpScreen') return;
  dispatch(setShowLoader(false));
  if (!hasFailed(answer)) navigate('ResetPassword', {email});
  else if (isAttemptLimit(answer)) navigate('IncorrectVerification');
  else dispatch(setCheckOTPError(errorText(answer)));
};

/** Checks an authenticator, backup or texted code. */
const validateGoogleAuth: Workflow<'VALIDATE_GOOGLE_AUTH'> = async ({payload}, {dispatch, pause}) => {
  const answer = await pause(AuthService.validateGoogleAuth(payload));
  // Cancelled means that it belongs to an earlier log-in.
  if (wasCanceled(answer)) return;
  dispatch(setShowLoader(false));
  // Only a rejection marks the code as wrong; a network error does not.
  if (hasFailed(answer) && !isRejected(answer)) fireEvent('ShowSnackBar', '', errorText(answer));
  else dispatch(setValidatedGoogleAuth(!hasFailed(answer)));
};

const resetGoogleAuthValidation: Workflow<'RESET_GOOGLE_AUTH_VALIDATION'> = (_, {dispatch}) => {
  dispatch(setValidatedGoogleAuth(null));
};

export const loginWorkflows: Workflows = {
  LOGIN: latestOnly(login),
  LOGOUT: logout,
  PROCEED_TO_AUTHSTACK: latestOnly(proceedToAuthStack),
  VALIDATE_GOOGLE_AUTH: validateGoogleAuth,
  SUBMIT_OTP: submitOtp,
  RESET_GOOGLE_AUTH_VALIDATION: resetGoogleAuthValidation,
  GET_ACCOUNT_BALANCE: latestOnly(getCashAccountBalance),
  GET_USER_DETAILS: latestOnly(getUserDetail),
};
