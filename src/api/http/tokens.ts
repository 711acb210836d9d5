import axios, {CanceledError} from 'axios';
import {jwtDecode} from 'jwt-decode';
import {resetKeychain, TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';

export const tokenAddress = `${settings.BASE_API_URL}oauth/token/access`;
export const formHeaders = {'Content-Type': 'application/x-www-form-urlencoded'};

/** A form of the token endpoint, its fields in the given order; those without a value are left out. */
export const tokenForm = (fields: Record<string, string | number | boolean | undefined>) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
    .join('&');

function isValid(token: string | undefined): token is string {
  try {
    return !!token && jwtDecode(token).exp! * 1000 > Date.now();
  } catch {
    return false; // Not a token at all: a new one heals it.
  }
}

/** The server gave no new access token, for whatever reason. */
export class TokenRefused extends Error {}

/** The access token that a client sends. All requests that wait for a new one share one renewal. */
export class Tokens {
  accessToken?: string;
  /** Whoever asked in a session that has ended since gets no answer any more. */
  isOver = false;
  private renewal?: Promise<string>;

  constructor(
    private readonly slot: '_accessToken' | '_publicAccessToken',
    private readonly requestToken: () => Promise<string>,
    private readonly onRefused: () => void,
  ) {}

  async get() {
    if (!this.accessToken) {
      const stored = await TokenKeychain.getInternetCredentials(this.slot);
      this.accessToken ??= stored;
    }
    return isValid(this.accessToken) ? this.accessToken : this.renew();
  }

  renew() {
    this.renewal ??= this.fetchNew().finally(() => (this.renewal = undefined));
    return this.renewal;
  }

  private async fetchNew() {
    const token = await this.requestToken().catch(() => undefined);
    if (this.isOver) throw new CanceledError();
    if (!token) {
      this.refuse();
      throw new TokenRefused();
    }
    this.accessToken = token;
    // Should it not be kept, the next start renews once more.
    TokenKeychain.setInternetCredentials(this.slot, token).catch(() => {});
    return token;
  }

  /** The server takes no token of this user any more. */
  refuse() {
    if (!this.isOver) this.onRefused();
  }
}

/** Sends the refresh grant; fails when the marketplace gives no new token. */
export async function requestAccessToken(refreshToken?: string, clientId?: string): Promise<string> {
  if (!refreshToken || !clientId) throw new Error('No stored log-in');
  const form = tokenForm({grant_type: 'refresh_token', client_id: clientId, refresh_token: refreshToken});
  return (await axios.post(tokenAddress, form, {headers: formHeaders})).data.access_token;
}

async function requestPublicToken(): Promise<string> {
  const form = tokenForm({
    password: settings.PUBLIC_PASSWORD,
    grant_type: 'password',
    username: settings.PUBLIC_USERNAME,
    encrypted: true,
    isMobileAppUser: true,
  });
  return (await axios.put(tokenAddress, form, {headers: formHeaders})).data.access_token;
}

export const publicTokens = new Tokens('_publicAccessToken', requestPublicToken, () => {
  console.warn('The marketplace gives no token to PUBLIC_USERNAME.');
});

const makeUserTokens = () =>
  new Tokens(
    '_accessToken',
    async () =>
      requestAccessToken(
        await TokenKeychain.getInternetCredentials('_refreshToken'),
        await TokenKeychain.getInternetCredentials('_clientId'),
      ),
    () => {
      startNewSession();
      resetKeychain().catch(() => {});
      signOut();
    },
  );

let session = makeUserTokens();
export const userTokens = () => session;

/** With every accepted log-in and every sign-out: what the former user's requests still bring changes nothing. */
export function startNewSession() {
  session.isOver = true;
  session = makeUserTokens();
}

let signOut = () => {};

/** `handler` signs the user out when the server accepts neither the token nor its renewal. */
export function onSessionEnd(handler: () => void) {
  signOut = handler;
}
