/*
 * Runs payments of one invoice against a sandbox market and checks what they do to the invoice and
 * to the cash balances. The tests share one open market, so each starts with a reset and a new
 * token, and the fixed balances they expect count from that state. The pay helper sends a payment,
 * get and its wrappers read the result back, and the __test calls bring about declines, lost
 * answers and the passing of time.
 */
import {openMarketplace} from '../testing';
import {paymentToken} from '../world/payments';

let market: Awaited<ReturnType<typeof openMarketplace>>;
let helena: string;
beforeAll(async () => {
  market = await openMarketplace();
});
beforeEach(async () => {
  await market.call('POST __test/reset');
  helena = await market.tokenOf('helena');
});
afterAll(() => market.close());

// Tomás's open invoice: $1,845.00, or $1,898.51 with the handling fee. Its work room holds $1,800.00.
const invoiceId = 700002;
const cash = {PayMethodType: 20, PayMethodID: 501001};
const visa = {PayMethodType: 1, PayMethodID: 800001};

const get = async (path: string, token = helena) => (await market.call(`GET ${path}`, {token})).body;
const balance = async (token = helena) => (await get('payments/getcashaccountbalance', token)).Data.CashAccountBalance;
const invoice = (id = invoiceId) => get(`Payment/invoices/${id}/GetInvoiceDetails`);

/**
 * The amount is what the invoice is charged, handling fee included, while modes and wired say
 * where it comes from. Unless those two add up to the amount, the route refuses the payment.
 */
const pay = (amount: number, modes: object[], wired?: number) =>
  market.call('PUT payment/processpayment', {
    token: helena,
    body: {
      ReasonType: 16,
      PaymentModes: modes.map((mode) => ({PayReasonType: 16, ...mode})),
      AdditionalDetails: {ReferenceTransactionAmount: wired},
      ChargeItems: {[invoiceId]: amount},
    },
  });

test('a payment that fails in any way moves no money', async () => {
  const before = await balance();
  await market.call('POST __test/card', {body: {user: 'helena', state: 'decline'}});
  const declined = await pay(1898.51, [
    {...cash, PayAmount: 898.51},
    {...visa, PayAmount: 1000},
  ]);
  expect(declined).toMatchObject({status: 200, body: {ErrorMessage: expect.stringContaining('declined')}});
  // One cent short of the charge, so the sum check answers 400. The next call adds up but charges
  // one cent more than is owed, which gives 412.
  expect((await pay(1898.51, [{...cash, PayAmount: 1898.5}])).status).toBe(400);
  expect((await pay(1898.52, [{...cash, PayAmount: 1898.52}])).status).toBe(412);
  expect([await balance(), (await invoice()).PaymentStatus]).toEqual([before, 0]);
});

test('a lost answer leaves the invoice paid, and it cannot be paid again', async () => {
  // The payment goes through although the caller sees a failure: cash drops from 2450.75 to
  // 552.24, and the second attempt meets an invoice that is no longer payable.
  await market.call('POST __test/fail', {body: {method: 'PUT', path: 'payment/processpayment', loseAnswer: true}});
  await expect(pay(1898.51, [{...cash, PayAmount: 1898.51}])).rejects.toThrow();
  expect((await pay(1898.51, [{...visa, PayAmount: 1898.51}])).status).toBe(412);
  expect([await balance(), await balance(await market.tokenOf('tomas'))]).toEqual([552.24, 4920.4]);
});

test('a partial payment by wire transfer waits for the money, then carries the rest forward', async () => {
  // The 514.50 is 500 of the invoice plus a handling fee of 14.50. Afterwards 1845 - 500 leaves
  // 1345 to pay, and 2450.75 - 14.50 leaves 2436.25 in cash.
  await pay(514.5, [{...cash, PayAmount: 14.5}], 500);
  expect(await invoice()).toMatchObject({IsPaymentPending: true, PendingAmount: 500, PaymentStatus: 0});
  await market.call('POST __test/time', {body: {event: 'wire'}});
  expect(await invoice()).toMatchObject({IsPaymentPending: false, PaidAmount: 500, PaymentStatus: 1});
  const [rest] = (await get('invoices/filter/?pageNumber=1&pageSize=20')).Data.Invoices;
  expect([rest.InvoiceTotal, await balance()]).toEqual([1345, 2436.25]);
});

test('auto-pay pays an invoice once its Vaultra covers it', async () => {
  const autoPay = () => market.call('POST __test/time', {body: {event: 'autopay'}});
  // With 1800 in the work room the first run cannot cover 1845. The card adds 500, and the second
  // run pays without touching the cash balance.
  await autoPay();
  expect(await invoice()).toMatchObject({PaymentStatus: 0, ExtendAutoPayInfo: {AutoPaymentMissReason: 1}});

  const {ItemSummary} = await get(`payment/getvalidpaymethodsbyreason/30/${paymentToken('Vaultra', '50009-2001')}`);
  const PaymentModes = [{PayReasonType: 30, ...visa, PayAmount: 500}];
  const body = {ReasonType: 30, PaymentModes, AdditionalDetails: {}, ChargeItems: ItemSummary};
  await market.call('PUT payment/processpayment', {token: helena, body});
  await autoPay();
  expect([await invoice(), await balance()]).toMatchObject([{AutoPaid: true, PaidAmount: 1845}, 2450.75]);
});

test.each(['helena', 'tomas'])('the history of %s adds up to the balance', async (user) => {
  const token = await market.tokenOf(user);
  const {History, TotalBalance} = (await get('payments/getcashaccounthistory/0/2000-1-1/2100-1-1/1/999', token)).Data;
  let cents = 0;
  // The running sum starts at zero, so the list is turned round to begin with the oldest entry.
  // Adding whole cents avoids floating-point drift.
  for (const {TransactionCategory, Amount, Balance} of History.reverse()) {
    cents += Math.round(Amount * 100) * (TransactionCategory ? 1 : -1);
    expect(Balance).toBe(cents / 100);
  }
  expect(TotalBalance).toBe(cents / 100);
});
