/*
 * Offers the store page of the other edition: the employer build presents the freelancer app, and
 * the reverse. Texts, icon and store address are picked once, when the module loads, from
 * isEmployer and isIOS. The download button hands that address to the system and leaves this
 * screen in place, while closing resets the stack through showLogIn.
 */
import {Linking, Pressable, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {errorFacts} from '@/foundation/platform/crashReports';
import {settings} from '@/foundation/platform/settings';
import {DefaultImages, isEmployer, isIOS, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {showLogIn} from '../showLogIn';

/**
 * Two choices are combined here. With isEmployer true and isIOS false, for example, page is
 * settings.FL_PLAY_STORE_URL.
 */
const other = isEmployer
  ? {
      title: 'Get the Ruvo App for Freelancers',
      text: 'For best experience, download our app specially designed for Freelancers enabling them to find jobs, send quotes and get work done.',
      icon: DefaultImages.freelancerApp,
      page: isIOS ? settings.FL_APP_STORE_URL : settings.FL_PLAY_STORE_URL,
    }
  : {
      title: 'Get the Ruvo App for Employers',
      text: 'For best experience, download our app specially designed for Employers enabling them to find and hire freelancers.',
      icon: DefaultImages.employerApp,
      page: isIOS ? settings.EMP_APP_STORE_URL : settings.EMP_PLAY_STORE_URL,
    };

/**
 * openURL rejects when the address cannot be opened. The catch turns that into a console warning,
 * so no rejection goes unhandled and the screen stays as it is.
 */
const openStore = () =>
  Linking.openURL(other.page).catch((error) => console.warn('The store page does not open', errorFacts(error)));

/** Sends a user with the other kind of account to the other edition. */
export function GetApp() {
  // No shared header is drawn here, so the screen keeps clear of the system bars itself. The 16
  // comes on top of the inset: a top inset of 47 gives a padding of 63.
  const {top, bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.screen, {paddingTop: top + 16, paddingBottom: bottom + 16}]}>
      <Pressable
        role="button"
        aria-label="Close"
        hitSlop={8}
        style={styles.close}
        onPress={showLogIn}
        testID={TestIDType.Action + 'Close'}
      >
        <RuvoIcon name="cross" size={32} />
      </Pressable>
      <View style={styles.content}>
        <RuvoImage uri={other.icon} imgStyle={styles.icon} />
        <Text role="heading" style={[TextStyle.BOLD_XLARGE, styles.centred]}>
          {other.title}
        </Text>
        <Text style={[TextStyle.REGULAR_LARGE, styles.centred]}>{other.text}</Text>
      </View>
      <View style={CommonStyles.row}>
        <RuvoButton
          title={isIOS ? 'Download from App Store' : 'Download from Play Store'}
          onPress={openStore}
          testID={TestIDType.Action + 'Download'}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE, paddingHorizontal: 16},
  close: {alignSelf: 'flex-end'},
  content: {...LoaderStyle, gap: 16},
  icon: {width: 72, height: 72, borderRadius: 16},
  centred: {textAlign: 'center'},
});
