/*
 * Checks the invoice list and details, and the actions on invoices: refusals, refunds, purchase
 * orders and recurring billing. The tests share one marketplace with prepared invoices, and what
 * one test changes stays for those after it. Most calls go through `as`, which signs in a user by
 * name, and `details`, which reads an invoice as that user sees it.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeAll(async () => {
  market = await openMarketplace();
});
afterAll(() => market.close());

type Row = Record<string, any>;

test('both sides see the same invoices, and their amounts add up', async () => {
  const [helena, tomas] = [await market.tokenOf('helena'), await market.tokenOf('tomas')];
  const list = async (token: string, query = ''): Promise<Row[]> =>
    (await market.call(`GET invoices/filter/?pageNumber=1&pageSize=20${query}`, {token})).body.Data.Invoices;
  const shared = (await list(helena, '&searchTerm=tomas')).map(({InvoiceId}) => InvoiceId);
  // Without this check, an empty `shared` would let the next expectation pass for nothing.
  expect(shared.length).toBeGreaterThan(3);
  expect((await list(tomas)).map(({InvoiceId}) => InvoiceId)).toEqual(expect.arrayContaining(shared));

  for (const {InvoiceId, InvoiceTotal} of await list(helena)) {
    const {body: invoice} = await market.call(`GET Payment/invoices/${InvoiceId}/GetInvoiceDetails`, {token: helena});
    // The details report the agreed amount apart from `InvoiceItems`, and hourly work per team
    // member. The lines have to be gathered from all three places, with 0 where there is no agreed
    // amount.
    const lines = [
      invoice.MilestoneAmount ?? invoice.RecurringAmount ?? 0,
      ...invoice.InvoiceItems.map(({Amount}: Row) => Amount),
      ...invoice.TimeTrackedInfo.map(({TotalAmount}: Row) => TotalAmount),
    ];
    // The sum starts from the job fee because the subtotal includes it. Line amounts are not
    // rounded, hence the comparison to two decimals.
    expect(lines.reduce((sum, amount) => sum + amount, invoice.EMPProjectFeeEst)).toBeCloseTo(
      invoice.SubTotalAmount,
      2,
    );
    expect(invoice.SubTotalAmount - invoice.DiscountAmount - invoice.PreviousPaidAmount).toBeCloseTo(InvoiceTotal, 2);
    expect(invoice.TotalAmount).toBe(InvoiceTotal);
  }

  const [first] = shared;
  const ask = async (user: string, id: number) =>
    (await market.call(`GET Payment/invoices/${id}/GetInvoiceDetails`, {token: await market.tokenOf(user)})).status;
  // A party to the invoice gets 200, a stranger 400, and an id that does not exist 204.
  expect([await ask('tomas', first), await ask('aiko', first), await ask('tomas', 1)]).toEqual([200, 400, 204]);
});

test('invoices are found by the day on which they were paid', async () => {
  const token = await market.tokenOf('helena');
  // Writes a day as the filter expects it, such as "Mar 05, 2024". The time zone must be UTC
  // because the route reads the day in UTC; local time could name the day before or after.
  const day = (ago: number) =>
    new Date(Date.now() - ago * 86_400_000).toLocaleDateString('en-US', {
      month: 'short',
      day: '2-digit',
      year: 'numeric',
      timeZone: 'UTC',
    });
  // The same day at both ends is a valid range, since the filter counts `toDate` in full.
  const query = new URLSearchParams({pageNumber: '1', pageSize: '20', fromDate: day(21), toDate: day(21)});
  const {Invoices} = (await market.call(`GET invoices/filter/?${query}`, {token})).body.Data;
  expect(Invoices.map(({JobTitle}: Row) => JobTitle)).toContain('New look for Brandt Interiors');
  // One distinct UTC day among the results shows that no payment from a neighbouring day slipped
  // in.
  expect(new Set(Invoices.map(({DatePaid}: Row) => new Date(DatePaid).toISOString().slice(0, 10))).size).toBe(1);
});

const as = async (user: string, request: string, body?: unknown) =>
  market.call(request, {token: await market.tokenOf(user), body});
const details = async (user: string, id: number): Promise<Row> =>
  (await as(user, `GET Payment/invoices/${id}/GetInvoiceDetails`)).body;

// The third column only completes the test's title; the callback takes the user and the request.
// Each row breaks a different rule or meets it in another state, and all must end in 400.
test.each([
  ['helena', 'PUT invoice/700101/markinvoiceasarchived', 'it is open'],
  ['helena', 'PUT employer/invoice/700001/markinvoiceasrejected', 'it is paid'],
  ['helena', 'PUT employer/invoice/700104/markinvoiceasrejected', 'it carries a balance forward'],
  ['marcus', 'PUT employer/invoice/700101/markinvoiceasrejected', "it is somebody else's"],
  ['helena', 'PUT invoice/700101/markinvoiceasempdeleted', 'the freelancer created it'],
  ['tomas', 'PUT invoice/700001/markinvoiceasprodeleted', 'it is paid'],
  ['helena', 'PUT invoice/700105/autopay/extend', 'it was just extended'],
  ['helena', 'PUT invoice/700107/autopay/extend', 'the date is locked'],
  ['tomas', 'PUT invoice/700101/issueinvoicerefund/1/', 'nothing was paid'],
  ['tomas', 'PUT invoice/700109/issueinvoicerefund/410.01/', 'that much is not left'],
])('%s: %s is refused, because %s', async (user, request) => {
  expect((await as(user, request)).status).toBe(400);
});

test('a refund moves money between both cash accounts, until nothing is left', async () => {
  // Tomas comes first and Helena second; the expected differences below rely on this order.
  const balances = () =>
    Promise.all(
      ['tomas', 'helena'].map(
        async (user) => (await as(user, 'GET payments/getcashaccountbalance')).body.Data.CashAccountBalance,
      ),
    );
  const before = await balances();
  // 1845 is the 1800 for the work plus a project fee of 45. Only the 1800 would come out of the
  // freelancer's cash account.
  expect((await as('tomas', 'GET invoice/700001/getinvoicerefunddetails')).body).toEqual({
    MaxAvailableAmount: 1845,
    MaxAmountFromCashAccount: 1800,
    projectFeeAmount: 45,
  });
  await as('tomas', 'PUT invoice/700001/issueinvoicerefund/102.5/');
  expect(await details('tomas', 700001)).toMatchObject({RefundAmount: 102.5, IsRefundAvailable: true});
  // This is exactly the rest: 1845 less the 102.50 already refunded. Afterwards no further refund
  // is available.
  await as('tomas', 'PUT invoice/700001/issueinvoicerefund/1742.50/');
  expect(await details('tomas', 700001)).toMatchObject({RefundAmount: 1845, IsRefundAvailable: false});
  // Tomas pays 1800 while Helena gets 1845; the difference is the fee of 45. `toFixed` hides
  // binary rounding in the subtraction.
  expect((await balances()).map((balance, i) => (balance - before[i]).toFixed(2))).toEqual(['-1800.00', '1845.00']);
});

test('a purchase order is shared by the invoices that carry its number', async () => {
  const order = {purchaseOrderNumber: 'BI-2041', attachmentGroupId: 0, isPrimary: false};
  const where = {jobId: 50009, freelancerId: 2001, invoiceId: 700002};
  await as('helena', 'POST employer/purchaseorder/create/', {...order, ...where});
  // Naming a number that is already in use attaches the existing order, so its file shows up on
  // this invoice too.
  expect(await details('tomas', 700002)).toMatchObject({PurchaseOrderId: 710001, POAttachments: [{FileID: 96201}]});

  // Taken off before the order changes, so that 700101 can show below that it no longer follows
  // the order, while 700102 does.
  await as('helena', 'PUT employer/purchaseorder/removeinvoicepurchaseorder/700101');
  const change = {deletedFileIds: [96201], purchaseOrderNumber: 'BI-2042'};
  await as('helena', 'PUT employer/purchaseorder/updatepurchaseordernumber/710001', change);
  expect(await details('helena', 700102)).toMatchObject({PurchaseOrderNumber: 'BI-2042', POAttachments: []});
  expect(await details('helena', 700101)).toMatchObject({PurchaseOrderNumber: ''});
});

test('the end of a billing period sends the recurring invoices', async () => {
  await market.call('POST __test/time', {body: {event: 'billing'}});
  // The push supplies the new invoice's id, which cannot be known beforehand.
  const [{data}] = (await market.call('GET __test/pushes?user=jack')).body;
  expect(data.Route).toBe('AutomaticInvoiceGenerated');
  expect(await details('helena', data.InvoiceId)).toMatchObject({AgreementType: 4, RecurringAmount: 240, Status: 0});
});
