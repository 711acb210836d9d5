/*
 * Puts a site page under a header with a back button, starting at the log-in address built from
 * the requested one. Each finished page is reported to finishPage, and the first that is not a
 * log-in page marks the view as loaded.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {preventCookieConsent} from '@/foundation/helpers/site';
import type {ScreenProps} from '@/foundation/platform/navigation';
import type {WebViewHandle} from '@/foundation/platform/WebView';
import {CommonStyles} from '@/foundation/theme/theme';
import {AuthenticatedWebView} from './AuthenticatedWebView';
import {isLogInPage, logInAddress} from './sitePages';

/** Any page of our website, with the user signed in. */
export function AuthenticatedWebViewScreen({route: {params}}: ScreenProps<'AuthenticatedWebViewScreen'>) {
  const {title, showBackButton, hideHeaderFooter} = params;
  // The initializer runs on the first render only, so a later change of params.url does not reload
  // the view.
  const [address] = useState(() => logInAddress(params.url));
  const [isReady, setIsReady] = useState(false);
  const webView = useRef<WebViewHandle>(null);

  function finishPage(url: string) {
    if (webView.current) preventCookieConsent(webView.current);
    // isReady never returns to false, so a later log-in page does not count as unloaded.
    if (!isLogInPage(url)) setIsReady(true);
  }

  return (
    <View style={CommonStyles.flex}>
      <BackButtonHeader title={title} showBackButton={showBackButton} />
      <AuthenticatedWebView
        webViewRef={webView}
        urlToLoad={address}
        loadedUrl={isReady}
        onLoadEnd={finishPage}
        hideHeaderFooter={hideHeaderFooter}
      />
    </View>
  );
}
