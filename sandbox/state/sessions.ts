/*
 * Issues tokens and maps them back to sessions kept in the state. `startSession` hands out an
 * access token and a refresh token that both carry the session's key; `authenticate` resolves the
 * first and `sessionToRenew` the second, both through `findSession`. An ended session stays in the
 * list, marked, so that its tokens are recognised as ended.
 */
import {randomBytes} from 'node:crypto';
import type {Account} from './accounts';
import {day, hour, now} from './clock';
import type {State} from './state';

export interface Session {
  /** Unguessable; access and refresh tokens carry it. */
  key: string;
  accountId: number;
  /** Access tokens with a lower number count as expired. */
  firstToken: number;
  lastToken: number;
  hasEnded: boolean;
}

interface Claims {
  /**
   * In seconds, while `now` gives milliseconds; hence the divisions and the multiplication by
   * 1000.
   */
  exp: number;
  SID: number;
  role: string[];
  session: string;
  token: number;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

const encodeToken = (claims: Claims) => `${encode({alg: 'none', typ: 'JWT'})}.${encode(claims)}.unsigned`;

/**
 * A token without a second part, or with one that is not JSON, throws inside the `try` and gives
 * undefined.
 */
function decodeToken(token: string): Claims | undefined {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1], 'base64url').toString());
  } catch {
    return undefined;
  }
}

export const publicUser = {name: 'public', password: 'public'};

export const publicToken = (state: State) =>
  encodeToken({exp: Math.floor((now(state) + day) / 1000), SID: 0, role: ['0'], session: 'public', token: 0});

/**
 * The session's account must still be in the state. Numbers rise by one per token, so a new
 * session's first token is 1, which equals its `firstToken`.
 */
export function accessToken(state: State, session: Session) {
  const account = state.accounts.find(({id}) => id === session.accountId)!;
  session.lastToken += 1;
  return encodeToken({
    exp: Math.floor((now(state) + hour) / 1000),
    SID: account.id,
    role: [String(account.role)],
    session: session.key,
    token: session.lastToken,
  });
}

export function startSession(state: State, account: Account) {
  const session: Session = {
    key: randomBytes(12).toString('hex'),
    accountId: account.id,
    firstToken: 1,
    lastToken: 0,
    hasEnded: false,
  };
  state.sessions.push(session);
  return {
    key: session.key,
    access_token: accessToken(state, session),
    refresh_token: `${account.id}.${session.key}`,
    client_id: `ruvo-${account.id}`,
  };
}

/** Without a state file a restart loses the sessions, so they are recreated from the apps' tokens. */
function findSession(state: State, accountId: number, key: string, token = 0) {
  const known = state.sessions.find((session) => session.key === key);
  // A known session is returned even if it has ended, so callers must check `hasEnded`. A closed
  // or missing account gets no recreated session.
  if (known || !state.accounts.some(({id, isClosed}) => id === accountId && !isClosed)) return known;
  // Numbering continues from the token presented: after token 7 the next is 8. A refresh token has
  // no number, so it restarts from 0.
  const session = {key, accountId, firstToken: 1, lastToken: token, hasEnded: false};
  state.sessions.push(session);
  return session;
}

/**
 * For account 12 the refresh token is `12.` plus the key, and the client id must be `ruvo-12`.
 */
export function sessionToRenew(state: State, refreshToken: string, clientId: string) {
  const [accountId, key] = refreshToken.split('.');
  const session = key && clientId === `ruvo-${accountId}` ? findSession(state, Number(accountId), key) : undefined;
  return session?.hasEnded ? undefined : session;
}

/** The caller behind an access token; undefined if it is unknown or expired, or its session has ended. */
export function authenticate(state: State, token: string): 'public' | Session | undefined {
  const claims = decodeToken(token);
  if (!claims || claims.exp * 1000 <= now(state)) return undefined;
  // The public token has no session in the state, so it must be answered before the lookup.
  if (claims.session === 'public') return 'public';
  const session = findSession(state, claims.SID, claims.session, claims.token);
  return session && !session.hasEnded && claims.token >= session.firstToken ? session : undefined;
}

/**
 * Marks sessions instead of removing them, because `findSession` would recreate a removed one from
 * its token. `except` is compared by identity, so pass the object from the state, such as the one
 * `authenticate` returns.
 */
export function endSessions(state: State, account: Account, except?: Session) {
  for (const session of state.sessions)
    if (session.accountId === account.id && session !== except) session.hasEnded = true;
}
