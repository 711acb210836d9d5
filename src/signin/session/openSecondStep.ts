import {navigate} from '@/foundation/platform/navigation';
import type {AccountSecurityDetails} from '@/api/records/signIn';
import type {LoginPayload} from '@/shell/store/workflows';

/** What proves, beside the password, who somebody is; for those who have nothing yet, its set-up. */
export function openSecondStep(type: AccountSecurityDetails['SecurityType'] | undefined, logIn: LoginPayload) {
  if (type === 0) navigate('AccountSecurity');
  else if (type === 1) navigate('AnswerSecurityQues', logIn);
  else navigate('TwoFactorAuth');
}
