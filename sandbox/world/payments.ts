import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import type {Marketplace} from '../state/marketplace';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {isPayable} from './invoiceRules';
import {findJob, newId} from './jobRules';
import {book, cashbackPercent, deposit, newReceipt, nextBookingId, roundToCents, total} from './money';
import type {Receipt, WireTransfer} from './moneyRecords';
import {employerOf, invoiceAmounts} from './people';
import type {Invoice, WorkRoom} from './records';

/** Encodes what is to be paid as a URL-safe token: letters, digits, "-" and "_" only. */
export const paymentToken = (key: string, value: string | number) =>
  Buffer.from(`${key}=${value}`).toString('base64url');

export const withHandlingFee = ({handlingPercent}: Invoice, amount: number) =>
  total([amount, roundToCents((amount * handlingPercent) / 100)]);

export const withoutHandlingFee = ({handlingPercent}: Invoice, amount: number) =>
  roundToCents(amount / (1 + handlingPercent / 100));

/** The freelancer's share of a payment or a refund. The job fee goes to the marketplace, which also pays it back. */
export const withoutJobFee = ({feePercent}: Invoice, amount: number) => roundToCents(amount / (1 + feePercent / 100));

export const amountOwed = (invoice: Invoice) => withHandlingFee(invoice, invoiceAmounts(invoice).total);

export const roomOfInvoice = (state: State, {jobId, ruvoId}: Invoice) =>
  state.rooms.find((room) => room.jobId === jobId && room.ruvoId === ruvoId);

/** A work room's Vaultra account goes by the id of the quote that was hired. */
export const roomOfVaultra = (state: State, vaultraId: number) =>
  state.rooms.find(({quoteId}) => quoteId === vaultraId);

export const invoiceOf = (state: State, invoiceId: number | string) =>
  state.invoices.find(({id}) => id === Number(invoiceId));

/** The unpaid rest of an invoice becomes a new one with the same lines. */
function carryForward(state: State, invoice: Invoice, amountPaid: number) {
  state.invoices.push({
    ...structuredClone(invoice),
    id: newId(state),
    parentId: invoice.id,
    previouslyPaid: total([invoice.previouslyPaid ?? 0, amountPaid]),
    sent: now(state),
    autopay: undefined,
  });
}

/** Closes the invoice with `amount`, which is without the handling fee, and credits the freelancer. */
function settleInvoice(market: Marketplace, invoice: Invoice, amount: number, isAutomatic: boolean) {
  const {state} = market;
  const rest = total([invoiceAmounts(invoice).total, -amount]);
  const employer = employerOf(state, invoice.employerId).name;
  invoice.pending = undefined;
  if (rest > 0) carryForward(state, invoice, amount);
  invoice.paid = {date: now(state), amount, isAutomatic};
  creditFreelancer(state, invoice);
  const route = rest > 0 ? 'InvoicePartiallyPaid' : 'InvoicePaid';
  const text = `${employer} paid $${amount.toFixed(2)} for invoice ${invoice.id}.`;
  sendPush(market, invoice.ruvoId, route, 'Invoice paid', text, {InvoiceId: invoice.id});
}

export const creditFreelancer = (state: State, invoice: Invoice) =>
  book(state, invoice.ruvoId, {
    kind: 'deposit',
    amount: withoutJobFee(invoice, invoice.paid!.amount),
    description: `Payment for Invoice ID: <b>${invoice.id}</b> (${findJob(state, invoice.jobId).title})`,
    otherParty: employerOf(state, invoice.employerId).name,
    reason: 16,
    date: invoice.paid!.date,
  });

export interface Sources {
  cash?: number;
  vaultra?: {room: WorkRoom; amount: number}[];
  method?: NonNullable<Receipt['method']> & {earnsCashback?: boolean};
}

/**
 * The employer's side of a payment. Every source flows into the cash account first, and the whole sum leaves it in one
 * row that carries the confirmation; funds for the cash account simply stay. Returns the last row that has a receipt.
 */
