import type {InvoiceRecord} from '@/api/records/invoices';
import type {ModalService} from '@/foundation/overlays/host';
import type {useSnackBar} from '@/foundation/overlays/SnackBar';
import {navigate} from '@/foundation/platform/navigation';

// What the app still lacks. Whoever builds a screen moves its name from here into the route table (`routes.tsx`);
// whoever builds a function deletes it here and imports the real one. The type check says when one was forgotten.

/** These routes show the name of the screen that is to come. */
export const unbuilt = {
  signedOut: [],
  signedIn: [
    // Posting a job

    // Finding work

    // Messages and work rooms

    // Invoices

    // Creating an invoice
    'CreateInvoice',

    // Paying and funds

    // Payment methods

    // The freelancer's profile

    // Identity verification

    // Account
  ],
  tabs: [
    // Finding talent

    // Finding work

    // Messages and work rooms

    // Invoices
  ],
} as const;

/** Opens the create-invoice wizard on an invoice, to edit it or to send it again. */
export const EditInvoice = (invoice: InvoiceRecord): void =>
  navigate('CreateInvoice', {agreementType: invoice.AgreementType, isEditMode: true});

// The work room's links to the invoice wizard. Each will look the job up behind the progress modal and open the wizard
// at the right step; the snack bar is for a look-up that fails.

type Overlays = {modal: ModalService; snackBar: ReturnType<typeof useSnackBar>};
/** `freelancerId` is absent unless the link names one. */
type HiredJob = {projectId: number; freelancerId?: number};

export const openNewInvoice: (overlays: Overlays, job: HiredJob) => void = () => navigate('CreateInvoice');

export const openMilestoneInvoice: (
  overlays: Overlays,
  invoice: HiredJob & {invoiceId: number; isEdit: boolean},
) => void = () => navigate('CreateInvoice');
