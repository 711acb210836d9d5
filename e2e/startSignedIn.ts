import type {Page} from './test';

/** Skips the log-in forms: the next page opened at this address is signed in, or waits at the second step. */
export async function startSignedIn(page: Page, address: string, user: string, isIn = true) {
  const headers = {'content-type': 'application/json'};
  const answer = await fetch(`${address}/__test/signin`, {method: 'POST', headers, body: JSON.stringify({user})});
  await page.addInitScript(
    ({tokens, isLoggedIn}) => {
      // The script also runs in web views, whose pages may have no storage.
      if (window !== window.top) return;
      sessionStorage.setItem('isLoggedIn', isLoggedIn);
      sessionStorage.setItem('_accessToken', tokens.access_token);
      sessionStorage.setItem('_refreshToken', tokens.refresh_token);
      sessionStorage.setItem('_clientId', tokens.client_id);
    },
    {tokens: await answer.json(), isLoggedIn: String(isIn)},
  );
}
