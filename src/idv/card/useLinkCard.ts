import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import {useIDV} from '../flow/IDVProvider';

/** Links a card to the verification and opens the next card screen. Resolves with false after showing a failure. */
export function useLinkCard() {
  const showError = useShowError();
  const {reloadKycStatus, openCardStep} = useIDV();

  return async (payMethodId: number, card?: PaymentMethod) => {
    const link = await KycService.associatePaymentWithKyc(payMethodId);
    const status = hasFailed(link) ? link : await reloadKycStatus();
    if (!hasFailed(status)) return openCardStep(status.data, card);
    showError(status);
    return false;
  };
}
