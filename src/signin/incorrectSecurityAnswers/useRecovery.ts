import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isEmployer} from '@/foundation/theme/constants';
import {clearAuthHeader, errorText, hasFailed} from '@/api/http/clients';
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

/** What follows once the code from the e-mail was accepted. */
export function useRecovery({
  username,
  password,
  encrypted,
  deviceInfo,
  socialLoginProfileId,
  socialData,
}: LoginPayload) {
  const dispatch = useAppDispatch();
  const {enterApp, isOpen} = useChallenge();
  const snackBar = useSnackBar();
  const modal = useModal();

  /** The marketplace had refused the password until the code was accepted, so there is no token yet. */
  async function signIn() {
    const answer = await AuthService.getTokenAccess(username, password, encrypted, deviceInfo, socialLoginProfileId);
    if (!isOpen()) return false;
    if (hasFailed(answer)) {
      snackBar.show({message: errorText(answer)});
      dispatch(setLoginErrorMsg(''));
      showLogIn();
      return false;
    }
    if (!isOfThisEdition(answer.data.access_token)) {
      snackBar.show({message: wrongEdition});
      return false;
    }
    await storeTokens(answer.data);
    clearAuthHeader();
    const detail = await AccountService.getUserDetail();
    if (!hasFailed(detail)) dispatch(setUserDetail(detail.data.Data));
    return isOpen();
  }

  async function recover() {
    if (!(await TokenKeychain.getInternetCredentials('_accessToken'))) {
      if (!(await withProgress(modal, signIn()))) return;
    }
    if (socialData) await AuthService.linkSocialAccount(socialData);
    if (!isOpen()) return;
    void removeBiometricLogIn();
    // The app then opens with the choice of new security questions.
    dispatch(setUserDetail({IsFromIncorrectSecurityAnswers: true}));
    await enterApp();
  }

  return {recover};
}
