import {useState} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {useCancelOnClose} from '@/api/hooks/requests';
import {navigate} from '@/foundation/platform/navigation';
import {hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {isAttemptLimit} from './refusals';

/** Requests a password reset code. */
export function useResetCode() {
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const [isSending, setIsSending] = useState(false);

  /** True when the code was sent; otherwise the error has been shown. */
  async function sendCode(email: string, verificationMode: number) {
    const signal = getUnmountSignal();
    setIsSending(true);
    const answer = await AuthService.getOtp(email, verificationMode);
    if (signal.aborted) return false;
    setIsSending(false);
    if (!hasFailed(answer)) return true;
    if (isAttemptLimit(answer)) navigate('IncorrectVerification');
    else showError(answer);
    return false;
  }

  return {isSending, sendCode};
}
