import {useState} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';
import {PayMethodType, type PaymentMethodAddLimit} from '@/api/records/payments';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {navigate} from '@/foundation/platform/navigation';
import type {PaymentMethod} from '../methods/paymentMethods';
import {PayMethodErrorPopup} from '../methods/PayMethodErrorPopup';
import {AddPaymentMethodComponent} from './AddPaymentMethodComponent';
import {ReplacePaymentMethod} from './ReplacePaymentMethod';

const dailyLimitText =
  "You've reached the maximum number of payment method that you can add for today. You'll be able to add another payment method tomorrow.";
const cardLimitText =
  'You have exceeded the maximum number of credit cards you can add. Please remove existing credit card(s) to add a new one.';

/** Leads from the add button to the right form. A user's one bank account or PayPal account can only be replaced. */
export function useAddMethod(methods: PaymentMethod[]) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const ask = useNewestAnswer();
  const [isAdding, setIsAdding] = useState(false);
  const runWhenClosed = (action?: () => void) => action?.();

  function addCard({IsAddingCCPermitted}: PaymentMethodAddLimit) {
    if (!IsAddingCCPermitted) return sheet.close(() => navigate('AddCreditCard'));
    const notice = {PayMethodAdditionalText: cardLimitText};
    sheet.open({dynamicHeight: true, content: <PayMethodErrorPopup payMethod={notice} isError showButtons={false} />});
  }

  function addAccount(type: number, limits: PaymentMethodAddLimit) {
    const isBankAccount = type === PayMethodType.BankAccount;
    if (isBankAccount && limits.IsExceededBankAccountAddLimit)
      return sheet.close(() => snackBar.show({message: 'You cannot add another bank account at the moment.'}));
    const form = isBankAccount ? 'AddBankAccount' : 'AddPaypalAccount';
    const held = methods.find((method) => method.PayMethodType === type);
    if (!held) return sheet.close(() => navigate(form));
    const replace = () => sheet.close(() => navigate(form, {PayMethodID: held.PayMethodID, isReplace: true}));
    sheet.open({
      dynamicHeight: true,
      hideCrossButton: true,
      content: <ReplacePaymentMethod item={held} isBankAccount={isBankAccount} onReplace={replace} />,
      onClose: runWhenClosed,
    });
  }

  async function add() {
    setIsAdding(true);
    const answer = await ask(PaymentsService.checkUserPaymentMethodAddLimit);
    if (!answer) return;
    setIsAdding(false);
    // Limits that cannot be read stop nobody: the server checks them again.
    const limits = hasFailed(answer) ? {} : answer.data;
    if (limits.IsExceededTodaysPayMethodAddLimit) return snackBar.show({message: dailyLimitText, duration: 12_000});
    const choose = (type: number) => (type === PayMethodType.Card ? addCard(limits) : addAccount(type, limits));
    sheet.open({
      dynamicHeight: true,
      content: <AddPaymentMethodComponent onContinue={choose} />,
      onClose: runWhenClosed,
    });
  }

  return {isAdding, add};
}
