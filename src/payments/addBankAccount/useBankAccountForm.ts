import {useState, type RefObject} from 'react';
import type {ScrollView} from 'react-native';
import {useSelector} from 'react-redux';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed} from '@/api/http/clients';
import type {KycUploadResult} from '@/api/KycService';
import {PaymentsService} from '@/api/PaymentsService';
import type {RoutingSuggestion} from '@/api/records/payments';
import type {Checks} from '@/foundation/controls/forms/useForm';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {fireEvent} from '@/foundation/platform/appEvents';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {selectUser} from '@/shell/store/slices';
import type {UploadOutcome} from '@/widgets/uploads/UploadAttachment';
import {required, useMethodForm} from '../methods/useMethodForm';

const initialValues = {
  accountType: 1,
  accountHolderName: '',
  routingNumber: '',
  /** Set only for a routing number from the server's directory. */
  bankName: '',
  accountNumber: '',
  confirmAccountNumber: '',
  phoneNumber: '',
  upload: undefined as KycUploadResult | undefined,
};

function checkAccountNumber(text: string, name: string) {
  const {length} = text.trim();
  if (!length) return `Please enter ${name.toLowerCase()}`;
  return (length < 8 || length > 32) && `${name} should be between 8 and 32 character`;
}

const checks: Checks<typeof initialValues> = {
  accountHolderName: required('Please enter account name'),
  routingNumber: (number, {bankName}) => !(number && bankName.trim()) && 'Please enter a valid routing number',
  accountNumber: (text) => checkAccountNumber(text, 'Account number'),
  confirmAccountNumber: (text, {accountNumber}) =>
    checkAccountNumber(text, 'Confirm account number') || (text !== accountNumber && 'Account numbers do not match'),
  upload: (file) => !file && 'please upload a copy of recent bank statement or a voided check',
};

export function useBankAccountForm(
  {key, params}: ScreenProps<'AddBankAccount'>['route'],
  scrollView: RefObject<ScrollView | null>,
) {
  const modal = useModal();
  const ask = useNewestAnswer();
  const isInUnitedStates = useSelector(selectUser)?.Country === 'United States';
  const [suggestions, setSuggestions] = useState<RoutingSuggestion[]>([]);
  const [uploadError, setUploadError] = useState('');

  const form = useMethodForm({
    initialValues,
    checks,
    invalidPhoneText: 'Invalid Phone Number',
    invalidFormText: 'Some details are incorrect. Please check and try again',
    scrollView,
    async submit(values, phone) {
      const save = params?.isReplace ? PaymentsService.replaceBankAccount : PaymentsService.addBankAccount;
      const answer = await save({
        AccountNumber: values.accountNumber.trim(),
        AccountType: values.accountType,
        AttachmentGroupId: values.upload!.GroupId,
        BankName: values.bankName.trim(),
        FullName: values.accountHolderName.trim(),
        PayMethodID: (params?.isReplace && params.PayMethodID) || 0,
        Phone: phone.number,
        RoutingNumber: values.routingNumber,
      });
      if (hasFailed(answer)) return answer;
      fireEvent('updateAllAvailablePayMethods');
      closeScreen(key);
    },
  });

  /** Waits for a pause in typing. Gives nothing when the field has changed since. */
  const lookUp = (digits: string) =>
    ask(async (cancelToken) => {
      if (!digits) return [];
      await new Promise((resolve) => setTimeout(resolve, 250));
      if (cancelToken.aborted) return [];
      const find = isInUnitedStates ? PaymentsService.getRoutingNumber : PaymentsService.getVirtualRoutingNumber;
      const answer = await find(digits, cancelToken);
      return !hasFailed(answer) && Array.isArray(answer.data) ? answer.data : [];
    });

  function chooseBank({RoutingNumber, BankName}: RoutingSuggestion) {
    // Drops a look-up that is still running: it would name another bank.
    void lookUp('');
    setSuggestions([]);
    form.set({routingNumber: RoutingNumber, bankName: BankName ?? ''});
  }

  async function suggestBanks(digits: string) {
    const found = await lookUp(digits);
    const exact = found?.find(({RoutingNumber}) => RoutingNumber === digits);
    if (exact) chooseBank(exact);
    else if (found) setSuggestions(found);
  }

  function changeRoutingNumber(digits: string) {
    if (/\D/.test(digits)) return;
    form.set({routingNumber: digits, bankName: ''});
    void suggestBanks(digits);
  }

  function takeStatement({result, Error}: UploadOutcome) {
    modal.close();
    setUploadError(Error?.ErrorMessage ?? '');
    if (result) form.set({upload: result});
  }

  return {
    form,
    suggestions,
    uploadError: uploadError || form.messages.upload,
    chooseBank,
    changeRoutingNumber,
    takeStatement,
  };
}
