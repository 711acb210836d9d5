import {useState} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import {isSubmitted, type KycStatus} from '@/api/records/kyc';
import {useForm} from '@/foundation/controls/forms/useForm';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isFeeDue, toFeePayment} from '../flow/fee';
import {toSubmission} from '../flow/heldDetails';
import {useIDV} from '../flow/IDVProvider';

function useSubmitWithoutFee() {
  const showError = useShowError();
  const {kycDetails, finish} = useIDV();
  return async () => {
    const answer = await KycService.submitUserKYCDetails(toSubmission(kycDetails));
    if (hasFailed(answer)) showError(answer);
    else await finish();
  };
}

export function useEmployerSubmission() {
  const {isSubmitting, submit} = useForm({values: {}, submit: useSubmitWithoutFee()});
  return {isSubmitting, submit};
}

/**
 * Submits, and pays the fee where one is due. Only a refusal proves that the card was not charged: after any other
 * failure the server's status decides, before the card is detached and again before the next press pays.
 */
export function useFreelancerSubmission() {
  const snackBar = useSnackBar();
  const showError = useShowError();
  const submitWithoutFee = useSubmitWithoutFee();
  const idv = useIDV();
  const [hasPaymentFailed, setHasPaymentFailed] = useState(false);

  /** Calls `whenUnpaid` only if the server confirms that the fee is still due. */
  async function checkStatus(whenUnpaid: (status: KycStatus) => Promise<void> | void) {
    const answer = await idv.reloadKycStatus();
    if (hasFailed(answer)) showError(answer);
    else if (isSubmitted(answer.data.VerificationStatus)) await idv.finish();
    else await (isFeeDue(answer.data) ? whenUnpaid(answer.data) : submitWithoutFee());
  }

  async function pay(status: KycStatus) {
    if (!status.PayMethodId) return void (await idv.openCardStep(status));
    const payment = toFeePayment(toSubmission(idv.kycDetails), status, status.PayMethodId);
    const answer = await KycService.paySubmitUserKyc(payment);
    if (!hasFailed(answer)) return idv.finish();
    if (wasCanceled(answer)) return;
    // A bare `false` does not say that the card is at fault, so it stays linked.
    if (answer.Error.isRefusedInBody) return showError(answer);
    // An earlier payment may have gone through only now, and be the reason for this refusal.
    if (isRefusal(answer) && !idv.isPaymentInDoubt) return replaceCard(status);
    idv.setIsPaymentInDoubt(true);
    const isDeclined = isRefusal(answer) || isServerError(answer);
    await checkStatus((unpaid) => (isDeclined ? replaceCard(unpaid) : showError(answer)));
  }

  async function replaceCard(status: KycStatus) {
    setHasPaymentFailed(true);
    snackBar.show({
      message: 'We encountered an issue with your card. Please contact your bank and try again or add another card.',
    });
    if (hasFailed(await KycService.unlinkKycPayMethods(status.VerificationID))) return;
    // Even if the reload fails, the next press must not charge the detached card.
    idv.setKycStatus({...status, PayMethodId: null});
    const reloaded = await idv.reloadKycStatus();
    if (!hasFailed(reloaded)) await idv.openCardStep(reloaded.data);
  }

  const {isSubmitting, submit} = useForm({
    values: {},
    submit() {
      if (idv.isPaymentInDoubt) return checkStatus(pay);
      return isFeeDue(idv.kycStatus) ? pay(idv.kycStatus) : submitWithoutFee();
    },
  });

  return {isSubmitting, submit, hasPaymentFailed};
}

/** Statuses such as 502 and 503 come from a gateway or from maintenance, and say nothing about the card. */
const isServerError = ({Error: {ErrorCode}}: ApiErrorResult) => ErrorCode === 500;
