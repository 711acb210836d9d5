/*
 * Drives the social sign-in through real screens, with a fake server and spies in place of the
 * providers' SDKs, and then tests the Facebook retry, the Google report and the LinkedIn redirect
 * on their own. The screen tests press a provider's button, answer its profile check with a
 * SocialProfileType and follow the branch that this type selects. The recorded requests show what
 * was sent and in which order. The store and the spies are shared by the tests, so beforeEach puts
 * them back to a known start.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {Sentry} from '@/foundation/platform/crashReports';
import {settings} from '@/foundation/platform/settings';
import * as networks from '@/foundation/platform/social';
import * as constants from '@/foundation/theme/constants';
import {fakeServer, later, makeToken, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';
import {setLoginErrorMsg} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {readLinkedInRedirect} from './linkedInRedirect';
import {SocialLoginUtils} from './SocialLoginUtils';

const choose = (network: string) => settle(() => fireEvent.press(screen.getByLabelText(`Continue with ${network}`)));

/**
 * Answers the profile check. In these tests 0 leads to the terms, 1 to linking by password and 2
 * straight to a log-in. The fields in more come last and so override the defaults, such as an
 * empty Email.
 */
const profile = (SocialProfileType: number, more?: object) =>
  ok({Data: {SocialProfileType, Email: 'mia@mail.test', UserName: 'mia', SocialLoginProfileId: 7, ...more}});

const reports = jest.spyOn(Sentry, 'captureEvent');
const facebook = jest.spyOn(networks.facebook, 'logIn');
const forgetFacebookUser = jest.spyOn(networks.facebook, 'logOut');
const apple = jest.spyOn(networks, 'apple');
const google = jest.spyOn(networks, 'googleOnIPhone');

// Logging out first resets the shared store, and clearing the mocks after it drops calls that the
// log-out may have caused. Clearing keeps implementations, so the default tokens are set again in
// case a test replaced them. Google has no default here: a test that uses it must supply its own.
beforeEach(async () => {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  jest.clearAllMocks();
  facebook.mockResolvedValue('facebook-token');
  apple.mockResolvedValue({token: 'apple-token', email: null});
});

test('somebody new agrees to the terms and gets an account', async () => {
  const {requests} = fakeServer({
    'POST accounts/socialprofileinfo': profile(0, {FullName: 'Mia van Dam', SocialLoginID: 's1'}),
    'POST accounts/registersocial': ok({Data: {UserName: 'mia', Value: 'issued', SocialLoginProfileId: 7}}),
    'PUT oauth/token/access': refused('Later'),
  });
  await showScreen('Registration');
  await choose('Apple');
  // Apple's null email is turned into undefined and so does not reach the JSON body.
  expect(requests[0].body).toMatchObject({
    providerName: 'Apple',
    shortTermAccessToken: 'apple-token',
    appleUserInfo: {},
  });
  // The terms are not ticked yet, so this press must show the message and send nothing;
  // requests[1] below is therefore the registration.
  await press('Continue');
  expect(screen.getByText(/^Please review and agree/)).toBeVisible();
  await settle(() => fireEvent.press(screen.getByTestId('CheckTerms')));
  await press('Continue');
  // "Mia van Dam" is split at the first space only. The e-mail tick was not touched, so consent is
  // false.
  expect(requests[1].body).toMatchObject({FirstName: 'Mia', LastName: 'van Dam', EmailConsentGiven: false});
  // The Value from the registration is used as the password of the log-in that follows at once.
  expect(requests[2].body).toMatch(/username=mia&password=issued&.*encrypted=true&.*socialLoginProfileId=7/);
});

test('a profile without a name or picture can sign up', async () => {
  const {requests} = fakeServer({
    'POST accounts/socialprofileinfo': profile(0, {FullName: null, PictureURL: null}),
    'POST accounts/registersocial': ok({Data: null}),
  });
  await showScreen('Registration');
  await choose('Apple');
  await settle(() => fireEvent.press(screen.getByTestId('CheckTerms')));
  await press('Continue');
  // A null name is split as an empty text, which gives two empty names instead of a failure. The
  // null Data in the answer then leads to the general error message.
  expect(requests[1].body).toMatchObject({FirstName: '', LastName: '', ProfilePicture: ''});
  expect(screen.getByText('Something went wrong')).toBeVisible();
});

