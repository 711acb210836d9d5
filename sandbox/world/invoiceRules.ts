import {refuse} from '../frame/refuse';
import type {Account} from '../state/accounts';
import {day} from '../state/clock';
import type {Freelancer, Invoice, InvoiceLine, TrackedTime, World} from './records';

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

/** A freelancer who works alone on one task, the hours spread from Monday to Friday. */
export const soloTime = (
  {ruvoId, name, picture}: Freelancer,
  title: string,
  hours: number,
  rate: number,
): TrackedTime => ({
  memberId: ruvoId,
  name,
  picture,
  rate,
  hours,
  maxHoursPerWeek: Math.max(40, hours),
  tasks: [1, 2, 3, 4, 5].map((weekday) => ({title, day: weekday, hours: hours / 5})),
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

/** The invoices that show in both sides' lists. */
export const sentInvoices = ({invoices}: World) =>
  invoices.filter(({isDraft, isWithdrawn}) => !isDraft && !isWithdrawn);

/** Whether the invoice still waits for the employer to act. */
export const isOpen = ({paid, isRejected, isDeleted, isDraft, isWithdrawn}: Invoice) =>
  !paid && !isRejected && !isDeleted && !isDraft && !isWithdrawn;

export const isPayable = (invoice: Invoice) =>
  isOpen(invoice) && !invoice.pending && !invoice.isDisputed && invoice.arbitration !== 3;

export const belongsTo = (account: Account, {employerId, ruvoId, isDraft}: Invoice) =>
  account.edition === 'employer' ? employerId === account.id && !isDraft : ruvoId === account.id;

export function ownInvoice({invoices}: World, account: Account, invoiceId: number) {
  const invoice = invoices.find(({id, isWithdrawn}) => id === invoiceId && !isWithdrawn) ?? refuse('Invoice not found');
  return belongsTo(account, invoice) ? invoice : refuse('This invoice belongs to somebody else.');
}

/** What was paid and has not been paid back yet. */
export const refundable = ({paid, refunded = 0}: Invoice) => Math.round(((paid?.amount ?? 0) - refunded) * 100) / 100;

/** Once extended, the auto-pay date can be extended again only in its last two days. */
export const extensionOpens = ({autopay = 0, hasExtended, sent}: Invoice) => (hasExtended ? autopay - 2 * day : sent);

/** "Mar 5 2024". Billing days are kept as midnight UTC. */
export const formatDay = (date: number) =>
  new Date(date)
    .toLocaleDateString('en-US', {month: 'short', day: 'numeric', year: 'numeric', timeZone: 'UTC'})
    .replace(',', '');
