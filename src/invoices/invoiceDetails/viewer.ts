import type {InvoiceRecord} from '@/api/records/invoices';

/** Who looks at an invoice, and when. */
export interface Viewer {
  isEmployer: boolean;
  user?: {IsAccountLocked?: boolean; IsVerifyPayment?: boolean} | null;
  now: number;
  /** The web site's address. */
  base: string;
}

/** An employer's job can have several freelancers, so the employer's pages name one. */
const employerVaultraUrl = ({ProjectID, RuvoID}: InvoiceRecord, base: string) =>
  `${base}/workroom/${ProjectID}/ruvo/${RuvoID}/vaultra`;

export const releaseRequestUrl = (invoice: InvoiceRecord, {isEmployer, base}: Viewer) =>
  `${isEmployer ? employerVaultraUrl(invoice, base) : `${base}/workroom/${invoice.ProjectID}/vaultra`}/release-funds`;

export const arbitrationUrl = (invoice: InvoiceRecord, {isEmployer, base}: Viewer) =>
  isEmployer ? employerVaultraUrl(invoice, base) : `${base}/jobs/${invoice.ProjectID}/vaultra`;
