/*
 * Turns the one list of bookings into a paged history, a receipt for a batch and downloadable
 * exports, always limited to the caller's account. History and exports both go through historyOf,
 * so they agree on filter and order; the history then cuts a page, while an export writes the
 * whole range to a stored file and returns its URL. The export routes are generated from the table
 * of formats when the module loads, and are spread into the exported list at the end.
 */
import {z} from 'zod';
import {choice, id} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, defaultPicture} from '../state/accounts';
import {day, minute} from '../state/clock';
import {newGroup, storeFile} from '../state/files';
import {textPdf} from '../state/pdf';
import type {State} from '../state/state';
import {findJob, pageOf} from '../world/jobRules';
import {batchOf, cashAccountId} from '../world/money';
import type {Booking} from '../world/moneyRecords';
import {invoiceOf} from '../world/payments';
import {freelancerOf, withoutMarkup} from '../world/people';

/** Booking kinds, indexed by the history filter's type; 0 is all activity. */
const kinds = [undefined, 'payment', 'deposit', 'withdrawal', 'cancelled', 'hold'];

/** A day such as "2024-1-5". The request names no time zone, so this machine's is used. */
const dayText = z
  .string()
  .regex(/^\d{4}-[1-9]\d?-[1-9]\d?$/, 'must be like "2024-1-5"')
  .transform((value) => {
    const [year, month, date] = value.split('-').map(Number);
    // Date counts months from 0, hence the minus one: "2024-1-5" is the start of 5 January.
    return new Date(year, month - 1, date).getTime();
  });

/** Newest first; `to` is not included. */
const historyOf = (state: State, account: Account, type: number, from: number, to: number) =>
  state.bookings
    .filter(({accountId, date}) => accountId === account.id && date >= from && date < to)
    .filter(({kind}) => !type || kind === kinds[type])
    .reverse();

/**
 * The sign moves out of the amount: -25 is sent as category 0 with Amount 25, and zero or more as
 * category 1. A booking without a receipt has both receipt flags false, since undefined equals
 * neither true nor false.
 */
const historyRow = (booking: Booking) => ({
  BatchID: batchOf(booking),
  Description: booking.description,
  NameAccount: booking.otherParty,
  Date: booking.date,
  TransactionCategory: Number(booking.amount >= 0),
  Amount: Math.abs(booking.amount),
  Balance: booking.balance,
  IsPaymentConfirmation: booking.receipt?.isExternal === false,
  IsExternalReceipt: booking.receipt?.isExternal === true,
  ReasonType: booking.reason ?? 0,
});

/** One record serves a batch's deposit and its payment. The payment comes last, and names the deposit's method too. */
function receiptRecord(state: State, withReceipts: Booking[]) {
  // The caller must pass at least one booking, each with a receipt and in the order of
  // state.bookings. Both ! marks depend on that, and so does taking the last one as the payment.
  const booking = withReceipts.at(-1)!;
  const receipt = booking.receipt!;
  // Item keys are read as invoices only for this reason. A key that finds no invoice becomes an
  // empty list, which flatMap drops, so the later steps see real invoices only.
  const invoices =
    booking.reason === 16 ? Object.keys(receipt.items).flatMap((key) => invoiceOf(state, key) ?? []) : [];
  // The Set makes several invoices from one freelancer count as a single name, which the receipt
  // can show. With two names the field stays blank and no invoice is offered for feedback.
  const names = new Set(invoices.map(({ruvoId}) => freelancerOf(state, ruvoId).name));
  // Feedback is about one freelancer's work, and waits until the invoice is paid.
  const rated = names.size === 1 ? invoices.findLast(({paid}) => paid) : undefined;
  // The two id lists use different sources. For an external deposit 7 followed by an internal
  // payment 8, ReceiptIDs is ["C-8"] from the last booking, and AllTransactionIds is ["T-7"] from
  // the external ones.
  return {
    ReceiptIDs: receipt.isExternal ? [] : [`C-${booking.id}`],
    AllTransactionIds: withReceipts.filter((one) => one.receipt?.isExternal).map((one) => `T-${one.id}`),
    TransactionDate: booking.date,
    ItemSummary: receipt.items,
    AdditionalParams: {},
    VaultraOverView: receipt.room && {
      ProjectTitle: findJob(state, receipt.room.jobId).title,
      FreelancerScreenName: freelancerOf(state, receipt.room.ruvoId).name,
    },
    EMPHandlingFeePercent: receipt.handlingPercent,
    VaultraApplied: receipt.vaultra,
    CashAccountApplied: receipt.cash,
    PayMethodAmount: receipt.method?.amount ?? 0,
    CashbackCredit: receipt.cashback,
    DisplayName: receipt.method?.name ?? '',
    LastFour: receipt.method?.lastFour ?? '',
    FreelancerScreenName: names.size === 1 ? [...names][0] : '',
    PrivateTransactions: invoices.some(({isPrivate}) => isPrivate),
    FeedbackInvoiceID: rated?.id ?? 0,
    HasProjectFeedback: !!rated?.feedback.employer,
  };
}

