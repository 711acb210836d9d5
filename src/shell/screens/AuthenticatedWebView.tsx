import {useEffect, useRef, useState, type RefObject} from 'react';
import {StyleSheet, View} from 'react-native';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {isSiteOrigin, isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';
import {WebView, type WebViewHandle} from '@/foundation/platform/WebView';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor} from '@/foundation/theme/theme';
import {getAccessToken} from '@/api/http/clients';
import {pageScript, SIGN_IN_FAILED, signInScript, startsSignIn} from './sitePages';

interface Props {
  webViewRef?: RefObject<WebViewHandle | null>;
  /** A page of the site, or its log-in page with a return URL: `BASE/login.aspx?ReturnURL=…`, not encoded. */
  urlToLoad: string;
  /** A change loads `urlToLoad` again, wherever the user has gone since. It also forgets the page history. */
  loadKey?: number;
  /** A spinner covers the page until this is true. */
  loadedUrl: boolean;
  /** For a caller that waits for the page's content: an error page behind the spinner counts as a failed load. */
  failsOnErrorPage?: boolean;
  onLoadEnd?: (url: string) => void;
  /** Receives messages from the site's own pages only. */
  onMessage?: (text: string) => void;
  /** Return false to block the load. */
  onShouldStartLoadWithRequest?: (url: string) => boolean;
  /** `isFromHistory`: the user went back or forward, so the page may come out of the cache. */
  onNavigationStateChange?: (url: string, isFromHistory: boolean) => void;
  onFileDownload?: (url: string) => void;
  /** iOS only: swipe through the page history. */
  allowsBackForwardNavigationGestures?: boolean;
  hideHeaderFooter?: boolean;
}

/** Shows a page of our website with the app's user signed in. */
export function AuthenticatedWebView({webViewRef, loadedUrl, failsOnErrorPage, ...page}: Props) {
  const ownRef = useRef<WebViewHandle>(null);
  const webView = webViewRef ?? ownRef;
  const [token, setToken] = useState('');
  const [hasFailed, setHasFailed] = useState(false);

  const getToken = () => void getAccessToken().then(setToken, () => setHasFailed(true));
  useEffect(getToken, []);

  const fail = () => setHasFailed(true);

  function tryAgain() {
    setHasFailed(false);
    if (token) webView.current?.reload();
    else getToken();
  }

  return (
    <View style={CommonStyles.flex}>
      {!!token && (
        <SignedInPages
          {...page}
          webView={webView}
          token={token}
          onError={fail}
          onHttpError={failsOnErrorPage && !loadedUrl ? fail : undefined}
        />
      )}
      {hasFailed ? (
        <View style={styles.cover}>
          <LoadFailed error="This page can’t be opened. Check your connection." onRetry={tryAgain} />
        </View>
      ) : (
        !loadedUrl && <Loader size="large" style={styles.cover} />
      )}
    </View>
  );
}

interface SignedInProps extends Omit<Props, 'webViewRef' | 'loadedUrl' | 'failsOnErrorPage'> {
  webView: RefObject<WebViewHandle | null>;
  token: string;
  onError: () => void;
  onHttpError?: () => void;
}

function SignedInPages({
  webView,
  urlToLoad,
  loadKey,
  onLoadEnd,
  onMessage,
  onShouldStartLoadWithRequest,
  onNavigationStateChange,
  onFileDownload,
  allowsBackForwardNavigationGestures,
  hideHeaderFooter = true,
  token,
  onError,
  onHttpError,
}: SignedInProps) {
  const pageUrl = useRef('');

  const secret = `&token=${token}`;
  /** Callers may log URLs. */
  const withoutToken = (url: string) => url.replace(secret, '');

  function finishPage(url: string) {
    pageUrl.current = url;
    // Only the log-in page that we opened has the token in its URL.
    const signIn = startsSignIn(url) && url.includes(secret) && signInScript(urlToLoad);
    if (signIn) webView.current?.injectJavaScript(signIn);
    onLoadEnd?.(withoutToken(url));
  }

  function receive(text: string) {
    if (text === SIGN_IN_FAILED) onError();
    else onMessage?.(text);
  }

  return (
    <WebView
      key={loadKey}
      ref={webView}
      source={
        startsSignIn(urlToLoad)
          ? {uri: `${urlToLoad}${secret}&base=${settings.BASE}`, headers: {isMobileApp: '1'}}
          : {uri: urlToLoad}
      }
      testID={TestIDType.View + 'Site'}
      injectedJavaScript={pageScript(hideHeaderFooter)}
      scalesPageToFit={false}
      setSupportMultipleWindows={false}
      allowsBackForwardNavigationGestures={allowsBackForwardNavigationGestures}
      // Without the wildcard, the web view passes other schemes to the system, which opens them without asking.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame}) =>
        (isWebAddress(url) || (isTopFrame === false && url.startsWith('about:'))) &&
        (onShouldStartLoadWithRequest?.(withoutToken(url)) ?? true)
      }
      onNavigationStateChange={({url, navigationType}) =>
        onNavigationStateChange?.(withoutToken(url), navigationType === 'backforward')
      }
      onLoadEnd={({nativeEvent}) => finishPage(nativeEvent.url)}
      onError={onError}
      onHttpError={onHttpError}
      onMessage={({nativeEvent}) => isSiteOrigin(nativeEvent.url) && receive(nativeEvent.data)}
      // The file itself may be on another host.
      onFileDownload={({nativeEvent: {downloadUrl}}) =>
        isSiteOrigin(pageUrl.current) && isWebAddress(downloadUrl) && onFileDownload?.(downloadUrl)
      }
    />
  );
}

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFill, ...LoaderStyle, backgroundColor: RuvoColor.WHITE},
});
