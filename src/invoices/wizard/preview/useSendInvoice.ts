import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {useForm} from '@/foundation/controls/forms/useForm';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {selectUser} from '@/shell/store/slices';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {sendEmployerInvoice, sendFreelancerInvoice} from './sendInvoice';

/** Sends the invoice and closes the wizard. `milestoneId` is the milestone that an employer chose to bill. */
export function useSendInvoice(milestoneId?: number) {
  const {draft, uploads, trackSend, leave} = useCreateInvoice();
  const {RuvoID} = useSelector(selectUser);
  const snackBar = useSnackBar();
  const showError = useShowError();

  async function sendAsFreelancer() {
    const answer = await trackSend(sendFreelancerInvoice(draft, uploads.read(), RuvoID));
    if (hasFailed(answer)) return showError(answer);
    leave();
    fireEvent('ReloadWorkRoom');
    snackBar.show({message: 'Invoice Sent'});
    fireEvent('LoadInvoices', undefined, false);
    const {UpdatedToMilestone, InvoiceID} = draft.selectedInvoice;
    if (UpdatedToMilestone) fireEvent('UpdateInvoiceDetails', undefined, InvoiceID!);
    else if (draft.isEditMode) fireEvent('UpdateInvoiceDetails');
  }

  async function sendAsEmployer() {
    const answer = await trackSend(sendEmployerInvoice(draft, uploads.read(), milestoneId));
    if (hasFailed(answer)) return showError(answer);
    leave();
    fireEvent('ReloadWorkRoom');
    // The invoice exists even if the employer backs out of paying it.
    fireEvent('LoadInvoices', undefined, false);
    navigate('PayInvoices', {invoiceIds: [answer.data.InvoiceID]});
  }

  const {submit, isSubmitting} = useForm({
    values: {},
    async submit() {
      // A file that could not be deleted is back in the list, and would go out with the invoice.
      if (await uploads.waitForDeletions()) await (isEmployer ? sendAsEmployer() : sendAsFreelancer());
    },
  });
  return {send: submit, isSending: isSubmitting};
}