test('a profile without an address cannot sign up, and closing the terms registers nobody', async () => {
  // The two profiles answer the two presses in turn: the first has no address and stops at a
  // message, the second opens the terms.
  const {requests} = fakeServer({'POST accounts/socialprofileinfo': [profile(0, {Email: ''}), profile(0)]});
  await showScreen('LoginWithCred');
  await choose('Facebook');
  expect(screen.getByText(/^Your social account is not associated with an email ID/)).toBeVisible();
  await choose('Facebook');
  await press('Cancel');
  // Both requests are profile checks; Cancel closes the sheet without an agreement, so no
  // registration follows.
  expect(requests).toHaveLength(2);
});

test('an account that is not linked yet is linked by its password', async () => {
  const {requests} = fakeServer({
    'POST accounts/socialprofileinfo': profile(1),
    'PUT oauth/token/access': [
      refused('The password is wrong.'),
      ok({access_token: makeToken({role: ['2']}), refresh_token: 'r', client_id: 'c'}),
      refused('Too late.'),
    ],
    'POST accounts/linkprofile': refused('Taken'),
  });
  await showScreen('LoginWithCred');
  // An error left from an earlier log-in, present when the social flow starts; signInWith empties
  // it.
  await settle(() => store.dispatch(setLoginErrorMsg('An old error')));
  await choose('Facebook');
  expect(screen.getByText(/^The user mia already exists/)).toBeVisible();
  await press('Confirm');
  expect(screen.getByText('This field is required')).toBeVisible();
  await settle(() => fireEvent.changeText(screen.getByTestId('InputMain'), 'secret'));
  await press('Confirm');
  expect(screen.getAllByText('The password is wrong.').at(-1)).toBeVisible();
  await press('Confirm');
  // Here the password was accepted and the linking refused. The form must stay open with the
  // password still filled in, so that the next press can try again.
  expect(requests.at(-1)?.body).toMatchObject({provider: 'facebook', SocialLoginProfileId: 7});
  expect(screen.getByText('Something went wrong, please try again.')).toBeVisible();
  expect(screen.getByDisplayValue('secret')).toBeVisible();
  await press('Confirm');
  expect(screen.getAllByText('Too late.').at(-1)).toBeVisible();
  await press('Go Back');
  expect(screen.queryByText('Too late.')).toBeNull();
});

test('somebody whom the marketplace refuses can choose another Facebook account', async () => {
  fakeServer({
    'POST accounts/socialprofileinfo': profile(2, {Value: 'issued'}),
    'PUT oauth/token/access': ok({access_token: makeToken({role: ['1']}), refresh_token: 'r', client_id: 'c'}),
  });
  await showScreen('Registration');
  // Showing the screen already logs out of Facebook when the hook mounts. Clearing that call makes
  // the count of 1 below stand for the refusal alone.
  forgetFacebookUser.mockClear();
  await choose('Facebook');
  expect(screen.getByText(/please download the Ruvo Employer app/)).toBeVisible();
  expect(forgetFacebookUser).toHaveBeenCalledTimes(1);
});

test('a network that fails and then works is reported; a second press meanwhile does nothing', async () => {
  fakeServer({'POST accounts/socialprofileinfo': refused('No')});
  // The first press on Google fails and is remembered. The second stays pending on a promise that
  // the test answers itself, which leaves time to press Facebook while the flow is busy.
  google.mockRejectedValueOnce(new Error('Out of order'));
  const token = later<string>();
  google.mockReturnValueOnce(token.promise);
  await showScreen('LoginWithCred');
  await choose('Google');
  await choose('Google');
  await choose('Facebook');
  expect(facebook).not.toHaveBeenCalled();
  // Must be in place before the token arrives, because recovery is reported only after the server
  // has accepted the profile check.
  fakeServer({'POST accounts/socialprofileinfo': profile(1)});
  await settle(() => token.answer('google-token'));
  expect(reports).toHaveBeenLastCalledWith({
    message: 'Social Login Succeeded After Failing - GooglePlus',
    fingerprint: ['GooglePlus'],
    extra: {FailedCount: 1},
  });
});

