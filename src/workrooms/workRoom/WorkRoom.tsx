import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {RuvoColor} from '@/foundation/theme/theme';
import {AuthenticatedWebView} from '@/shell/screens/AuthenticatedWebView';
import {useWorkRoom} from './useWorkRoom';

/** A hired job's pages on the web site. Links that the app has screens for open those. */
export function WorkRoom({route: {params}}: ScreenProps<'WorkRoom'>) {
  const room = useWorkRoom(params);
  useAndroidKeyboardAdjustResize();
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <BackButtonHeader title={params.projectTitle} increaseMiddleSpace />
      <AuthenticatedWebView {...room} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: RuvoColor.WHITE}});
