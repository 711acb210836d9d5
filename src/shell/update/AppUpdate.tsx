import {Linking, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {settings} from '@/foundation/platform/settings';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {isEmployer, isIOS, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

const storePage = isEmployer
  ? isIOS
    ? settings.EMP_APP_STORE_URL
    : settings.EMP_PLAY_STORE_URL
  : isIOS
    ? settings.FL_APP_STORE_URL
    : settings.FL_PLAY_STORE_URL;

const openStore = () => Linking.openURL(storePage).catch(() => {});

/** The content of the app update sheet. */
export function AppUpdate({isMandatory}: {isMandatory: boolean}) {
  const sheet = useBottomSheet();
  const {bottom} = useSafeAreaInsets();
  // While this returns true, no other sheet may replace this one.
  useAppEvent('IsUpdateMandatory', 'AppUpdate', () => isMandatory);

  return (
    <View style={[CommonStyles.flex, {paddingBottom: bottom + 9}]}>
      <View style={styles.content}>
        <IconBadge icon="upload-cloud" />
        <Text role="heading" style={styles.title}>
          Upgrade to the latest version
        </Text>
        <Text style={styles.text}>
          You&apos;re running an older version of the application. Upgrade the app to the latest version for a seamless
          experience.{' '}
        </Text>
        {!isMandatory && (
          <Text
            role="button"
            style={styles.later}
            onPress={() => sheet.close()}
            testID={TestIDType.Action + 'SkipUpgrade'}
          >
            I will do it later
          </Text>
        )}
      </View>
      <View style={styles.button}>
        <RuvoButton title="Upgrade the App" onPress={openStore} testID={TestIDType.Action + 'Upgrade'} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 24},
  title: {...TextStyle.BOLD_XLARGE, textAlign: 'center'},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
  later: {...TextStyle.REGULAR_MEDIUM, textDecorationLine: 'underline', padding: 12},
  button: {flexDirection: 'row', paddingHorizontal: 16},
});
