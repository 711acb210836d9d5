/*
 * Finishes a recovery in a fixed order: get a token, link a social profile if there is one, flag
 * the user detail, enter the app. recover() drives it and runs signIn() only when getToken()
 * yields nothing. signIn() returns false to stop the whole recovery, having already shown its own
 * message where there is one to show. Because the user can leave during a request, isOpen() is
 * asked again after the slow steps.
 */
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isEmployer} from '@/foundation/theme/constants';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {setLoginErrorMsg, setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import type {LoginPayload} from '@/shell/store/workflows';
import {removeBiometricLogIn} from '../session/removeBiometricLogIn';
import {isOfThisEdition, storeTokens} from '../session/sessionTokens';
import {showLogIn} from '@/shell/showLogIn';
import {useChallenge} from '../shared/useChallenge';

const wrongEdition = isEmployer
  ? "We don't recognise these Employer credentials. If you're trying to login as a Freelancer, please visit our website."
  : "We don't recognise these Freelancer credentials. If you're trying to login as a Employer, please visit our website.";

/** Finishes the log-in once the e-mailed code has been accepted. */
export function useRecovery({
  username,
  password,
  encrypted,
  deviceInfo,
  socialLoginProfileId,
  socialData,
}: LoginPayload) {
  const dispatch = useAppDispatch();
  const {enterApp, getToken, isOpen, logInSignal} = useChallenge();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const modal = useModal();

  /** The server refuses the password grant until the code is accepted, so there is no token yet. */
  async function signIn() {
    const answer = await AuthService.getTokenAccess(
      username,
      password,
      encrypted,
      deviceInfo,
      socialLoginProfileId,
      undefined,
      logInSignal,
    );
    if (!isOpen()) return false;
    // A refusal is shown through showError, and the store's message is emptied so that the log-in
    // form does not open with an old one.
    if (hasFailed(answer)) {
      showError(answer);
      dispatch(setLoginErrorMsg(''));
      showLogIn();
      return false;
    }
    // Checked before storeTokens, so tokens of the other edition are not kept on the device.
    if (!isOfThisEdition(answer.data.access_token)) {
      snackBar.show({message: wrongEdition});
      return false;
    }
    await storeTokens(answer.data);
    if (!isOpen()) return false;
    const detail = unwrap(await AccountService.getUserDetail());
    // A failed detail request does not stop the recovery: the result depends on isOpen() alone.
    if (!hasFailed(detail)) dispatch(setUserDetail(detail.data));
    return isOpen();
  }

  async function recover() {
    // The && skips signIn() when a token exists; the progress overlay covers just that request.
    if (!(await getToken()) && !(await withProgress(modal, signIn()))) return;
    if (socialData) {
      // The account is recovered even if the profile cannot be linked.
      const link = await AuthService.linkSocialAccount(socialData);
      if (hasFailed(link)) showError(link);
    }
    if (!isOpen()) return;
    void removeBiometricLogIn();
    // Makes the app ask for new security questions.
    dispatch(setUserDetail({IsFromIncorrectSecurityAnswers: true}));
    await enterApp();
  }

  return {recover};
}
