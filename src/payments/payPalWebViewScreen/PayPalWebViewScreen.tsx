/*
 * Shows a web page for approving a PayPal account and watches every address it is about to load.
 * The load that starts with `returnUrl` is stopped, and the token in its query is sent to the
 * server instead. `phase` decides what covers the page, while `hasReturned` makes sure the
 * confirmation starts once.
 */
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {getQueryParamsFromURL} from '@/foundation/helpers/links';
import {fireEvent} from '@/foundation/platform/appEvents';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {WebView} from '@/foundation/platform/WebView';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor} from '@/foundation/theme/theme';

/** PayPal's approval page. When it sends the user back to our site, the app confirms the account instead. */
export function PayPalWebViewScreen({route}: ScreenProps<'PayPalWebViewScreen'>) {
  const {url, returnUrl, title} = route.params;
  const showError = useShowError();
  // Moves from 'loading' to 'shown' or 'failed', and to 'confirming' once the user has come back.
  // The loader covers the page in every phase but 'shown' and 'failed'.
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed' | 'confirming'>('loading');
  // A ref, because a second request can arrive before a render and must already see the change.
  const hasReturned = useRef(false);

  // Ends by closing the screen in each case. A missing token becomes '', fails the pattern and
  // closes without a request. After a failure that is in doubt the account may have been added, so
  // the methods are reloaded then too.
  async function confirm(address: string) {
    const {token = '', action} = getQueryParamsFromURL(address);
    // The token becomes part of a request path, so it must be plain.
    if (/^[\w-]+$/.test(token)) {
      // Covers the page while the server answers. A late `onLoadEnd` cannot uncover it, since that
      // turns only 'loading' into 'shown'.
      setPhase('confirming');
      const answer = await PaymentsService.checkAddPayPalStatus(token, action);
      if (hasFailed(answer)) showError(answer);
      if (!hasFailed(answer) || answer.Error.isInDoubt) fireEvent('updateAllAvailablePayMethods');
    }
    closeScreen(route.key);
  }

  function mayLoad({url: address}: {url: string}) {
    if (!address.startsWith(returnUrl)) return true;
    // Web views can ask about one load more than once.
    if (!hasReturned.current) void confirm(address);
    hasReturned.current = true;
    // Keeps the web view from opening the return page itself.
    return false;
  }

  // An error replaces the web view, so a retry mounts a new one and loads `url` from the start.
  return (
    <View style={styles.screen}>
      <BackButtonHeader title={title} />
      {phase === 'failed' ? (
        <LoadFailed error="PayPal did not answer. Check your connection." onRetry={() => setPhase('loading')} />
      ) : (
        <View style={CommonStyles.flex}>
          <WebView
            source={{uri: url}}
            onShouldStartLoadWithRequest={mayLoad}
            onLoadEnd={() => setPhase((now) => (now === 'loading' ? 'shown' : now))}
            onError={() => !hasReturned.current && setPhase('failed')}
            testID={TestIDType.View + 'PayPal'}
          />
          {phase !== 'shown' && <Loader size="large" style={styles.cover} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  cover: {...StyleSheet.absoluteFill, ...LoaderStyle, backgroundColor: RuvoColor.WHITE},
});