describe('Facebook', () => {
  const snackBar = {show: jest.fn()};
  // Gives the token or the error's message. The catch is attached before the clock moves, so a
  // rejection during the 2 seconds is already handled; those 2 seconds cover the pause before the
  // retry.
  const signIn = async () => {
    const outcome = SocialLoginUtils.loginWithFacebook(snackBar).catch((error) => error.message);
    await jest.advanceTimersByTimeAsync(2000);
    return outcome;
  };

  test('is tried twice, and not again after a cancel', async () => {
    facebook.mockRejectedValueOnce(new Error('Lost'));
    expect(await signIn()).toBe('facebook-token');
    expect(snackBar.show).toHaveBeenCalledWith({message: 'Login Failed! Please try again'});

    facebook.mockRejectedValue(new Error('Lost'));
    expect(await signIn()).toBe('Lost');
    // One report comes from the first run, which recovered, and two from the second, where the
    // retry failed as well.
    expect(reports.mock.calls.map(([{message}]) => message)).toEqual([
      'Error in Facebook Login',
      'Error in Facebook Login',
      'Error in Facebook Login (2)',
    ]);

    facebook.mockClear();
    // An absent token means a cancel, so one call is expected and no retry.
    facebook.mockResolvedValue(undefined);
    expect(await signIn()).toBe('Login cancelled');
    expect(facebook).toHaveBeenCalledTimes(1);
  });
});

test('the reason of a failed Google sign-in gets past the filter of the crash reports', async () => {
  // Selects the Android branch of loginWithGoogle for this test.
  jest.replaceProperty(constants, 'isAndroid', true);
  const reason = Object.assign(new Error('Credentials and password'), {code: 'AUTH_1'});
  jest.spyOn(networks.RuvoAndroidGoogleSignin, 'signIn').mockRejectedValue(reason);
  // The caller must receive the very same error object; only the report holds the reworded text.
  await expect(SocialLoginUtils.loginWithGoogle()).rejects.toBe(reason);
  expect(reports.mock.calls[0][0].extra).toEqual({error: {name: 'Error', message: 'cred and pass', code: 'cred_1'}});
  // Also undoes the spies made at the top of the file, so tests placed after this one cannot rely
  // on them.
  jest.restoreAllMocks();
});

describe("LinkedIn's code", () => {
  beforeEach(() => {
    jest.replaceProperty(settings, 'SOCIAL_LINKEDIN_AUTHBASEURL', 'https://linkedin.test/oauth/v2/authorization');
    jest.replaceProperty(settings, 'SOCIAL_LINKEDIN_REDIRECTURL', 'https://ruvo.test/linkedin');
  });

  // The code "" ends the flow without a token, while undefined lets the web view carry on. The
  // rows cover a decoded code (a%2Fb gives a/b), a state of 4 where 5 was sent, an answer without
  // a code, a longer path and a host that merely starts with ours.
  test.each([
    ['https://ruvo.test/linkedin?code=a%2Fb&state=5', 'a/b'],
    ['https://ruvo.test/linkedin?code=ab&state=4', ''],
    ['https://ruvo.test/linkedin?error=access_denied&state=5', ''],
    ['https://linkedin.test/oauth/v2/login-cancel?x=1', ''],
    ['https://ruvo.test/linkedin/other?code=ab&state=5', undefined],
    ['https://ruvo.test.evil.test/linkedin?code=ab&state=5', undefined],
    ['https://linkedin.test/oauth/v2/authorization?code=ab&state=5', undefined],
    ['about:blank', undefined],
  ])('%s answers %p', (address, code) => expect(readLinkedInRedirect(address, '5')).toBe(code));
});
