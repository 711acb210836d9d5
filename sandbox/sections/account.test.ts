/*
 * Runs the account requests end to end against a marketplace opened anew for each test. Calls are
 * made with a public token or that of a named account, and codes that a person would receive by
 * mail or phone are read from a test endpoint. Many tests send a wrong value before the right one
 * through the same helper, so that the two attempts differ in that value alone.
 */
import {openMarketplace} from '../testing';

/**
 * Not shared between tests, because they change passwords, lock accounts and move the clock.
 */
let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeEach(async () => {
  market = await openMarketplace();
});
afterEach(() => market.close());

/**
 * Takes a user name, an e-mail address or a phone number and returns the codes by purpose, such as
 * signup, phone or reset. The encoding is needed for phone numbers, whose "+" would otherwise
 * arrive as a space.
 */
const codesFor = async (who: string) => (await market.call(`GET __test/codes?for=${encodeURIComponent(who)}`)).body;
const base64 = (text: string) => Buffer.from(text).toString('base64');

test('someone signs up with a mailed code, verifies a phone and sets up security questions', async () => {
  const publicToken = await market.publicToken();
  const EmailAddress = 'mia@mail.test';
  const account = {
    EmailAddress,
    FullName: 'Mia Keller',
    EmailConsent: true,
    Password: 'Secret#12',
    UserType: '2',
    returnURL: '',
    IsRegisteredWithProject: false,
    deviceInfo: '',
  };
  await market.call('POST accounts/sendverificationcode', {token: publicToken, body: {EmailAddress}});
  const register = (VerificationCode: string) =>
    market.call('POST accounts/register', {token: publicToken, body: {...account, VerificationCode}});
  // The wrong code comes first, which also shows that one failed attempt does not use up the
  // mailed code.
  expect((await register('000000')).body.Message).toBe('Invalid verification code');
  expect((await register((await codesFor(EmailAddress)).signup)).body).toEqual({Data: true});

  // Signing in with the chosen password proves that the registration created an account, beyond
  // its answer of true.
  const token = (await market.signIn(EmailAddress, 'Secret#12')).body.access_token;
  // A function rather than a value, so each expectation reads the current state: SecurityType is 0
  // here and 1 at the end.
  const details = async () =>
    (await market.call('GET accounts/accountsecurity/getaccountsecuritydetails/', {token})).body;
  expect(await details()).toMatchObject({SecurityType: 0, IsUserHasVerifiedPhoneNumber: false});

  const phone = '+14155550123';
  const send = {countryAbbreviation: 'us', verificationMode: 2, phone, phoneCode: '1', processType: 2, resend: 1};
  await market.call('POST accounts/sendphoneverificationcode', {token, body: send});
  // The request names no phone number, so the marketplace has to remember which one the code was
  // sent to.
  const verify = (verificationCode: string) =>
    market.call('POST accounts/verifyphonenumber', {token, body: {processType: 2, verificationCode}});
  expect(await verify('000000')).toMatchObject({status: 400, body: {Message: 'Invalid code'}});
  expect((await verify((await codesFor(phone)).phone)).status).toBe(200);

  // Questions 1 and 2 are chosen by id, 1 * 10 - 9 = 1 and 2 * 10 - 9 = 11, and have no text of
  // their own. The third is written by the user and has no QuestionID, because spreading false
  // adds nothing.
  const Data = [1, 2, 3].map((SequenceOrder) => ({
    SequenceOrder,
    Answer: 'Oslo',
    Question: SequenceOrder === 3 ? 'My own question?' : '',
    ...(SequenceOrder < 3 && {QuestionID: SequenceOrder * 10 - 9}),
  }));
  const setUp = (Password: string) =>
    market.call('POST accounts/accountsecurity/addupdatesecurityquestions', {
      token,
      body: {DeviceInfo: '', Data, Password},
    });
  // Setting up the questions needs the account's password as well as its token.
  expect((await setUp('wrong')).status).toBe(400);
  expect((await setUp('Secret#12')).status).toBe(200);
  expect(await details()).toMatchObject({SecurityType: 1, IsUserHasVerifiedPhoneNumber: true});
});