export function bookPayment(
  state: State,
  account: Account,
  {reason, items}: Pick<WireTransfer, 'reason' | 'items'>,
  {cash = 0, vaultra = [], method}: Sources,
  date?: number,
) {
  const shared = {date, batchId: nextBookingId(state)};
  const credit = (amount: number, description: string, otherParty: string) =>
    book(state, account.id, {kind: 'deposit', amount, description, otherParty, ...shared});

  for (const {room, amount} of vaultra) {
    room.vaultra = total([room.vaultra, -amount]);
    credit(amount, `Released from Vaultra (${findJob(state, room.jobId).title})`, 'Vaultra');
  }
  const cashback = method?.earnsCashback
    ? Math.round((Math.round(method.amount * 100) * cashbackPercent) / 100) / 100
    : 0;
  const charged = method && {name: method.name, lastFour: method.lastFour, amount: total([method.amount, -cashback])};
  const deposited = charged && deposit(state, account.id, charged, shared);
  if (cashback) credit(cashback, 'Cashback credit', 'Ruvo');
  if (reason === 22) return deposited;

  const fromVaultra = total(vaultra.map(({amount}) => amount));
  const amount = total([cash, fromVaultra, method?.amount ?? 0]);
  if (!amount) return undefined;
  const ids = Object.keys(items);
  const room = reason === 30 ? roomOfVaultra(state, Number(ids[0])) : undefined;
  if (room) Object.assign(room, {vaultra: total([room.vaultra, amount]), requested: 0});
  return book(state, account.id, {
    kind: 'payment',
    amount: -amount,
    description: room
      ? `Vaultra funded (${findJob(state, room.jobId).title})`
      : `Payment for Invoice ID: <b>${ids.join(', ')}</b>`,
    otherParty: 'Cash Account',
    reason,
    ...shared,
    receipt: newReceipt({
      items,
      handlingPercent: room ? 0 : (invoiceOf(state, ids[0])?.handlingPercent ?? 0),
      vaultra: fromVaultra,
      cash,
      cashback,
      method: charged,
      room: room && {jobId: room.jobId, ruvoId: room.ruvoId},
    }),
  });
}

/** `items` holds what was paid for each invoice, handling fee included. */
export function settleInvoices(market: Marketplace, items: Record<string, number>, isAutomatic = false) {
  for (const [id, amount] of Object.entries(items)) {
    const invoice = invoiceOf(market.state, id)!;
    settleInvoice(market, invoice, withoutHandlingFee(invoice, amount), isAutomatic);
  }
}

export function receiveWireTransfers(market: Marketplace) {
  const {state} = market;
  for (const transfer of state.wireTransfers.splice(0)) {
    const account = state.accounts.find(({id}) => id === transfer.accountId)!;
    const method = {name: 'Wire Transfer', lastFour: '', amount: transfer.amount, earnsCashback: true};
    bookPayment(state, account, transfer, {method});
    if (transfer.reason === 16) settleInvoices(market, transfer.items);
    const IsPendingInvoice = state.invoices.some((one) => one.employerId === account.id && isPayable(one));
    const text = `Your transfer ${transfer.referenceId} has arrived.`;
    sendPush(market, account.id, 'CashAccountCredited', 'Cash Account credited', text, {IsPendingInvoice});
  }
}

/** Pays every invoice with an auto-pay date whose work room holds enough in Vaultra. */
export function runAutoPay(market: Marketplace) {
  const {state} = market;
  for (const invoice of state.invoices.filter((one) => one.autopay && isPayable(one))) {
    const room = roomOfInvoice(state, invoice);
    const amount = amountOwed(invoice);
    if (!room || room.vaultra < amount) {
      invoice.autopayMiss = 1;
      continue;
    }
    const account = state.accounts.find(({id}) => id === invoice.employerId)!;
    const items = {[invoice.id]: amount};
    bookPayment(state, account, {reason: 16, items}, {vaultra: [{room, amount}]});
    settleInvoices(market, items, true);
  }
}
