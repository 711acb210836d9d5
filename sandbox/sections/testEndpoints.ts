/*
 * Lets a test put the marketplace into a chosen situation and read back what it did. Most handlers
 * look up an account by name and change it in place, or change a field of the market. Accounts,
 * codes, sessions and pushes live in `state`, while maintenance, failures, the store version and
 * the request log sit beside it on `market`, which matters for the reset. Every route is declared
 * with `who: 'open'`, so none of the handlers receives a signed-in account; the ones that need an
 * account take its name from the request.
 */
import {randomBytes} from 'node:crypto';
import {z} from 'zod';
import {filled, flag, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, findAccount} from '../state/accounts';
import {authenticatorCode} from '../state/codes';
import {minute, now} from '../state/clock';
import {deliverPush} from '../state/pushes';
import {startSession} from '../state/sessions';
import {makeState, type State} from '../state/state';
import {book, setVaultra, total} from '../world/money';
import {methodsOf, ownMethod, statementCodes} from '../world/payMethods';
import {decide, decisions, steps} from '../world/verifications';
import {publishDueFeedback} from '../world/billing';
import {timeEvents} from './timeEvents';

/**
 * `Object.keys` is typed as `string[]`. The cast keeps the literal key names, so that `z.enum`
 * accepts exactly the keys of the table and `statuses[body.state]` type-checks.
 */
const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

/** What `__test/card` can turn a payment method into; without an id it takes the account's newest one. */
const statuses = {processing: 4, pending: 5, verified: 6, failed: 7, disabled: 10, deactivated: 11} as const;

/**
 * `refuse` does not return, so callers get an account without having to check for a missing one.
 */
const accountOf = (state: State, user: string): Account =>
  findAccount(state.accounts, user) ?? refuse(`user: there is no account "${user}"`);

/**
 * `answer` belongs to the first security question and is undefined for an account that has none.
 */
export const listAccounts = (state: State) =>
  state.accounts.map((account) => ({
    user: account.userName,
    password: account.password,
    answer: account.security.questions[0]?.Answer,
    edition: account.edition,
    about: account.about,
  }));