test('three wrong answers block the log-in until a mailed code was accepted; five wrong codes lock the account', async () => {
  const publicToken = await market.publicToken();
  const token = await market.tokenOf('helena');
  const answer = async (Answer: string) =>
    (
      await market.call('POST accounts/accountsecurity/validatesecurityanswer', {
        token,
        body: {SequenceOrder: 1, Answer, DeviceInfo: ''},
      })
    ).body.Message;
  const wrong = 'This answer does not match our records.';
  // The elements are awaited one after the other, so these are the first and the second wrong
  // answer. The third, below, gets a different message and causes the block.
  expect([await answer('Rome'), await answer('Rome')]).toEqual([wrong, wrong]);
  expect(await answer('Rome')).not.toBe(wrong);
  expect((await market.signIn('helena')).body.error_description).toBe('User account security is failed');

  // Uses the public token and names the user in the body, since someone who is blocked cannot sign
  // in to get a token.
  const enter = async (SecurityCode: string) =>
    market.call('POST accounts/accountsecurity/validatesecuritycode', {
      token: publicToken,
      body: {UserNameorEmail: 'helena', SecurityCode, DeviceInfo: ''},
    });
  // A single wrong code must not lock the account: the mailed one is still accepted right after
  // it.
  await enter('000000');
  expect((await enter((await codesFor('helena')).security)).status).toBe(200);
  expect((await market.signIn('helena')).status).toBe(200);

  await market.signIn('wanda');
  const tries = [];
  // One more try than the five in the title. Only the last message is compared, so the test leaves
  // open what the earlier ones say.
  for (let i = 0; i < 6; i++)
    tries.push(
      (
        await market.call('POST accounts/accountsecurity/validatesecuritycode', {
          token: publicToken,
          body: {UserNameorEmail: 'wanda', SecurityCode: '000000', DeviceInfo: ''},
        })
      ).body.Message,
    );
  expect(tries.at(-1)).toBe('Your account is locked. Please contact support team.');
  // The lock reaches beyond the code request and stops the log-in too.
  expect((await market.signIn('wanda')).body.error_description).toBe('User account is locked');
});

test('an authenticator is set up with its first code; a backup code counts once', async () => {
  const token = await market.tokenOf('nora');
  // Type 1 goes with a pin from the authenticator and type 2 with a backup code.
  const validate = (pin: string, type: number) =>
    market.call(`POST accounts/accountsecurity/validategoogleauthentication/${pin}/${type}`, {token, body: ''});
  const {ManualKey} = (await market.call('POST accounts/gettfagaimage', {token})).body;
  // The key is 32 characters of the Base32 alphabet, which has the letters A to Z and the digits 2
  // to 7.
  expect(ManualKey).toMatch(/^[A-Z2-7]{32}$/);
  expect((await validate('000000', 1)).body).toEqual({Message: 'Incorrect pin'});
  expect((await validate((await codesFor('nora')).authenticator, 1)).status).toBe(200);

  const [{Code}] = (await market.call('GET accounts/get2fabackupcodes', {token})).body;
  expect(Code).toHaveLength(6);
  // The two calls run in order with the same code: the first use gives 200, the second 400.
  expect([(await validate(Code, 2)).status, (await validate(Code, 2)).status]).toEqual([200, 400]);
});

test('a forgotten password changes only after the right code, and ends the old sessions', async () => {
  const token = await market.publicToken();
  // Opened before the reset, so that the last expectation can show that this token stops working.
  const session = await market.tokenOf('tomas');
  const Email = 'tomas@ruvo.test';
  // The new password contains a non-ASCII letter, so the later sign-in succeeds only if the Base64
  // was decoded as UTF-8.
  const reset = () =>
    market.call('POST accounts/forgotpassword/resetpassword', {
      token,
      body: {Email: base64(Email), NewPassword: base64('Pässwort#9')},
    });
  const verify = (VerificationCode: string) =>
    market.call('POST accounts/forgotpassword/otp/verify', {
      token,
      body: {Email, VerificationCode, RecoveryOption: 1},
    });
  await market.call('POST accounts/forgotpassword/otp', {token, body: {Email, VerificationMode: 1}});
  expect((await verify('000000')).status).toBe(400);
  // The same request that succeeds below is refused here, because no code has been accepted yet.
  expect((await reset()).status).toBe(400);
  expect((await verify((await codesFor(Email)).reset)).status).toBe(200);
  expect((await reset()).status).toBe(200);
  expect((await market.signIn('tomas', 'Pässwort#9')).status).toBe(200);
  expect((await market.call('GET accounts/getalerts', {token: session})).status).toBe(401);
});

