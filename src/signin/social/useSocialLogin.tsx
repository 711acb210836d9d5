/*
 * Takes a social sign-in from the press of a button to a log-in, a password form or a new account.
 * signInWith gets a token from the provider and has the server check it; continueWith then picks
 * the branch by profile type. The check made by useStalenessWatch at the press is passed along the
 * whole chain and consulted after the waits, so a late answer cannot act on a form that has moved
 * on. Refs hold the busy flag, the last provider and the failures, because they must change at
 * once and without a render.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useShowError} from '@/api/hooks/useShowError';
import {ValidationRules} from '@/foundation/helpers/validation';
import {Sentry} from '@/foundation/platform/crashReports';
import {navigate} from '@/foundation/platform/navigation';
import {facebook} from '@/foundation/platform/social';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {UserType} from '@/foundation/theme/constants';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {AuthService} from '@/api/AuthService';
import {SocialProfileType, type SocialProfile, type SocialProvider} from '@/api/records/signIn';
import {selectLoginErrorMsg, setLoginErrorMsg, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {getLogInSignal} from '../session/logInAttempt';
import {logSignUp} from '../shared/signUpEvent';
import {AgreementContent, type Agreement} from './AgreementContent';
import {SocialLoginUtils, wasCancelled} from './SocialLoginUtils';

interface ProviderToken {
  token: string;
  appleUserInfo?: {Email?: string; FirstName?: string; LastName?: string};
}
/**
 * The provider is kept with the profile because registering needs it long after the press.
 */
type Profile = SocialProfile & {provider: SocialProvider};
type IsStale = () => boolean;

/**
 * A provider's window can stay open for minutes. Its result is stale once the form has lost the focus or another
 * log-in has begun, also if the user has come back to the form since.
 */
function useStalenessWatch() {
  // A counter rather than a flag: leaving and coming back raises it from 0 to 1 for good, so a
  // flow that started at 0 stays stale.
  const blurs = useRef(0);
  // The inner function is the cleanup of the focus effect, so it runs when the screen loses the
  // focus.
  useFocusEffect(useCallback(() => () => void (blurs.current += 1), []));

  return (): IsStale => {
    const blursAtStart = blurs.current;
    // Holds the signal of the attempt that is current now; asking again later could return that of
    // a newer one.
    const logInSignal = getLogInSignal();
    return () => logInSignal.aborted || blurs.current !== blursAtStart;
  };
}

