import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {useForm} from '@/foundation/controls/forms/useForm';
import {checkFullNameValidation} from '@/foundation/helpers/fullName';
import {useCancelOnClose} from '@/api/hooks/requests';
import {ValidationRules} from '@/foundation/helpers/validation';
import {navigate} from '@/foundation/platform/navigation';
import {readJson} from '@/foundation/platform/storage';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectLoginErrorMsg, selectShowLoader, setLoginErrorMsg} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {useDiscardAbandonedLogIn} from '../shared/useDiscardAbandonedLogIn';

function checkEmail(address: string) {
  const {required, pattern} = ValidationRules.email;
  if (!address) return required;
  const isValid = pattern.value.test(address) && pattern.value2.test(address.split('@')[0]);
  return isValid ? undefined : pattern.message;
}

const somethingWentWrong = 'Something went wrong';

/** Checks the address and has a code mailed to it. `problem` is the banner text when that failed. */
async function requestCode(EmailAddress: string) {
  const isCodeNeeded = await AuthService.checkIfEmailVerifcationRequired(EmailAddress);
  const isFree = await AuthService.checkForEmail(EmailAddress);
  if (hasFailed(isFree)) return {problem: errorText(isFree)};
  const {IsValid, Message} = readJson<{IsValid?: string; Message?: string}>(isFree.data) ?? {};
  if (IsValid !== 'True') return {problem: Message || somethingWentWrong};
  if (hasFailed(isCodeNeeded)) return {problem: errorText(isCodeNeeded)};
  if (isCodeNeeded.data?.Data !== true) return {problem: somethingWentWrong};

  const sent = await AuthService.sendRegisterVerificationCode(EmailAddress);
  if (!hasFailed(sent)) return {IsExceededInSignup: false};
  if (errorText(sent) === errorMsgs.tooManyAttempts) return {IsExceededInSignup: true};
  return {problem: sent.Error.ErrorCode === 404 ? somethingWentWrong : errorText(sent)};
}

export function useRegister() {
  const dispatch = useAppDispatch();
  const getUnmountSignal = useCancelOnClose();
  useDiscardAbandonedLogIn();
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isSigningIn = useSelector(selectShowLoader);
  const setBanner = (message: string) => dispatch(setLoginErrorMsg(message));
  useEffect(() => () => void dispatch(setLoginErrorMsg('')), [dispatch]);

  const form = useForm({
    values: {fullName: '', email: ''},
    checks: {
      fullName: (name) => checkFullNameValidation(name).errorMsg,
      email: (address) => checkEmail(address.trim()),
    },
    async submit({fullName, email}) {
      const signal = getUnmountSignal();
      setBanner('');
      const EmailAddress = email.trim();
      const {problem, IsExceededInSignup = false} = await requestCode(EmailAddress);
      if (signal.aborted) return;
      if (problem === undefined)
        navigate('CreatePassword', {
          IsExceededInSignup,
          unRegisteredUserDetails: {EmailAddress, FullName: fullName.trim()},
        });
      else setBanner(problem);
    },
  });

  return {
    form,
    /** The error of this form, or of a social sign-in started here. */
    loginErrorMsg,
    isBusy: form.isSubmitting || isSigningIn,
    clearError: () => setBanner(''),
  };
}
