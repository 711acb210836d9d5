/*
 * Handles the second step of signing in and the choice of how that step works. A user proves
 * themselves with a security question, a mailed code, a phone code, an authenticator pin or a
 * backup code, and the routes all read and write the `security` record of the account. Wrong
 * answers add up there until only a mailed code helps, and an accepted mailed code clears that
 * state again. An authenticator key starts as pending in `gettfagaimage` and becomes active when
 * `validategoogleauthentication` accepts its first pin. The handlers rely on `refuse` not
 * returning: the lines after it assume that the check has passed.
 */
import {randomInt} from 'node:crypto';
import {z} from 'zod';
import {filled, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, countryOf, findAccount, securityQuestions} from '../state/accounts';
import {now} from '../state/clock';
import {acceptCode, isAuthenticatorCode, makeAuthenticatorKey, sendCode, channelOf} from '../state/codes';
import type {Marketplace} from '../state/marketplace';
import {isSMSBlocked} from '../state/places';

/**
 * The first two wrong answers are merely refused; the third also triggers `requireMailedCode`.
 */
const maxWrongAnswers = 3;

/** Sends a code by e-mail; from now on only that lets this user in. */
function requireMailedCode(market: Marketplace, account: Account) {
  // Set before sending, so that the requirement stands even if `sendCode` throws.
  account.security.needsMailedCode = true;
  sendCode(market, 'security', account.userName, 'by mail');
}

/**
 * Makes ten codes with one shared creation date. `randomInt(1e6)` yields 0 to 999999, and the
 * padding keeps leading zeros, so 42 becomes "000042". `Status` false means unused; validation
 * sets it to true.
 */
const makeBackupCodes = (date: number) =>
  Array.from({length: 10}, () => ({
    Code: String(randomInt(1e6)).padStart(6, '0'),
    Status: false,
    DateCreated: new Date(date).toISOString(),
  }));

/**
 * Ignores case and outer spaces, so " Rex " equals "rex"; spaces between words still count.
 */
const sameAnswer = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** The second step of signing in. */
const challenges = [
  route('GET accounts/accountsecurity/getaccountsecuritydetails/', {who: 'user'}, ({account}) => {
    // The phone mask has six stars whatever the length of the number, followed by its last four
    // digits; an account without a phone keeps its empty value instead of bare stars.
    const {security} = account;
    // `asks` holds the `SequenceOrder` of the question to show next. If none matches, the reply
    // carries an empty question with order 0.
    const question = security.questions.find(({SequenceOrder}) => SequenceOrder === security.asks);
    return {
      SecurityType: security.type,
      IsUserHasVerifiedPhoneNumber: account.isPhoneVerified,
      IsSkipAttemptsLeft: security.skipsLeft > 0,
      SecurityQuestionDetails: {Question: question?.Question ?? '', SequenceOrder: question?.SequenceOrder ?? 0},
      PhoneDetails: {
        MaskedPhoneNumber: account.phone && `******${account.phone.slice(-4)}`,
        IsSMSBlocked: isSMSBlocked(countryOf(account).code),
        CountryAbbreviation: countryOf(account).code,
      },
    };
  }),

  route(
    'POST accounts/accountsecurity/validatesecurityanswer',
    {who: 'user', body: {SequenceOrder: z.int().min(1).max(3), Answer: text, DeviceInfo: text}},
    ({market, account, body}) => {
      const {security} = account;
      const question = security.questions.find(({SequenceOrder}) => SequenceOrder === body.SequenceOrder);
      if (!question) return refuse('SequenceOrder: this account has no such question');
      // Tested before the answer is compared, so even a right answer is refused while a mailed
      // code is due.
      if (security.needsMailedCode) return refuse('Please enter the security code that we have sent to your e-mail.');
      if (sameAnswer(question.Answer, body.Answer)) {
        security.wrongAnswers = 0;
        // Moves on to the next question and wraps around: with three questions, 1 becomes 2, 2
        // becomes 3, and 3 becomes (3 % 3) + 1 = 1. The length cannot be zero here because a
        // question was found above.
        security.asks = (security.asks % security.questions.length) + 1;
        return true;
      }
      security.wrongAnswers += 1;
      if (security.wrongAnswers < maxWrongAnswers) refuse('This answer does not match our records.');
      requireMailedCode(market, account);
      return refuse('Too many wrong answers. We have sent a security code to your e-mail.');
    },
  ),

  route('POST accounts/accountsecurity/verifybyemail', {who: 'user'}, ({market, account}) =>
    sendCode(market, 'security', account.userName, 'by mail'),
  ),

  route(
    'POST accounts/accountsecurity/validatesecuritycode',
    {who: 'public', body: {UserNameorEmail: filled, SecurityCode: text, DeviceInfo: text}},
    ({state, body}) => {
      const locked = 'Your account is locked. Please contact support team.';
      const account = findAccount(state.accounts, body.UserNameorEmail);
      if (account?.isLocked) refuse(locked);
      // Handed to `acceptCode` as a callback. It marks the account before calling `refuse`, since
      // nothing after that call would run.
      const lock = () => {
        if (account) account.isLocked = true;
        return refuse(locked);
      };
      // An unknown user gets the same message as a wrong code, and `acceptCode` is not called for
      // them.
      if (!account || !acceptCode(state, 'security', account.userName, body.SecurityCode, lock))
        return refuse('This security code is not right. Please check it and try again.');
      // Both fields must be reset together. With the count left at 3, the very next wrong answer
      // would demand a mailed code again.
      account.security.needsMailedCode = false;
      account.security.wrongAnswers = 0;
    },
  ),

  route(
    'POST accounts/accountsecurity/resendsecuritycodebyemail',
    {who: 'public', body: filled},
    ({market, state, body}) => {
      const account = findAccount(state.accounts, body) ?? refuse('There is no account with this user name.');
      sendCode(market, 'security', account.userName, 'by mail');
    },
  ),

  route(
    'POST accounts/accountsecurity/sendgoogleauthenticationotp/{mode}',
    {who: 'user', path: {mode: z.enum(['2', '4'])}},
    ({market, account, path}) => {
      if (!account.isPhoneVerified) refuse('This account has no verified phone number.');
      // A failure of `sendCode` does not fail the request: the reply has the same shape and only
      // its `Message` differs.
      let Message = 'We have sent a code to your phone.';
      try {
        sendCode(market, 'secondFactor', account.phone, channelOf(Number(path.mode)));
      } catch {
        Message = 'User exceeded the resend attempts';
      }
      return {Message};
    },
  ),

  route(
    'POST accounts/accountsecurity/validategoogleauthentication/{pin}/{type}',
    {who: 'user', path: {pin: text, type: z.enum(['1', '2', '3'])}, body: text, secretPath: true},
    ({state, account, path: {pin, type}}) => {
      const {security} = account;
      const wrong = () => refuse('Incorrect pin');
      // `type` selects the proof: 3 is a code sent to the phone, 2 a backup code and 1 an
      // authenticator pin. The first two return true on success, the last returns nothing.
      if (type === '3') return !!acceptCode(state, 'secondFactor', account.phone, pin, wrong) || wrong();
      if (type === '2') {
        // Used codes are skipped by the search, so each entry works once.
        const code = security.backupCodes.find(({Code, Status}) => Code === pin && !Status) ?? wrong();
        code.Status = true;
        return true;
      }
      // An account without a key fails here before any pin is calculated.
      const isFrom = (key: string) => !!key && isAuthenticatorCode(key, now(state), pin);
      // The pending key is tried first, and a match makes it the active one, with fresh backup
      // codes replacing the old. If it does not match, the active key is still tried, so an
      // unfinished change of key does not shut the user out.
      if (isFrom(security.newKey))
        Object.assign(security, {
          type: 2,
          authenticatorKey: security.newKey,
          newKey: '',
          backupCodes: makeBackupCodes(now(state)),
        });
      else if (!isFrom(security.authenticatorKey)) wrong();
    },
  ),
];