/** Social sign-in. Depending on the server's profile check it logs in, links an existing account or registers one. */
export function useSocialLogin() {
  const dispatch = useAppDispatch();
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const showError = useShowError();
  const watchStaleness = useStalenessWatch();
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  // Shared by signInWith and register, so neither can start while the other is running.
  const isBusy = useRef(false);
  const lastProvider = useRef<SocialProvider>(undefined);
  const failedBefore = useRef<SocialProvider[]>([]);

  // The Facebook SDK remembers its user; log out so that a refused user can choose another account.
  useEffect(() => facebook.logOut(), []);
  const logOutRefusedUser = useEffectEvent(() => lastProvider.current === 'facebook' && facebook.logOut());
  useEffect(() => {
    // An emptied message is no refusal and is passed over.
    if (loginErrorMsg) logOutRefusedUser();
  }, [loginErrorMsg]);

  /** Ignores further presses while a provider's page is open or a request is running. */
  async function singleFlight(step: () => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    // Released after a rejection too; otherwise the buttons would stay dead.
    await step().finally(() => (isBusy.current = false));
  }

  async function withSpinner<Result>(request: Promise<Result>) {
    // Taken before the wait, so that it belongs to the attempt that turned the spinner on.
    const logInSignal = getLogInSignal();
    dispatch(setShowLoader(true));
    const result = await request;
    // Otherwise the spinner belongs to a newer log-in by now.
    if (!logInSignal.aborted) dispatch(setShowLoader(false));
    return result;
  }

  const signInWith = (provider: SocialProvider, authorize: () => Promise<ProviderToken>) =>
    singleFlight(async () => {
      const isStale = watchStaleness();
      // Besides removing the old message, this makes the same error count as a change when it
      // comes back, so the effect above runs again.
      dispatch(setLoginErrorMsg(''));
      let providerToken;
      try {
        providerToken = await authorize();
      } catch (error) {
        // Cancels are not failures. A missing token from Google or Apple does count, as it carries
        // another message.
        if (!wasCancelled(error)) failedBefore.current.push(provider);
        return;
      }
      if (isStale()) return;

      // Set once the provider has given a token, so the log-out after a refusal concerns an
      // account that was really used.
      lastProvider.current = provider;
      const answer = unwrap(
        await withSpinner(AuthService.checkSocialLogin(provider, providerToken.token, providerToken.appleUserInfo)),
      );
      if (isStale()) return;
      if (hasFailed(answer)) {
        // A refusal of the profile check is shown directly and does not pass through
        // loginErrorMsg, so the effect above would miss it.
        if (provider === 'facebook') facebook.logOut();
        return showError(answer);
      }
      reportRecovery(provider);
      await continueWith({...answer.data, provider}, isStale);
    });

  async function continueWith(profile: Profile, isStale: IsStale) {
    if (profile.SocialProfileType === SocialProfileType.Linked) await signIn(profile, isStale);
    else if (profile.SocialProfileType === SocialProfileType.NotLinked)
      navigate('LinkByPassword', {socialData: profile});
    else if (profile.SocialProfileType === SocialProfileType.NoAccount) {
      // A missing address is tested as "" and ends in the message. askForAgreement returns as soon
      // as the sheet is open; waiting for the answer here would keep isBusy set, and register
      // would then be ignored.
      if (ValidationRules.email.pattern.value.test(profile.Email ?? '')) askForAgreement(profile, isStale);
      else
        snackBar.show({
          message: 'Your social account is not associated with an email ID. Please sign up using an email ID instead.',
        });
    } else showError(unexpectedAnswer());
  }

  /** Logs in with the credential that the server issued in place of a password. */
  async function signIn({UserName = '', Value = '', SocialLoginProfileId}: Partial<SocialProfile>, isStale: IsStale) {
    const deviceInfo = await withSpinner(getDeviceInfo());
    if (isStale()) return;
    // withSpinner has just turned the spinner off; it goes on again for the log-in and is not
    // turned off here.
    dispatch(setShowLoader(true));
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

  function askForAgreement(profile: Profile, isStale: IsStale) {
    sheet.open({
      // The policies open above this sheet.
      content: (
        <OverlayProvider>
          <AgreementContent close={sheet.close} />
        </OverlayProvider>
      ),
      height: 350,
      // Cancel brings no agreement and registers nobody. Staleness is still measured from the
      // original press, so time spent reading the terms counts.
      onClose: (agreement?: Agreement) => agreement && !isStale() && register(profile, agreement, isStale),
    });
  }

  const register = (profile: Profile, {wantsEmails}: Agreement, isStale: IsStale) =>
    singleFlight(async () => {
      const {provider, Email, SocialLoginID, FullName, PictureURL} = profile;
      // The captured rest survives the split: "Mia van Dam" gives "Mia" and "van Dam", "Mia" alone
      // gives an empty last name, and a null name gives two empty texts.
      const [FirstName, LastName = ''] = (FullName ?? '').split(/ (.*)/s);
      const answer = await withSpinner(
        AuthService.registerSocial({
          userType: UserType,
          EmailConsentGiven: wantsEmails,
          SocialEmailID: Email ?? '',
          SocialLoginID: SocialLoginID ?? '',
          Provider: provider,
          FirstName,
          LastName,
          ProfilePicture: PictureURL ?? '',
        }),
      );
      if (hasFailed(answer)) {
        const {ErrorCode, ErrorMessage} = answer.Error;
        Sentry.captureEvent({
          message: 'User is already Registered.',
          fingerprint: ['registersocial API'],
          extra: {provider, ErrorCode, ErrorMessage},
        });
        // The event above is sent in any case, but a stale form shows no error.
        if (!isStale()) showError(answer);
        return;
      }
      // The account exists by now, so the sign-up is logged even if the form has become stale.
      logSignUp(provider);
      if (isStale()) return;
      if (answer.data.Data) await signIn(answer.data.Data, isStale);
      else showError(unexpectedAnswer());
    });

  /** Reports a provider that succeeds after failing. */
  function reportRecovery(provider: SocialProvider) {
    const FailedCount = failedBefore.current.filter((failed) => failed === provider).length;
    // Forgets the failures of all providers, not just this one: after Google and Facebook each
    // failed once, a success with Google reports 1 and leaves nothing for Facebook.
    failedBefore.current = [];
    if (!FailedCount) return;
    Sentry.captureEvent({
      message: `Social Login Succeeded After Failing - ${provider}`,
      fingerprint: [provider],
      extra: {FailedCount},
    });
  }

  // The texts given to signInWith are the provider names sent to the server, so their uneven
  // spelling matters.
  return {
    withApple: () => signInWith('Apple', () => SocialLoginUtils.loginWithApple(snackBar)),
    withFacebook: () =>
      signInWith('facebook', async () => ({token: await SocialLoginUtils.loginWithFacebook(snackBar)})),
    withLinkedIn: () => signInWith('LinkedIn', () => SocialLoginUtils.loginWithLinkedIn(sheet)),
    withGoogle: () => signInWith('GooglePlus', () => SocialLoginUtils.loginWithGoogle()),
  };
}
