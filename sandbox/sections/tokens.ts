/*
 * Exchanges a password or a refresh token for an access token. Signing in checks the shared public
 * user first, then the account's password, its lock and its mailed code, and only then starts a
 * session. Attempts that fail on the password and those that succeed are noted as logins.
 */
import {randomBytes} from 'node:crypto';
import {z} from 'zod';
import {filled, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {findAccount} from '../state/accounts';
import {now} from '../state/clock';
import {findCode, sendCode} from '../state/codes';
import {noteLogin} from '../state/devices';
import {accessToken, publicToken, publicUser, sessionToRenew, startSession} from '../state/sessions';

const encrypted = z.enum(['true', 'false']).optional();

/** The token endpoint has its own error format. */
function refuseGrant(error_description: string): never {
  // The `never` return type tells TypeScript that code after a call is unreachable, so `session`
  // counts as present after its check below.
  refuse({error: 'invalid_grant', error_description});
}

export const tokenRoutes = [
  route(
    'PUT oauth/token/access',
    {
      who: 'open',
      sent: 'urlencoded',
      body: {
        grant_type: z.literal('password'),
        username: filled,
        password: filled,
        isMobileAppUser: z.literal('true'),
        encrypted,
        deviceInfo: text.optional(),
        appType: z.enum(['IOS APP', 'Android APP']).optional(),
        device_token: text.optional(),
        socialLoginProfileId: text.optional(),
      },
    },
    ({market, state, body}) => {
      // The public user has no account, so it is handled before the lookup and gets an access
      // token without a session to renew.
      if (body.username === publicUser.name) {
        if (body.password !== publicUser.password) refuseGrant('The user name or password is incorrect.');
        return {access_token: publicToken(state)};
      }
      const account = findAccount(state.accounts, body.username);
      if (!account) return refuseGrant('The user name or password is incorrect.');
      const isKnown = !!body.device_token && account.deviceTokens.includes(body.device_token);
      const login = {appType: body.appType, isKnown};
      // With `encrypted` the password must be one of the account's social passes that has not run
      // out yet; otherwise it is compared with the account's own.
      const isRight =
        body.encrypted === 'true'
          ? account.socialPasses.some(({value, until}) => value === body.password && until > now(state))
          : body.password === account.password;
      if (!isRight) {
        noteLogin(state, account, {...login, status: 1});
        refuseGrant('The user name or password is incorrect.');
      }
      // The lock is reported after the password check, so a wrong password gets the same answer
      // for locked and unlocked accounts.
      if (account.isLocked) refuseGrant('User account is locked');
      if (account.security.needsMailedCode) {
        // A code that is still there is not sent again when the app retries.
        if (!findCode(state, 'security', account.userName)) sendCode(market, 'security', account.userName, 'by mail');
        refuseGrant('User account security is failed');
      }
      const {key, ...answer} = startSession(state, account);
      noteLogin(state, account, {...login, status: 2, sessionKey: key});
      // An unknown device gets a new token, which is remembered so that the next sign-in with it
      // counts as known.
      const device_token = isKnown ? body.device_token! : randomBytes(12).toString('hex');
      if (!isKnown) account.deviceTokens.push(device_token);
      return {...answer, device_token};
    },
  ),

  route(
    'POST oauth/token/access',
    {
      who: 'open',
      sent: 'urlencoded',
      body: {grant_type: z.literal('refresh_token'), client_id: filled, refresh_token: filled},
    },
    ({state, body}) => {
      const session = sessionToRenew(state, body.refresh_token, body.client_id);
      if (!session) refuseGrant('The session has ended.');
      return {access_token: accessToken(state, session)};
    },
  ),
];
