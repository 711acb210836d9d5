import {useEffect, useEffectEvent, useRef} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useCancelOnClose} from '@/api/hooks/requests';
import {ValidationRules} from '@/foundation/helpers/validation';
import {Sentry} from '@/foundation/platform/crashReports';
import {navigate} from '@/foundation/platform/navigation';
import {facebook} from '@/foundation/platform/social';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {UserType} from '@/foundation/theme/constants';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import type {SocialProfile, SocialProvider} from '@/api/records/signIn';
import {selectLoginErrorMsg, setLoginErrorMsg, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {logSignUp} from '../shared/signUpEvent';
import {AgreementContent, type Agreement} from './AgreementContent';
import {SocialLoginUtils, wasCancelled} from './SocialLoginUtils';

interface Proof {
  token: string;
  appleUserInfo?: {Email?: string; FirstName?: string; LastName?: string};
}
type Profile = SocialProfile & {provider: SocialProvider};

/** Signs in with a network. The marketplace knows the person already, has an account to link, or makes a new one. */
export function useSocialLogin() {
  const dispatch = useAppDispatch();
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const screen = useCancelOnClose();
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isBusy = useRef(false);
  const lastProvider = useRef<SocialProvider>(undefined);
  const failedBefore = useRef<SocialProvider[]>([]);

  // Facebook remembers who signed in; somebody who was refused must be able to choose another account.
  useEffect(() => facebook.logOut(), []);
  const forgetRefused = useEffectEvent(() => lastProvider.current === 'facebook' && facebook.logOut());
  useEffect(() => {
    if (loginErrorMsg) forgetRefused();
  }, [loginErrorMsg]);

  /** Further presses do nothing while a network's page is open or the marketplace is asked. */
  async function alone(step: (hasLeft: () => boolean) => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    const signal = screen();
    await step(() => signal.aborted);
    isBusy.current = false;
  }

  async function ask<Answer>(request: Promise<Answer>) {
    dispatch(setShowLoader(true));
    const answer = await request;
    dispatch(setShowLoader(false));
    return answer;
  }

  const signInWith = (provider: SocialProvider, prove: () => Promise<Proof>) =>
    alone(async (hasLeft) => {
      dispatch(setLoginErrorMsg(''));
      let proof;
      try {
        proof = await prove();
      } catch (error) {
        if (!wasCancelled(error)) failedBefore.current.push(provider);
        return;
      }
      if (hasLeft()) return;

      lastProvider.current = provider;
      const answer = await ask(AuthService.checkSocialLogin(provider, proof.token, proof.appleUserInfo));
      if (hasLeft()) return;
      if (hasFailed(answer)) {
        if (provider === 'facebook') facebook.logOut();
        snackBar.show({message: errorText(answer)});
      } else if (answer.data.Data) {
        reportRecovery(provider);
        await goOn({...answer.data.Data, provider});
      }
    });

  async function goOn(profile: Profile) {
    if (profile.SocialProfileType === 2) await signIn(profile);
    else if (profile.SocialProfileType === 1) navigate('LinkByPassword', {socialData: profile});
    else if (profile.SocialProfileType === 0) {
      if (ValidationRules.email.pattern.value.test(profile.Email ?? '')) askForAgreement(profile);
      else
        snackBar.show({
          message: 'Your social account is not associated with an email ID. Please sign up using an email ID instead.',
        });
    }
  }

  /** With the credential that the marketplace gives out in place of a password. */
  async function signIn({UserName = '', Value = '', SocialLoginProfileId}: Partial<SocialProfile>) {
    dispatch(setShowLoader(true));
    const deviceInfo = await getDeviceInfo();
    dispatch({
      type: workflowActions.LOGIN,
      payload: {
        username: UserName,
        password: Value,
        encrypted: true,
        enableDeviceAuth: false,
        deviceInfo,
        socialLoginProfileId: SocialLoginProfileId,
      },
    });
  }

  function askForAgreement(profile: Profile) {
    sheet.open({
      // The policies open above this sheet.
      content: (
        <OverlayProvider>
          <AgreementContent close={sheet.close} />
        </OverlayProvider>
      ),
      height: 350,
      onClose: (agreement?: Agreement) => agreement && register(profile, agreement),
    });
  }

  const register = (profile: Profile, {wantsMails}: Agreement) =>
    alone(async (hasLeft) => {
      const {provider, Email = '', SocialLoginID = '', FullName = '', PictureURL = ''} = profile;
      const [FirstName, LastName = ''] = FullName.split(/ (.*)/s);
      const answer = await ask(
        AuthService.registerSocial({
          userType: UserType,
          EmailConsentGiven: wantsMails,
          SocialEmailID: Email,
          SocialLoginID,
          Provider: provider,
          FirstName,
          LastName,
          ProfilePicture: PictureURL,
        }),
      );
      if (hasFailed(answer)) {
        const {ErrorCode, ErrorMessage} = answer.Error;
        Sentry.captureEvent({
          message: 'User is already Registered.',
          fingerprint: ['registersocial API'],
          extra: {provider, ErrorCode, ErrorMessage},
        });
        if (!hasLeft()) snackBar.show({message: errorText(answer)});
        return;
      }
      logSignUp(provider);
      if (answer.data.Data && !hasLeft()) await signIn(answer.data.Data);
    });

  /** A network that fails first and works then is worth knowing of. */
  function reportRecovery(provider: SocialProvider) {
    const FailedCount = failedBefore.current.filter((failed) => failed === provider).length;
    failedBefore.current = [];
    if (!FailedCount) return;
    Sentry.captureEvent({
      message: `Social Login Succeeded After Failing - ${provider}`,
      fingerprint: [provider],
      extra: {FailedCount},
    });
  }

  return {
    withApple: () => signInWith('Apple', () => SocialLoginUtils.loginWithApple(snackBar)),
    withFacebook: () =>
      signInWith('facebook', async () => ({token: await SocialLoginUtils.loginWithFacebook(snackBar)})),
    withLinkedIn: () => signInWith('LinkedIn', () => SocialLoginUtils.loginWithLinkedIn(sheet)),
    withGoogle: () => signInWith('GooglePlus', () => SocialLoginUtils.loginWithGoogle()),
  };
}
