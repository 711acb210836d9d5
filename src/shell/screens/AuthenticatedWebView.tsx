import {useEffect, useRef, useState, type RefObject} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Loader} from '@/foundation/controls/Loader';
import {isSiteOrigin, isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';
import {WebView, type WebViewHandle} from '@/foundation/platform/WebView';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TextLink} from '@/foundation/controls/TextLink';
import {getAccessToken} from '@/api/http/clients';
import {pageScript, signInScript, startsSignIn} from './sitePages';

interface Props {
  webViewRef?: RefObject<WebViewHandle | null>;
  /** A page of the site, or its log-in page with the page to go on to: `BASE/login.aspx?ReturnURL=…`, not encoded. */
  urlToLoad: string;
  /** Until then a spinner covers the page. */
  loadedUrl: boolean;
  onLoadEnd?: (url: string) => void;
  /** Gets the texts that the site's own pages post. */
  onMessage?: (text: string) => void;
  /** False keeps the page where it is. */
  onShouldStartLoadWithRequest?: (url: string) => boolean;
  onNavigationStateChange?: (url: string) => void;
  onFileDownload?: (url: string) => void;
  /** Swiping between visited pages on an iPhone. */
  allowsBackForwardNavigationGestures?: boolean;
  hideHeaderFooter?: boolean;
}

/** Shows a page of our web site to the user who is signed in to the app. */
export function AuthenticatedWebView({webViewRef, loadedUrl, ...page}: Props) {
  const ownRef = useRef<WebViewHandle>(null);
  const webView = webViewRef ?? ownRef;
  const [token, setToken] = useState('');
  const [hasFailed, setHasFailed] = useState(false);

  const getToken = () => void getAccessToken().then(setToken, () => setHasFailed(true));
  useEffect(getToken, []);

  function tryAgain() {
    setHasFailed(false);
    if (token) webView.current?.reload();
    else getToken();
  }

  return (
    <View style={CommonStyles.flex}>
      {!!token && <SignedInPages {...page} webView={webView} token={token} onError={() => setHasFailed(true)} />}
      {hasFailed ? (
        <View style={styles.cover}>
          <Text style={styles.failure}>This page can’t be opened. Check your connection.</Text>
          <TextLink title="Try again" onPress={tryAgain} name="SiteRetry" />
        </View>
      ) : (
        !loadedUrl && <Loader size="large" style={styles.cover} />
      )}
    </View>
  );
}

interface SignedInProps extends Omit<Props, 'webViewRef' | 'loadedUrl'> {
  webView: RefObject<WebViewHandle | null>;
  token: string;
  onError: () => void;
}

function SignedInPages({
  webView,
  urlToLoad,
  onLoadEnd,
  onMessage,
  onShouldStartLoadWithRequest,
  onNavigationStateChange,
  onFileDownload,
  allowsBackForwardNavigationGestures,
  hideHeaderFooter = true,
  token,
  onError,
}: SignedInProps) {
  const pageUrl = useRef('');

  const secret = `&token=${token}`;
  /** Callers may write addresses to a log. */
  const withoutToken = (url: string) => url.replace(secret, '');

  function finishPage(url: string) {
    pageUrl.current = url;
    // Nobody else knows the token, so this is the page that we opened.
    const signIn = startsSignIn(url) && url.includes(secret) && signInScript(urlToLoad);
    if (signIn) webView.current?.injectJavaScript(signIn);
    onLoadEnd?.(withoutToken(url));
  }

  return (
    <WebView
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
      // Without the star the web view hands links of other kinds to the phone, which opens them without being asked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame}) =>
        (isWebAddress(url) || (isTopFrame === false && url.startsWith('about:'))) &&
        (onShouldStartLoadWithRequest?.(withoutToken(url)) ?? true)
      }
      onNavigationStateChange={({url}) => onNavigationStateChange?.(withoutToken(url))}
      onLoadEnd={({nativeEvent}) => finishPage(nativeEvent.url)}
      onError={onError}
      onMessage={({nativeEvent}) => isSiteOrigin(nativeEvent.url) && onMessage?.(nativeEvent.data)}
      // The file itself may lie elsewhere.
      onFileDownload={({nativeEvent: {downloadUrl}}) =>
        isSiteOrigin(pageUrl.current) && isWebAddress(downloadUrl) && onFileDownload?.(downloadUrl)
      }
    />
  );
}

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFill, ...LoaderStyle, padding: 32, backgroundColor: RuvoColor.WHITE},
  failure: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, textAlign: 'center'},
});
