import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {VerificationMode} from '@/foundation/tables/codes';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';

/** Texts a second-factor code to the verified phone. Resolves with false once the resend limit is reached. */
export function useTextedCode() {
  const showError = useShowError();
  const modal = useModal();

  return async function send({isSMS}: {isSMS?: boolean}) {
    const answer = await withProgress(
      modal,
      AuthService.sendGoogleAuthOTP(isSMS ? VerificationMode.Sms : VerificationMode.WhatsApp),
    );
    if (hasFailed(answer)) showError(answer);
    return hasFailed(answer) || answer.data?.Message !== errorMsgs.tooManyResends;
  };
}

export const tooManyCodes = {
  descriptionText: 'You have exceeded the maximum number of attempts. Please contact the support team.',
};