test('codes are rate-limited per day', async () => {
  const token = await market.tokenOf('paul');
  const body = {
    countryAbbreviation: 'us',
    verificationMode: 4,
    phone: '+14155550199',
    phoneCode: '1',
    processType: 2,
    resend: 1,
  };
  const send = () => market.call('POST accounts/sendphoneverificationcode', {token, body});
  for (let i = 0; i < 5; i++) expect((await send()).status).toBe(200);
  // The sixth request within the day is the first to be refused.
  expect(await send()).toEqual({status: 500, body: {Message: 'Too many failed attempts'}});
  // The clock moves by 24 * 60 = 1440 minutes, one day.
  await market.call('POST __test/time', {body: {forward: 24 * 60}});
  // The token is fetched anew, since one from a day earlier need not be valid any more.
  const renewed = await market.tokenOf('paul');
  expect((await market.call('POST accounts/sendphoneverificationcode', {token: renewed, body})).status).toBe(200);
});

test.each([
  {token: 'google-token', providerName: 'GooglePlus', type: 2, signsIn: 'helena'},
  {token: 'linkedin-code', providerName: 'LinkedIn', type: 1},
  {token: 'facebook-token', providerName: 'facebook', type: 0},
])('a sign-in with $providerName returns profile type $type', async ({token, providerName, type, signsIn}) => {
  const body = {providerName, shortTermAccessToken: token, userType: null, IsOneTapSignIn: false};
  const {Data} = (await market.call('POST accounts/socialprofileinfo', {token: await market.publicToken(), body})).body;
  expect(Data.SocialProfileType).toBe(type);
  // Only the row with signsIn belongs to an existing account. The value from the profile then
  // takes the place of the password, marked as encrypted.
  if (signsIn) expect((await market.signIn(signsIn, Data.Value, {encrypted: 'true'})).status).toBe(200);
});

test('contact information, names and e-mail follow what the user saves; refusals name the field', async () => {
  const token = await market.tokenOf('emil');
  const detail = async () => (await market.call('GET accounts/contactus/accountinfo', {token})).body.Data;
  expect((await detail()).IsContactInformationUpdated).toBe(false);
  const [state] = (await market.call('GET accounts/getstatelistforcountry?countryId=1', {token})).body;
  const update = (body: object) => market.call('PUT accounts/Update', {token, body});
  // The time zone is sent as the string '3' and expected back as the number 3, because ids are
  // accepted in both forms.
  await update({CountryID: 1, StateID: state.Id, Street: '1 Main Street', CityName: 'Mobile', TimeZoneID: '3'});
  expect(await detail()).toMatchObject({
    IsContactInformationUpdated: true,
    State: {Value: 'Alabama'},
    Country: {Key: 1, Value: 'United States'},
    Timezone: {Key: 3},
  });
  // Another account has this name with capitals, so the comparison has to ignore case, in accented
  // names too.
  expect((await update({Screenname: 'tomás rivera'})).status).toBe(400);
  expect(
    (await market.call(`GET account/screennameexists/${encodeURIComponent(base64('Tomás Rivera'))}`, {token})).body,
  ).toBe(true);
  // The new password would be acceptable, so the refusal can concern only CurrentPassword.
  const body = {CurrentPassword: 'wrong', NewPassword: 'Secret#12'};
  expect((await market.call('PUT account/password', {token, body})).body.Error).toHaveProperty('CurrentPassword');
});

test('each grant of API access has a secret of its own, which a new request takes away', async () => {
  const token = await market.tokenOf('helena');
  const secret = async () => (await market.call('GET account/getapiaccessstatus', {token})).body.ClientSecret;
  const grant = () => market.call('POST __test/account', {body: {user: 'helena', apiAccess: 'granted'}});
  await grant();
  const first = await secret();
  await market.call('POST account/requestapiaccess', {token, body: {Name: 'Books', Description: 'Reads invoices'}});
  expect(await secret()).toBe('');
  await grant();
  // The empty string is in the list as well; otherwise a grant without any secret would also count
  // as different from the first.
  expect(['', first]).not.toContain(await secret());
});

// Code 4 is the case without any money, where the pending transfer alone has to prevent the
// deletion.
test.each([
  {funds: {}, code: 4},
  {funds: {cash: 1, vaultra: 1}, code: 5},
  {funds: {vaultra: 1}, code: 6},
  {funds: {cash: 1}, code: 7},
])('a pending transfer with $funds blocks a deletion with the code $code', async ({funds, code}) => {
  await market.call('POST __test/account', {body: {user: 'mila', pendingTransfer: true, ...funds}});
  const token = await market.tokenOf('mila');
  expect((await market.call('GET accounts/freelancer/candeleteaccount', {token})).body).toBe(code);
  const body = {Key: 1, Password: 'Ruvo#2026'};
  expect((await market.call('DELETE accounts/freelancer/deleteaccount', {token, body})).status).toBe(400);
});
