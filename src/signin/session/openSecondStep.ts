import {navigate} from '@/foundation/platform/navigation';
import type {AccountSecurityDetails} from '@/api/records/signIn';
import type {LoginPayload} from '@/shell/store/workflows';

/** Opens the account's challenge, or the security set-up if it has none yet. */
export function openSecondStep(type: AccountSecurityDetails['SecurityType'] | undefined, logIn: LoginPayload) {
  if (type === 0) navigate('AccountSecurity');
  else if (type === 1) navigate('AnswerSecurityQues', logIn);
  else navigate('TwoFactorAuth');
}
