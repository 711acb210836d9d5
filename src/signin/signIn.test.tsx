import {screen} from '@testing-library/react-native';
import {fetchKeyChain, resetKeychain, setUpKeychain, TokenKeychain} from '@/foundation/platform/secureSlots';
import {guardedStore} from '@/foundation/platform/secureStore';
import {getItem, removeItem, setItem} from '@/foundation/platform/storage';
import {fakeServer, later, lost, makeToken, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {setAccountSecurityDetails, setUserDetail, setUserName} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

jest.mock('expo-local-authentication', () => ({
  AuthenticationType: {1: 'FINGERPRINT'},
  hasHardwareAsync: async () => true,
  isEnrolledAsync: async () => true,
  supportedAuthenticationTypesAsync: async () => [1],
  authenticateAsync: async () => ({success: true}),
}));

const grant = ok({access_token: makeToken({role: ['2']}), refresh_token: 'r', client_id: 'c'});
const onboarded = {IsProfilePhotoUploaded: true, IsContactInformationUpdated: true};
/** The requests that follow entering the app. */
const account = {
  'GET accounts/freelancer/getfreelancerdetails/1001': ok({RuvoID: 1001}),
  'GET payments/getcashaccountbalance': ok({Data: {CashAccountBalance: 0}}),
  'GET accounts/contactus/accountinfo': ok({Data: onboarded}),
};
const tabs = 'Find Work';

beforeEach(async () => {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  await setItem('_alreadyLaunched', 'true');
});

describe('the log-in form', () => {
  const fill = async (username: string, password: string) => {
    await type('Email or Username', username);
    await type('Password', password);
  };

  test('asks for both fields before it asks the marketplace', async () => {
    const {requests} = fakeServer({});
    await showScreen('LoginWithCred');
    await type('Email or Username', '  ');
    await press('Log In');
    expect(screen.getAllByText('This field is required')).toHaveLength(2);
    expect(requests).toEqual([]);
  });

  test.each([
    {reply: refused('The password is wrong.'), shown: 'The password is wrong.'},
    {reply: lost, shown: 'No answer from Ruvo. Check your connection.'},
  ])('says "$shown" and keeps what was typed', async ({reply, shown}) => {
    const {requests} = fakeServer({'PUT oauth/token/access': reply});
    await showScreen('LoginWithCred');
    await fill(' tomas ', ' secret ');
    await press('Log In');
    expect(requests[0].body).toContain('username=tomas&password=%20secret%20&');
    expect(screen.getByText(shown)).toBeVisible();
    expect(screen.getByDisplayValue(' secret ')).toBeVisible();
    await type('Password', 'secret');
    expect(screen.queryByText(shown)).toBeNull();
  });

  test('a locked account leads to the support team', async () => {
    fakeServer({'PUT oauth/token/access': refused('User account is locked')});
    await showScreen('LoginWithCred');
    await fill('ivan', 'secret');
    await press('Log In');
    expect(screen.getByText('Your account is locked. Please contact support team.')).toBeVisible();
    await press('Login with another account');
    expect(screen.getByLabelText('Password')).toBeVisible();
  });

  test.each([
    {about: 'signs in by itself with what the last log-in left', launched: true, sent: 1},
    {about: 'forgets what a deleted app left on the phone', launched: false, sent: 0},
  ])('$about', async ({launched, sent}) => {
    const {requests} = fakeServer({'PUT oauth/token/access': refused('No')});
    await setItem('_deviceAuthEnabled', 'true');
    if (!launched) await removeItem('_alreadyLaunched');
    setUpKeychain({payload: {username: 'tomas', password: 'secret'}});
    await showScreen('LoginWithCred');
    expect(requests).toHaveLength(sent);
    await resetKeychain();
  });

  test('a biometric sign-in does not write the guarded slot again, which would prompt a second time', async () => {
    fakeServer({
      ...account,
      'PUT oauth/token/access': grant,
      'GET accounts/accountsecurity/getaccountsecuritydetails/': ok({
        IsUserHasVerifiedPhoneNumber: true,
        SecurityType: 2,
      }),
    });
    await setItem('_deviceAuthEnabled', 'true');
    setUpKeychain({payload: {username: 'tomas', password: 'secret'}});
    const write = jest.spyOn(guardedStore, 'set');
    await showScreen('LoginWithCred');
    expect(screen.getByText('Try another way')).toBeVisible();
    expect(write).not.toHaveBeenCalled();
    expect([await fetchKeyChain(), await getItem('_deviceAuthEnabled')]).toEqual([expect.any(Object), 'true']);
    await resetKeychain();
  });
});

describe('the security question', () => {
  const logIn = {username: 'tomas', password: 'secret', deviceInfo: 'Phone'};
  const ask = async () => {
    await showScreen('AnswerSecurityQues', logIn);
    await settle(() => {
      store.dispatch(setUserDetail({...onboarded, Email: 'tomas@ruvo.example'}));
      store.dispatch(setAccountSecurityDetails({SecurityQuestionDetails: {Question: 'Which city?', SequenceOrder: 2}}));
    });
    await type('Which city?', ' Rome ');
    await press('Continue');
  };

  test.each([
    {reply: ok(), shown: tabs},
    {reply: refused('This answer does not match our records.'), shown: 'Incorrect response. Please try again.'},
    {reply: refused('Too many wrong answers'), shown: /We sent a security code to \*\*\*\*omas@ruvo\.example/},
    {reply: refused('This answer does not match our records.', 500), shown: 'Incorrect response. Please try again.'},
    {reply: refused('Too many wrong answers', 500), shown: /We sent a security code/},
    // Not a wrong answer, so these must not open the recovery.
    {reply: lost, shown: /^No answer from Ruvo/},
    {reply: {status: 500, body: ''}, shown: 'Something went wrong'},
    {reply: ok(false), shown: 'Something went wrong'},
  ])('the answer can lead to $shown', async ({reply, shown}) => {
    const {requests} = fakeServer({...account, 'POST accounts/accountsecurity/validatesecurityanswer': reply});
    await ask();
    expect(requests[0].body).toEqual({SequenceOrder: 2, Answer: 'Rome', DeviceInfo: 'Phone'});
    expect(screen.getAllByText(shown)[0]).toBeVisible();
  });

  test('an answer that is accepted after "Go Back" lets nobody in', async () => {
    const reply = later();
    fakeServer({'POST accounts/accountsecurity/validatesecurityanswer': reply.promise});
    await ask();
    await press('Go Back');
    await settle(() => reply.answer(ok()));
    expect(screen.getByLabelText('Password')).toBeVisible();
  });
});

describe('after too many wrong answers', () => {
  test('the code from the e-mail opens the account, and new questions are asked for', async () => {
    const {requests} = fakeServer({
      ...account,
      'PUT oauth/token/access': [refused('User account security is failed'), grant],
      'POST accounts/accountsecurity/validatesecuritycode': ok(),
      'GET accounts/accountsecurity/getaccountsecuritydetails/': ok({SecurityType: 1}),
      'GET accounts/accountsecurity/questions': ok({}),
      'GET account/getuserssecurityquestions': ok([]),
    });
    await setItem('_deviceAuthEnabled', 'true');
    await showScreen('LoginWithCred');
    await type('Email or Username', 'ruth');
    await type('Password', 'secret');
    await press('Log In');
    await type('6-digit Verification Code', ' 123 456');
    await press('Submit Code');

    expect(requests.find(({route}) => route.endsWith('validatesecuritycode'))?.body).toMatchObject({
      UserNameorEmail: 'ruth',
      SecurityCode: '123456',
    });
    expect(await TokenKeychain.getInternetCredentials('_refreshToken')).toBe('r');
    expect(await getItem('_deviceAuthEnabled')).toBe('false');
    await settle();
    await settle();
    expect(screen.getByText('Change your security questions before proceeding')).toBeVisible();
  });

  test.each([
    {reply: refused('Wrong'), shown: 'Incorrect response. Please try again.'},
    {reply: refused('YOUR ACCOUNT IS LOCKED. please contact support team.'), shown: 'Contact Support Team'},
    {reply: refused('Your account is locked. Please contact support team.', 500), shown: 'Contact Support Team'},
    {reply: lost, shown: /^No answer from Ruvo/},
  ])('a code can be refused with $shown', async ({reply, shown}) => {
    fakeServer({'POST accounts/accountsecurity/validatesecuritycode': reply});
    await showScreen('IncorrectSecurityAnswers', {username: 'ruth', password: 'secret'});
    await type('6-digit Verification Code', '123456');
    await press('Submit Code');
    expect(screen.getByText(shown)).toBeVisible();
  });

  test('a new code takes the place of the old one', async () => {
    const {requests} = fakeServer({
      'POST accounts/accountsecurity/validatesecuritycode': refused('Wrong'),
      'POST accounts/accountsecurity/resendsecuritycodebyemail': [refused('Not now'), ok(false), ok()],
    });
    await showScreen('VerifyByMail');
    await settle(() => store.dispatch(setUserName('ruth')));
    const field = 'Please enter the 6-digit authentication code';
    await type(field, '123456');
    await press('Submit Code');
    await press('Resend Code');
    expect(screen.getByText('Not now')).toBeVisible();
    await press('Resend Code');
    expect(screen.getByText('Something went wrong')).toBeVisible();
    expect(screen.getByDisplayValue('123456')).toBeVisible();
    await press('Resend Code');
    expect(screen.getByText('Success! Your Security Code has been sent.')).toBeVisible();
    expect(screen.getByLabelText(field)).toHaveDisplayValue('');
    expect(screen.queryByText('This field is required')).toBeNull();
    expect(requests.at(-1)?.body).toBe('ruth');
  });
});

describe('the second factor', () => {
  const check = (pin: string, kind: number) =>
    `POST accounts/accountsecurity/validategoogleauthentication/${pin}/${kind}`;
  const field = 'Please enter the 6-digit authentication code';

  test('a wrong code is called wrong until the next key, a lost connection is not', async () => {
    fakeServer({[check('111111', 1)]: [lost, refused('Incorrect pin', 500)]});
    await showScreen('TwoFactorAuth');
    await type(field, '111111');
    await press('Submit Code');
    expect(screen.getByText(/^No answer from Ruvo/)).toBeVisible();
    expect(screen.queryByText('Incorrect Code. Please try again.')).toBeNull();
    await press('Submit Code');
    expect(screen.getByText('Incorrect Code. Please try again.')).toBeVisible();
    await type(field, '11111');
    expect(screen.queryByText('Incorrect Code. Please try again.')).toBeNull();
  });

  test('a texted code takes the place of the app and lets the user in once', async () => {
    const phone = {MaskedPhoneNumber: '******1234', IsSMSBlocked: false, CountryAbbreviation: 'PT'};
    const {requests} = fakeServer({
      ...account,
      'GET accounts/getbannedcountrylist': ok([{Abbreviation: 'XX'}]),
      'POST accounts/accountsecurity/sendgoogleauthenticationotp/4': ok({Message: 'Sent'}),
      'POST accounts/accountsecurity/sendgoogleauthenticationotp/2': lost,
      [check('654321', 3)]: ok(),
    });
    await showScreen('TwoFactorAuth');
    await settle(() => {
      store.dispatch(setUserDetail(onboarded));
      store.dispatch(setAccountSecurityDetails({IsUserHasVerifiedPhoneNumber: true, PhoneDetails: phone}));
    });
    await press('Try another way');
    await press('Whatsapp');
    await press('Confirm');
    await type(field, '654');
    await press('Submit Code');
    expect(screen.getByText('Enter 6 digit code')).toBeVisible();
    await type(field, '654321');
    await press('Submit Code');
    expect(screen.getAllByText(tabs)[0]).toBeVisible();
    expect(requests.filter(({route}) => route.startsWith('GET accounts/freelancer/'))).toHaveLength(1);
  });

  test('a session that ends while a code is asked for leads back to the log-in form', async () => {
    const PhoneDetails = {MaskedPhoneNumber: '******1234', IsSMSBlocked: false, CountryAbbreviation: 'PT'};
    fakeServer({
      'GET accounts/getbannedcountrylist': ok([]),
      'POST accounts/accountsecurity/sendgoogleauthenticationotp/2': refused('', 401),
    });
    await showScreen('PostTwoFactorAuth');
    await settle(() => store.dispatch(setAccountSecurityDetails({IsUserHasVerifiedPhoneNumber: true, PhoneDetails})));
    await press('SMS');
    await press('Confirm');
    expect(screen.getByText('Session expired')).toBeVisible();
    expect(screen.getByLabelText('Password')).toBeVisible();
  });

  test('no more codes: the support team can help', async () => {
    fakeServer({
      'POST accounts/accountsecurity/sendgoogleauthenticationotp/2': ok({Message: 'User exceeded the resend attempts'}),
    });
    await showScreen('BackupCode', {type: 3, isSMS: true});
    await press('Resend Code');
    expect(screen.getByText(/exceeded the maximum number of attempts/)).toBeVisible();
  });
});
