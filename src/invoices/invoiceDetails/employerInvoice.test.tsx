import {fireEvent as user, screen} from '@testing-library/react-native';
import {getDocumentAsync} from 'expo-document-picker';
import {fireEvent, registerEvent} from '@/foundation/platform/appEvents';
import {goBack, navigate, navigationRef, push} from '@/foundation/platform/navigation';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {invoiceRecord, paid} from '@/testing/invoices';
import {press, settle, showScreen, type} from '@/testing/showScreen';

jest.mock('expo-document-picker', () => ({getDocumentAsync: jest.fn()}));
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const details = (id: number) => `GET Payment/invoices/${id}/GetInvoiceDetails`;
const open = ok(invoiceRecord());
const other = ok(invoiceRecord({InvoiceID: 8, ProjectTitle: 'Menu'}));
const tap = (testID: string) => settle(() => user.press(screen.getByTestId(testID)));
const showInvoice = () => showScreen('InvoiceDetails', {invoiceId: 7});
const currentRoute = () => navigationRef.getCurrentRoute()?.name;

describe('loading', () => {
  test('an unknown invoice says so and leaves', async () => {
    fakeServer({[details(7)]: {status: 204, body: undefined}});
    await showInvoice();
    expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Invoice not found');
    expect(currentRoute()).not.toBe('InvoiceDetails');
  });

  test('a late answer for the previous invoice is ignored', async () => {
    const slow = later();
    fakeServer({[details(7)]: slow.promise, [details(8)]: other});
    await showInvoice();
    await settle(() => fireEvent('UpdateInvoiceDetails', undefined, 8));
    await settle(() => slow.answer(open));
    expect(screen.getByText('Invoice ID: 8')).toBeVisible();
    expect(screen.getByText('Menu')).toBeVisible();
  });

  test('after a payment no copy of the screen offers to pay again, even if its reload fails', async () => {
    fakeServer({[details(7)]: [open, open, lost, ok(invoiceRecord(paid))]});
    await showInvoice();
    await settle(() => push('InvoiceDetails', {invoiceId: '7'}));
    await settle(() => fireEvent('InvoicePayment'));
    expect(screen.queryByText('Pay Invoice', {includeHiddenElements: true})).toBeNull();
    expect(screen.getByText('Invoice Paid on Mar 08, 2024')).toBeVisible();
    await settle(goBack);
    expect(screen.getByTestId('ViewLoadFailed')).toBeVisible();
  });
});

test('a partial payment is limited to what is still owed, to the cent', async () => {
  const rest = {SubTotalAmount: 150.3, DiscountAmount: 20.1, PreviousPaidAmount: 30};
  const {requests} = fakeServer({[details(7)]: ok(invoiceRecord(rest)), 'GET payment/getencryptdata': later().promise});
  await showInvoice();
  await tap('ActionInvoiceMore');
  await press('Make Partial Payment');
  for (const [amount, message] of [
    ['.', 'The amount must be at least $1'],
    ['0.99', 'The amount must be at least $1'],
    ['100.21', 'Amount is greater than invoice amount'],
  ]) {
    await type('Amount in dollars', amount);
    await press('Make Payment');
    expect(screen.getByText(message)).toBeVisible();
  }
  await type('Amount in dollars', '100.20');
  await press('Make Payment');
  await settle();
  expect(requests.at(-1)?.route).toMatch(/inputValue=7@100\.20$/);
});

test('a refused action says why and stays; the next try leaves', async () => {
  fakeServer({
    [details(7)]: ok(invoiceRecord({AgreementType: 0, CreatedBy: 1})),
    'PUT invoice/7/markinvoiceasempdeleted': [refused('A payment is under way'), ok()],
  });
  await showInvoice();
  for (const [message, hasLeft] of [
    ['A payment is under way', false],
    ['Invoice deleted!', true],
  ] as const) {
    await tap('ActionInvoiceMore');
    await press('Delete Invoice');
    expect(screen.getByTestId('TextSnackBar')).toHaveTextContent(message);
    expect(currentRoute() !== 'InvoiceDetails').toBe(hasLeft);
  }
});

