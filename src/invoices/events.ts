import type {Answer} from '@/api/http/clients';
import type {ReviewInvoiceSummary} from '@/api/records/createInvoice';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** Makes `SelectInvoiceToCreate` reload its job's summary and return it to the sender. */
    GetProjectInvoices: undefined;
    InvoiceFeedbackGiven: {invoiceId: number; isPositive: boolean};
    /** An invoice was paid or refunded: the list, the details and an open work room reload. */
    InvoicePayment: undefined;
    /** The list reloads; with true also its count of archived invoices. */
    LoadInvoices: boolean;
    /** The details reload. With an id they show that invoice from now on. */
    UpdateInvoiceDetails: number | undefined;
  }

  interface AppEventResults {
    GetProjectInvoices: Promise<Answer<ReviewInvoiceSummary>>;
  }
}
