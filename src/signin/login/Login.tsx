/*
 * Lays out the log-in form; useLogin holds its values, checks and actions. Typing goes to the
 * hook, which returns the new values and errors on the next render, so the fields are fully
 * controlled. The button and the password field's keyboard action share one submit, so both run
 * the same checks. The store's message feeds the page and the banner alike, and the busy flag
 * covers the button and the social log-ins.
 */
import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {useHiddenPassword} from '@/foundation/controls/fields/useHiddenPassword';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {PrivacyNote} from '../shared/PrivacyNote';
import {Separator} from '../shared/Separator';
import {SignInField} from '../shared/SignInField';
import {SignInPage} from '../shared/SignInPage';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {SocialLogin} from '../social/SocialLogin';
import {BiometricSwitch} from './BiometricSwitch';
import {useLogin} from './useLogin';

export function Login() {
  // One call for the whole form: a second useLogin() would have its own field state and would run
  // the biometric sign-in on mount again.
  const form = useLogin();
  // Lets the keyboard's "next" key on the username move the focus here. submitBehavior="submit"
  // keeps the first field from blurring itself, so the keyboard need not close in between.
  const passwordField = useRef<TextInput>(null);
  // Spread first into the password field, so the props written after it, such as value and
  // onChangeText, win over equal names.
  const hiddenPassword = useHiddenPassword(form.password);

  return (
    <SignInPage problem={form.loginErrorMsg}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header" testID={TestIDType.Text + 'AppLabel'}>
        Log In as {isEmployer ? 'Employer' : 'Freelancer'}
      </Text>
      <ProblemBanner problem={form.loginErrorMsg} />
      <SignInField
        label="Email or Username"
        placeholder="Enter Email or Username"
        value={form.username}
        onChangeText={form.typeUsername}
        errorMsg={form.usernameError}
        maxLength={64}
        leftIcon="username"
        keyboardType="email-address"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        testID={TestIDType.TextInput + 'Email'}
      />
      <SignInField
        {...hiddenPassword}
        ref={passwordField}
        label="Password"
        placeholder="Enter Password"
        value={form.password}
        onChangeText={form.typePassword}
        errorMsg={form.passwordError}
        maxLength={32}
        leftIcon="password"
        autoComplete="current-password"
        onSubmitEditing={form.submit}
        testID={TestIDType.TextInput + 'Password'}
      />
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
            // The message lives in the store, and useLogin's own cleanup runs only on unmount.
            // Clearing it here keeps it from showing up in the registration form even if this
            // screen stays mounted underneath.
            form.clearError();
            navigate('Registration');
          }}
          name="SignUp"
        />
      </View>
      <PrivacyNote name="PP" />
    </SignInPage>
  );
}

/**
 * The automatic left margin takes up the free space of the row, so "Forgot password?" sits at the
 * right edge with or without the biometric switch beside it.
 */
const styles = StyleSheet.create({
  options: {flexDirection: 'row', alignItems: 'center'},
  forgot: {marginLeft: 'auto'},
  submit: {flexDirection: 'row', marginTop: 8},
  signUp: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 12},
});
