import {getQueryParamsFromURL} from '@/foundation/helpers/links';
import {fireEvent} from '@/foundation/platform/appEvents';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {navigate} from '@/foundation/platform/navigation';
import {resetKeychain, setUpKeychain, TokenKeychain} from '@/foundation/platform/secureSlots';
import {readJson, removeItem, setItem} from '@/foundation/platform/storage';
import {isEmployer} from '@/foundation/theme/constants';
import {clearAuthHeader, errorText, hasFailed, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {
  setAccountSecurityDetails,
  setLoginErrorMsg,
  setShowLoader,
  setUserName,
  setValidatedGoogleAuth,
} from '@/shell/store/slices';
import type {LoginPayload, Run, Workflow} from '@/shell/store/workflows';
import {getUserDetail} from './accountWorkflows';
import {localSessionIsCleared} from './logout';
import {openSecondStep} from './openSecondStep';
import {isOfThisEdition, storeTokens} from './sessionTokens';
import {errorMsgs} from './signInRules';

const wrongEdition = isEmployer
  ? "We don't recognise these Employer credentials. If you're trying to sign in as a Freelancer, please download the Ruvo Freelancer app"
  : "We don't recognise these Freelancer credentials. If you're trying to sign in as an Employer, please download the Ruvo Employer app";

/** From the password to the question or code that follows it. */
export const login: Workflow<'LOGIN'> = async ({payload}, run) => {
  let step = 1;
  try {
    run.dispatch(setValidatedGoogleAuth(null));
    await run.pause(localSessionIsCleared());
    if (!(await signIn(payload, run))) return;
    step = 2;
    await openChallenge(payload, run);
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

/** True when the person is known and may go on to the second step. */
async function signIn(payload: LoginPayload, run: Run) {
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
      // An older attempt must not be accepted after a newer one: that would end the newer one's session.
      run.signal,
    ),
  );
  dispatch(setUserName(username));
  if (hasFailed(grant)) {
    await showRefusal(grant, payload, run);
    return false;
  }
  reportRepeatedForm(grant.config.data);
  clearAuthHeader();
  // Until now a code could still be accepted for the account before. It says nothing about this one.
  dispatch(setValidatedGoogleAuth(null));

  if (!isOfThisEdition(grant.data.access_token)) {
    dispatch(setShowLoader(false));
    dispatch(setLoginErrorMsg(wrongEdition));
    return false;
  }

  // Left over from an earlier session, it would let a restart skip the second step.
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

  if (enableDeviceAuth) setUpKeychain({payload});
  else resetKeychain().catch(() => {});
  await pause(setItem('_deviceAuthEnabled', String(!!enableDeviceAuth)));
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
  const {IsUserHasVerifiedPhoneNumber, SecurityType} = details;
  const asksQuestion = IsUserHasVerifiedPhoneNumber && SecurityType === 1;
  // Freelancers may have to complete their profile next; employers see their address beside the question.
  if (!isEmployer || asksQuestion) await getUserDetail(undefined, run);

  run.dispatch(setShowLoader(false));
  run.dispatch(setAccountSecurityDetails(details));
  if (IsUserHasVerifiedPhoneNumber) openSecondStep(SecurityType, payload);
  else navigate('VerifyPhoneLogin', payload);
}

async function showRefusal(refusal: ApiErrorResult, payload: LoginPayload, {dispatch, pause}: Run) {
  const {ErrorCode, ErrorMessage, data} = refusal.Error;
  if (ErrorCode === 400 && data) refusedForms.push(data);
  dispatch(setShowLoader(false));
  dispatch(setLoginErrorMsg(errorText(refusal)));
  if (ErrorMessage === errorMsgs.accountSecurityFailed) {
    // The way back in through a code by e-mail must not find the token of somebody else.
    await pause(TokenKeychain.resetInternetCredentials());
    clearAuthHeader();
    navigate('IncorrectSecurityAnswers', payload);
  }
}

/** Since the last log-in that was accepted. They hold passwords and never leave this file. */
let refusedForms: string[] = [];

/** The server refused a log-in and then took the very same one: that is its fault, not the person's. */
function reportRepeatedForm(form: unknown) {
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
