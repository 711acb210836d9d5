import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {preventCookieConsent} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import type {WebViewHandle} from '@/foundation/platform/WebView';
import {isIOS} from '@/foundation/theme/constants';
import {checkIsInternetConnected} from '@/api/http/clients';
import {isLogInPage, logInAddress} from './sitePages';

/** Time for the page's script to hide the site's own header and footer before the spinner is removed. */
const UNCOVER_DELAY = 200;

/**
 * The props of an `AuthenticatedWebView` that signs in, opens `pageUrl` and from then on keeps the user off the site's
 * log-in pages. A screen adds its own rules by wrapping the callbacks.
 */
export function useSignedInPage(pageUrl: string, onUncover?: () => void) {
  const [hasFirstPage, setHasFirstPage] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const page = useSitePage(pageUrl, isLoaded);

  const uncover = useEffectEvent(() => {
    onUncover?.();
    setLoaded(true);
  });
  useEffect(() => {
    if (!hasFirstPage) return;
    const timer = setTimeout(uncover, UNCOVER_DELAY);
    return () => clearTimeout(timer);
  }, [hasFirstPage]);

  return {
    ...page,
    onLoadEnd(url: string) {
      page.onLoadEnd(url);
      if (!isLogInPage(url)) setHasFirstPage(true);
    },
  };
}

/** `useSignedInPage` for a screen that decides by itself when its page is ready. */
export function useSitePage(pageUrl: string, isLoaded: boolean) {
  const webViewRef = useRef<WebViewHandle>(null);
  const [canSwipe, setCanSwipe] = useState(false);

  return {
    webViewRef,
    urlToLoad: logInAddress(pageUrl),
    loadedUrl: isLoaded,
    allowsBackForwardNavigationGestures: isIOS && canSwipe,

    onShouldStartLoadWithRequest: (url: string) => !(isLoaded && url.startsWith(`${settings.BASE}/login`)),

    onLoadEnd(url: string) {
      if (webViewRef.current) preventCookieConsent(webViewRef.current);
      // Swiping back from the first page would lead to the site's log-in page.
      setCanSwipe(isLoaded && url !== pageUrl);
    },

    onNavigationStateChange: () => void checkIsInternetConnected(),
  };
}
