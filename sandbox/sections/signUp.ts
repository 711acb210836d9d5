/*
 * Covers the ways into an account: registering by e-mail or through a social provider, linking a
 * provider to an existing account, and resetting a forgotten password. Both kinds of registration
 * end in `addAccount`, which refuses an address already in use. A social sign-in starts with
 * `socialprofileinfo`, whose reply tells whether the profile is linked, matches an account by
 * address or is new; the `SocialLoginID` it returns is what registering and linking store and
 * `findLinked` later compares. A reset takes three calls in order: request a code, verify it, then
 * set the password within an hour.
 */
import {randomBytes} from 'node:crypto';
import {z} from 'zod';
import {base64, email, filled, flag, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, countryOf, findAccount, newAccount, type SocialIdentity} from '../state/accounts';
import {day, hour, now} from '../state/clock';
import {acceptCode, sendCode, channelOf} from '../state/codes';
import {isSMSBlocked} from '../state/places';
import {endSessions} from '../state/sessions';
import type {State} from '../state/state';

/**
 * The callback that the password reset gives to `acceptCode`; registration passes none.
 */
const tooMany = () => refuse('Too many failed attempts');

/**
 * 1 stands for an employer and 2 for a freelancer, as `addAccount` maps them.
 */
const userType = z.enum(['1', '2']);

/**
 * Creates and stores an account for both registration routes. It returns the same object that it
 * puts into the state, so callers can go on to set preferences or social profiles on it directly.
 */
function addAccount(state: State, given: {email: string; password: string; type: '1' | '2'; name: string}) {
  if (findAccount(state.accounts, given.email)) refuse('There is already an account with this e-mail address.');
  // The first word is the first name and the rest the last name: "Ana  Maria Silva" gives "Ana"
  // and "Maria Silva". A single word leaves the last name empty.
  const [firstName, ...rest] = given.name.trim().split(/\s+/);
  const edition = given.type === '1' ? 'employer' : 'freelancer';
  // Ids are counted separately for each edition, one above the highest so far: 1004 is followed by
  // 1005. This needs at least one account of that edition, because `Math.max` of nothing is
  // -Infinity. An employer's full name doubles as the screen name, while a freelancer starts
  // without one.
  const account = newAccount({
    id: Math.max(...state.accounts.filter((one) => one.edition === edition).map((one) => one.id)) + 1,
    edition,
    userName: given.email,
    password: given.password,
    email: given.email,
    joined: now(state),
    firstName,
    lastName: rest.join(' '),
    screenName: edition === 'employer' ? given.name.trim() : '',
  });
  state.accounts.push(account);
  return account;
}

/**
 * Keys are in lower case because `provider` lowers the name before looking it up.
 */
const providerTypes: Record<string, number> = {facebook: 1, googleplus: 3, linkedin: 8, apple: 18};

/** The provider's name is capitalised differently from request to request. */
export const provider = text.transform((name, context) => {
  // All the listed numbers are above zero, so a plain truth test is enough to tell a known
  // provider. An unknown name becomes a validation issue, and `z.NEVER` merely satisfies the
  // result type.
  const type = providerTypes[name.toLowerCase()];
  if (type) return type;
  context.addIssue('must be facebook, GooglePlus, LinkedIn or Apple');
  return z.NEVER;
});

/** The device owner's account for Google and LinkedIn; Facebook and Apple default to somebody without one. */
const phoneOwners: Record<string, Record<number, string>> = {
  employer: {3: 'helena@ruvo.test', 8: 'priya@ruvo.test', 1: 'mia.keller@mail.test'},
  freelancer: {3: 'tomas@ruvo.test', 8: 'lena@ruvo.test', 1: 'ben.moreau@mail.test'},
};

/** The token of a user who does not share their e-mail address. */
export const withoutAddress = 'without-address';

/** Tokens are not verified: one that contains an e-mail address is that person, any other is the device's owner. */
export function socialIdentity(state: State, type: number, token: string, edition: string): SocialIdentity {
  // With an empty `Email`, the profile route skips its search by address, so such a user is
  // recognised only by a linked `socialId`.
  if (token === withoutAddress)
    return {ProviderType: type, FirstName: 'Robin', LastName: 'Vale', Email: '', socialId: `${type}-${token}`};
  // Type 18 has no entry in `phoneOwners`, so a token without an address falls through to the last
  // default.
  const address = token.includes('@') ? token : (phoneOwners[edition][type] ?? 'sam.reed@mail.test');
  const account = findAccount(state.accounts, address);
  // Names for somebody without an account are made from the part before the at sign: "red.fox"
  // gives "Red" and "Fox", and "red" alone leaves the last name empty. An existing account
  // supplies its own names instead.
  const [first, last = ''] = address.split('@')[0].split('.');
  const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);
  return {
    ProviderType: type,
    FirstName: account?.firstName ?? capital(first),
    LastName: account?.lastName ?? capital(last),
    Email: address,
    socialId: `${type}-${address}`,
  };
}

