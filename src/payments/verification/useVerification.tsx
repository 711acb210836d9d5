import {useState} from 'react';
import {errorText, hasFailed, isRefusal, wasCanceled} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';
import {PayMethodStatus, PayMethodType} from '@/api/records/payments';
import {useForm} from '@/foundation/controls/forms/useForm';
import {isSameId} from '@/foundation/helpers/ids';
import {SuccessFailureAlert} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {decodePaymentMethod, type PaymentMethod} from '../methods/paymentMethods';

export interface VerificationOptions {
  item: PaymentMethod;
  /** The button spins until it has settled; then the success sheet opens. */
  onVerified: () => unknown;
  onSuccessSheetClosed?: () => void;
  /** Gets the method with one more attempt used. After the last one its `PaymentVerificationFailed` is true. */
  onRefused: (item: PaymentMethod) => void;
}

const {Verified, AlsoVerified} = PayMethodStatus;
const noEntries = {firstAmount: '', secondAmount: '', code: ''};

function checkAmount(text: string) {
  if (!text) return 'Please enter amount';
  return !(Number(text) > 0) && 'Please enter valid amount';
}

/** The server's record of the method; undefined if it cannot be read. */
async function readMethod({PayMethodID}: PaymentMethod) {
  const answer = await PaymentsService.getAllAvailablePayMethods();
  return hasFailed(answer) ? undefined : answer.data?.find((one) => isSameId(one.PayMethodID, PayMethodID));
}

export function useVerification({item, onVerified, onSuccessSheetClosed, onRefused}: VerificationOptions) {
  const sheet = useBottomSheet();
  const isBank = item.PayMethodType === PayMethodType.BankAccount;
  const isForeignCard = !isBank && (item.CreditCardDetails?.UserCurrencyCode || 'USD') !== 'USD';
  const [attempts, setAttempts] = useState(item.VerifyAttempts ?? 0);
  const [banner, setBanner] = useState('');
  const asksAmount = (usesCode: boolean) => !usesCode || isForeignCard;

  function countRefusal(counted = 0) {
    const VerifyAttempts = Math.max(attempts + 1, counted);
    const isLast = VerifyAttempts > 1;
    setAttempts(VerifyAttempts);
    form.set(noEntries);
    if (!isLast) setBanner('The amount or authorization code does not match.');
    const Status = isLast ? PayMethodStatus.VerificationFailed : PayMethodStatus.PendingAfterMiss;
    onRefused(decodePaymentMethod({...item, VerifyAttempts, Status}));
  }

  const form = useForm({
    values: {...noEntries, usesCode: false, isInCardCurrency: isForeignCard},
    checks: {
      firstAmount: (text, {usesCode}) => asksAmount(usesCode) && checkAmount(text),
      secondAmount: (text) => isBank && checkAmount(text),
      code: (code, {usesCode}) => usesCode && code.length < 6 && 'Please enter 6 digit auth code',
    },
    async submit({firstAmount, secondAmount, code, usesCode, isInCardCurrency}): Promise<void> {
      setBanner('');
      const answer = await PaymentsService.verifyPaymentMethod({
        PayMethodId: item.PayMethodID,
        PayMethodType: item.PayMethodType,
        Amount1: firstAmount || 0,
        Amount2: secondAmount || 0,
        AuthCode: usesCode ? code : null,
        IsCCUserCurrency: isInCardCurrency,
      });
      if (wasCanceled(answer)) return;
      if (hasFailed(answer)) {
        // A lost connection or a server error says nothing about the entries.
        if (!isRefusal(answer)) return setBanner(errorText(answer));
        // An attempt whose answer was lost, perhaps on an earlier visit, may have verified the method or have counted.
        const method = await readMethod(item);
        if (method?.Status !== Verified && method?.Status !== AlsoVerified) return countRefusal(method?.VerifyAttempts);
      }
      await onVerified();
      sheet.open({
        height: 200,
        content: <SuccessFailureAlert title={`${isBank ? 'Bank Account' : 'Credit Card'} is Verified`} />,
        onClose: onSuccessSheetClosed,
      });
    },
  });

  return {
    form,
    banner,
    isBank,
    isForeignCard,
    asksAmount: asksAmount(form.values.usesCode),
    isLastAttempt: attempts === 1,
  };
}
