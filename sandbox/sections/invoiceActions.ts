/*
 * Holds what either side can do with an existing invoice: archive, reject, delete, extend AutoPay,
 * download, leave feedback and refund. Each route loads the invoice through `ownInvoice` for the
 * calling account, refuses if its state does not allow the action, and then changes it in place.
 * Rejecting and deleting only set flags, so the record stays and other rules can still read them.
 * A refund is the one action here that moves money, and it books both sides.
 */
import {z} from 'zod';
import {flagText, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {day, now} from '../state/clock';
import {newGroup, storeFile} from '../state/files';
import {textPdf} from '../state/pdf';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {extensionOpens, isOpen, isPayable, ownInvoice, refundable} from '../world/invoiceRules';
import {findJob} from '../world/jobRules';
import {book, total} from '../world/money';
import {withoutJobFee} from '../world/payments';
import {employerOf, freelancerOf, invoiceAmounts} from '../world/people';
import type {Invoice} from '../world/records';

const path = {invoiceId: id};
/**
 * Puts no sign of its own in front of the dollar, so callers write the minus themselves: a
 * discount of 5 prints as "-$5.00".
 */
const dollars = (amount: number) => `$${amount.toFixed(2)}`;

/**
 * The fee and total come from `invoiceAmounts` rather than from adding up the lines here, so the
 * printed figures follow the shared calculation. Discount and earlier payments are left out when
 * they are zero.
 */
function printedLines(state: State, invoice: Invoice) {
  const amounts = invoiceAmounts(invoice);
  return [
    `From: ${freelancerOf(state, invoice.ruvoId).name}`,
    `To: ${employerOf(state, invoice.employerId).name}`,
    `Job: ${findJob(state, invoice.jobId).title}`,
    '',
    ...invoice.lines.map(
      (line) => `${line.ItemDescription}: ${line.Quantity} x ${dollars(line.RatePerItem)} = ${dollars(line.Amount)}`,
    ),
    '',
    ...(invoice.discount ? [`Discount: -${dollars(invoice.discount)}`] : []),
    `Job fee: ${dollars(amounts.jobFee)}`,
    ...(invoice.previouslyPaid ? [`Paid before: -${dollars(invoice.previouslyPaid)}`] : []),
    `Total: ${dollars(amounts.total)}`,
  ];
}

export const invoiceActionRoutes = [
  route('PUT invoice/{invoiceId}/markinvoiceasarchived', {who: 'user', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    if (isOpen(invoice) || invoice.isDisputed) refuse('An open invoice cannot be archived.');
    // The archive is kept per account, so one side's archiving does not hide the invoice from the
    // other. The set keeps an account from being listed twice when the request is repeated.
    invoice.archivedBy = [...new Set([...invoice.archivedBy, account.id])];
  }),

  route('PUT invoice/{invoiceId}/markinvoiceasunarchived', {who: 'user', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    // Does nothing harmful when the account is not in the list: the filter simply returns the same
    // entries.
    invoice.archivedBy = invoice.archivedBy.filter((one) => one !== account.id);
  }),

  route(
    'PUT employer/invoice/{invoiceId}/markinvoiceasrejected',
    {who: 'employer', path},
    ({market, state, account, path}) => {
      const invoice = ownInvoice(state, account, path.invoiceId);
      // Only a payable invoice that the employer did not create can be rejected, and not one that
      // has a parent or is of kind 5.
      if (!isPayable(invoice) || invoice.parentId || invoice.createdBy === 'employer' || invoice.kind === 5)
        refuse('This invoice cannot be rejected.');
      // This flag also opens the way for the freelancer to delete the invoice further below.
      invoice.isRejected = true;
      const message = `${employerOf(state, account.id).name} rejected invoice ${invoice.id}.`;
      sendPush(market, invoice.ruvoId, 'InvoiceRejected', 'Invoice rejected', message, {InvoiceId: invoice.id});
    },
  ),

  route('PUT invoice/{invoiceId}/markinvoiceasempdeleted', {who: 'employer', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    // The employer can delete just what they created themselves, as long as it is payable and of
    // kind 0.
    if (!isPayable(invoice) || invoice.createdBy !== 'employer' || invoice.kind !== 0)
      refuse('This invoice cannot be deleted.');
    invoice.isDeleted = true;
  }),

  route('PUT invoice/{invoiceId}/markinvoiceasprodeleted', {who: 'freelancer', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    // A rejected invoice can be deleted even if it no longer counts as payable.
    if (!isPayable(invoice) && !invoice.isRejected) refuse('This invoice cannot be deleted.');
    invoice.isWithdrawn = true;
  }),

  route('PUT invoice/{invoiceId}/autopay/extend', {who: 'employer', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    // `autopay` is tested first because an invoice without a date has nothing to extend. The
    // extension also has to wait for the moment given by `extensionOpens`.
    if (!invoice.autopay || !isOpen(invoice) || invoice.isAutopayLocked || now(state) < extensionOpens(invoice))
      refuse('You cannot extend the AutoPay date.');
    // The seven days are added to the planned date, not to today: a payment due on the 10th moves
    // to the 17th, whenever the request comes.
    Object.assign(invoice, {autopay: invoice.autopay + 7 * day, hasExtended: true, autopayMiss: undefined});
  }),

  route('GET invoice/download/{invoiceId}', {who: 'user', path}, ({market, state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    const content = textPdf(`Invoice ${invoice.id}`, printedLines(state, invoice));
    // Each download prints the invoice as it is now and stores it as a new file in a new group, so
    // an earlier link is not updated.
    return {Url: storeFile(market, newGroup(state, account), {name: 'Invoice.pdf', type: '', content}).FileURL};
  }),

  route(
    'POST feedback/LeaveFeedback/{invoiceId}/{isGood}/{userType}',
    {who: 'user', path: {...path, isGood: flagText, userType: text}, body: text.max(3000)},
    ({state, account, path, body}) => {
      const invoice = ownInvoice(state, account, path.invoiceId);
      // "1" stands for the employer, and any other text for the freelancer. A freelancer who sends
      // "1" gives true against false and is refused.
      if ((path.userType === '1') !== (account.edition === 'employer')) refuse("userType: is not this account's");
      if (!invoice.paid || invoice.isPrivate) refuse('No feedback can be left for this invoice.');
      // Feedback is stored by edition, one entry for each side. A second attempt is refused and
      // does not overwrite the first.
      if (invoice.feedback[account.edition]) refuse('You have already left feedback for this invoice.');
      invoice.feedback[account.edition] = {isGood: path.isGood, comment: body, date: now(state), status: 'waiting'};
    },
  ),

  route('GET invoice/{invoiceId}/getinvoicerefunddetails', {who: 'freelancer', path}, ({state, account, path}) => {
    const invoice = ownInvoice(state, account, path.invoiceId);
    const most = refundable(invoice);
    const fromCash = withoutJobFee(invoice, most);
    // The fee share is the difference between the other two: if 103 can be refunded and 100 of it
    // is without the job fee, the share is 3.
    return {MaxAvailableAmount: most, MaxAmountFromCashAccount: fromCash, projectFeeAmount: total([most, -fromCash])};
  }),

  route(
    'PUT invoice/{invoiceId}/issueinvoicerefund/{amount}/',
    {
      who: 'freelancer',
      path: {
        ...path,
        amount: z
          .string()
          .regex(/^\d*(\.\d{0,2})?$/, 'must be dollars and cents')
          .transform(Number),
      },
    },
    ({state, account, path: {invoiceId, amount}}) => {
      const invoice = ownInvoice(state, account, invoiceId);
      // The pattern also lets through an empty text, which becomes 0, and a lone dot, which
      // becomes NaN. `!(amount > 0)` catches both, whereas `amount <= 0` would let NaN pass.
      if (!(amount > 0)) refuse('Amount must be greater than 0.');
      // Has to run before `refunded` is raised below, so that the limit is the one from before
      // this refund.
      if (amount > refundable(invoice)) refuse(`Amount can't be more than ${dollars(refundable(invoice))}.`);
      // Keeps a running sum over several refunds: 10 and then 5.50 give 15.50.
      invoice.refunded = total([invoice.refunded ?? 0, amount]);
      const description = `Refund for Invoice ID: <b>${invoice.id}</b>`;
      const [freelancer, employer] = [freelancerOf(state, account.id).name, employerOf(state, invoice.employerId).name];
      // The freelancer pays back the amount without the job fee, while the employer is credited
      // with the full amount below. The job fee makes up the difference.
      book(state, account.id, {
        kind: 'payment',
        amount: -withoutJobFee(invoice, amount),
        description,
        otherParty: employer,
      });
      book(state, invoice.employerId, {kind: 'deposit', amount, description, otherParty: freelancer});
    },
  ),
];
