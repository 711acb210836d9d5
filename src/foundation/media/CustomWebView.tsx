import {useRef, useState} from 'react';
import {Linking, StyleSheet, View} from 'react-native';
import {Loader} from '../controls/status/Loader';
import {isWebAddress} from '../helpers/links';
import {preventCookieConsent} from '../helpers/site';
import {goBack, navigate} from '../platform/navigation';
import {settings} from '../platform/settings';
import {WebView, type WebViewHandle} from '../platform/WebView';
import {isAndroid, TestIDType} from '../theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor} from '../theme/theme';

/** The web fallback URL of an Android intent link. */
function findIntentFallback(link: string) {
  const values = link.split('#Intent;')[1]?.split(';') ?? [];
  const fallback = values.map((value) => value.split('=')).findLast(([key]) => key === 'S.browser_fallback_url')?.[1];
  const address = fallback && decodeURIComponent(fallback);
  return address && isWebAddress(address) ? address : undefined;
}

interface Props {
  url: string;
  /** Open the app's post-job wizard for the site's post-job links. */
  openPostJob?: boolean;
  /** Answer the site's cookie banner with the user's analytics consent. */
  shouldPreventCookieConsent?: boolean;
}

/** A web view without the user's session, for our site and others. Fills its parent. */
export const CustomWebView = (props: Props) => <Page key={props.url} {...props} />;

function Page({url, openPostJob, shouldPreventCookieConsent}: Props) {
  const webView = useRef<WebViewHandle>(null);
  const [isLoading, setIsLoading] = useState(true);

  function openIntentFallback(link: string) {
    try {
      const fallback = findIntentFallback(link);
      if (!fallback) return;
      webView.current?.stopLoading();
      webView.current?.injectJavaScript(`window.location.href = ${JSON.stringify(fallback)}; true;`);
    } catch (error) {
      console.debug('Error parsing intent in onNavChange:', error);
    }
  }

  function shouldLoad(address: string) {
    if (/^(mailto|tel):/i.test(address)) Linking.openURL(address).catch(() => {});
    // An intent link has to start loading for its fallback to be found.
    if (!/^(https?|about|intent):/i.test(address)) return false;
    if (openPostJob && address.startsWith(`${settings.BASE}/post-job/`)) {
      goBack();
      navigate('PostJob');
      return false;
    }
    return !/registeraccount\.aspx|login\.aspx/.test(address);
  }

  return (
    <View style={CommonStyles.flex}>
      <WebView
        ref={webView}
        source={{uri: url}}
        // Without the wildcard, the web view passes other schemes to the system, which opens them without asking.
        originWhitelist={['*']}
        // On Android a new window's URL would go to the system too, whatever the whitelist says.
        setSupportMultipleWindows={false}
        onNavigationStateChange={(state) =>
          isAndroid && state.url.startsWith('intent://') && openIntentFallback(state.url)
        }
        onShouldStartLoadWithRequest={(request) => shouldLoad(request.url)}
        onLoadEnd={() => {
          setIsLoading(false);
          if (shouldPreventCookieConsent && webView.current) preventCookieConsent(webView.current);
        }}
        style={CommonStyles.flex}
        testID={TestIDType.View + 'WebPage'}
      />
      {isLoading && <Loader size="large" color={RuvoColor.BLUE500} style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  loader: {...StyleSheet.absoluteFill, ...LoaderStyle, backgroundColor: RuvoColor.WHITE},
});
