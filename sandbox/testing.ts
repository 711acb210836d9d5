/*
 * Starts a server and wraps it in a small HTTP client for tests. The sign-in helpers go through
 * `call`, which completes the short path, encodes the body and parses the answer. `signIn` and
 * `renew` hand back the whole answer with its status, so that a test can also check a refusal,
 * while `tokenOf` and `publicToken` give only the access token.
 */
import {serve} from './server';

type Options = {token?: string; body?: unknown; headers?: Record<string, string>};

/** Starts a marketplace for a test file, with a client that takes "METHOD path". */
export async function openMarketplace() {
  const market = await serve({employer: 0, freelancer: 0});

  async function call(request: string, {token, body, headers}: Options = {}) {
    const [method, path] = request.split(' ');
    // "GET jobs" goes to `api/jobs` and "GET MS/jobs" to `ms/jobs`, while paths under `__test/`
    // and `pictures/` stay as they are.
    const url =
      path.startsWith('__test/') || path.startsWith('pictures/')
        ? path
        : path.startsWith('MS/')
          ? path.replace('MS/', 'ms/')
          : `api/${path}`;
    const answer = await fetch(`${market.employer}/${url}`, {
      method,
      headers: {
        // FormData sets its own content type, with the boundary.
        ...(!(body instanceof FormData) && {'content-type': 'application/json'}),
        pragma: 'no-cache',
        ...(token && {authorization: `Bearer ${token}`}),
        ...headers,
      },
      body: body instanceof FormData || body instanceof URLSearchParams ? body : JSON.stringify(body),
    });
    // An empty answer stays an empty string, because JSON.parse would throw on it. Text that is
    // not JSON makes the call fail.
    const text = await answer.text();
    return {status: answer.status, body: text && JSON.parse(text)};
  }

  // The key has to be in lower case to replace the JSON content type in `call`; spelled
  // differently, both would be sent.
  const form = {'content-type': 'application/x-www-form-urlencoded'};

  return {
    ...market,
    call,
    /** The password grant, as the log-in form sends it. */
    signIn: (username: string, password = 'Ruvo#2026', further: Record<string, string> = {}) =>
      call('PUT oauth/token/access', {
        headers: form,
        body: new URLSearchParams({
          grant_type: 'password',
          username,
          password,
          isMobileAppUser: 'true',
          deviceInfo: 'Test',
          ...further,
        }),
      }),
    renew: (client_id: string, refresh_token: string) =>
      call('POST oauth/token/access', {
        headers: form,
        body: new URLSearchParams({grant_type: 'refresh_token', client_id, refresh_token}),
      }),
    /** An access token that skips the second step. */
    tokenOf: async (user: string): Promise<string> =>
      (await call('POST __test/signin', {body: {user}})).body.access_token,
    publicToken: async (): Promise<string> =>
      (
        await call('PUT oauth/token/access', {
          headers: form,
          body: new URLSearchParams({
            grant_type: 'password',
            username: 'public',
            password: 'public',
            encrypted: 'true',
            isMobileAppUser: 'true',
          }),
        })
      ).body.access_token,
  };
}
