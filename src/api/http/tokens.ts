import axios, {CanceledError} from 'axios';
import {jwtDecode} from 'jwt-decode';
import {resetKeychain, TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';

export const tokenAddress = `${settings.BASE_API_URL}oauth/token/access`;
export const formHeaders = {'Content-Type': 'application/x-www-form-urlencoded'};

/** All requests wait for a renewal, and Android never gives up on a connection by itself. iOS does after 60 s. */
const renewalOptions = {headers: formHeaders, timeout: 60_000};

/** Encodes a form for the token endpoint, keeping the field order and omitting empty fields. */
export const tokenForm = (fields: Record<string, string | number | boolean | undefined>) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
    .join('&');

function isValid(token: string | undefined): token is string {
  try {
    return !!token && jwtDecode(token).exp! * 1000 > Date.now();
  } catch {
    return false; // A malformed token is renewed like an expired one.
  }
}

/** The server did not issue a new access token. */
export class TokenRefused extends Error {}

/** A client's access token. Concurrent requests share one renewal. */
export class Tokens {
  accessToken?: string;
  /** Once the session has ended, its pending requests get no response. */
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
    // If storing fails, the next start renews the token again.
    TokenKeychain.setInternetCredentials(this.slot, token).catch(() => {});
    return token;
  }

  /** Called when the server rejects this user's tokens for good. */
  refuse() {
    if (!this.isOver) this.onRefused();
  }
}

/** Sends the refresh grant; rejects if no new token is issued. */
export async function requestAccessToken(refreshToken?: string, clientId?: string): Promise<string> {
  if (!refreshToken || !clientId) throw new Error('No stored log-in');
  const form = tokenForm({grant_type: 'refresh_token', client_id: clientId, refresh_token: refreshToken});
  return (await axios.post(tokenAddress, form, renewalOptions)).data.access_token;
}

async function requestPublicToken(): Promise<string> {
  const form = tokenForm({
    password: settings.PUBLIC_PASSWORD,
    grant_type: 'password',
    username: settings.PUBLIC_USERNAME,
    encrypted: true,
    isMobileAppUser: true,
  });
  return (await axios.put(tokenAddress, form, renewalOptions)).data.access_token;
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

/** Call on every log-in and sign-out, so that late responses for the previous user are ignored. */
export function startNewSession() {
  session.isOver = true;
  session = makeUserTokens();
}

let signOut = () => {};

/** `handler` signs the user out when the server accepts neither the token nor its renewal. */
export function onSessionEnd(handler: () => void) {
  signOut = handler;
}
