/*
 * Wraps the sign-in of four providers in promises that share one contract: a token on success, a
 * rejection otherwise. Facebook resolves with the bare token, the others with an object that holds
 * it. Failures thrown by the Facebook, Google and Apple calls are reported to Sentry here and then
 * rethrown, so a caller has only to stop. A cancel is recognised later by its message, through
 * wasCancelled.
 */
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {settings} from '@/foundation/platform/settings';
import {apple, facebook, googleOnIPhone, RuvoAndroidGoogleSignin} from '@/foundation/platform/social';
import type {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import type {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isAndroid} from '@/foundation/theme/constants';
import {LinkedInComponent} from './LinkedInComponent';

type SnackBar = Pick<ReturnType<typeof useSnackBar>, 'show'>;
type Sheet = Pick<ReturnType<typeof useBottomSheet>, 'open' | 'close'>;

interface ProviderError {
  code?: string;
  message?: string;
}

/**
 * Anything can be thrown, also undefined, so the code is read with optional chaining and may be
 * missing.
 */
const codeOf = (error: unknown) => (error as ProviderError | undefined)?.code;

/**
 * The fingerprint groups the events by provider, whatever the message. The code is spread in last
 * and so wins over one from errorFacts.
 */
const report = (message: string, provider: 'Facebook' | 'Google' | 'Apple', error: unknown) =>
  Sentry.captureEvent({
    message,
    fingerprint: [provider],
    extra: {error: {...errorFacts(error), code: codeOf(error)}},
  });

/**
 * An error without a code becomes the text "undefined", which does not match, so the message is
 * shown.
 */
function showLoginFailed(snackBar: SnackBar, error: unknown) {
  if (!String(codeOf(error)).includes('TYPE_USER_CANCELED')) snackBar.show({message: 'Login Failed! Please try again'});
}

/** Sentry scrubs messages that contain these words, which would hide the reason. */
const withoutScrubbedWords = (text?: string) =>
  text?.replace(/credentials|credential|auth|secret/gi, 'cred').replace(/password/gi, 'pass');

/** Marks a Facebook or LinkedIn cancel; Google and Apple do not say why there is no token. */
const cancelled = () => new Error('Login cancelled');
export const wasCancelled = (error: unknown) => (error as ProviderError | undefined)?.message === 'Login cancelled';

/** Each runs a provider's sign-in flow and resolves with its token, or rejects. */
export const SocialLoginUtils = {
  /** Retries once: the first attempt often fails on a session that the Facebook app has dropped. */
  async loginWithFacebook(snackBar: SnackBar, isRetry = false): Promise<string> {
    let token;
    try {
      token = await facebook.logIn();
    } catch (error) {
      // The message and the report come with each failed attempt, so a user may see the message
      // while the retry is still to come. The second failure rejects with its own error; the first
      // one leads to a log-out, a pause of 2 seconds and one more attempt.
      showLoginFailed(snackBar, error);
      report(`Error in Facebook Login${isRetry ? ' (2)' : ''}`, 'Facebook', error);
      facebook.logOut();
      if (isRetry) throw error;
      await new Promise((resolve) => setTimeout(resolve, 2000));
      return SocialLoginUtils.loginWithFacebook(snackBar, true);
    }
    // Stands outside the try block, so a missing token is neither reported nor retried.
    if (!token) throw cancelled();
    return token;
  },

  loginWithLinkedIn: (sheet: Sheet) =>
    new Promise<{token: string; provider: 'LinkedIn'}>((resolve, reject) => {
      // The same value goes into the URL and to the component, which compares it with the one that
      // comes back.
      const state = String(Date.now());
      const query = [
        'response_type=code',
        `redirect_uri=${settings.SOCIAL_LINKEDIN_REDIRECTURL}`,
        `client_id=${settings.SOCIAL_LINKEDIN_CLIENTID}`,
        `state=${state}`,
        'scope=r_emailaddress%20r_liteprofile',
      ];
      const uri = `${settings.SOCIAL_LINKEDIN_AUTHBASEURL}?${query.join('&')}`;
      sheet.open({
        content: <LinkedInComponent uri={uri} state={state} close={sheet.close} />,
        avoidKeyboard: true,
        // Settles the promise when the sheet closes. Both "" and undefined count as a cancel, so
        // the web view can close with either.
        onClose: (token?: string) => (token ? resolve({token, provider: 'LinkedIn'}) : reject(cancelled())),
      });
    }),

  async loginWithGoogle(): Promise<{token: string; provider: 'GooglePlus'}> {
    let token;
    try {
      token = isAndroid ? await RuvoAndroidGoogleSignin.signIn() : await googleOnIPhone();
    } catch (error) {
      const {code, message} = error as ProviderError;
      // Only the copy is reworded for the report; the caller gets the original error. A code such
      // as AUTH_1 is reported as cred_1.
      const reason = Object.assign(new Error(withoutScrubbedWords(message)), {code: withoutScrubbedWords(code)});
      // On an iPhone a missing Play Services is left out of the reports; on Android it is
      // reported.
      if (code !== 'PLAY_SERVICES_NOT_AVAILABLE' || isAndroid) report('Google Login Error', 'Google', reason);
      throw error;
    }
    if (!token) throw new Error('No token');
    return {token, provider: 'GooglePlus'};
  },

  async loginWithApple(snackBar: SnackBar) {
    let user;
    try {
      user = await apple();
    } catch (error) {
      showLoginFailed(snackBar, error);
      report('Error in Apple Login', 'Apple', error);
      throw error;
    }
    if (!user) throw new Error('No token');
    const {token, email, firstName, lastName} = user;
    return {
      token,
      provider: 'Apple' as const,
      // Omit what Apple did not share.
      appleUserInfo: {
        Email: email ?? undefined,
        FirstName: firstName ?? undefined,
        LastName: lastName ?? undefined,
      },
    };
  },
};
