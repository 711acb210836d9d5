/*
 * Serves an employer's checkout, from the link token that names what is to be paid to the payment
 * itself. A token is decoded by readToken into a reason and a list of items: 16 for invoices, 22
 * for adding to the cash account, 30 for funding a work room. The read routes build amounts,
 * payment methods and Vaultra shares from those items. The payment route takes no token; it checks
 * the charged items against the current state, then the sources of money, and books only when both
 * hold.
 */
import {z} from 'zod';
import {choice, flag, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import type {State} from '../state/state';
import {isPayable} from '../world/invoiceRules';
import {findJob, newId} from '../world/jobRules';
import {batchOf, cashAccountId, cashbackPercent, refusePayment, roomsOf, roundToCents, total} from '../world/money';
import type {PayMethod} from '../world/moneyRecords';
import {
  amountOwed,
  bookPayment,
  invoiceOf,
  paymentToken,
  roomOfInvoice,
  roomOfVaultra,
  settleInvoices,
  type Sources,
  withHandlingFee,
  withoutHandlingFee,
} from '../world/payments';
import {declineReason, describeMethod, methodRecord, methodsOf} from '../world/payMethods';
import {freelancerOf, invoiceAmounts} from '../world/people';
import type {Invoice, WorkRoom} from '../world/records';

type Reason = 16 | 22 | 30;

/**
 * Takes a plain number or a string such as "12", "12." or ".5"; a sign or an exponent in a string
 * fails the pattern. An amount like 10.005 is refused rather than rounded, so later sums start
 * from whole cents.
 */
const dollars = z
  .union(
    [
      z.number().min(0),
      z
        .string()
        .regex(/^(\d+\.?\d*|\.\d+)$/)
        .transform(Number),
    ],
    'must be an amount',
  )
  .refine((amount) => amount === roundToCents(amount), 'must be whole cents');

/** What a room is funded with when the freelancer has asked for nothing. */
const usualFunding = 500;

/**
 * A request of 0 also falls back to the usual amount. Both the token reader and the payment check
 * use this function, so the amount shown is the amount expected back.
 */
const fundingOf = (room: WorkRoom) => room.requested || usualFunding;

/**
 * An invoice of another employer gets the same answer as one that does not exist. The code after
 * each check relies on the refusal ending the request.
 */
function payableInvoice(state: State, account: Account, invoiceId: string) {
  const invoice = invoiceOf(state, invoiceId);
  if (invoice?.employerId !== account.id) refuse('This invoice was not found.');
  if (!isPayable(invoice)) refusePayment(`Invoice ${invoice.id} is no longer open for payment.`);
  return invoice;
}

/**
 * An invoice item carries its invoice and the work room found for it, a Vaultra item carries just
 * the room, and a cash account item has neither.
 */
interface Item {
  id: number;
  amount: number;
  invoice?: Invoice;
  room?: WorkRoom;
}

/** What a token stands for, in the order in which JSON lists numeric keys. */
function readToken(state: State, account: Account, token: string): {reason: Reason; items: Item[]} {
  // A token is base64url text of the form key=value. For example,
  // InvoiceID@InvoiceAmount=700002@500 asks to pay 500 on invoice 700002. Without an equals sign
  // the value is empty and no key below matches.
  const [key, value = ''] = Buffer.from(token, 'base64url').toString().split('=');
  if (key === 'InvoiceID' || key === 'InvoiceID@InvoiceAmount') {
    const [ids, part] = value.split('@');
    const items = ids.split(',').map((invoiceId) => {
      const invoice = payableInvoice(state, account, invoiceId);
      const whole = invoiceAmounts(invoice).total;
      // The single amount after the @ applies to each listed invoice. If it is missing or not a
      // number, this becomes NaN, which fails the range check on the next line.
      const amount = key === 'InvoiceID' ? whole : Number(part);
      if (!(amount > 0 && amount <= whole)) refuse('This amount cannot be paid on the invoice.');
      // The range check compares amounts before the handling fee; the fee is added afterwards, so
      // 1845 becomes 1898.51 for the test invoice.
      return {id: invoice.id, amount: withHandlingFee(invoice, amount), invoice, room: roomOfInvoice(state, invoice)};
    });
    // JavaScript lists integer keys in ascending order whatever the order of insertion. Sorting
    // here makes the sharing of a Vaultra balance follow the order in which the client sees the
    // items.
    return {reason: 16, items: items.sort((one, other) => one.id - other.id)};
  }
  // The amount is 0 because the token does not carry one; the employer's figure is checked when
  // the payment arrives.
  if (key === 'CashAccountID' && Number(value) === cashAccountId(account))
    return {reason: 22, items: [{id: Number(value), amount: 0}]};
  const room = roomsOf(state, account).find(({jobId, ruvoId}) => key === 'Vaultra' && value === `${jobId}-${ruvoId}`);
  return room
    ? {reason: 30, items: [{id: room.quoteId, amount: fundingOf(room), room}]}
    : refuse('This payment link is not valid.');
}

function vaultraSummaries(state: State, items: Item[]) {
  // Items without a room, or whose room is empty, drop out here. That is why IsSameVaultra also
  // compares the lengths: one unfunded item among several makes it false.
  const funded = items.flatMap(({room, ...item}) => (room?.vaultra ? [{...item, room}] : []));
  const rooms = [...new Set(funded.map(({room}) => room))];
  const IsSameVaultra = rooms.length === 1 && funded.length === items.length;
  // Invoices of one work room share its balance: each gets what the ones before it have left.
  const left = new Map(rooms.map((room) => [room, room.vaultra]));
  // With 1800 in a room and two invoices of 1000 and 1200, the first gets 1000 and the second sees
  // a balance of 800 and gets 800.
  const summaries = funded.map(({id: itemId, amount, room}) => {
    const VaultraBalance = left.get(room)!;
    const InvoiceAmountPayable = Math.min(amount, VaultraBalance);
    left.set(room, total([VaultraBalance, -InvoiceAmountPayable]));
    const rights = {IsAutoApplyVaultra: true, IsVaultraAllowed: true};
    return [itemId, {VaultraId: room.quoteId, VaultraBalance, InvoiceAmountPayable, ...rights}];
  });
  // The per-item summaries show the balance as it runs down, whereas JobVaultraSummaries gives the
  // room's full balance and the uncapped amount of each item.
  return {
    VaultraAccountSummaries: Object.fromEntries(summaries),
    IsSameVaultra,
    HasMoreThanOneVaultraAccount: rooms.length > 1,
    JobVaultraSummaries: rooms.map((room) => ({
      JobId: room.jobId,
      JobTitle: findJob(state, room.jobId).title,
      FreelancerScreenName: freelancerOf(state, room.ruvoId).name,
      VaultraBalance: room.vaultra,
      InvoiceAmountById: Object.fromEntries(
        funded.filter((one) => one.room === room).map((one) => [one.id, one.amount]),
      ),
    })),
  };
}

/** An unverified card is listed too: the app explains what it lacks. */
const isOffered = ({status, card, bank}: PayMethod) =>
  !bank?.isVirtual && (status === 6 || status === 10 || (status === 5 && !!card));

/**
 * ChargeItems maps an item id to its amount; the ids are digit strings because they are object
 * keys. Strict objects refuse unknown fields instead of dropping them.
 */
const payment = z.strictObject({
  ReasonType: z.literal([16, 22, 30]),
  PaymentModes: z.array(
    z.strictObject({PayReasonType: z.int(), PayMethodType: z.int(), PayMethodID: id, PayAmount: dollars}),
  ),
  AdditionalDetails: z.strictObject({ReferenceTransactionAmount: dollars.optional()}),
  ChargeItems: z.record(z.string().regex(/^\d+$/), dollars),
});

type Payment = z.output<typeof payment>;

/**
 * Compares the request with the present state, since an invoice or a request for funds may have
 * changed after the client loaded its amounts. It must run before readSources, which looks up the
 * same invoices without checking that they exist.
 */
function checkItems(state: State, account: Account, {ReasonType, ChargeItems}: Payment) {
  const items = Object.entries(ChargeItems);
  if (!items.length || (ReasonType !== 16 && items.length > 1)) refuse('ChargeItems: wrong number of items');
  for (const [itemId, amount] of items)
    if (ReasonType === 16) {
      // Less than the amount owed is accepted as a partial payment; zero is not. Funding a room,
      // in contrast, has to match its amount exactly.
      if (!amount || amount > amountOwed(payableInvoice(state, account, itemId)))
        refusePayment(`The amount of invoice ${itemId} has changed.`);
    } else if (ReasonType === 22) {
      if (Number(itemId) !== cashAccountId(account)) refuse('ChargeItems: this is not your cash account');
      if (amount < 1 || amount > 50_000) refusePayment('You can add between $1.00 and $50,000.00 at a time.');
    } else {
      const room = roomsOf(state, account).find(({quoteId}) => quoteId === Number(itemId));
      if (!room || amount !== fundingOf(room)) refusePayment('This request for funds has changed.');
    }
}

/**
 * Sorts the payment modes into cash, Vaultra and at most one external method, checking funds as it
 * goes. Nothing is taken here. The method is also returned as its own record, because the caller
 * needs it to ask for a decline reason.
 */
function readSources(state: State, account: Account, {ReasonType, PaymentModes, ChargeItems}: Payment) {
  const sources: Required<Omit<Sources, 'method'>> & Sources = {cash: 0, vaultra: []};
  let method: PayMethod | undefined;
  for (const {PayReasonType, PayMethodType, PayMethodID, PayAmount: amount} of PaymentModes) {
    if (PayReasonType !== ReasonType || !amount) refuse('PaymentModes: wrong reason, or no amount');
    if (PayMethodType === 20) {
      // Cash cannot be used to fill the cash account itself.
      if (ReasonType === 22 || PayMethodID !== cashAccountId(account)) refuse('PaymentModes: wrong cash account');
      // Cash modes are summed before the comparison, so two modes of 60 against a balance of 100
      // fail at the second one.
      sources.cash = total([sources.cash, amount]);
      if (sources.cash > account.cash) refusePayment('There are not enough funds in your Cash Account.');
    } else if (PayMethodType === 21) {
      const room = roomOfVaultra(state, PayMethodID);
      // For other reasons the list stays empty, so a Vaultra account can pay nothing but invoices,
      // and just when one of them belongs to that room.
      const invoices = ReasonType === 16 ? Object.keys(ChargeItems).map((key) => invoiceOf(state, key)!) : [];
      if (!room || !invoices.some((invoice) => roomOfInvoice(state, invoice) === room))
        refuse('PaymentModes: this Vaultra account cannot pay these items');
      sources.vaultra.push({room, amount});
      // The mode just added is part of this sum, so several modes together cannot draw more than
      // the room holds.
      if (total(sources.vaultra.filter((one) => one.room === room).map((one) => one.amount)) > room.vaultra)
        refusePayment('There are not enough funds in Vaultra.');
    } else {
      if (method) refuse('PaymentModes: only one payment method can be charged');
      method = methodsOf(state, account).find((one) => one.id === PayMethodID && one.type === PayMethodType);
      if (!method) refusePayment('This payment method is no longer available.');
      sources.method = {...describeMethod(method), amount, earnsCashback: !!method.bank};
    }
  }
  return {sources, method};
}

export const checkoutRoutes = [
  route(
    'GET payment/getencryptdata',
    {
      who: 'employer',
      query: {inputKey: z.enum(['InvoiceID', 'InvoiceID@InvoiceAmount', 'CashAccountID']), inputValue: text},
    },
    ({state, account, query}) => {
      const token = paymentToken(query.inputKey, query.inputValue);
      // The new token is read back at once, so a bad id or amount is refused here and not when the
      // link is opened.
      readToken(state, account, token);
      return token;
    },
  ),

  route(
    'GET payment/getvalidpaymethodsbyreason/{reason}/{token}',
    {who: 'employer', path: {reason: choice(16, 22, 30), token: text}, secretPath: true},
    ({state, account, path}) => {
      const {reason, items} = readToken(state, account, path.token);
      // The reason in the path must agree with the one that the token implies; an invoice token,
      // for instance, works only with 16.
      if (reason !== path.reason) refuse('This payment link is not valid.');
      return {
        IsOwner: account.role === 1,
        PayMethodList: methodsOf(state, account)
          .filter(isOffered)
          .map((method) => methodRecord(state, method)),
        ItemSummary: Object.fromEntries(items.map((item) => [item.id, item.amount])),
        EMPHandlingFeePercent: items[0].invoice?.handlingPercent ?? 0,
        CashbackPercent: cashbackPercent,
        PayMethodSummaryInfo: {
          ...vaultraSummaries(state, items),
          CashAccountSummary: {CashAccountID: cashAccountId(account), CashAccountBalance: account.cash},
        },
      };
    },
  ),

  route(
    'GET payment/getfreelancerscreennamebyinvoicereasonids/{token}',
    {who: 'employer', path: {token: text}, secretPath: true},
    ({state, account, path}) => {
      const {items} = readToken(state, account, path.token);
      const names = new Set(items.flatMap(({invoice}) => (invoice ? [freelancerOf(state, invoice.ruvoId).name] : [])));
      // The flag depends on distinct freelancer names, so two invoices of one freelancer give
      // false. A token without invoices gives an empty name.
      return {isMultipleInvoices: names.size > 1, FreelancerScreenName: [...names][0] ?? ''};
    },
  ),

  route(
    'POST payment/recalculatevaultrainfo',
    {
      who: 'employer',
      body: {
        VaultraApplied: dollars,
        VaultraAccountSummaries: z.record(
          text,
          z.strictObject({
            VaultraId: id,
            VaultraBalance: dollars,
            InvoiceAmountPayable: dollars,
            IsAutoApplyVaultra: flag,
            IsVaultraAllowed: flag,
          }),
        ),
      },
    },
    ({body}) => {
      // Hands out the applied amount in the order of the entries, each up to its payable amount:
      // 700 over entries of 500 and 400 gives 500 and 200. With 1000 applied, 100 would be left
      // over and the request is refused.
      let left = body.VaultraApplied;
      const shares = Object.entries(body.VaultraAccountSummaries).map(([itemId, summary]) => {
        const InvoiceAmountPayable = Math.min(left, summary.InvoiceAmountPayable);
        left = total([left, -InvoiceAmountPayable]);
        return [itemId, {InvoiceAmountPayable, VaultraId: summary.VaultraId}];
      });
      return left ? refusePayment('There are not enough funds in Vaultra.') : Object.fromEntries(shares);
    },
  ),

  route('PUT payment/processpayment', {who: 'employer', body: payment}, ({market, state, account, body}) => {
    const {ReasonType: reason, ChargeItems: items} = body;
    // The order matters: both checks, the sum and the bank's answer come before bookPayment, so a
    // refused payment leaves the accounts as they were.
    checkItems(state, account, body);
    const {sources, method} = readSources(state, account, body);
    const wired = body.AdditionalDetails.ReferenceTransactionAmount ?? 0;
    const due = total(Object.values(items));
    // Wired money counts towards the sum although it has not arrived: 14.50 in cash and 500 wired
    // cover a charge of 514.50.
    if (total([wired, ...body.PaymentModes.map(({PayAmount}) => PayAmount)]) !== due)
      refuse('PaymentModes: the amounts do not add up to the items');
    if (due < 1 && (method || wired)) refusePayment('Less than $1 can only be paid with your available funds.');
    // The bank's refusal comes as a success.
    const ErrorMessage = method && declineReason(state, method);
    // Returning before the booking means that a declined card also leaves the cash and Vaultra
    // parts of a mixed payment untouched.
    if (ErrorMessage) return {ErrorMessage};

    const booking = bookPayment(state, account, {reason, items}, sources);
    const referenceId = `RV${newId(state)}`;
    // The sources passed to bookPayment do not include the wired amount. It is recorded here with
    // its items, so that they are still known when the transfer is dealt with.
    if (wired) state.wireTransfers.push({referenceId, accountId: account.id, reason, amount: wired, items});
    // Without a wire the invoices are settled at once. With one they are marked as pending
    // instead, and the pending amount leaves out the fee: 514.50 charged shows as 500.
    if (reason === 16 && !wired) settleInvoices(market, items);
    if (reason === 16 && wired)
      for (const [invoiceId, amount] of Object.entries(items)) {
        const invoice = invoiceOf(state, invoiceId)!;
        invoice.pending = {date: now(state), amount: withoutHandlingFee(invoice, amount)};
      }
    return {ReferenceID: referenceId, BatchIds: booking ? [batchOf(booking)] : []};
  }),
];
