import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {APIErrorBanner} from '../../foundation/controls/APIErrorBanner';
import {RuvoLabelTextInput} from '../../foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '../../foundation/controls/RuvoLoadingButton';
import {goBack, navigate} from '../../foundation/platform/navigation';
import {useTooltip} from '../../foundation/services/Tooltip';
import {isEmployer, isIOS, TestIDType} from '../../foundation/theme/constants';
import {TextStyle} from '../../foundation/theme/theme';
import {checkFullNameValidation} from '../session/signInRules';
import {Footer} from '../shared/Footer';
import {PrivacyNote} from '../shared/PrivacyNote';
import {Separator} from '../shared/Separator';
import {SignInPage} from '../shared/SignInPage';
import {SocialLogin} from '../social/SocialLogin';
import {useRegister} from './useRegister';

function openLogIn() {
  goBack();
  navigate('LoginWithCred');
}

/** The first step of signing up: who, and at which address. */
export function RegisterScreen() {
  const {form, loginErrorMsg, isBusy, forgetError} = useRegister();
  const tooltip = useTooltip();
  const emailField = useRef<TextInput>(null);
  const fullName = form.field('fullName');
  const hasForbiddenLetter = !!fullName.errorMsg && checkFullNameValidation(fullName.value).specialCharError;

  return (
    <SignInPage problem={loginErrorMsg}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header" testID={TestIDType.Text + 'AppLabel'}>
        Sign Up as {isEmployer ? 'Employer' : 'Freelancer'}
      </Text>
      <View style={styles.banner}>
        <APIErrorBanner
          isAPISuccess={!loginErrorMsg}
          errorMsgForUnsuccessfulAPI={loginErrorMsg}
          testID={TestIDType.Error + 'Banner'}
        />
      </View>
      <View style={styles.field}>
        <RuvoLabelTextInput
          {...fullName}
          errorMsg={fullName.errorMsg?.trimEnd()}
          onChangeText={(text) => {
            fullName.onChangeText(text);
            forgetError();
          }}
          label="Full Name"
          marginTop={0}
          placeholder="Enter full name..."
          clickableWordInError={hasForbiddenLetter ? 'here.' : undefined}
          tooltip={tooltip}
          tooltipContent="', &, -, ., :, #, !, (, ), /, \, _, +"
          maxLength={100}
          leftIcon="username"
          keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
          autoCapitalize="words"
          autoComplete="name"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => emailField.current?.focus()}
          testID={TestIDType.TextInput + 'FullName'}
        />
      </View>
      <View style={styles.field}>
        <RuvoLabelTextInput
          {...form.field('email')}
          ref={emailField}
          label="Email"
          marginTop={0}
          placeholder="Enter email..."
          maxLength={64}
          leftIcon="email"
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={form.submit}
          testID={TestIDType.TextInput + 'Email'}
        />
      </View>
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
  // Room for a message of one line, so that the form stays where it is when it is refused.
  banner: {minHeight: 12 + 44 + 12, paddingVertical: 12},
  // Label, box, one line of error and a gap.
  field: {minHeight: 20 + 8 + 48 + 24 + 12, paddingBottom: 12},
  submit: {flexDirection: 'row', marginTop: 8},
  logIn: {marginTop: 12},
});
