import {screen} from '@testing-library/react-native';
import {navigate} from '@/foundation/platform/navigation';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {validatePasswordForm} from './createPassword/useCreatePassword';

const noMoreCodes = 'You have exceeded the maximum number of attempts. Please contact support for further assistance.';
const free = {
  'POST accounts/checkIfEmailVerificationRequired/': ok({Data: true}),
  'GET accounts/emailexists/mia@mail.test/': ok(JSON.stringify({IsValid: 'True', Message: ''})),
  'POST accounts/sendverificationcode': ok(),
};

beforeEach(async () => {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
});

describe('name and address', () => {
  const proceed = async (name = 'Mia Keller', email = 'mia@mail.test') => {
    await showScreen('Registration');
    await type('Full Name', name);
    await type('Email', email);
    await press('Proceed');
  };

  test.each([
    {name: 'Mia', email: '', shown: ['Please provide a first name and last name.', 'This field is required.']},
    {name: 'Mía Keller', email: 'mia@mail.test', shown: [/^We do not allow the special character/, 'here.']},
    {name: 'Mia Keller', email: 'mia+1@mail.test', shown: ['Please enter a valid email address.']},
  ])('"$name" at "$email" are not sent', async ({name, email, shown}) => {
    const {requests} = fakeServer({});
    await proceed(name, email);
    for (const text of shown) expect(screen.getByText(text)).toBeVisible();
    expect(requests).toEqual([]);
  });

  test.each([
    {
      about: 'a taken address',
      answers: {'GET accounts/emailexists/mia@mail.test/': ok('{"IsValid":"False","Message":"In use"}')},
      shown: 'In use',
    },
    {about: 'a lost connection', answers: {'POST accounts/sendverificationcode': lost}, shown: /^No answer from Ruvo/},
    {
      about: 'a failed first check',
      answers: {'POST accounts/checkIfEmailVerificationRequired/': refused('Try later')},
      shown: 'Try later',
    },
    {
      about: 'an old server',
      answers: {'POST accounts/sendverificationcode': refused('<html>', 404)},
      shown: 'Something went wrong',
    },
  ])('$about stays on the form, which keeps what was typed', async ({answers, shown}) => {
    fakeServer({...free, ...answers});
    await proceed();
    expect(screen.getByText(shown)).toBeVisible();
    expect(screen.getByDisplayValue('mia@mail.test')).toBeVisible();
    await type('Full Name', 'Mia B Keller');
    expect(screen.queryByText(shown)).toBeNull();
  });

  test('somebody who has left is not taken to the next step', async () => {
    const sent = later();
    fakeServer({...free, 'POST accounts/sendverificationcode': sent.promise});
    await proceed();
    await press('Log In');
    await settle(() => sent.answer(ok()));
    expect(screen.getByLabelText('Email or Username')).toBeVisible();
    expect(screen.queryByText('Set a Password')).toBeNull();
  });
});

test.each([
  ['', '', true, 'Choose a password with a minimum of 8 characters.'],
  ['Secret#12', '', true, 'Confirm password cannot be empty.'],
  ['', 'Secret#12', true, 'New Password cannot be empty.'],
  ['Secret#12', 'Secret#13', true, 'The two passwords do not match.'],
  ['Secret #12', 'Secret #12', true, 'Password does not meet the criteria.'],
  ['Secret#12', 'Secret#12', false, 'Please agree to our T&C and privacy policy.'],
  ['Secret#12', 'Secret#12', true, undefined],
])('the passwords "%s" and "%s", agreed: %s', (password, repeated, agrees, problem) =>
  expect(validatePasswordForm({password, repeated, agrees})).toBe(problem),
);

describe('the code', () => {
  const account = {
    EmailAddress: 'mia@mail.test',
    FullName: 'Mia Keller',
    EmailConsent: true,
    Password: 'Secret#12',
    UserType: '2',
  };
  const open = (IsExceededInSignup = false) =>
    showScreen('VerifyEmail', {IsExceededInSignup, unRegisteredUserDetails: account});
  const enter = async (code: string) => {
    await type('Please enter the 6-digit authentication code', code);
    await press('Submit Code');
  };

  test('makes the account, once, and signs in', async () => {
    const {requests} = fakeServer({
      'POST accounts/register': [refused('Invalid Verification Code'), ok({Data: true})],
      'PUT oauth/token/access': refused('Not yet'),
    });
    await open();
    await enter('12345');
    expect(screen.getByText('Incorrect code. Please try again.')).toBeVisible();
    await enter('123456');
    expect(screen.getByText('Incorrect Code. Please try again.')).toBeVisible();
    await press('Submit Code');
    expect(screen.getByText('Not yet')).toBeVisible();
    await press('Submit Code');
    expect(requests.map(({route}) => route)).toEqual([
      'POST accounts/register',
      'POST accounts/register',
      'PUT oauth/token/access',
      'PUT oauth/token/access',
    ]);
    expect(requests[1].body).toMatchObject({...account, VerificationCode: '123456', returnURL: ''});
    expect(requests[2].body).toContain('username=mia%40mail.test&password=Secret%2312&');
  });

  test('leads on to the log-in form only, once it was taken', async () => {
    const made = later();
    fakeServer({'POST accounts/register': made.promise, 'PUT oauth/token/access': refused('Not yet')});
    await showScreen('CreatePassword', {IsExceededInSignup: false, unRegisteredUserDetails: account});
    await settle(() => navigate('VerifyEmail', {IsExceededInSignup: false, unRegisteredUserDetails: account}));
    await enter('123456');
    await press('Go Back');
    await settle(() => made.answer(ok({Data: true})));
    expect(screen.getByText('Not yet')).toBeVisible();
    await press('Go Back');
    expect(screen.getByLabelText('Email or Username')).toBeVisible();
    expect(screen.queryByText('Not yet')).toBeNull();
  });

  test('can be sent again three times, half a minute apart', async () => {
    const {requests} = fakeServer({'POST accounts/sendverificationcode': ok()});
    await open();
    for (let i = 0; i < 3; i++) {
      await press(screen.getByText(/^Resend Code \(\d+ Seconds\)$/).props.children);
      expect(requests).toHaveLength(i);
      await settle(() => jest.advanceTimersByTimeAsync(31_000));
      await press('Resend Code');
      expect(requests).toHaveLength(i + 1);
    }
    await settle(() => jest.advanceTimersByTimeAsync(60_000));
    await press('Resend Code');
    expect(requests).toHaveLength(3);
  });

  test('is not asked for when the marketplace sends no more: another address or the support team can help', async () => {
    fakeServer({'POST accounts/sendverificationcode': refused(noMoreCodes)});
    await open();
    await settle(() => jest.advanceTimersByTimeAsync(31_000));
    await press('Resend Code');
    expect(screen.getByText('You have exceeded the maximum number of attempts to request a code.')).toBeVisible();
    expect(screen.queryByLabelText('Please enter the 6-digit authentication code')).toBeNull();
    await press('Change Email');
    expect(screen.getByLabelText('Full Name')).toBeVisible();
  });
});
