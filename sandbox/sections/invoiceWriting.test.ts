/*
 * Takes one milestone through billing on a marketplace opened for these tests: a draft is created,
 * sent with a sum and read by the employer. The steps share that state, so their order matters:
 * the refused calls have to come before the successful send.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeAll(async () => {
  market = await openMarketplace();
});
afterAll(() => market.close());

const milestoneId = 6002192;

test("a milestone gets one invoice, which only its freelancer sends, and only with the lines' sum", async () => {
  const [helena, tomas, jack] = [
    await market.tokenOf('helena'),
    await market.tokenOf('tomas'),
    await market.tokenOf('jack'),
  ];
  const create = (token: string) => market.call(`POST workroom/status/CreateMilestoneInvoice/${milestoneId}`, {token});
  async function invoiceId() {
    const {body} = await market.call('GET invoice/getreviewinvoicesummary/50009/1/20', {token: tomas});
    return body.MilestoneBasedInvoices.find((row: {MilestoneID: number}) => row.MilestoneID === milestoneId).InvoiceID;
  }
  expect((await create(jack)).status).toBe(400);
  await create(tomas);
  const id = await invoiceId();
  await create(tomas);
  expect(await invoiceId()).toBe(id);

  const read = () => market.call(`GET Payment/invoices/${id}/GetInvoiceDetails`, {token: helena});
  // The route lets these fields be null but not absent, so a body without one of them would be
  // refused.
  const nothing = {
    AttachmentGroupId: null,
    DeletedFileIds: null,
    InvoiceItems: null,
    DeletedItemIds: null,
    FileIds: null,
  };
  const send = (InvoiceAmount: number) =>
    market.call(`PUT invoice/milestone/${id}`, {
      token: tomas,
      body: {...nothing, InvoiceAmount, Discount: 100, Notes: '', CategoryId: 200, DeletedTaskIds: []},
    });
  expect((await send(1800)).status).toBe(400);
  // The refused send left a draft, which helena cannot read yet.
  expect((await read()).status).toBe(400);
  expect((await send(1700)).status).toBe(200);
  // 1800 less 100 is 1700, and the 2.5 percent job fee adds 42.50.
  expect((await read()).body.TotalAmount).toBe(1742.5);

  // The invoice is no longer a draft, so the employer cannot bill this milestone again.
  const again = {token: helena, body: {AttachmentGroupId: null, Notes: ''}};
  expect((await market.call(`POST invoice/milestone/${milestoneId}/withdata`, again)).status).toBe(400);
});