/**
 * Closed accounts are passed over, so a profile linked to one counts as free and can be linked
 * again.
 */
export const findLinked = (state: State, socialId: string) =>
  state.accounts.find((account) => !account.isClosed && account.social.some((one) => one.socialId === socialId));

/** Issues a temporary password for the log-in and its second step. */
function issueTemporaryPassword(state: State, account: Account) {
  // Sixteen random bytes come out as 22 characters that need no escaping in a URL.
  const value = randomBytes(16).toString('base64url');
  // Added beside earlier passes, not in place of them, and given an end one day ahead.
  account.socialPasses.push({value, until: now(state) + day});
  return value;
}

export const signUpRoutes = [
  route(
    'POST accounts/checkIfEmailVerificationRequired/',
    {who: 'public', body: z.tuple([z.literal(''), email])},
    () => ({Data: true}),
  ),

  route('GET accounts/emailexists/{address}/', {who: 'public', path: {address: text}}, ({state, path}) => {
    // The format is tested first, so a malformed address is not looked up. An empty `problem`
    // means that the address can be used, and `IsValid` is the word "True" or "False", not a
    // boolean.
    const problem = !email.safeParse(path.address).success
      ? 'Please enter a valid e-mail address.'
      : findAccount(state.accounts, path.address)
        ? 'There is already an account with this e-mail address.'
        : '';
    // The real marketplace sends JSON inside a string.
    return JSON.stringify({IsValid: problem ? 'False' : 'True', Message: problem});
  }),

  route('POST accounts/sendverificationcode', {who: 'public', body: {EmailAddress: email}}, ({market, body}) =>
    sendCode(market, 'signup', body.EmailAddress, 'by mail'),
  ),

  route(
    'POST accounts/register',
    {
      who: 'public',
      body: {
        EmailAddress: email,
        FullName: filled,
        EmailConsent: flag,
        Password: filled,
        UserType: userType,
        VerificationCode: text,
        returnURL: z.literal(''),
        IsRegisteredWithProject: z.literal(false),
        deviceInfo: text,
      },
    },
    ({state, body}) => {
      // Must come before `addAccount`, or an account would be stored for an address whose code was
      // wrong.
      if (!acceptCode(state, 'signup', body.EmailAddress, body.VerificationCode)) refuse('Invalid verification code');
      const account = addAccount(state, {
        email: body.EmailAddress,
        password: body.Password,
        type: body.UserType,
        name: body.FullName,
      });
      account.preferences.IsSubscribedToRuvoAnnouncements = body.EmailConsent;
      return {Data: true};
    },
  ),

  route(
    'POST accounts/socialprofileinfo',
    {
      who: 'public',
      body: {
        providerName: provider,
        shortTermAccessToken: filled,
        userType: z.null(),
        appleUserInfo: z
          .strictObject({
            Email: text.nullish(),
            FirstName: text.nullish(),
            LastName: text.nullish(),
          })
          .nullish(),
        IsOneTapSignIn: flag,
      },
    },
    ({state, body, edition}) => {
      // `||` rather than `??`, so that an empty Apple address also falls back to the token.
      const token = body.appleUserInfo?.Email || body.shortTermAccessToken;
      const identity = socialIdentity(state, body.providerName, token, edition);
      const linked = findLinked(state, identity.socialId);
      // A linked profile takes precedence over an account that merely has the same address.
      // `SocialProfileType` is 2 for the first, 1 for the second and 0 for neither. Only a linked
      // account receives a temporary password in `Value`; a match by address reveals just the user
      // name.
      const account = linked ?? (identity.Email ? findAccount(state.accounts, identity.Email) : undefined);
      return {
        Data: {
          SocialProfileType: linked ? 2 : account ? 1 : 0,
          Email: identity.Email,
          FullName: `${identity.FirstName} ${identity.LastName}`.trim(),
          SocialLoginID: identity.socialId,
          PictureURL: '',
          SocialLoginProfileId: identity.socialId,
          ...(account && {UserName: account.userName}),
          ...(linked && {Value: issueTemporaryPassword(state, linked)}),
        },
      };
    },
  ),

  route(
    'POST accounts/registersocial',
    {
      who: 'public',
      body: {
        userType,
        EmailConsentGiven: flag,
        SocialEmailID: email,
        SocialLoginID: filled,
        Provider: provider,
        FirstName: text,
        LastName: text,
        ProfilePicture: text.nullish(),
      },
    },
    ({state, body}) => {
      // The account needs some password, but this random one is not returned. The client signs in
      // with the temporary password in `Value` instead.
      const account = addAccount(state, {
        email: body.SocialEmailID,
        password: randomBytes(16).toString('base64url'),
        type: body.userType,
        name: `${body.FirstName} ${body.LastName}`,
      });
      // Without this entry `findLinked` would not recognise the profile at the next social
      // sign-in.
      account.social.push({
        ProviderType: body.Provider,
        FirstName: body.FirstName,
        LastName: body.LastName,
        Email: body.SocialEmailID,
        socialId: body.SocialLoginID,
      });
      return {
        Data: {
          UserName: account.userName,
          Value: issueTemporaryPassword(state, account),
          SocialLoginProfileId: body.SocialLoginID,
        },
      };
    },
  ),

  route(
    'POST accounts/linkprofile',
    {
      who: 'user',
      body: z.looseObject({provider, SocialLoginID: filled, Email: text.nullish(), FullName: text.nullish()}),
    },
    ({state, account, body}) => {
      // There are three outcomes: a profile held by another account is refused, one already on
      // this account changes nothing, and a free one is added. Repeating the request therefore
      // creates no duplicate.
      const owner = findLinked(state, body.SocialLoginID);
      if (owner && owner !== account) refuse('This profile is linked to another account.');
      // Splits at the first space only, and the capture group keeps the remainder: "Mary Ann Lee"
      // gives "Mary" and "Ann Lee". A missing name yields two empty strings.
      const [FirstName = '', LastName = ''] = (body.FullName ?? '').split(/ (.*)/);
      if (!owner)
        account.social.push({
          ProviderType: body.provider,
          FirstName,
          LastName,
          Email: body.Email ?? '',
          socialId: body.SocialLoginID,
        });
    },
  ),

  route('POST accounts/forgotpassword/forgotsignincheckemail', {who: 'public', body: email}, ({state, body}) => {
    // An unknown address is answered with false instead of a refusal. The masked number is filled
    // in only for a verified phone.
    const account = findAccount(state.accounts, body);
    if (!account) return false;
    return {
      UserType: account.edition === 'employer' ? 'Employer' : 'Freelancer',
      IsUserHasVerifiedPhone: account.isPhoneVerified,
      MaskedPhoneNumber: account.isPhoneVerified ? `******${account.phone.slice(-4)}` : '',
      IsSMSBlocked: isSMSBlocked(countryOf(account).code),
      CountryCode: countryOf(account).dialCode,
    };
  }),

  route(
    'POST accounts/forgotpassword/otp',
    {who: 'public', body: {Email: email, VerificationMode: z.literal([1, 2, 4])}},
    ({market, state, body}) => {
      const account =
        findAccount(state.accounts, body.Email) ?? refuse('There is no account with this e-mail address.');
      // Mode 1 works without a phone; modes 2 and 4 need a verified one.
      if (body.VerificationMode !== 1 && !account.isPhoneVerified) refuse('This account has no verified phone number.');
      // The code is filed under the e-mail address even when it goes to the phone, and the
      // verifying route looks it up by that same address.
      sendCode(market, 'reset', account.email, channelOf(body.VerificationMode));
    },
  ),

  route(
    'POST accounts/forgotpassword/otp/verify',
    {who: 'public', body: {Email: email, VerificationCode: text, RecoveryOption: z.literal([1, 2])}},
    ({state, body}) => {
      const account = findAccount(state.accounts, body.Email);
      if (!account || !acceptCode(state, 'reset', account.email, body.VerificationCode, tooMany))
        return refuse('This code is not right. Please check it and try again.');
      // Opens the window in which `resetpassword` accepts a new password, without the code being
      // sent again.
      account.mayResetUntil = now(state) + hour;
    },
  ),

  route(
    'POST accounts/forgotpassword/resetpassword',
    {who: 'public', body: {Email: base64, NewPassword: base64}},
    ({state, body}) => {
      const account = findAccount(state.accounts, body.Email);
      // Refuses from the exact end of the hour onwards. A value of 0 is always in the past, so it
      // also covers a window that has been used.
      if (!account || account.mayResetUntil <= now(state)) return refuse('Please ask for a new code first.');
      account.password = body.NewPassword;
      // Closes the window, so one verified code allows one change of password.
      account.mayResetUntil = 0;
      endSessions(state, account);
    },
  ),
];
