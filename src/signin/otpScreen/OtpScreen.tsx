/*
 * Collects the emailed or texted reset code and submits it to the SUBMIT_OTP workflow with the
 * address and method it was requested for. The code is local state, while the error and the loader
 * live in the store, where the workflow's outcome can reach them. Resending uses the same address
 * and method.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {useSelector} from 'react-redux';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {selectCheckOTPError, selectShowLoader, setCheckOTPError, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {AuthComponent} from '../shared/AuthComponent';
import {rememberedPassword} from '../shared/rememberedPassword';
import {useResetCode} from '../shared/useResetCode';

/** Takes the password reset code. */
export function OtpScreen({route}: ScreenProps<'OtpScreen'>) {
  // "Go Back" is offered for two or more options; with one or none there is no other method to
  // pick.
  const {email, verificationMode, verifyIdentityOptions} = route.params;
  const dispatch = useAppDispatch();
  const error = useSelector(selectCheckOTPError);
  const isChecking = useSelector(selectShowLoader);
  // Sending has its own flag; the button shows progress for either request.
  const {isSending, sendCode} = useResetCode();
  const [code, setCode] = useState('');

  // The log-in form shares this loading flag.
  useFocusEffect(useCallback(() => () => void dispatch(setShowLoader(false)), [dispatch]));

  function type(text: string) {
    setCode(text);
    // Any edit removes the last error, which was about the previous code.
    dispatch(setCheckOTPError(''));
  }

  function submit() {
    // Counts characters and nothing else: "12345" gets the message and no request, six characters
    // are sent.
    if (code.length < 6) dispatch(setCheckOTPError('Enter 6 digit code'));
    else dispatch({type: workflowActions.SUBMIT_OTP, payload: {email, verificationMode, verificationCode: code}});
  }

  return (
    <AuthComponent
      title="We sent you a code"
      showAPIErrorBanner={!!error}
      errorMsg={error}
      showTextInput
      autoFocus
      headerTitle="Please enter the 6-digit code to continue"
      placeholderText="Enter 6-digit Verification Code"
      keyboardType="number-pad"
      autoComplete="one-time-code"
      maxLength={6}
      value={code}
      setTextInput={type}
      showButton1
      button1Title="Resend Code"
      onPressLinkButton1={() => {
        // Goes through type() so that the old code and its error are both gone before a new code
        // is requested.
        type('');
        sendCode(email, verificationMode);
      }}
      showSubmitButton
      submitButtonText="Submit Code"
      isLoading={isChecking || isSending}
      onPressSubmitButton={submit}
      showBottomView={verifyIdentityOptions.length > 1}
      showBottomViewButton2
      bottomViewButton2Title="Go Back"
      onPressBottomViewButton2={goBack}
      {...rememberedPassword}
    />
  );
}
