import {getQueryParamsFromURL} from '@/foundation/helpers/links';
import {fireEvent} from '@/foundation/platform/appEvents';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {navigate} from '@/foundation/platform/navigation';
import {setUpKeychain, TokenKeychain} from '@/foundation/platform/secureSlots';
import {readJson, removeItem, setItem} from '@/foundation/platform/storage';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {isEmployer} from '@/foundation/theme/constants';
import {errorText, hasFailed, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {SecurityType} from '@/api/records/signIn';
import {
  selectIsLoggedIn,
  setAccountSecurityDetails,
  setLoginErrorMsg,
  setShowLoader,
  setUserName,
} from '@/shell/store/slices';
import type {LoginPayload, Run, Workflow, WorkflowAction} from '@/shell/store/workflows';
import {loadUserDetail} from './accountWorkflows';
import {runNewAttempt} from './logInAttempt';
import {openSecondStep} from './openSecondStep';
import {removeBiometricLogIn} from './removeBiometricLogIn';
import {isOfThisEdition, storeTokens} from './sessionTokens';

const wrongEdition = isEmployer
  ? "We don't recognise these Employer credentials. If you're trying to sign in as a Freelancer, please download the Ruvo Freelancer app"
  : "We don't recognise these Freelancer credentials. If you're trying to sign in as an Employer, please download the Ruvo Employer app";

/** Runs the password grant and opens the challenge that follows it. */
export const login: Workflow<'LOGIN'> = async (action, run) => {
  // A late log-in would put another account's tokens under the open app, without any second step.
  if (selectIsLoggedIn(run.getState())) return;
  let step = 1;
  try {
    await runNewAttempt(run, async () => {
      if (!(await signIn(action, run))) return;
      step = 2;
      await openChallenge(action.payload, run);
    });
  } catch (error) {
    if (run.signal.aborted) throw error;
    run.dispatch(setShowLoader(false));
    fireEvent('ShowSnackBar', '', 'Something went wrong');
    Sentry.captureEvent({
      message: `Error Caught While Login ${step}`,
      fingerprint: [`Login Failure ${step}`],
      extra: {error: errorFacts(error)},
    });
  }
};

interface DeviceToken {
  username: string;
  device_token: string;
}

/** Runs the password grant and stores its tokens. True when the second step may follow. */
async function signIn({payload, fromKeychain}: WorkflowAction<'LOGIN'>, run: Run) {
  const {username, password, encrypted, deviceInfo, socialLoginProfileId, socialData, enableDeviceAuth} = payload;
  const {dispatch, pause} = run;

  const stored = readJson<DeviceToken[]>(await pause(TokenKeychain.getInternetCredentials('deviceTokens')));
  const devices = Array.isArray(stored) ? stored : [];
  const deviceToken = devices.find((device) => device.username === username)?.device_token;

  const grant = await pause(
    AuthService.getTokenAccess(
      username,
      password,
      encrypted,
      deviceInfo,
      socialLoginProfileId,
      deviceToken,
      // A superseded grant must be cancelled: if it succeeded late it would end the newer session.
      run.signal,
    ),
  );
  dispatch(setUserName(username));
  if (hasFailed(grant)) {
    showRefusal(grant, payload, run);
    return false;
  }
  reportSuccessAfterRefusal(grant.config.data);

  if (!isOfThisEdition(grant.data.access_token)) {
    dispatch(setShowLoader(false));
    dispatch(setLoginErrorMsg(wrongEdition));
    return false;
  }

  // A flag left from an earlier session would let a restart skip the second step.
  await pause(removeItem('isLoggedIn'));
  await pause(storeTokens(grant.data));
  const {device_token} = grant.data;
  if (device_token) {
    const others = devices.filter((device) => device.username !== username);
    const known = JSON.stringify([...others, {username, device_token}]);
    await pause(TokenKeychain.setInternetCredentials('deviceTokens', known));
  }

  if (socialData && hasFailed(await pause(AuthService.linkSocialAccount(socialData)))) {
    dispatch(setShowLoader(false));
    fireEvent('SocialError');
    return false;
  }

  if (enableDeviceAuth) {
    // Android prompts for every write to the biometric slot, so what was just read from it is not written back.
    if (!fromKeychain) setUpKeychain({payload});
    await pause(setItem('_deviceAuthEnabled', 'true'));
  } else await pause(removeBiometricLogIn());
  return true;
}

async function openChallenge(payload: LoginPayload, run: Run) {
  const answer = await run.pause(AuthService.getAccountSecurityDetails());
  if (hasFailed(answer)) {
    run.dispatch(setShowLoader(false));
    if (!wasCanceled(answer)) fireEvent('ShowSnackBar', '', errorText(answer));
    return;
  }

  const details = answer.data;
  const {IsUserHasVerifiedPhoneNumber, SecurityType: securityType} = details;
  const asksQuestion = IsUserHasVerifiedPhoneNumber && securityType === SecurityType.Questions;
  // Freelancers need the record for onboarding, employers for the masked address on the recovery screen.
  if (!isEmployer || asksQuestion) await loadUserDetail(run);

  run.dispatch(setShowLoader(false));
  run.dispatch(setAccountSecurityDetails(details));
  if (IsUserHasVerifiedPhoneNumber) openSecondStep(securityType, payload);
  else navigate('VerifyPhoneLogin', payload);
}

function showRefusal(refusal: ApiErrorResult, payload: LoginPayload, {dispatch}: Run) {
  const {ErrorCode, ErrorMessage, data} = refusal.Error;
  if (ErrorCode === 400 && data) refusedForms.push(data);
  dispatch(setShowLoader(false));
  dispatch(setLoginErrorMsg(errorText(refusal)));
  if (ErrorMessage === errorMsgs.accountSecurityFailed) navigate('IncorrectSecurityAnswers', payload);
}

/** Request bodies refused since the last successful grant. They contain passwords and never leave this file. */
let refusedForms: string[] = [];

/** Reports a grant that succeeded with the very body that was refused before, which points to a server fault. */
function reportSuccessAfterRefusal(form: unknown) {
  const refused = refusedForms;
  refusedForms = [];
  if (!refused.includes(form as string)) return;
  const secret = ['password', 'grant_type', 'device_token'];
  const data = [...Object.entries(getQueryParamsFromURL(`?${form}`))]
    .filter(([name]) => !secret.includes(name))
    .map(([name, value]) => `${name === 'username' ? 'u' : name}=${value}`)
    .join('&');
  Sentry.captureEvent({message: 'Login success after 400', fingerprint: ['LoginSuccessAfterLogin'], extra: {data}});
}
