import {useEffect, useState} from 'react';
import {replaceScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import {CreateInvoiceAttachments} from '../wizard/attachments/CreateInvoiceAttachments';
import {CreateInvoiceProvider} from '../wizard/CreateInvoiceProvider';
import {EditTimeBasedInvoice} from '../wizard/hours/EditTimeBasedInvoice';
import {AwardedJobs} from '../wizard/jobs/AwardedJobs';
import {SelectInvoiceToCreate} from '../wizard/kind/SelectInvoiceToCreate';
import {CreateMilestoneOrRecurringInvoice} from '../wizard/lines/CreateMilestoneOrRecurringInvoice';
import {CreateTaskOrMiscellaneousInvoice} from '../wizard/lines/CreateTaskOrMiscellaneousInvoice';
import {PreviewInvoice} from '../wizard/preview/PreviewInvoice';

declare module '@/foundation/platform/navigation' {
  interface Routes {
    AwardedJobs: undefined;
    SelectInvoiceToCreate: undefined;
    CreateTaskOrMiscellaneousInvoice: undefined;
    CreateMilestoneOrRecurringInvoice: undefined;
    EditTimeBasedInvoice: undefined;
    CreateInvoiceAttachments: undefined;
    /** Has parameters when an employer chose to bill a milestone instead of the lines. */
    PreviewInvoice: {ConvertToMilestone: true; MilestoneID: number} | undefined;
  }
}

const steps = {
  AwardedJobs,
  SelectInvoiceToCreate,
  CreateTaskOrMiscellaneousInvoice,
  CreateMilestoneOrRecurringInvoice,
  EditTimeBasedInvoice,
  CreateInvoiceAttachments,
  PreviewInvoice,
};

/** The wizard that creates an invoice or edits one. */
export function CreateInvoiceNavigator({route: {key, params}}: ScreenProps<'CreateInvoice'>) {
  // A notification can open a work room above the wizard. Its invoice links must not lead back to the old draft.
  const [openedWith] = useState(params);
  useEffect(() => {
    if (params !== openedWith) replaceScreen(key, 'CreateInvoice', params);
  }, [key, params, openedWith]);

  return (
    <CreateInvoiceProvider params={openedWith}>
      <WizardStack steps={steps} initialStep={openedWith?.routeName} />
    </CreateInvoiceProvider>
  );
}
