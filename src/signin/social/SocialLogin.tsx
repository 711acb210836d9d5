/*
 * Draws the provider buttons as a row and connects each one to its flow from useSocialLogin. The
 * component keeps no state of its own: the hook ignores presses while a flow is running, and the
 * loading prop disables and dims the whole row from outside.
 */
import {Pressable, StyleSheet, View} from 'react-native';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor} from '@/foundation/theme/theme';
import {useSocialLogin} from './useSocialLogin';

/** One round button for each social sign-in provider. */
export function SocialLogin({loading}: {loading?: boolean}) {
  const {withApple, withFacebook, withLinkedIn, withGoogle} = useSocialLogin();
  // The name serves as React key and completes the accessibility label, so it must stay unique and
  // readable; the tests find a button by "Continue with Facebook". The test ID is separate because
  // it can differ, as in "FB".
  const networks = [
    {name: 'Apple', logo: DefaultImages.appleLogo, onPress: withApple, testID: 'Apple'},
    {name: 'Facebook', logo: DefaultImages.facebookLogo, onPress: withFacebook, testID: 'FB'},
    {name: 'LinkedIn', logo: DefaultImages.linkedInLogo, onPress: withLinkedIn, testID: 'LinkedIn'},
    {name: 'Google', logo: DefaultImages.googleLogo, onPress: withGoogle, testID: 'Google'},
  ];
  return (
    <View style={styles.row}>
      {networks.map(({name, logo, onPress, testID}) => (
        <Pressable
          key={name}
          role="button"
          aria-label={`Continue with ${name}`}
          disabled={loading}
          onPress={() => void onPress()}
          style={({pressed}) => [styles.button, (pressed || loading) && styles.dimmed]}
          testID={TestIDType.Action + testID}
        >
          <RuvoImage uri={logo} imgStyle={styles.logo} resizeMode="contain" />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', gap: 16},
  button: {
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: {opacity: 0.5},
  logo: {width: 40, height: 40},
});
