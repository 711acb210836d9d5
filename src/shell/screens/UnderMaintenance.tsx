/*
 * Shows the maintenance notice and leaves it without user action once the server answers. Mounting
 * closes open overlays, registers a SiteDown listener and starts a timer. Each time it fires, a
 * probe calls the API: success resets navigation to the start screen chosen at mount, and failure
 * schedules another probe. Unmounting ends the chain.
 */
import axios, {isAxiosError} from 'axios';
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useStore} from 'react-redux';
import {AuthHeader} from '@/foundation/controls/headers/AuthHeader';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {NavigationService} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectIsLoggedIn, type State} from '../store/slices';

/**
 * Five minutes in milliseconds, counted from mounting or from the end of the previous probe.
 */
const PROBE_INTERVAL = 300_000;

/** Bypasses the shared HTTP clients, which would hold the request until the maintenance is over. */
async function isSiteBack() {
  const token = await TokenKeychain.getInternetCredentials('_accessToken');
  // With no stored token no request is made, and the result is the same as for a site that
  // answers.
  if (!token) return true;
  const headers = {'Content-Type': 'application/json', Authorization: `Bearer ${token}`, Pragma: 'no-cache'};
  // axios rejects on statuses outside 200 to 299. A 503 therefore gives false, and so does a lost
  // connection, which has no response.
  try {
    await axios.get(`${settings.BASE_API_URL}accounts/contactus/accountinfo`, {headers});
    return true;
  } catch (error) {
    // The site is up; the next request will renew the token.
    return isAxiosError(error) && error.response?.status === 401;
  }
}

/** Returns to the app, or to the log-in, once the site responds again. */
function useLeaveWhenSiteIsBack() {
  const store = useStore<State>();
  // Read once without subscribing, so a change of the sign-in state neither alters the target nor
  // restarts the timer.
  const [start] = useState(() => (selectIsLoggedIn(store.getState()) ? ('Feed' as const) : ('Login' as const)));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let isMounted = true;
    function probeLater() {
      // A chained timeout instead of an interval keeps probes from overlapping, however slow an
      // answer is.
      timer = setTimeout(async () => {
        // The keychain read is outside the try block of isSiteBack, so its rejection arrives here
        // and counts as still down.
        const isBack = await isSiteBack().catch(() => false);
        // clearTimeout cannot stop a callback that is already awaiting. Without this check a late
        // answer could reset navigation or start a new timer after unmounting.
        if (!isMounted) return;
        if (isBack) NavigationService.reset(start);
        else probeLater();
      }, PROBE_INTERVAL);
    }
    probeLater();
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [start]);
}

export function UnderMaintenance() {
  const sheet = useBottomSheet();
  const modal = useModal();
  useLeaveWhenSiteIsBack();
  // While this listener is registered, requests fail at once on a 503 instead of waiting.
  useAppEvent('SiteDown', 'UnderMaintenance', () => {});

  // An effect event sees the current modal and sheet without making them dependencies, so the
  // overlays are closed on mount and not again on later renders.
  const closeOverlays = useEffectEvent(() => {
    modal.close();
    sheet.close();
  });
  useEffect(() => closeOverlays(), []);

  return (
    <View style={CommonStyles.flex}>
      <AuthHeader />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          Disconnecting to Connect Better
        </Text>
        <Text style={styles.text}>
          We are currently upgrading our website to elevate your Ruvo experience.{'\n\n'} We request you to check again
          in some time.
        </Text>
        <Text style={styles.text}>Thank you for your patience</Text>
        <RuvoImage uri={DefaultImages.maintenance} resizeMode="contain" imgStyle={styles.picture} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: RuvoColor.GREY100},
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 20},
  title: {...TextStyle.SEMIBOLD_XLARGE, textAlign: 'center'},
  text: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, textAlign: 'center'},
  picture: {width: 226, height: 290},
});
