/*
 * Keeps the choices of the password step and passes them on to VerifyEmail together with the
 * details collected before. No request is made here.
 */
import {useState} from 'react';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {UserType} from '@/foundation/theme/constants';
import {validateNewPassword} from '../shared/newPassword';

/**
 * What the user has entered so far; wantsEmails is left out of validation because either value is
 * fine.
 */
interface Choice {
  password: string;
  repeated: string;
  agrees: boolean;
  wantsEmails: boolean;
}

/** The first validation error, if any. */
export const validatePasswordForm = ({password, repeated, agrees}: Omit<Choice, 'wantsEmails'>) =>
  validateNewPassword(password, repeated) ?? (agrees ? undefined : 'Please agree to our T&C and privacy policy.');

export function useCreatePassword({
  IsExceededInSignup,
  unRegisteredUserDetails,
}: ScreenProps<'CreatePassword'>['route']['params']) {
  const [choice, setChoice] = useState<Choice>({password: '', repeated: '', agrees: false, wantsEmails: false});
  const [problem, setProblem] = useState('');

  function change(part: Partial<Choice>) {
    setChoice({...choice, ...part});
    // An edit removes the old message at once; the next check waits for proceed.
    setProblem('');
  }

  function proceed() {
    // Password problems come before the missing consent, so with both wrong the password message
    // shows first.
    const found = validatePasswordForm(choice);
    setProblem(found ?? '');
    if (found) return;
    navigate('VerifyEmail', {
      IsExceededInSignup,
      unRegisteredUserDetails: {
        ...unRegisteredUserDetails,
        EmailConsent: choice.wantsEmails,
        Password: choice.password,
        UserType,
      },
    });
  }

  return {...choice, problem, change, proceed};
}
