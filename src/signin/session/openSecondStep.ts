import {navigate} from '@/foundation/platform/navigation';
import {SecurityType} from '@/api/records/signIn';
import type {LoginPayload} from '@/shell/store/workflows';

/** Opens the account's challenge, or the security set-up if it has none yet. */
export function openSecondStep(type: SecurityType | undefined, logIn: LoginPayload) {
  if (type === SecurityType.None) navigate('AccountSecurity');
  else if (type === SecurityType.Questions) navigate('AnswerSecurityQues', logIn);
  else navigate('TwoFactorAuth');
}
