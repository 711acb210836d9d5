import {StyleSheet, Text} from 'react-native';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const openPrivacyPolicy = () => openRuvoWebSite({url: settings.BASE + '/privacy-policy/', title: 'Privacy Policy'});

/** The analytics notice under the log-in and sign-up forms. */
export const PrivacyNote = ({name}: {name: string}) => (
  <Text style={styles.note}>
    We use aggregate Google and Firebase data to help improve your app experience. If you use this app, you agree to our
    use of these products as explained in our{' '}
    <Text style={styles.link} onPress={openPrivacyPolicy} accessibilityRole="link" testID={TestIDType.Action + name}>
      Privacy Policy.
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  note: {
    ...TextStyle.REGULAR_SMALL,
    lineHeight: 18,
    color: RuvoColor.GREY400,
    textAlign: 'center',
    marginTop: 'auto',
    paddingTop: 24,
  },
  link: {color: RuvoColor.PRIMARY},
});
