import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useShowError} from '@/api/hooks/useShowError';
import {useCancelOnClose} from '@/api/hooks/requests';
import {goBack, navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectLoginErrorMsg, selectShowLoader, setLoginErrorMsg, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {showLogIn} from '@/shell/showLogIn';
import {hasMessage} from '../shared/refusals';
import {logSignUp} from '../shared/signUpEvent';
import {useResend} from './useResend';

const noMoreCodes = 'You have exceeded the maximum number of attempts to request a code.';

export function useVerifyEmail({
  IsExceededInSignup,
  unRegisteredUserDetails,
}: ScreenProps<'VerifyEmail'>['route']['params']) {
  const dispatch = useAppDispatch();
  const getUnmountSignal = useCancelOnClose();
  const showError = useShowError();
  const resend = useResend();
  const [code, setCode] = useState('');
  const [isExceeded, setIsExceeded] = useState(IsExceededInSignup);
  const [message, setMessage] = useState(IsExceededInSignup ? noMoreCodes : '');
  const [isRegistering, setIsRegistering] = useState(false);
  const [isRegistered, setIsRegistered] = useState(false);
  const isSigningIn = useSelector(selectShowLoader);
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isBusy = isRegistering || isSigningIn;
  const {EmailAddress, Password} = unRegisteredUserDetails;

  useEffect(() => () => void dispatch(setLoginErrorMsg('')), [dispatch]);

  async function sendAgain() {
    resend.count();
    const answer = await AuthService.sendRegisterVerificationCode(EmailAddress);
    if (!hasFailed(answer)) return;
    if (errorText(answer) !== errorMsgs.tooManyAttempts) return showError(answer);
    setIsExceeded(true);
    setMessage(noMoreCodes);
  }

  /** True when the account was created. */
  async function register(deviceInfo: string) {
    const answer = await AuthService.register({
      ...unRegisteredUserDetails,
      VerificationCode: code,
      returnURL: '',
      IsRegisteredWithProject: false,
      deviceInfo,
    });
    if (!hasFailed(answer)) return true;
    const isWrong = hasMessage(answer, errorMsgs.wrongVerificationCode);
    setMessage(isWrong ? 'Incorrect Code. Please try again.' : errorText(answer));
    if (errorText(answer) === errorMsgs.tooManyAttempts) setIsExceeded(true);
    return false;
  }

  async function signUp() {
    const signal = getUnmountSignal();
    const deviceInfo = await getDeviceInfo();
    // A code is single-use: if only the log-in failed, the next press repeats just the log-in.
    if (!isRegistered) {
      if (!(await register(deviceInfo))) return;
      setIsRegistered(true);
      logSignUp('main-form');
    }
    if (signal.aborted) return;
    dispatch(setShowLoader(true));
    dispatch(setLoginErrorMsg(''));
    dispatch({
      type: workflowActions.LOGIN,
      payload: {username: EmailAddress, password: Password, enableDeviceAuth: false, deviceInfo},
    });
  }

  async function submit() {
    if (isExceeded) navigate('Registration');
    else if (code.length < 6) setMessage('Incorrect code. Please try again.');
    else {
      setMessage('');
      setIsRegistering(true);
      await signUp();
      setIsRegistering(false);
    }
  }

  /** Once the account exists the earlier steps are useless, so go to the log-in form. */
  function leave() {
    if (isBusy) return;
    if (isRegistered) showLogIn();
    else goBack();
  }

  return {
    code,
    message: message || loginErrorMsg,
    isExceeded,
    isBusy,
    resend: {...resend, send: sendAgain},
    submit,
    leave,
    type(text: string) {
      setCode(text);
      setMessage('');
      dispatch(setLoginErrorMsg(''));
    },
  };
}