/** Test endpoints simulate what staff, e-mail, SMS and the passing of time do in the real marketplace. */
export const testEndpoints = [
  route('GET __test/accounts', {who: 'open'}, ({state}) => listAccounts(state)),

  route('GET __test/codes', {who: 'open', query: {for: filled}}, ({state, query}) => {
    // An unencoded "+" in a phone number arrives as a space.
    const wanted = query.for.replace(/^ /, '+').toLowerCase();
    const account = state.accounts.find((one) => [one.userName, one.email, one.phone].includes(wanted));
    // A code may be filed under the user name, the e-mail address or the phone number, so asking
    // for one of them finds the codes of all three. Without an account the wanted text itself is
    // the owner, which finds codes sent to an address that nobody has registered yet.
    const owners = account
      ? [account.userName, account.email, account.phone].map((one) => one.toLowerCase())
      : [wanted];
    const codes = state.codes.filter(({owner}) => owners.includes(owner));
    // A new key wins over the current one. `||` also passes over an empty string, and with neither
    // key the answer has no `authenticator`.
    const key = account?.security.newKey || account?.security.authenticatorKey;
    // Codes are keyed by purpose, so of two codes for the same purpose the later one in
    // `state.codes` is returned.
    return {
      ...Object.fromEntries(codes.map(({purpose, value}) => [purpose, value])),
      ...(account && statementCodes(state, account)),
      ...(key && {authenticator: authenticatorCode(key, now(state))}),
    };
  }),

  route('POST __test/signin', {who: 'open', body: {user: filled}}, ({state, body}) => {
    // No password is needed here. The fields are picked by name because `startSession` also
    // returns the session's `key`, which stays out of the answer.
    const {access_token, refresh_token, client_id} = startSession(state, accountOf(state, body.user));
    return {access_token, refresh_token, client_id};
  }),

  route(
    'POST __test/tokens',
    {who: 'open', body: {user: filled, state: z.enum(['expired', 'ended'])}},
    ({state, body}) => {
      const {id} = accountOf(state, body.user);
      // Expiring moves `firstToken` past the last token issued: with `lastToken` 3 it becomes 4,
      // so tokens 1 to 3 fall below it. `hasEnded` keeps its value then, which is what sets an
      // expired token apart from an ended session.
      for (const session of state.sessions.filter(({accountId}) => accountId === id))
        if (body.state === 'ended') session.hasEnded = true;
        else session.firstToken = session.lastToken + 1;
    },
  ),

  route('POST __test/maintenance', {who: 'open', body: {on: flag}}, ({market, body}) => {
    market.maintenance = body.on;
  }),

  route(
    'POST __test/fail',
    {
      who: 'open',
      body: {
        method: z.enum(['GET', 'POST', 'PUT', 'DELETE']),
        path: text,
        status: z.int().min(200).max(599).optional(),
        body: z.unknown().optional(),
        delay: z.number().min(0).optional(),
        times: z.int().min(1).default(1),
        drop: flag.optional(),
        loseAnswer: flag.optional(),
      },
    },
    ({market, body}) => {
      // This just queues the failure. `times` is 1 unless the test asks for more, and the list
      // grows until entries are removed or `__test/reset` replaces it.
      market.failures.push(body);
    },
  ),

  route(
    'POST __test/account',
    {
      who: 'open',
      body: {
        user: filled,
        locked: flag.optional(),
        phoneVerified: flag.optional(),
        emailVerified: flag.optional(),
        bids: z.int().min(0).optional(),
        membership: filled.optional(),
        cash: z.number().optional(),
        vaultra: z.number().min(0).optional(),
        alert: z.strictObject({Key: z.int(), Alert: text, Action: text}).optional(),
        announcement: text.optional(),
        pendingTransfer: flag.optional(),
        apiAccess: z.enum(['granted', 'denied']).optional(),
      },
    },
    ({state, body}) => {
      const account = accountOf(state, body.user);
      account.isLocked = body.locked ?? account.isLocked;
      // Unlocking also resets the failed attempts, as support would.
      if (body.locked === false)
        state.codes = state.codes.filter(({owner}) => owner !== account.userName.toLowerCase());
      // Omitted fields keep their value. `??` lets false and 0 through, so a test can withdraw a
      // verification or take away all bids.
      account.isPhoneVerified = body.phoneVerified ?? account.isPhoneVerified;
      account.isEmailVerified = body.emailVerified ?? account.isEmailVerified;
      account.bids = body.bids ?? account.bids;
      account.membership = body.membership ?? account.membership;
      // Cash changes through a booking, so that the account's history explains its balance. Going
      // from 100 to 120 books a deposit of 20, from 100 to 70 a withdrawal of -30. Without `cash`
      // the difference is 0 and nothing is booked.
      const difference = total([body.cash ?? account.cash, -account.cash]);
      const kind = difference > 0 ? 'deposit' : 'withdrawal';
      if (difference)
        book(state, account.id, {kind, amount: difference, description: 'Adjustment', otherParty: 'Ruvo'});
      // The check is for undefined because 0 is a valid request: it empties the vaultra.
      if (body.vaultra !== undefined) setVaultra(state, account, body.vaultra);
      if (body.alert) account.alerts.push(body.alert);
      account.announcement = body.announcement ?? account.announcement;
      account.hasPendingTransfer = body.pendingTransfer ?? account.hasPendingTransfer;
      // Both answers replace the whole object. A denial thereby drops an earlier secret, and each
      // grant makes a new one of 24 random bytes, written as 48 hex digits.
      if (body.apiAccess === 'denied') account.apiAccess = {status: 2, date: now(state)};
      if (body.apiAccess === 'granted')
        account.apiAccess = {status: 1, date: now(state), secret: randomBytes(24).toString('hex')};
    },
  ),

  route(
    'POST __test/card',
    {
      who: 'open',
      body: {
        user: filled,
        method: z.int().optional(),
        state: z.enum(['decline', 'expired', 'fraud', ...keysOf(statuses)]),
      },
    },
    ({state, body}) => {
      const account = accountOf(state, body.user);
      // A decline is noted for the account and not for a method, so it returns before the lookup
      // and works for an account without any. `void` keeps the new array length out of the answer.
      if (body.state === 'decline') return void state.declines.push(account.id);
      const method = ownMethod(state, account, body.method ?? methodsOf(state, account).at(-1)?.id ?? 0);
      if (body.state === 'fraud') method.isFraud = true;
      else if (body.state !== 'expired') method.status = statuses[body.state];
      else (method.card ?? refuse('method: only a card can expire')).year = new Date(now(state)).getFullYear() - 1;
    },
  ),

  route(
    'POST __test/verification',
    {
      who: 'open',
      body: {user: filled, state: z.enum(decisions), messages: z.partialRecord(z.enum(steps), filled).optional()},
    },
    ({market, state, body}) => decide(market, accountOf(state, body.user), body.state, body.messages),
  ),

  route(
    'POST __test/time',
    {who: 'open', body: {forward: z.number().min(0).default(0), event: z.enum(keysOf(timeEvents)).optional()}},
    ({market, state, body}) => {
      // `forward` counts minutes, so 1440 is one day, and its minimum of 0 means that time cannot
      // run backwards. The clock must move first: feedback that falls due in the skipped span is
      // then published, and the event runs at the new time.
      state.clockAhead += body.forward * minute;
      publishDueFeedback(state);
      if (body.event) timeEvents[body.event](market);
    },
  ),

  route(
    'POST __test/storeversion',
    {who: 'open', body: {version: filled, kind: z.enum(['major', 'minor', 'patch'])}},
    ({market, body}) => {
      market.storeVersion = body;
    },
  ),

  route('POST __test/push', {who: 'open', body: {user: filled, data: z.record(text, text)}}, ({market, state, body}) =>
    deliverPush(market, accountOf(state, body.user).id, body.data),
  ),

  route('GET __test/pushes', {who: 'open', query: {user: filled}}, ({state, query}) => {
    const {id} = accountOf(state, query.user);
    return state.pushes.filter(({accountId}) => accountId === id).map(({date, data}) => ({date, data}));
  }),

  route('GET __test/requests', {who: 'open', query: {since: z.coerce.number().default(0)}}, ({market, query}) =>
    market.requests.filter(({number}) => number > query.since),
  ),

  route('POST __test/reset', {who: 'open'}, ({market}) => {
    // The whole state is replaced, so a reference to the old object no longer sees what happens.
    // The other three fields live on the market and have to be cleared one by one. The request log
    // is kept.
    market.state = makeState();
    market.failures = [];
    market.maintenance = false;
    market.storeVersion = undefined;
  }),
];
