import {day} from '../state/clock';
import type {Invoice, InvoiceLine, TrackedTime, World} from './records';

export const invoiceLine = (
  ItemID: number,
  ItemDescription: string,
  Quantity: number,
  RatePerItem: number,
): InvoiceLine => ({
  ItemID,
  ItemDescription,
  Quantity,
  RatePerItem,
  Amount: Math.round(Quantity * RatePerItem * 100) / 100,
});

/** The `lines` of an hourly invoice. */
export const hourlyLines = (team: TrackedTime[]) =>
  team.map(({memberId, name, hours, rate}) => invoiceLine(memberId, name, hours, rate));

export const newInvoice = (
  given: Pick<Invoice, 'id' | 'jobId' | 'ruvoId' | 'employerId' | 'kind' | 'title' | 'lines' | 'sent'> &
    Partial<Invoice>,
): Invoice => ({
  createdBy: 'freelancer',
  discount: 0,
  feePercent: 2.5,
  handlingPercent: 2.9,
  from: given.sent - 14 * day,
  to: given.sent,
  isRejected: false,
  isDeleted: false,
  isDisputed: false,
  isPrivate: false,
  note: '',
  files: [],
  archivedBy: [],
  feedback: {},
  ...given,
});

/** What stands in the lists of both sides. */
export const sentInvoices = ({invoices}: World) =>
  invoices.filter(({isDraft, isWithdrawn}) => !isDraft && !isWithdrawn);

/** Something is left to do for the employer. */
export const isOpen = ({paid, isRejected, isDeleted, isDraft, isWithdrawn}: Invoice) =>
  !paid && !isRejected && !isDeleted && !isDraft && !isWithdrawn;

export const isPayable = (invoice: Invoice) =>
  isOpen(invoice) && !invoice.pending && !invoice.isDisputed && invoice.arbitration !== 3;
