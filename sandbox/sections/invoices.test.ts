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
  expect(shared.length).toBeGreaterThan(3);
  expect((await list(tomas)).map(({InvoiceId}) => InvoiceId)).toEqual(expect.arrayContaining(shared));

  for (const {InvoiceId, InvoiceTotal} of await list(helena)) {
    const {body: invoice} = await market.call(`GET Payment/invoices/${InvoiceId}/GetInvoiceDetails`, {token: helena});
    expect(invoice.TotalAmount).toBeCloseTo(invoice.SubTotalAmount - invoice.DiscountAmount, 2);
    expect(invoice.TotalAmount).toBe(InvoiceTotal);
    if (invoice.PaymentStatus) expect(invoice.PaidAmount).toBeCloseTo(invoice.TotalAmount, 2);
  }

  const [first] = shared;
  const ask = async (user: string, id: number) =>
    (await market.call(`GET Payment/invoices/${id}/GetInvoiceDetails`, {token: await market.tokenOf(user)})).status;
  expect([await ask('tomas', first), await ask('aiko', first), await ask('tomas', 1)]).toEqual([200, 400, 204]);
});

test('invoices are found by the day on which they were paid', async () => {
  const token = await market.tokenOf('helena');
  const day = (ago: number) =>
    new Date(Date.now() - ago * 86_400_000).toLocaleDateString('en-US', {
      month: 'short',
      day: '2-digit',
      year: 'numeric',
      timeZone: 'UTC',
    });
  const query = new URLSearchParams({pageNumber: '1', pageSize: '20', fromDate: day(21), toDate: day(21)});
  const {Invoices} = (await market.call(`GET invoices/filter/?${query}`, {token})).body.Data;
  expect(Invoices.map(({JobTitle}: Row) => JobTitle)).toContain('New look for Brandt Interiors');
  expect(new Set(Invoices.map(({DatePaid}: Row) => new Date(DatePaid).toISOString().slice(0, 10))).size).toBe(1);
});
