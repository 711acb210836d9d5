import {fireEvent, screen} from '@testing-library/react-native';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import * as networks from '@/foundation/platform/social';
import {fakeServer, later, makeToken, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {selectIsLoggedIn, selectUserDetail, selectUserName, setIsLoggedIn} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

const GRANT = 'PUT oauth/token/access';
const SECURITY = 'GET accounts/accountsecurity/getaccountsecuritydetails/';
const DETAIL = 'GET accounts/contactus/accountinfo';
const ANSWER = 'POST accounts/accountsecurity/validatesecurityanswer';
const PROFILE = 'POST accounts/socialprofileinfo';

const grantFor = (SID: string) => ok({access_token: makeToken({SID, role: ['2']}), refresh_token: SID, client_id: 'c'});
const SecurityQuestionDetails = {Question: 'Which city?', SequenceOrder: 1};
const asksQuestion = ok({IsUserHasVerifiedPhoneNumber: true, SecurityType: 1, SecurityQuestionDetails});
const asksAuthenticator = ok({IsUserHasVerifiedPhoneNumber: true, SecurityType: 2});
const aiko = ok({Data: {Name: 'Aiko Tanaka', Email: 'aiko@ruvo.test', PhoneNumber: '+15125550100'}});
const intruder = ok({Data: {SocialProfileType: 2, UserName: 'mallory', Value: 'issued'}});

const stack = () => navigationRef.getRootState()?.routes.map(({name}) => name);
const refreshToken = () => TokenKeychain.getInternetCredentials('_refreshToken');
const postLogIn = (username: string) =>
  settle(() => store.dispatch({type: workflowActions.LOGIN, payload: {username, password: 'secret'}}));

async function logIn(username: string) {
  await type('Email or Username', username);
  await type('Password', 'secret');
  await press('Log In');
}

beforeEach(async () => {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
});

describe('a social sign-in that ends late', () => {
  test.each([
    {slow: 'window', thenGoesBack: false},
    {slow: 'window', thenGoesBack: true},
    {slow: 'profile check', thenGoesBack: false},
  ])('is dropped (slow $slow, back on the form: $thenGoesBack)', async ({slow, thenGoesBack}) => {
    const [token, profile] = [later<string>(), later()];
    jest.spyOn(networks, 'googleOnIPhone').mockReturnValue(token.promise);
    const {requests} = fakeServer({
      [PROFILE]: profile.promise,
      [GRANT]: grantFor('aiko'),
      [SECURITY]: asksQuestion,
      [DETAIL]: aiko,
    });
    await showScreen('LoginWithCred');
    await settle(() => fireEvent.press(screen.getByLabelText('Continue with Google')));
    if (slow !== 'window') await settle(() => token.answer('google-token'));
    await logIn('aiko');
    if (thenGoesBack) await settle(goBack);

    await settle(() => token.answer('google-token'));
    await settle(() => profile.answer(intruder));
    expect(requests.filter(({route}) => route === GRANT)).toHaveLength(1);
    expect(selectUserName(store.getState())).toBe(thenGoesBack ? null : 'aiko');
  });
});

describe('a second LOGIN', () => {
  test('closes the challenge of the first, even when it is refused', async () => {
    fakeServer({[GRANT]: [grantFor('aiko'), refused('No')], [SECURITY]: asksQuestion, [DETAIL]: aiko});
    await showScreen('LoginWithCred');
    await logIn('aiko');
    await postLogIn('mallory');
    expect(stack()).toEqual(['Login', 'LoginWithCred']);
    expect([await refreshToken(), selectUserDetail(store.getState())]).toEqual([undefined, {}]);
  });

  test('leaves no onboarding form of the first below its own challenge', async () => {
    fakeServer({
      [GRANT]: [grantFor('mallory'), grantFor('olga')],
      [SECURITY]: [asksQuestion, asksAuthenticator],
      [DETAIL]: ok({Data: {Email: 'mallory@ruvo.test'}}),
      [ANSWER]: ok(),
    });
    await showScreen('LoginWithCred');
    await logIn('mallory');
    await type('Which city?', 'Rome');
    await press('Continue');
    expect(stack()).toContain('PersonalInfo');
    await postLogIn('olga');
    expect(stack()).toEqual(['Login', 'LoginWithCred', 'TwoFactorAuth']);
    expect([await refreshToken(), selectIsLoggedIn(store.getState())]).toEqual(['olga', false]);
  });

  test('cannot swap the tokens of somebody who is signed in', async () => {
    const {requests} = fakeServer({[GRANT]: grantFor('olga')});
    store.dispatch(setIsLoggedIn(true));
    await postLogIn('olga');
    expect(requests).toEqual([]);
  });
});

test('a log-in that is left by the back key leaves neither token nor details to the support form', async () => {
  const {requests} = fakeServer({
    [GRANT]: grantFor('aiko'),
    [SECURITY]: asksQuestion,
    [DETAIL]: aiko,
    'POST contactus/sendmessage': ok(1),
  });
  await showScreen('LoginWithCred');
  await logIn('aiko');
  await settle(goBack);
  await settle(() => navigate('ContactUs'));
  expect(screen.queryByDisplayValue('aiko@ruvo.test')).toBeNull();

  await type('Name', 'Mia');
  await type('Email', 'mia@mail.test');
  await type('Message', 'How can I get to my page?');
  await press('Send Message');
  const tokenOf = (route: string) => requests.find((sent) => sent.route === route)!.headers.Authorization;
  expect(tokenOf('POST contactus/sendmessage')).not.toBe(tokenOf(SECURITY));
});
