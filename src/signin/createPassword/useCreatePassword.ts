import {useState} from 'react';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {UserType} from '@/foundation/theme/constants';
import {findPasswordFault} from '../shared/newPassword';

interface Choice {
  password: string;
  repeated: string;
  agrees: boolean;
  wantsMails: boolean;
}

/** The first thing that is wrong, or nothing. */
export const findProblem = ({password, repeated, agrees}: Omit<Choice, 'wantsMails'>) =>
  findPasswordFault(password, repeated) ?? (agrees ? undefined : 'Please agree to our T&C and privacy policy.');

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
