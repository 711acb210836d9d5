import axios from 'axios';
import {useEffect, useRef, type PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {refreshReachability} from '@/foundation/platform/internet';
import {settings} from '@/foundation/platform/settings';
import {useNotice} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** Debounces the probe, because requests fail in bursts. */
const PROBE_DELAY = 1000;

/** Shows the offline notice when a request found no connection and a public URL is unreachable too. */
export function InactiveInternetProvider({children}: PropsWithChildren) {
  const notice = useNotice();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  async function probe() {
    try {
      await axios.head(settings.PROBE_URL);
    } catch {
      notice.open({
        content: <NoInternet onClose={notice.close} />,
        dynamicHeight: true,
        hideCrossButton: true,
        openDuration: 250,
      });
      return;
    }
    refreshReachability().catch(() => {});
  }

  useAppEvent('internetNotConnected', 'fetchConnectionState', () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(probe, PROBE_DELAY);
  });

  return children;
}

function NoInternet({onClose}: {onClose: () => void}) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.content, {paddingBottom: bottom + 16}]}>
      <IconBadge icon="no-network" size={24} backgroundColor={RuvoColor.MILD_RED} />
      <Text role="heading" style={styles.title}>
        You&apos;re not connected to the internet
      </Text>
      <Text style={styles.text}>
        We couldn&apos;t process your request as your device seems to be disconnected from the internet.
      </Text>
      <View style={styles.button}>
        <RuvoButton title="Ok" onPress={onClose} testID={TestIDType.Action + 'IIOk'} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: 12, paddingTop: 24, paddingHorizontal: 16},
  title: {...TextStyle.MEDIUM_MEDIUM, textAlign: 'center'},
  text: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, textAlign: 'center', marginBottom: 12},
  button: {flexDirection: 'row', alignSelf: 'stretch'},
});
