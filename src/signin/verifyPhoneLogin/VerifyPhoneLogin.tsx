import {StyleSheet, Text, View} from 'react-native';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useNumberStep} from '@/widgets/phone/useNumberStep';
import {VerifyPhoneComponent} from '@/widgets/phone/VerifyPhoneComponent';
import {AccountSecurityHeader} from '../shared/AccountSecurityHeader';
import {SignInPage} from '../shared/SignInPage';

/** Between the password and the second step, for those whose phone number was never verified. */
export function VerifyPhoneLogin({route}: ScreenProps<'VerifyPhoneLogin'>) {
  const {form, page, isSending, send} = useNumberStep((payload) =>
    navigate('VerifyPhoneLoginOTP', {payload, params: route.params}),
  );

  return (
    <View style={CommonStyles.flex}>
      <AccountSecurityHeader showSkipAttempt={false} />
      <SignInPage ref={page}>
        <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
          Welcome to Ruvo!
        </Text>
        <Text style={styles.text}>
          To ensure a seamless and secure experience, we encourage our users to verify their phone number and Setup
          Account Security.
        </Text>
        <VerifyPhoneComponent ref={form} onSubmit={send} />
        <View style={styles.submit}>
          <RuvoLoadingButton
            title="Send Code"
            onPress={send}
            isLoading={isSending}
            testID={TestIDType.Action + 'SendCode'}
          />
        </View>
      </SignInPage>
    </View>
  );
}

const styles = StyleSheet.create({
  text: {...TextStyle.REGULAR_LARGE, lineHeight: 22, color: RuvoColor.GREY400, marginTop: 12, marginBottom: 24},
  submit: {flexDirection: 'row', marginTop: 24},
});
