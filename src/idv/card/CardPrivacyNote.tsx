import {StyleSheet, Text} from 'react-native';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const openPrivacyPolicy = () => openRuvoWebSite({url: `${settings.BASE}/privacy-policy/`, title: 'Privacy Policy'});

export const CardPrivacyNote = () => (
  <Text style={styles.note}>
    We are committed to the privacy of our users. Any information shared will not be added to your profile and is for
    internal use only. Check out our <InlineLink title="Privacy Policy" onPress={openPrivacyPolicy} name="PP" /> for
    more information.
  </Text>
);

const styles = StyleSheet.create({
  note: {
    ...TextStyle.REGULAR_MEDIUM,
    color: RuvoColor.GREY400,
    padding: 16,
    borderRadius: 8,
    backgroundColor: RuvoColor.GREY100,
  },
});
