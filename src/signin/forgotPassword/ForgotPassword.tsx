/*
 * Asks for the e-mail address of the account whose password is to be reset. The field takes its
 * form props from form.field('email'), and useForgotPassword checks the address and chooses the
 * next screen. Send and the keyboard's submit key run the same form.submit. A failure text reaches
 * both the page and the banner, which has room for two lines.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {Footer} from '../shared/Footer';
import {rememberedPassword} from '../shared/rememberedPassword';
import {SignInField} from '../shared/SignInField';
import {SignInPage} from '../shared/SignInPage';
import {useForgotPassword} from './useForgotPassword';

export function ForgotPassword() {
  const form = useForgotPassword();

  // The footer offers the way back to LoginWithCred for users who remember their password after
  // all.
  return (
    <SignInPage problem={form.banner.errorMsgForUnsuccessfulAPI}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
        Reset Your Password
      </Text>
      <ProblemBanner problem={form.banner.errorMsgForUnsuccessfulAPI} lines={2} />
      <SignInField
        {...form.field('email')}
        autoFocus
        label="Email Address"
        placeholder="Enter Registered Email"
        maxLength={64}
        leftIcon="mail"
        keyboardType="email-address"
        autoComplete="email"
        onSubmitEditing={form.submit}
        testID={TestIDType.TextInput + 'Email'}
      />
      <View style={CommonStyles.row}>
        <RuvoLoadingButton
          title="Send"
          onPress={form.submit}
          isLoading={form.isSubmitting}
          testID={TestIDType.Action + 'Send'}
        />
      </View>
      <View style={styles.footer}>
        <Footer
          {...rememberedPassword}
          onPressFooterButton={() => navigate('LoginWithCred')}
          footerButtonName="LogIn"
        />
      </View>
    </SignInPage>
  );
}

/**
 * The automatic margin takes up the free height and pushes the footer down; the padding keeps a
 * gap of 32 when no height is left.
 */
const styles = StyleSheet.create({
  footer: {marginTop: 'auto', paddingTop: 32},
});
