import {useRef, useState} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {APIErrorBanner} from '../../foundation/controls/APIErrorBanner';
import {RuvoLabelTextInput} from '../../foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '../../foundation/controls/RuvoLoadingButton';
import {openRuvoWebSite} from '../../foundation/helpers/site';
import {navigate} from '../../foundation/platform/navigation';
import {settings} from '../../foundation/platform/settings';
import {isEmployer, TestIDType} from '../../foundation/theme/constants';
import {RuvoColor, TextStyle} from '../../foundation/theme/theme';
import {SignInPage} from '../shared/SignInPage';
import {TextLink} from '../shared/TextLink';
import {BiometricSwitch} from './BiometricSwitch';
import {useLogin} from './useLogin';

const openPrivacyPolicy = () => openRuvoWebSite({url: settings.BASE + '/privacy-policy/', title: 'Privacy Policy'});

export function Login() {
  const form = useLogin();
  const passwordField = useRef<TextInput>(null);
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);

  return (
    <SignInPage>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header" testID={TestIDType.Text + 'AppLabel'}>
        Log In as {isEmployer ? 'Employer' : 'Freelancer'}
      </Text>
      <View style={styles.banner}>
        <APIErrorBanner
          isAPISuccess={!form.loginErrorMsg}
          errorMsgForUnsuccessfulAPI={form.loginErrorMsg}
          testID={TestIDType.Error + 'Banner'}
        />
      </View>
      <View style={styles.field}>
        <RuvoLabelTextInput
          label="Email or Username"
          marginTop={0}
          placeholder="Enter Email or Username"
          value={form.username}
          onChangeText={form.typeUsername}
          errorMsg={form.usernameError}
          maxLength={64}
          leftIcon="username"
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="username"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
          testID={TestIDType.TextInput + 'Email'}
        />
      </View>
      <View style={styles.field}>
        <RuvoLabelTextInput
          ref={passwordField}
          label="Password"
          marginTop={0}
          placeholder="Enter Password"
          value={form.password}
          onChangeText={form.typePassword}
          errorMsg={form.passwordError}
          maxLength={32}
          leftIcon="password"
          rightIcon={form.password ? (isPasswordVisible ? 'show' : 'hide') : undefined}
          rightIconPress={() => setIsPasswordVisible(!isPasswordVisible)}
          secureTextEntry={!isPasswordVisible}
          autoCapitalize="none"
          autoComplete="current-password"
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={form.submit}
          testID={TestIDType.TextInput + 'Password'}
        />
      </View>
      <View style={styles.options}>
        {form.biometry.isOffered && (
          <BiometricSwitch
            value={form.biometry.isOn}
            onValueChange={form.biometry.toggle}
            biometryType={form.biometry.type}
          />
        )}
        <TextLink
          title="Forgot password?"
          onPress={() => navigate('ForgotPassword')}
          style={styles.forgot}
          name="ForgotPass"
        />
      </View>
      <View style={styles.submit}>
        <RuvoLoadingButton
          title="Log In"
          onPress={form.submit}
          isLoading={form.isBusy}
          testID={TestIDType.Action + 'LogIn'}
        />
      </View>
      <View style={styles.signUp}>
        <Text style={TextStyle.REGULAR_LARGE}>Don’t have an account? </Text>
        <TextLink
          title="Sign Up"
          onPress={() => {
            form.forgetError();
            navigate('Registration');
          }}
          name="SignUp"
        />
      </View>
      <Text style={styles.note}>
        We use aggregate Google and Firebase data to help improve your app experience. If you use this app, you agree to
        our use of these products as explained in our{' '}
        <Text
          style={styles.link}
          onPress={openPrivacyPolicy}
          accessibilityRole="link"
          testID={TestIDType.Action + 'PP'}
        >
          Privacy Policy.
        </Text>
      </Text>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  // Room for a message of one line, so that the form stays where it is when the log-in is refused.
  banner: {minHeight: 12 + 44 + 12, paddingVertical: 12},
  // Label, box, one line of error and a gap.
  field: {minHeight: 20 + 8 + 48 + 24 + 12},
  options: {flexDirection: 'row', alignItems: 'center'},
  forgot: {marginLeft: 'auto'},
  submit: {flexDirection: 'row', marginTop: 8},
  signUp: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 24},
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
