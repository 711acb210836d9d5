import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {allowedNameCharacters, checkFullNameValidation} from '@/foundation/helpers/fullName';
import {goBack, navigate} from '@/foundation/platform/navigation';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import {isEmployer, isIOS, TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {Footer} from '../shared/Footer';
import {PrivacyNote} from '../shared/PrivacyNote';
import {Separator} from '../shared/Separator';
import {SignInField} from '../shared/SignInField';
import {SignInPage} from '../shared/SignInPage';
import {SocialLogin} from '../social/SocialLogin';
import {useRegister} from './useRegister';

function openLogIn() {
  goBack();
  navigate('LoginWithCred');
}

/** The first step of signing up: name and e-mail address. */
export function RegisterScreen() {
  const {form, loginErrorMsg, isBusy, clearError} = useRegister();
  const tooltip = useTooltip();
  const emailField = useRef<TextInput>(null);
  const fullName = form.field('fullName');
  const hasForbiddenLetter = !!fullName.errorMsg && checkFullNameValidation(fullName.value).specialCharError;

  return (
    <SignInPage problem={loginErrorMsg}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header" testID={TestIDType.Text + 'AppLabel'}>
        Sign Up as {isEmployer ? 'Employer' : 'Freelancer'}
      </Text>
      <ProblemBanner problem={loginErrorMsg} />
      <SignInField
        {...fullName}
        errorMsg={fullName.errorMsg?.trimEnd()}
        onChangeText={(text) => {
          fullName.onChangeText(text);
          clearError();
        }}
        label="Full Name"
        placeholder="Enter full name..."
        clickableWordInError={hasForbiddenLetter ? 'here.' : undefined}
        tooltip={tooltip}
        tooltipContent={allowedNameCharacters}
        maxLength={100}
        leftIcon="username"
        keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
        autoCapitalize="words"
        autoComplete="name"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => emailField.current?.focus()}
        testID={TestIDType.TextInput + 'FullName'}
      />
      <SignInField
        {...form.field('email')}
        ref={emailField}
        label="Email"
        placeholder="Enter email..."
        maxLength={64}
        leftIcon="email"
        keyboardType="email-address"
        autoComplete="email"
        onSubmitEditing={form.submit}
        testID={TestIDType.TextInput + 'Email'}
      />
      <View style={styles.submit}>
        <RuvoLoadingButton
          title="Proceed"
          onPress={form.submit}
          isLoading={isBusy}
          testID={TestIDType.Action + 'Proceed'}
        />
      </View>
      <Separator title="Or, sign up with" />
      <SocialLogin />
      <View style={styles.logIn}>
        <Footer
          footerText="Already have an account?"
          footerButtonText="Log In"
          onPressFooterButton={openLogIn}
          footerButtonName="Login"
        />
      </View>
      <PrivacyNote name="Privacy" />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  submit: {flexDirection: 'row', marginTop: 8},
  logIn: {marginTop: 12},
});
