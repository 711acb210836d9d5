import {useState} from 'react';
import {ValidationRules} from '../../foundation/helpers/validation';
import {navigate, type ScreenProps} from '../../foundation/platform/navigation';
import {UserType} from '../../foundation/theme/constants';

interface Choice {
  password: string;
  repeated: string;
  agrees: boolean;
  wantsMails: boolean;
}

/** The first thing that is wrong, or nothing. */
export function findProblem({password, repeated, agrees}: Omit<Choice, 'wantsMails'>) {
  if (!password && !repeated) return 'Choose a password with a minimum of 8 characters.';
  if (!repeated) return 'Confirm password cannot be empty.';
  if (!password) return 'New Password cannot be empty.';
  if (password !== repeated) return 'The two passwords do not match.';
  if (!ValidationRules.createPassword.pattern.value.test(password)) return 'Password does not meet the criteria.';
  if (!agrees) return 'Please agree to our T&C and privacy policy.';
}

export function useCreatePassword({
  IsExceededInSignup,
  unRegisteredUserDetails,
}: ScreenProps<'CreatePassword'>['route']['params']) {
  const [choice, setChoice] = useState<Choice>({password: '', repeated: '', agrees: false, wantsMails: false});
  const [problem, setProblem] = useState('');

  function change(part: Partial<Choice>) {
    setChoice({...choice, ...part});
    setProblem('');
  }

  function proceed() {
    const found = findProblem(choice);
    setProblem(found ?? '');
    if (found) return;
    navigate('VerifyEmail', {
      IsExceededInSignup,
      unRegisteredUserDetails: {
        ...unRegisteredUserDetails,
        EmailConsent: choice.wantsMails,
        Password: choice.password,
        UserType,
      },
    });
  }

  return {...choice, problem, change, proceed};
}
