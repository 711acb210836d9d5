import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {hasFailed, wasCanceled} from '@/api/http/clients';
import {AgreementType} from '@/api/records/invoices';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {closeScreen, isScreenOpen, navigate, replace} from '@/foundation/platform/navigation';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {invoiceFigures} from '../invoiceFigures';
import {MilestoneIdFoundComponent, type MilestoneAnswer} from './MilestoneIdFoundComponent';

/** Returns the function that leaves the attachments step: for the preview, unless the amount matches a milestone. */
export function useMilestoneMatch(stepKey: string) {
  const {draft, getMilestoneInvoice, convertToMilestone} = useCreateInvoice();
  const sheet = useBottomSheet();

  function follow(MilestoneID: number, {billsMilestone, milestone}: MilestoneAnswer) {
    if (!milestone)
      return navigate('PreviewInvoice', billsMilestone ? {ConvertToMilestone: true, MilestoneID} : undefined);
    convertToMilestone(milestone);
    closeScreen(stepKey);
    replace('CreateMilestoneOrRecurringInvoice');
  }

  return async () => {
    const {ProjectID, FreelancerID} = draft.selectedJob;
    if (draft.agreementType !== AgreementType.None || !ProjectID) return navigate('PreviewInvoice');

    const {subtotalAmount, net} = invoiceFigures(draft);
    const answer = await CreateInvoiceService.getMilestoneIDWithinAmountRange(
      ProjectID,
      subtotalAmount,
      net,
      FreelancerID,
    );
    if (wasCanceled(answer) || !isScreenOpen(stepKey)) return;
    // The question is only a courtesy, so a check that fails does not hold the invoice up.
    const milestoneId = hasFailed(answer) ? 0 : Number(answer.data);
    if (!(milestoneId > 0)) return navigate('PreviewInvoice');

    sheet.open({
      height: 360,
      content: <MilestoneIdFoundComponent getInvoice={() => getMilestoneInvoice(ProjectID, milestoneId)} />,
      onClose: (chosen?: MilestoneAnswer) => chosen && follow(milestoneId, chosen),
    });
  };
}
