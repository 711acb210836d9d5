/*
 * Checks the e-mail address, looks up its account and sends the user to the matching next screen.
 * Texts returned from submit are the messages for the form.
 */
import {useForm} from '@/foundation/controls/forms/useForm';
import {useCancelOnClose} from '@/api/hooks/requests';
import {ValidationRules} from '@/foundation/helpers/validation';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {useDiscardAbandonedLogIn} from '../shared/useDiscardAbandonedLogIn';

const {required, pattern} = ValidationRules.email;
const noAccount = `This email address is not associated with an ${isEmployer ? 'employer' : 'freelancer'} account.`;

export function useForgotPassword() {
  const getUnmountSignal = useCancelOnClose();
  useDiscardAbandonedLogIn();

  return useForm({
    values: {email: ''},
    checks: {email: (email) => (!email.trim() ? required : !pattern.value.test(email) && pattern.message)},
    async submit({email}) {
      // Taken before the request, so that a screen closed in the meantime neither navigates nor
      // reports.
      const signal = getUnmountSignal();
      const answer = await AuthService.emailExists(email);
      if (signal.aborted) return;
      if (hasFailed(answer)) return errorText(answer);
      const account = answer.data;
      // A successful answer without an account is an unknown address, not an error.
      if (!account) return noAccount;
      // An account of the other kind is sent to GetApp: in the employer build that is
      // 'Freelancer'. Any other UserType goes on to choosing a method.
      if (account.UserType === (isEmployer ? 'Freelancer' : 'Employer')) navigate('GetApp');
      else navigate('GetOTPMode', {email, phoneDetails: account});
    },
  });
}
