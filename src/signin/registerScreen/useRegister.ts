import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {useForm} from '@/foundation/controls/useForm';
import {useCancelOnClose} from '@/api/hooks/requests';
import {ValidationRules} from '@/foundation/helpers/validation';
import {navigate} from '@/foundation/platform/navigation';
import {readJson} from '@/foundation/platform/storage';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectLoginErrorMsg, selectShowLoader, setLoginErrorMsg} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {checkFullNameValidation, errorMsgs} from '../session/signInRules';

function checkEmail(address: string) {
  const {required, pattern} = ValidationRules.email;
  if (!address) return required;
  const isValid = pattern.value.test(address) && pattern.value2.test(address.split('@')[0]);
  return isValid ? undefined : pattern.message;
}

/** A `problem` stands in the way of a mailed code; the marketplace does not always say which. */
async function requestCode(EmailAddress: string) {
  const isCodeNeeded = await AuthService.checkIfEmailVerifcationRequired(EmailAddress);
  const isFree = await AuthService.checkForEmail(EmailAddress);
  if (hasFailed(isFree)) return {problem: errorText(isFree)};
  const {IsValid, Message} = readJson<{IsValid?: string; Message?: string}>(isFree.data) ?? {};
  if (IsValid !== 'True') return {problem: Message ?? ''};
  if (hasFailed(isCodeNeeded) || isCodeNeeded.data.Data !== true) return {problem: ''};

  const sent = await AuthService.sendRegisterVerificationCode(EmailAddress);
  if (!hasFailed(sent)) return {IsExceededInSignup: false};
  if (errorText(sent) === errorMsgs.tooManyAttempts) return {IsExceededInSignup: true};
  return {problem: sent.Error.ErrorCode === 404 ? 'Something went wrong' : errorText(sent)};
}

export function useRegister() {
  const dispatch = useAppDispatch();
  const screen = useCancelOnClose();
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isSigningIn = useSelector(selectShowLoader);
  const say = (message: string) => dispatch(setLoginErrorMsg(message));
  useEffect(() => () => void dispatch(setLoginErrorMsg('')), [dispatch]);

  const form = useForm({
    values: {fullName: '', email: ''},
    checks: {
      fullName: (name) => checkFullNameValidation(name).errorMsg,
      email: (address) => checkEmail(address.trim()),
    },
    async submit({fullName, email}) {
      const signal = screen();
      say('');
      const EmailAddress = email.trim();
      const {problem, IsExceededInSignup = false} = await requestCode(EmailAddress);
      if (signal.aborted) return;
      if (problem === undefined)
        navigate('CreatePassword', {
          IsExceededInSignup,
          unRegisteredUserDetails: {EmailAddress, FullName: fullName.trim()},
        });
      else say(problem);
    },
  });

  return {
    form,
    /** Of this form, or of a sign-in with a network that began here. */
    loginErrorMsg,
    isBusy: form.isSubmitting || isSigningIn,
    forgetError: () => say(''),
  };
}
