import {fireEvent, screen} from '@testing-library/react-native';
import {registerEvent} from '@/foundation/platform/appEvents';
import * as device from '@/foundation/platform/device';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import type {PhoneCodeRequest} from '@/api/records/signIn';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen, type} from '@/testing/showScreen';
import {selectUserDetail, setAccountSecurityDetails, setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

const pass = (seconds: number) => settle(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const refresh = jest.fn();
registerEvent('RefreshEditAccountSecurity', 'test', refresh);

beforeEach(async () => {
  refresh.mockClear();
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
});

describe('an account without security', () => {
  const SKIP = 'PUT accounts/accountsecurity/skip';
  const account = {
    'GET accounts/freelancer/getfreelancerdetails/1001': ok({}),
    'GET payments/getcashaccountbalance': ok({Data: {CashAccountBalance: 0}}),
    'GET accounts/contactus/accountinfo': lost,
    'GET accounts/getcountrylist': ok([]),
    'GET jobs/timezones': ok({Data: []}),
  };

  test('may put it off while attempts are left', async () => {
    fakeServer({[SKIP]: [refused('Not now'), ok()], ...account});
    await showScreen('AccountSecurity');
    expect(screen.queryByText('Skip')).toBeNull();
    await settle(() => store.dispatch(setAccountSecurityDetails({IsSkipAttemptsLeft: true})));
    await press('Skip');
    expect(screen.getByText('Not now')).toBeVisible();
    await press('Skip');
    expect(navigationRef.getCurrentRoute()?.name).toBe('FindWork');
  });

  const Email = 'emil@ruvo.test';
  test.each([
    {about: 'has neither photo nor name', record: ok({Data: {Email}}), route: 'PersonalInfo'},
    // The name is saved last, so a restart after the photo has lost it.
    {about: 'has only a photo', record: ok({Data: {Email, IsProfilePhotoUploaded: true}}), route: 'PersonalInfo'},
    {
      about: 'lacks only the address',
      record: ok({Data: {Email, IsProfilePhotoUploaded: true, ScreenName: 'Emil'}}),
      route: 'ContactInfo',
    },
    {about: 'may have everything: the record does not load', record: lost, route: 'FindWork'},
  ])('leads on to $route when the freelancer $about', async ({record, route}) => {
    // The log-in could not load the record, so it is loaded now.
    fakeServer({[SKIP]: ok(), ...account, 'GET accounts/contactus/accountinfo': record});
    await showScreen('AccountSecurity');
    await settle(() => store.dispatch(setAccountSecurityDetails({IsSkipAttemptsLeft: true})));
    await press('Skip');
    expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  });
});

describe('security questions', () => {
  const SAVE = 'POST accounts/accountsecurity/addupdatesecurityquestions';
  const lists = ok({
    SecurityQuestionsGroup1: [{QuestionID: 1, Question: 'Your pet?'}],
    SecurityQuestionsGroup2: [{QuestionID: 11, Question: 'Your book?'}],
    SecurityQuestionsGroup3: [{QuestionID: 21, Question: 'Your job?'}],
  });
  const current = ok(
    [1, 11, 21].map((QuestionID, i) => ({SequenceOrder: i + 1, QuestionID, Question: '', Answer: `Answer ${i}`})),
  );
  const questions = {'GET accounts/accountsecurity/questions': lists, 'GET account/getuserssecurityquestions': current};

  test('that are there already can be confirmed as they are, with the password', async () => {
    const {requests} = fakeServer({...questions, [SAVE]: [refused('The password is incorrect.'), lost, ok()]});
    await showScreen('SetupSecurityQuestions', {
      IsEditAccount: true,
      RefreshOnUpdate: true,
      IsFromIncorrectSecurityAnswers: true,
    });
    expect(screen.getByText('Change your security questions before proceeding')).toBeVisible();
    // Focusing and blurring an answer restores the stored one.
    const answer = screen.getByLabelText('Answer 1');
    await settle(() => fireEvent(answer, 'focus'));
    expect(answer).toHaveDisplayValue('');
    await settle(() => fireEvent(answer, 'blur'));
    await press('Confirm');

    const password = 'To finalize your security questions, enter your current password';
    await type(password, 'guess');
    await press('Confirm');
    expect(screen.getByText('The password is incorrect.')).toBeVisible();
    expect(refresh).not.toHaveBeenCalled();
    await type(password, 'secret');
    await press('Confirm');
    expect(refresh).toHaveBeenCalledTimes(1);
    await press('Confirm');
    expect(requests.at(-1)?.body).toMatchObject({
      Password: 'secret',
      Data: [{Answer: 'Answer 0', QuestionID: 1}, {Answer: 'Answer 1'}, {Answer: 'Answer 2'}],
    });
    expect(screen.getByText('Your security questions have been updated successfully.')).toBeVisible();
    expect(navigationRef.getCurrentRoute()?.name).not.toBe('SetupSecurityQuestions');
    expect(refresh).toHaveBeenCalledTimes(2);
  });

  test('are only thrown away on purpose', async () => {
    fakeServer(questions);
    await showScreen('SetupSecurityQuestions', {IsEditAccount: true});
    await press('Cancel');
    await press('Cancel');
    expect(navigationRef.getCurrentRoute()?.name).toBe('SetupSecurityQuestions');
    await press('Cancel');
    await settle(() => fireEvent.press(screen.getByTestId('ActionConfirmYes')));
    expect(navigationRef.getCurrentRoute()?.name).not.toBe('SetupSecurityQuestions');
  });
});

test.each([
  {
    route: 'Setup2FA',
    request: 'POST accounts/gettfagaimage',
    body: {ManualKey: 'JBSWY3DP'},
    shown: 'JBSWY3DP',
  },
  {
    route: 'SetupSecurityQuestions',
    request: 'GET accounts/accountsecurity/questions',
    body: {SecurityQuestionsGroup1: [], SecurityQuestionsGroup2: null, SecurityQuestionsGroup3: null},
    shown: 'Question 3',
  },
] as const)('$route offers to try again when it could not load', async ({route, request, body, shown}) => {
  let reply = ok(null);
  fakeServer({[request]: () => reply, 'GET account/username': lost});
  await showScreen(route);
  reply = ok(body);
  await press('Try again');
  expect(screen.getByText(shown)).toBeVisible();
});

describe('the authenticator', () => {
  const check = 'POST accounts/accountsecurity/validategoogleauthentication/123456/1';
  const field = 'Please enter the 6-digit authentication code';

  test('is linked by its first code', async () => {
    fakeServer({
      'POST accounts/gettfagaimage': ok({ManualKey: 'JBSWY3DP'}),
      'GET account/username': ok({Username: 'tomas'}),
      [check]: [refused('INCORRECT PIN'), lost, ok(false), ok()],
    });
    await showScreen('Setup2FA', {IsEditAccount: true, RefreshOnUpdate: true});
    expect(screen.getByText('JBSWY3DP')).toBeVisible();
    expect(screen.getByText('tomas')).toBeVisible();
    await type(field, '12345');
    await press('Validate');
    expect(screen.getByText('Enter 6 digit code')).toBeVisible();
    await type(field, '123 456');
    await press('Validate');
    expect(screen.getByText('Sorry, the authentication code you provided is incorrect.')).toBeVisible();
    await press('Validate');
    expect(screen.getByText('No answer from Ruvo. Check your connection.')).toBeVisible();
    await press('Validate');
    expect(screen.getByText('Something went wrong')).toBeVisible();
    // Only the lost answer leaves open whether it is active.
    expect(refresh).toHaveBeenCalledTimes(1);
    await press('Validate');
    expect(navigationRef.getCurrentRoute()?.name).not.toBe('Setup2FA');
    expect(refresh).toHaveBeenCalledTimes(2);
  });
});

describe('a phone number', () => {
  const SEND = 'POST accounts/sendphoneverificationcode';
  const VERIFY = 'POST accounts/verifyphonenumber';
  const places = {
    'GET accounts/getbannedcountrylist': ok([{Abbreviation: 'CU'}]),
    'GET accounts/getsmsblockedcountries': ok(['jo']),
    'GET accounts/getUserCountryCodeByIPAddress': ok({Data: {CountryCode: 'PT'}}),
  };
  const logIn = {username: 'oscar', password: 'secret'};
  const field = 'Please enter the 6-digit code to continue';

  test('is verified while signing in, and the next step takes the place of both screens', async () => {
    const {requests} = fakeServer({
      ...places,
      [SEND]: [ok(false), ok()],
      [VERIFY]: [refused('Invalid CODE', 500), ok()],
    });
    await showScreen('VerifyPhoneLogin', logIn);
    await settle(() =>
      store.dispatch(
        setAccountSecurityDetails({SecurityType: 1, SecurityQuestionDetails: {Question: 'Pet?', SequenceOrder: 1}}),
      ),
    );
    await type('Enter Phone Number', '912 345 678');
    await press('Send Code');
    expect(screen.getByText('Something went wrong')).toBeVisible();
    await press('Send Code');
    expect(requests.at(-1)?.body).toEqual({
      countryAbbreviation: 'pt',
      verificationMode: 4,
      phone: '+351912345678',
      resend: 1,
      phoneCode: '351',
      processType: 2,
      whatsappConnectAllowed: true,
    });
    await type(field, '123-456');
    await press('Submit Code');
    expect(screen.getByText('Incorrect Code. Please try again.')).toBeVisible();
    await press('Submit Code');
    expect(requests.at(-1)?.body).toEqual({processType: 2, verificationCode: '123456', isConnectAllowed: true});
    expect(screen.getByLabelText('Pet?')).toBeVisible();
    expect(navigationRef.getCurrentRoute()?.params).toEqual(logIn);
    expect(navigationRef.getRootState()?.routes.map(({name}) => name)).not.toContain('VerifyPhoneLogin');
    expect(store.getState().userAuth.accountSecurityDetails).toMatchObject({
      IsUserHasVerifiedPhoneNumber: true,
      PhoneDetails: {MaskedPhoneNumber: '******5678', CountryAbbreviation: 'PT'},
    });
  });

  test('is changed in the country of its dial code; a screen opened during the check stays open', async () => {
    const answer = later();
    const {requests} = fakeServer({
      ...places,
      'GET accounts/getUserCountryCodeByIPAddress': ok({Data: {CountryCode: 'US'}}),
      [SEND]: ok(),
      [VERIFY]: answer.promise,
    });
    store.dispatch(setUserDetail({PhoneNumber: '+351912345678'}));
    await showScreen('VerifyPhone', {title: 'Change Phone Number'});
    await press('Send Code');
    expect(requests.at(-1)?.body).toMatchObject({countryAbbreviation: 'pt', phone: '+351912345678'});
    await type(field, '123456');
    await pressTwice(screen.getByText('Submit Code'));
    await settle(() => navigate('ReportIssue'));
    await settle(() => answer.answer(ok()));
    expect(navigationRef.getCurrentRoute()?.name).toBe('ReportIssue');
    await settle(goBack);
    expect(navigationRef.getCurrentRoute()?.name).toBe('FindWork');
  });

  test('that was verified although the answer was lost shows in the settings', async () => {
    const payload = {phone: '+351912345678', verificationMode: 2, processType: 2} as PhoneCodeRequest;
    fakeServer({[VERIFY]: lost, 'GET accounts/contactus/accountinfo': ok({Data: {Phone: payload.phone}})});
    await showScreen('VerifyPhoneOTP', {payload});
    await type(field, '123456');
    await press('Submit Code');
    expect(refresh).toHaveBeenCalledTimes(1);
    expect(selectUserDetail(store.getState()).Phone).toBe(payload.phone);
  });

  test('gets another code after half a minute, until there were too many', async () => {
    const {requests} = fakeServer({...places, [SEND]: [ok(), ok(), refused('Too many failed attempts', 500)]});
    await showScreen('VerifyPhoneLogin', logIn);
    await type('Enter Phone Number', '912345678');
    await press('Send Code');
    await press('Resend Code (30 Seconds)');
    await pass(28);
    await press('Resend Code (1 Seconds)');
    expect(requests.filter(({route}) => route === SEND)).toHaveLength(1);
    await pass(1);
    await press('Resend Code');
    await pass(30);
    await press('Resend Code');
    expect(requests.filter(({route}) => route === SEND).map(({body}) => body.resend)).toEqual([1, 2, 3]);
    expect(screen.getByText(/^You have made too many attempts/)).toBeVisible();
    expect(screen.queryByText(/^Resend Code/)).toBeNull();
  });

  test.each([
    {about: 'fail to load', reply: lost, seconds: 0},
    {about: 'are no lists', reply: ok({}), seconds: 0},
    {about: 'never arrive', reply: later().promise, seconds: 5},
  ])('can be typed when the country lists $about', async ({reply, seconds}) => {
    fakeServer({
      'GET accounts/getbannedcountrylist': reply,
      'GET accounts/getsmsblockedcountries': reply,
      'GET accounts/getUserCountryCodeByIPAddress': lost,
      [SEND]: refused('Not in this country'),
    });
    await showScreen('VerifyPhoneLogin', logIn);
    await settle(() => store.dispatch(setUserDetail({PhoneNumber: '+15125550100'})));
    expect(!!screen.queryByLabelText('Loading')).toBe(seconds > 0);
    await pass(seconds);
    // The modal fades out.
    await pass(1);
    expect(screen.queryByLabelText('Loading')).toBeNull();
    await type('Enter Phone Number', '5125550100');
    await press('Send Code');
    expect(screen.getByText('Not in this country')).toBeVisible();
    await settle(() => fireEvent.press(screen.getByLabelText('United States, +1')));
    await press('Albania');
    expect(screen.queryByText('Not in this country')).toBeNull();
  });

  test('its code is read from the message that brings it', async () => {
    const stop = jest.fn();
    const listen = jest.spyOn(device, 'onSms').mockReturnValue(stop);
    fakeServer({});
    const payload = {
      countryAbbreviation: 'pt',
      verificationMode: 2,
      phone: '+351912345678',
      resend: 1,
      phoneCode: '351',
      processType: 2,
      whatsappConnectAllowed: true,
    };
    await showScreen('VerifyPhoneLoginOTP', {payload, params: logIn});
    const receive = (message: string) => settle(() => listen.mock.lastCall![0](message));
    await receive('Your code is 1234567.');
    expect(screen.getByLabelText(field)).toHaveDisplayValue('123456');
    await receive('See you at 12345');
    expect(screen.getByLabelText(field)).toHaveDisplayValue('123456');
    const isListening = () => listen.mock.calls.length > stop.mock.calls.length;
    expect(isListening()).toBe(true);
    await press('Change phone number');
    expect(isListening()).toBe(false);
  });
});
