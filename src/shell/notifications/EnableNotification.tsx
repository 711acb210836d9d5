import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useNotificationPermission} from './useNotificationPermission';

/** Explains notifications to a user who has denied them. */
export function EnableNotification({route: {params}}: ScreenProps<'EnableNotification'>) {
  const {top, bottom} = useSafeAreaInsets();
  const {enable, skip} = useNotificationPermission(!!params?.askAgain);

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, {paddingTop: top + 40, paddingBottom: bottom + 20}]}
    >
      <RuvoImage uri={DefaultImages.logo} resizeMode="contain" imgStyle={styles.logo} />
      <Text style={styles.edition}>{isEmployer ? 'For Employers' : 'For Freelancers'}</Text>
      <Text role="heading" style={styles.title}>
        Notifications
      </Text>
      <Text style={styles.text}>
        We strictly send critical alerts related to your jobs and on-going work only. We do not send any promotional
        notification.{'\n\n'}It is strongly recommended that you turn on notifications to ensure you get important
        updates.
      </Text>
      <View style={styles.button}>
        <RuvoButton title="Enable Notifications" onPress={enable} testID={TestIDType.Action + 'Enable'} />
      </View>
      <TextLink title="Skip" onPress={skip} name="Skip" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: RuvoColor.WHITE},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    paddingHorizontal: 32,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
  },
  logo: {width: 120, height: 32},
  edition: {...TextStyle.REGULAR_MEDIUM, marginTop: 8},
  title: {...TextStyle.MEDIUM_XLARGE, marginTop: 40},
  text: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, textAlign: 'center', marginVertical: 20},
  // Keeps the button at the bottom, within thumb reach; the link below has its own padding.
  button: {alignSelf: 'stretch', flexDirection: 'row', marginTop: 'auto', marginBottom: 12},
});
