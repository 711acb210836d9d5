import axios, {CanceledError, isAxiosError} from 'axios';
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

/** After a lost connection or a server error, the log-in is as valid as before. */
function isRefusal(error: unknown) {
  if (!isAxiosError(error)) return error instanceof TokenRefused;
  const status = error.response?.status ?? 0;
  return status >= 400 && status < 500 && ![408, 429].includes(status);
}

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
    const token = await this.requestToken().catch((error) => {
      if (this.isOver) throw new CanceledError();
      if (!isRefusal(error)) throw error;
      this.refuse();
      throw new TokenRefused();
    });
    if (this.isOver) throw new CanceledError();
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

/** Sends a grant; rejects if no token is issued. */
async function sendGrant(method: 'POST' | 'PUT', form: string): Promise<string> {
  const {data} = await axios.request({...renewalOptions, method, url: tokenAddress, data: form});
  // A captive portal or a proxy answers 200 with a page of its own.
  if (data && typeof data === 'string') throw new Error('Not an answer of the marketplace');
  if (!data?.access_token) throw new TokenRefused();
  return data.access_token;
}

export async function requestAccessToken(refreshToken?: string, clientId?: string) {
  if (!refreshToken || !clientId) throw new TokenRefused('No stored log-in');
  return sendGrant('POST', tokenForm({grant_type: 'refresh_token', client_id: clientId, refresh_token: refreshToken}));
}

async function requestPublicToken() {
  const form = tokenForm({
    password: settings.PUBLIC_PASSWORD,
    grant_type: 'password',
    username: settings.PUBLIC_USERNAME,
    encrypted: true,
    isMobileAppUser: true,
  });
  return sendGrant('PUT', form);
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
