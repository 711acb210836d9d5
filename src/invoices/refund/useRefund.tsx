import {useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type ApiErrorResult} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {fireEvent} from '@/foundation/platform/appEvents';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {ConfirmIssueRefund} from './ConfirmIssueRefund';
import {IssueRefund} from './IssueRefund';

/** A freelancer pays money back: asks how much is possible, then the amount, then for confirmation. */
export function useRefund() {
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const dispatch = useAppDispatch();
  const getUnmountSignal = useCancelOnClose();

  function reloadMoney() {
    fireEvent('InvoicePayment');
    dispatch({type: workflowActions.GET_ACCOUNT_BALANCE});
  }
  function onRefunded() {
    snackBar.show({message: 'Refund Issued!'});
    reloadMoney();
  }
  function onOutcomeUnknown(failure: ApiErrorResult) {
    showError(failure);
    reloadMoney();
  }

  const confirm = (invoiceId: number, amount: string) =>
    sheet.open({height: 260, content: <ConfirmIssueRefund {...{invoiceId, amount, onRefunded, onOutcomeUnknown}} />});

  return async function openRefund(invoiceId: number) {
    const unmounted = getUnmountSignal();
    const answer = await withProgress(modal, InvoicesService.getIssueRefundDetails(invoiceId));
    if (hasFailed(answer)) return showError(answer);
    if (unmounted.aborted) return;
    sheet.open({
      height: 620,
      avoidKeyboard: true,
      content: <IssueRefund refundDetails={answer.data} onSubmit={sheet.close} />,
      // Wait until this sheet has closed, or a double tap would land on "Confirm Refund".
      onClose: (amount?: string) => amount && confirm(invoiceId, amount),
    });
  };
}