const setUp = [
  route('PUT accounts/accountsecurity/skip', {who: 'user', body: text}, ({account}) => {
    // Checked before the subtraction, so the counter does not drop below zero here.
    if (account.security.skipsLeft < 1) refuse('Please set up the security of your account now.');
    account.security.skipsLeft -= 1;
  }),

  route('GET accounts/accountsecurity/questions', {who: 'user'}, () =>
    Object.fromEntries(securityQuestions.map((group, index) => [`SecurityQuestionsGroup${index + 1}`, group])),
  ),

  route('GET account/getuserssecurityquestions', {who: 'user'}, ({account}) => account.security.questions),

  route(
    'POST accounts/accountsecurity/addupdatesecurityquestions',
    {
      who: 'user',
      body: {
        DeviceInfo: text,
        Data: z
          .array(
            z.strictObject({
              Answer: filled,
              SequenceOrder: z.int().min(1).max(3),
              Question: text,
              QuestionID: id.optional(),
            }),
          )
          .length(3),
        Password: text,
      },
    },
    ({account, body}) => {
      const questions = body.Data.map(({QuestionID = 0, Question, SequenceOrder, Answer}) => {
        // Orders 1 to 3 map to list positions 0 to 2. A listed question takes its text from the
        // list, whatever text the client sent; otherwise the client's own trimmed text counts, and
        // a blank one is refused.
        const listed = securityQuestions[SequenceOrder - 1].find((one) => one.QuestionID === QuestionID)?.Question;
        const asked = listed ?? Question.trim();
        return {SequenceOrder, QuestionID, Question: asked || refuse(`Question ${SequenceOrder} is missing.`), Answer};
      });
      // The schema already demands three entries with orders from 1 to 3, so three distinct values
      // mean that each occurs once. Orders 1, 1, 3 give a set of two and are refused.
      if (new Set(questions.map(({SequenceOrder}) => SequenceOrder)).size < 3)
        refuse('SequenceOrder: must be 1, 2 and 3');
      if (body.Password !== account.password) refuse('The password is incorrect.');
      // Choosing questions switches the authenticator off: both keys and the backup codes are
      // dropped, and asking starts again at question 1.
      Object.assign(account.security, {type: 1, questions, asks: 1, authenticatorKey: '', newKey: '', backupCodes: []});
    },
  ),

  route('POST accounts/gettfagaimage', {who: 'user'}, ({account: {security}}) => {
    // Keep the key until its first code is verified: the user may have saved it already.
    security.newKey ||= makeAuthenticatorKey();
    // This is the pending key; `authenticatorKey` stays in force until a pin made with this one is
    // accepted.
    return {ManualKey: security.newKey};
  }),

  route('GET accounts/get2fabackupcodes', {who: 'user'}, ({account}) => account.security.backupCodes),
];

export const securityRoutes = [...challenges, ...setUp];
