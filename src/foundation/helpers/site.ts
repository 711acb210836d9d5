import {FirebaseAnalytics} from '../platform/analytics';
import {navigate} from '../platform/navigation';
import {settings} from '../platform/settings';

interface Page {
  url?: string;
  title?: string;
  /** Signs the user in on the site before the page is shown. */
  authenticated?: boolean;
  openPostJob?: boolean;
}

/** Opens a page of our website inside the app. */
export function openRuvoWebSite({url = settings.BASE, title, authenticated = false, openPostJob}: Page) {
  const page = {url, title, preventCookieConsent: true, openPostJob};
  if (authenticated) navigate('AuthenticatedWebViewScreen', page);
  else navigate('WebViewScreen', page);
}

/** Answers the site's cookie banner with the user's analytics consent. */
export function preventCookieConsent(webView: {injectJavaScript: (script: string) => void}) {
  const answer = FirebaseAnalytics.analyticsEnabled ? 'AllowAll' : 'RejectAll';
  webView.injectJavaScript(`try { if (window.OneTrust) window.OneTrust.${answer}(); } catch (e) {} true;`);
}