test('a rejection whose answer was lost shows here and in the list', async () => {
  const reloadList = jest.fn();
  registerEvent('LoadInvoices', 'test', reloadList);
  fakeServer({
    [details(7)]: [open, ok(invoiceRecord({IsDeleted: true, DeletedBy: 1}))],
    'PUT employer/invoice/7/markinvoiceasrejected': lost,
  });
  await showInvoice();
  await tap('ActionInvoiceMore');
  await press('Reject Invoice');
  await tap('ActionConfirmReject');
  expect(screen.getByText('Rejected')).toBeVisible();
  expect(screen.queryByText('Pay Invoice')).toBeNull();
  expect(reloadList).toHaveBeenCalledTimes(1);
});

describe('the purchase order', () => {
  const create = 'POST employer/purchaseorder/create/';
  const update = 'PUT employer/purchaseorder/updatepurchaseordernumber/9';
  const deleteFile = 'POST files/deletefile';
  const uploads = {
    'GET files/getgroupid': [ok({Data: 40}), ok({Data: 41})],
    'POST files/group': ok({Data: {FileID: 70, FileURL: 'https://files/a.pdf', FileName: 'a.pdf'}}),
  };

  async function openSheet() {
    await showInvoice();
    await press('Details');
    await tap('ActionPurchaseOrder');
  }
  function addFile() {
    const assets = [{uri: 'file:///order.pdf', name: 'order.pdf', lastModified: 0, size: 100}];
    jest.mocked(getDocumentAsync).mockResolvedValueOnce({canceled: false, assets});
    return press('Add File');
  }
  async function save() {
    await type('Purchase Order Number', 'PO-1');
    await press('Save');
  }
  const bodies = (requests: {route: string; body: unknown}[], route: string) =>
    requests.filter((request) => request.route === route).map(({body}) => body);

  test('replacing the stored file names it and the new group, and keeps the upload', async () => {
    const POAttachments = [{FileID: 60, FileName: 'old.pdf', FileURL: 'https://files/old.pdf'}];
    const invoice = invoiceRecord({PurchaseOrderId: 9, PurchaseOrderNumber: 'PO-0', POAttachments});
    const {requests} = fakeServer({[details(7)]: ok(invoice), ...uploads, [update]: ok()});
    await openSheet();
    await tap('ActionRemoveFile');
    await addFile();
    expect(screen.getByText('order.pdf')).toBeVisible();
    await save();
    expect(bodies(requests, update)).toEqual([
      {deletedFileIds: [60], attachmentGroupId: 40, purchaseOrderNumber: 'PO-1'},
    ]);
    expect(requests.at(-1)?.route).toBe(details(7));
  });

  test.each([
    {when: 'it was deleted', deletion: ok(), invoiceId: 7, attachmentGroupId: 40},
    {when: 'it could not be deleted', deletion: lost, invoiceId: 7, attachmentGroupId: 0},
    {when: 'another invoice is shown', deletion: ok(), invoiceId: 8, attachmentGroupId: 0},
  ])('after a file was left behind and $when, a save names group $attachmentGroupId', async (expected) => {
    const {deletion, invoiceId, attachmentGroupId} = expected;
    const routes = {[details(7)]: open, [details(8)]: other, ...uploads, [deleteFile]: deletion, [create]: ok()};
    const {requests} = fakeServer(routes);
    await openSheet();
    await addFile();
    await press('Cancel');
    await settle();
    expect(bodies(requests, deleteFile)).toEqual([70]);

    await settle(() => navigate('InvoiceDetails', {invoiceId}));
    await tap('ActionPurchaseOrder');
    await save();
    expect(bodies(requests, create)).toEqual([
      {purchaseOrderNumber: 'PO-1', jobId: 51, freelancerId: 2001, invoiceId, attachmentGroupId, isPrimary: false},
    ]);
  });

  test.each([
    {answer: refused('This number is taken'), message: 'This number is taken', deleted: [70]},
    {answer: lost, message: /^No answer/, deleted: []},
  ])(
    'a save that failed with $message keeps the sheet; giving up deletes $deleted',
    async ({answer, message, deleted}) => {
      const {requests} = fakeServer({[details(7)]: open, ...uploads, [deleteFile]: ok(), [create]: answer});
      await openSheet();
      await addFile();
      await save();
      expect(screen.getByText(message)).toBeVisible();
      expect(screen.getByDisplayValue('PO-1')).toBeVisible();
      await press('Cancel');
      await settle();
      expect(bodies(requests, deleteFile)).toEqual(deleted);
    },
  );
});
