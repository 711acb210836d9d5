import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal, type Answer} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';
import {AgreementType} from '@/api/records/invoices';
import {downloadFile} from '@/foundation/media/downloadFile';
import {showConfirmationModal, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {PartialPaymentComponent} from './PartialPaymentComponent';
import type {PreparedInvoice} from './prepareInvoiceDetails';
import {RejectInvoice} from './RejectInvoice';

const deleteQuestion = 'Are you sure you want to delete this invoice?';
const deleteWarning =
  'When you delete this invoice, the amount will be fully discounted and marked as paid. The invoice will no longer ' +
  'be viewable by you or your employer.\n\nIf you decide to bill for this work at a later time, you will need to ' +
  'create a miscellaneous invoice from scratch. It will not be set up for auto-pay.';

/** What the header's menu, the bottom bar and the auto-pay panel do to an invoice. */
export function useInvoiceActions(screen: {reload: () => void; close: () => void}) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const openMenu = useActionMenu();

  /** For the actions after which there is nothing more to do here: success leads back to the list. */
  async function finish(request: Promise<Answer>, message: string, {recountArchive = false} = {}) {
    const answer = await withProgress(modal, request);
    if (hasFailed(answer)) {
      showError(answer);
      if (isRefusal(answer)) return;
    }
    fireEvent('LoadInvoices', undefined, recountArchive);
    // Without an answer it may have been done all the same.
    if (hasFailed(answer)) return screen.reload();
    snackBar.show({message});
    screen.close();
  }

  async function download(id: number) {
    const answer = await withProgress(modal, InvoicesService.downloadInvoice(id));
    if (hasFailed(answer)) return showError(answer);
    snackBar.show({message: 'Invoice is downloading', duration: 3000});
    await downloadFile(answer.data.Url, `Ruvo Invoice ${id}.pdf`);
  }

  const payInPart = ({InvoiceID, amountDue}: PreparedInvoice) =>
    sheet.open({
      height: 350,
      avoidKeyboard: true,
      content: (
        <PartialPaymentComponent
          maximumAmount={amountDue}
          maximumAmountErrorMsg="Amount is greater than invoice amount"
          close={() => sheet.close()}
          onConfirm={(amount) => sheet.close(amount)}
        />
      ),
      onClose: (partialAmount?: string) =>
        partialAmount && navigate('PayInvoices', {invoiceIds: [InvoiceID], partialAmount}),
    });

  const askToReject = ({InvoiceID, FreelancerScreenName}: PreparedInvoice) =>
    sheet.open({
      height: 300,
      content: (
        <RejectInvoice
          invoiceID={InvoiceID}
          flName={FreelancerScreenName ?? ''}
          onCancel={() => sheet.close()}
          onReject={() => sheet.close(true)}
        />
      ),
      onClose: (isConfirmed) => isConfirmed && finish(InvoicesService.rejectInvoice(InvoiceID), 'Invoice rejected!'),
    });

  return {
    openInvoiceActions(invoice: PreparedInvoice) {
      const id = invoice.InvoiceID;
      const finishing = (send: (id: number) => Promise<Answer>, message: string) => () =>
        finish(send(id), message, {recountArchive: !invoice.isArchived});
      openMenu(
        [
          {title: 'Download Invoice', onPress: () => download(id)},
          invoice.showArchive && {
            title: 'Archive',
            onPress: finishing(InvoicesService.archiveInvoice, 'Invoice archived!'),
          },
          invoice.showUnarchive && {
            title: 'Unarchive',
            onPress: finishing(InvoicesService.unarchiveInvoice, 'Invoice unarchived!'),
          },
          invoice.canPayInPart && {title: 'Make Partial Payment', onPress: () => payInPart(invoice)},
          invoice.canReject && {title: 'Reject Invoice', isDestructive: true, onPress: () => askToReject(invoice)},
          isEmployer &&
            invoice.CanDelete && {
              title: 'Delete Invoice',
              isDestructive: true,
              onPress: finishing(InvoicesService.markInvoiceAsEmpDeleted, 'Invoice deleted!'),
            },
        ],
        {title: 'Actions'},
      );
    },

    /** The freelancer's way to delete; the employer's is in the menu. */
    askToDelete({InvoiceID, AgreementType: kind}: PreparedInvoice) {
      showConfirmationModal(modal, 'Delete Invoice', kind === AgreementType.None ? deleteQuestion : deleteWarning, () =>
        finish(InvoicesService.markInvoiceAsFLDeleted(InvoiceID), 'Invoice deleted!'),
      );
    },

    async extendAutoPay({InvoiceID}: PreparedInvoice) {
      const answer = await withProgress(modal, InvoicesService.extendAutoPayDate(InvoiceID));
      if (hasFailed(answer)) showError(answer);
      if (!hasFailed(answer) || answer.Error.isInDoubt) screen.reload();
    },
  };
}
