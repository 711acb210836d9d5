import {useRef, useState} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {APIErrorBanner} from '../../foundation/controls/APIErrorBanner';
import {RuvoLabelTextInput} from '../../foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '../../foundation/controls/RuvoLoadingButton';
import {navigate} from '../../foundation/platform/navigation';
import {isEmployer, TestIDType} from '../../foundation/theme/constants';
import {TextStyle} from '../../foundation/theme/theme';
import {PrivacyNote} from '../shared/PrivacyNote';
import {Separator} from '../shared/Separator';
import {SignInPage} from '../shared/SignInPage';
import {TextLink} from '../shared/TextLink';
import {SocialLogin} from '../social/SocialLogin';
import {BiometricSwitch} from './BiometricSwitch';
import {useLogin} from './useLogin';

export function Login() {
  const form = useLogin();
  const passwordField = useRef<TextInput>(null);
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);

  return (
    <SignInPage problem={form.loginErrorMsg}>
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
      <Separator title="Or, Log In with" />
      <SocialLogin loading={form.isBusy} />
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
      <PrivacyNote name="PP" />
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
  signUp: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 12},
});
