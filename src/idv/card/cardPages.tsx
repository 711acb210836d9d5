import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {PayMethodStatus} from '@/api/records/payments';
import {resetStack, type ScreenProps} from '@/foundation/platform/navigation';
import {CreditCardForm} from '@/payments/card/CreditCardForm';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import {VerificationFailed} from '@/payments/verification/VerificationFailed';
import {VerificationForm} from '@/payments/verification/VerificationForm';
import {useIDV} from '../flow/IDVProvider';
import {stepsUpTo} from '../flow/routes';
import {IDVHeader} from '../shared/IDVHeader';
import {IDVRemoveCCOption} from './IDVRemoveCCOption';
import {useLinkCard} from './useLinkCard';

// The card pages of the payments area, as steps of this flow.

export function IDVAddCreditCard() {
  const linkCard = useLinkCard();

  async function onSaved(payMethodId: number) {
    // The card is saved even if linking fails. Skip the outdated card list below: the address proof step reloads it.
    if (!(await linkCard(payMethodId))) resetStack(stepsUpTo('IDVAddressProof'));
  }

  return (
    <CreditCardForm
      isFromIDVFlow
      header={<IDVHeader title="CC Verification - Add Card" step={6} />}
      onSaved={onSaved}
    />
  );
}

export function IDVPaymentMethodVerification({route}: ScreenProps<'IDVPaymentMethodVerification'>) {
  const {item} = route.params;
  const showError = useShowError();
  const {kycStatus, setKycStatus, reloadKycStatus, openCardStep} = useIDV();

  async function onVerified() {
    const status = await reloadKycStatus();
    if (hasFailed(status)) showError(status);
    else await openCardStep(status.data);
  }

  function onRefused(card: PaymentMethod) {
    if (!card.PaymentVerificationFailed) return;
    const status = {...kycStatus, PayMethodStatus: PayMethodStatus.VerificationFailed};
    setKycStatus(status);
    void openCardStep(status, card);
  }

  return (
    <VerificationForm
      item={item}
      header={<IDVHeader title="CC Verification - Verify Amount" step={7} />}
      titleAction={<IDVRemoveCCOption card={item} />}
      onVerified={onVerified}
      onRefused={onRefused}
    />
  );
}

export const IDVPaymentMethodVerificationFailed = ({route}: ScreenProps<'IDVPaymentMethodVerificationFailed'>) => (
  <VerificationFailed item={route.params.item} titleAction={<IDVRemoveCCOption card={route.params.item} />} />
);
