import {StyleSheet, Text, View} from 'react-native';
import {navigate, NavigationService} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

function startSignUpAgain() {
  NavigationService.reset('Login');
  navigate('Registration');
}

const Link = ({title, onPress}: {title: string; onPress: () => void}) => (
  <Text style={styles.link} onPress={onPress} accessibilityRole="link">
    {title}
  </Text>
);

/** Advice for a user who has requested too many sign-up codes. */
export const SignUpLimitAdvice = () => (
  <View style={styles.advice} testID={TestIDType.View + 'Exceeded'}>
    <Text style={styles.text}>You can try any one of the following:</Text>
    <Text style={styles.text}>
      1. Check your spam folder if you haven&apos;t received a mail from us. To ensure all emails are delivered to your
      inbox, add Ruvo to your address book.
    </Text>
    <Text style={styles.text}>
      2. <Link title="Sign Up" onPress={startSignUpAgain} /> with a different email or domain name.
    </Text>
    <Text style={styles.text}>
      3. Use your social accounts to <Link title="Sign Up" onPress={startSignUpAgain} />.
    </Text>
    <Text style={styles.text}>
      4. Please <Link title="contact support" onPress={() => navigate('ContactUs')} /> for any further assistance.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  advice: {marginTop: 28, marginBottom: 12, gap: 12},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  link: {color: RuvoColor.PRIMARY},
});
