import {isSiteOrigin} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';

const logInPage = `${settings.BASE}/login.aspx`;
export const isLogInPage = (url: string) => url.startsWith(logInPage);
export const startsSignIn = (url: string) => url.startsWith(`${logInPage}?`);

/** Not encoded: the site reads everything up to the token as the return URL. */
export const logInAddress = (url: string) => `${logInPage}?ReturnURL=${url}`;

/** What the script below posts when it could not sign in. */
export const SIGN_IN_FAILED = 'signInFailed';

/**
 * The script for the log-in page: signs in with the token in its URL, then goes to the return URL. Undefined if that
 * URL is outside the site.
 */
export function signInScript(address: string) {
  const returnUrl = address.split('ReturnURL=')[1] ?? '';
  if (!isSiteOrigin(returnUrl)) return undefined;
  return `(async () => {
    const token = /&token=([^&]+)&base=/.exec(location.search)?.[1];
    if (!token) return;
    const form = new FormData();
    form.append('isMobileUser', '1');
    form.append('Token', token);
    const answer = await fetch(${JSON.stringify(logInPage)}, {method: 'POST', body: form});
    if (answer.status !== 200) throw new Error();
    location.replace(${JSON.stringify(returnUrl)});
  })().catch(() => window.ReactNativeWebView.postMessage('${SIGN_IN_FAILED}'));
  true;`;
}

/** The app has a header of its own. */
const hideFrame = `
  for (const name of ['globalFooter', 'globalHeader', 'bi bi-arrow-left u-margin-top--xsmall', 'h1']) {
    const element = document.getElementsByClassName(name)[0];
    if (element) element.style.display = 'none';
  }`;

const fitToPhone = `
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=0.9, user-scalable=0';
  document.head.append(viewport);`;

export const pageScript = (hidesHeaderFooter: boolean) => `{${hidesHeaderFooter ? hideFrame : ''}${fitToPhone}}; true;`;
