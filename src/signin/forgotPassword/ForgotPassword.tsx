import {StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '../../foundation/controls/APIErrorBanner';
import {RuvoLabelTextInput} from '../../foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '../../foundation/controls/RuvoLoadingButton';
import {navigate} from '../../foundation/platform/navigation';
import {TestIDType} from '../../foundation/theme/constants';
import {CommonStyles, TextStyle} from '../../foundation/theme/theme';
import {Footer} from '../shared/Footer';
import {rememberedPassword} from '../shared/rememberedPassword';
import {SignInPage} from '../shared/SignInPage';
import {useForgotPassword} from './useForgotPassword';

export function ForgotPassword() {
  const form = useForgotPassword();

  return (
    <SignInPage problem={form.banner.errorMsgForUnsuccessfulAPI}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
        Reset Your Password
      </Text>
      <View style={styles.banner}>
        <APIErrorBanner {...form.banner} testID={TestIDType.Error + 'Banner'} />
      </View>
      <View style={styles.field}>
        <RuvoLabelTextInput
          {...form.field('email')}
          label="Email Address"
          marginTop={0}
          placeholder="Enter Registered Email"
          maxLength={64}
          leftIcon="mail"
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={form.submit}
          testID={TestIDType.TextInput + 'Email'}
        />
      </View>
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

const styles = StyleSheet.create({
  // Room for a message of two lines, so that the form stays where it is when the address is refused.
  banner: {minHeight: 12 + 64 + 12, paddingVertical: 12},
  // Label, box, one line of error and a gap.
  field: {minHeight: 20 + 8 + 48 + 24 + 12},
  footer: {marginTop: 'auto', paddingTop: 32},
});
