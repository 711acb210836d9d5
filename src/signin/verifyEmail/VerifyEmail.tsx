import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {showLogIn} from '@/shell/showLogIn';
import {AuthComponent} from '../shared/AuthComponent';
import {useVerifyEmail} from './useVerifyEmail';

/** The last step of signing up: the code e-mailed to the new address. */
export function VerifyEmail({route: {params}}: ScreenProps<'VerifyEmail'>) {
  const {code, message, isExceeded, isBusy, resend, submit, leave, type} = useVerifyEmail(params);

  return (
    <AuthComponent
      title="Verify Your Email"
      showAPIErrorBanner={!!message}
      errorMsg={message}
      updateSubmitClicked={!!message}
      IsExceededInSignup={isExceeded}
      showTextInput={!isExceeded}
      autoFocus
      headerTitle="Please enter the 6-digit authentication code"
      placeholderText="Enter authentication code"
      keyboardType="numeric"
      autoComplete="one-time-code"
      maxLength={6}
      value={code}
      setTextInput={type}
      showHorizontalLink={!isExceeded}
      leftButtonTitle={resend.title}
      disabledLeft={!resend.isAllowed}
      onPressLeftButton={resend.send}
      rightButtonTitle="Change Email"
      disabledRight={isBusy}
      onPressRightButton={() => navigate('Registration')}
      showSubmitButton
      submitButtonText={isExceeded ? 'Change Email' : 'Submit Code'}
      isLoading={isBusy}
      onPressSubmitButton={submit}
      showBottomView
      showBottomViewButton1
      bottomViewButton1Title="Go Back"
      onPressBottomViewButton1={leave}
      showFooter
      footerText="Already have an account?"
      footerButtonText="Log In"
      onPressFooterButton={showLogIn}
    />
  );
}
