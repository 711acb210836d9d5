/*
 * Walks through the password reset against a fake server: the address check, the choice of method,
 * the code, and the new password. Most tests render a real screen, act through its labels and then
 * read what is visible; the choice of methods is tested directly on resetMethods. Where a route
 * has a list of replies, they are used up in order, one per request.
 */
import {screen} from '@testing-library/react-native';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {resetMethods} from './getOTPMode/resetMethods';

/**
 * The keys of the fake server's routes: method, blank, path.
 */
const CHECK = 'POST accounts/forgotpassword/forgotsignincheckemail';
const SEND = 'POST accounts/forgotpassword/otp';
const VERIFY = 'POST accounts/forgotpassword/otp/verify';
const RESET = 'POST accounts/forgotpassword/resetpassword';

const email = 'tomas@ruvo.test';
/**
 * The base case, with every method open. Tests spread their differences over it, so each row names
 * just what it changes.
 */
const account = {
  UserType: 'Freelancer',
  IsUserHasVerifiedPhone: true,
  IsSMSBlocked: false,
  MaskedPhoneNumber: '******2001',
  CountryCode: '+351',
} as const;
/**
 * Used as the server's refusal; the test that gets it expects the "Exceeded Max Attempts" screen
 * and not this text.
 */
const tooMany = 'You have exceeded the maximum number of attempts. Please contact support for further assistance.';

test.each([
  {address: ' ', shown: 'This field is required.'},
  {address: ` ${email}`, shown: 'Please enter a valid email address.'},
  {reply: ok(false), shown: 'This email address is not associated with an freelancer account.'},
  {reply: ok({...account, UserType: 'Employer'}), shown: 'Get the Ruvo App for Employers'},
  {reply: refused('Please try later', 500), shown: 'Please try later'},
  {reply: lost, shown: 'No answer from Ruvo. Check your connection.'},
])('asked for a new password, the app can say "$shown"', async ({address = email, reply, shown}) => {
  // Rows without a reply are stopped by the form itself, so no route is set up: a lone blank
  // counts as empty, and a leading blank makes the address invalid.
  fakeServer(reply ? {[CHECK]: reply} : {});
  await showScreen('ForgotPassword');
  await type('Email Address', address);
  await press('Send');
  expect(screen.getByText(shown)).toBeVisible();
});

// Each detail takes away its own method: an unverified phone removes both SMS and Whatsapp, a
// blocked SMS leaves Whatsapp, and country code +90 removes Whatsapp alone. The last row gives the
// code as the number 90, which the type forbids, hence the cast.
test.each([
  {given: 'a verified phone', methods: ['Email', 'SMS', 'Whatsapp']},
  {given: 'no verified phone', details: {IsUserHasVerifiedPhone: false}, methods: ['Email']},
  {given: 'a country without SMS', details: {IsSMSBlocked: true}, methods: ['Email', 'Whatsapp']},
  {given: 'a country without WhatsApp', details: {CountryCode: '+90'}, methods: ['Email', 'SMS']},
  {given: 'the same as a number', details: {CountryCode: 90 as never}, methods: ['Email', 'SMS']},
])('with $given the code can come by $methods', ({details, methods}) =>
  expect(resetMethods(email, {...account, ...details}).map(({Key}) => Key)).toEqual(methods),
);

test('a code that is refused can be sent again, until there were too many', async () => {
  // The first reply answers "Send", the other two answer the two presses of "Resend Code".
  const {requests} = fakeServer({
    [SEND]: [ok(), refused('The phone is off', 500), refused(tooMany)],
    [VERIFY]: refused('This code is old'),
  });
  await showScreen('GetOTPMode', {email, phoneDetails: account});
  await press('Whatsapp');
  await press('Send');
  const field = 'Please enter the 6-digit code to continue';
  await type(field, '12345');
  await press('Submit Code');
  expect(screen.getByText('Enter 6 digit code')).toBeVisible();

  // The blank is typed on purpose: the request below must carry the six digits without it.
  await type(field, '123 456');
  await press('Submit Code');
  expect(screen.getByText('This code is old')).toBeVisible();
  // Two bodies for three presses so far: the five-digit code was stopped in the app. Choosing
  // Whatsapp gives VerificationMode 4 in the first request, while the second carries
  // RecoveryOption 2.
  expect(requests.map(({body}) => body)).toEqual([
    {Email: email, VerificationMode: 4},
    {Email: email, VerificationCode: '123456', RecoveryOption: 2},
  ]);

  await press('Resend Code');
  expect(screen.getByText('The phone is off')).toBeVisible();
  // queryByText returns null for a missing text, where getByText would throw.
  expect(screen.queryByText('This code is old')).toBeNull();
  await press('Resend Code');
  expect(screen.getByText('Exceeded Max Attempts')).toBeVisible();
});

test('a code that is accepted after the user went back to the log-in form takes them nowhere', async () => {
  // Holds the answer back until the user has left the code screen.
  const reply = later();
  fakeServer({[VERIFY]: reply.promise});
  await showScreen('OtpScreen', {email, verificationMode: 1, verifyIdentityOptions: []});
  await type('Please enter the 6-digit code to continue', '123456');
  await press('Submit Code');
  await press('Log In');
  await settle(() => reply.answer(ok()));
  // This label belongs to the log-in form; the reset form's fields have longer labels, and a
  // string has to match in full.
  expect(screen.getByLabelText('Password')).toBeVisible();
});

describe('the new password', () => {
  // The confirmation repeats the password unless a test gives another one.
  const choose = async (password: string, confirmation = password) => {
    await type('Enter a New Password', password);
    await type('Confirm New Password', confirmation);
    await press('Reset');
  };

  // The rows also fix which message wins: two empty fields get the general advice, one empty field
  // is named, and a mismatch is reported as such. The criteria message is expected for equal
  // passwords, such as "Pass #word1" with its blank.
  test.each([
    ['', '', 'Choose a password with a minimum of 8 characters.'],
    ['', 'Pass#word1', 'New Password cannot be empty.'],
    ['Pass#word1', '', 'Confirm password cannot be empty.'],
    ['password', 'passwort', 'The two passwords do not match.'],
    ['password1', 'password1', 'Password does not meet the criteria.'],
    ['Pass #word1', 'Pass #word1', 'Password does not meet the criteria.'],
  ])('"%s" and "%s" are not sent', async (password, confirmation, shown) => {
    fakeServer({});
    await showScreen('ResetPassword', {email});
    await choose(password, confirmation);
    expect(screen.getByText(shown)).toBeVisible();
  });

  test('is kept in the form when it is refused, and leads to the log-in form when it is taken', async () => {
    const {requests} = fakeServer({[RESET]: [refused('Please ask for a new code first.'), ok()]});
    await showScreen('ResetPassword', {email});
    await choose('Pássword#1');
    expect(screen.getByText('Please ask for a new code first.')).toBeVisible();
    // Pressed again without typing, so a second request with the same password proves that the
    // form kept it.
    await press('Reset');
    expect(screen.getByText('Your password has been successfully reset.')).toBeVisible();
    expect(screen.getByLabelText('Password')).toBeVisible();
    const {Email, NewPassword} = requests[1].body;
    // Both values travel as base64. The "á" makes the test sensitive to the encoding: it comes
    // back intact only if its UTF-8 bytes were encoded.
    expect([Email, NewPassword].map((text) => Buffer.from(text, 'base64').toString())).toEqual([email, 'Pássword#1']);
  });
});