/** A spreadsheet would run a text that begins like a formula. */
const csvCell = (value: string) => `"${value.replace(/^[=+@]|^-(?![\d.]+$)/, "'$&").replaceAll('"', '""')}"`;

/**
 * The keys become part of the route's path and, in lower case, the file's extension. Multiplying
 * by east gives minutes to add to UTC: two hours east arrives as -120 for CSV and 120 for PDF, and
 * both become +120.
 */
const exportFormats = {
  CSV: {east: -1, write: (rows: string[][]) => Buffer.from(rows.map((row) => row.map(csvCell).join()).join('\r\n'))},
  PDF: {
    east: 1,
    // Each row becomes one line of text with three spaces between cells, so the quoting that CSV
    // needs is left out.
    write: (rows: string[][]) =>
      textPdf(
        'Cash Account',
        rows.map((row) => row.join('   ')),
      ),
  },
};

// The two requests give the time zone's offset with opposite signs.
const exportRoutes = Object.entries(exportFormats).map(([format, {east, write}]) =>
  route(
    `POST payments/cashaccount/generate${format}/{offset}`,
    {
      who: 'user',
      path: {offset: z.string().regex(/^-?\d+$/, 'must be minutes')},
      body: {
        ActiveTab: z.int().min(0).max(5),
        FromDate: z.iso.datetime().transform(Date.parse),
        ToDate: z.iso.datetime().transform(Date.parse),
        PageNumber: id,
        PageSize: z.literal(0),
      },
    },
    ({market, state, account, path, body}) => {
      // historyOf leaves out its end, so a day is added to take in the day that starts at ToDate.
      // Each date is shifted before toISOString, which writes UTC, so its first ten characters are
      // the user's day: 23:00 UTC at +120 minutes falls on the next one. Unlike in the history
      // rows, amounts keep their sign.
      const rows = historyOf(state, account, body.ActiveTab, body.FromDate, body.ToDate + day).map((booking) => [
        new Date(booking.date + east * Number(path.offset) * minute).toISOString().slice(0, 10),
        booking.amount.toFixed(2),
        booking.balance.toFixed(2),
        withoutMarkup(booking.description),
      ]);
      // The headings go through the same writer as the data, so they are quoted or spaced alike.
      const content = write([['Date', 'Amount', 'Balance', 'Description'], ...rows]);
      const file = {name: `CashAccount.${format.toLowerCase()}`, type: '', content};
      // Each export gets a new file group, so it doesn't join the files of an earlier one.
      return {Data: storeFile(market, newGroup(state, account), file).FileURL};
    },
  ),
);

export const cashAccountRoutes = [
  route(
    'GET payments/getcashaccounthistory/{type}/{from}/{to}/{page}/{size}',
    {who: 'user', path: {type: choice(0, 1, 2, 3, 4, 5), from: dayText, to: dayText, page: id, size: id}},
    ({state, account, path}) => {
      // The end day is passed on as it is and so is left out: from 2024-1-1 to 2024-1-2 covers
      // only the first day. The full list is kept because TotalItems counts it, not the page.
      const history = historyOf(state, account, path.type, path.from, path.to);
      // TotalBalance is what the account holds now, whatever range or type was asked for; the
      // balance after a booking is in its row.
      return {
        Data: {
          History: pageOf(history, path.page, path.size).map(historyRow),
          CashAccountID: cashAccountId(account),
          TotalBalance: account.cash,
          TotalItems: history.length,
        },
      };
    },
  ),

  route('GET payments/getpaymentreceipt/{batchId}', {who: 'user', path: {batchId: id}}, ({state, account, path}) => {
    // Another account's batch matches nothing here, so it gets the same answer as one that doesn't
    // exist. Filtering keeps the booking order that receiptRecord needs.
    const withReceipts = state.bookings.filter(
      (one) => batchOf(one) === path.batchId && one.accountId === account.id && one.receipt,
    );
    // This must end the request, because receiptRecord reads the last element without checking for
    // an empty list.
    if (!withReceipts.length) refuse('This receipt was not found.');
    return {
      Data: {
        PayeeName: `${account.firstName} ${account.lastName}`,
        PayeeEmail: account.email,
        PayeeThumbnail: account.picture || defaultPicture(account),
        PaymentReceipts: [receiptRecord(state, withReceipts)],
      },
    };
  }),

  ...exportRoutes,
];
