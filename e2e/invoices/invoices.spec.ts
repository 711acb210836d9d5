import {readFile} from 'node:fs/promises';
import {front, pressText, shown} from '../locators';
import {agreeAndPay} from '../payments/steps';
import {openRoute} from '../routes';
import {expect} from '../test';
import {choose, findInvoice, openInvoice, row, test} from './steps';

test('a rejected invoice can be sent again or deleted, and is then gone for both', async ({helena, tomas}) => {
  await openInvoice(helena, 700101);
  await choose(helena, 'ActionInvoiceMore', 'Reject Invoice');
  // The notification is shown for a few seconds only.
  const tapped = tomas.getByRole('button', {name: 'Invoice rejected'}).click();
  await helena.getByTestId('ActionConfirmReject').click();
  await tapped;
  await expect(row(helena, 700101)).toContainText('Rejected by employer');
  await expect(tomas.getByTestId('ViewInvoiceAmount')).toContainText('Rejected by employer');
  await front(tomas, 'ActionHeaderBack').click();
  await expect(row(tomas, 700101)).toContainText('Rejected by employer');

  await openInvoice(tomas, 700101);
  await expect(tomas.getByText('Resend Invoice')).toBeVisible();
  await tomas.getByTestId('ActionDeleteInvoice').click();
  await tomas.getByText('Confirm', {exact: true}).click();
  await expect(tomas.getByTestId('ErrorNoInvoices')).toBeVisible();

  await row(helena, 700101).click();
  await expect(helena.getByText('Invoice not found')).toBeVisible();
  await findInvoice(helena, 700101);
  await expect(helena.getByTestId('ErrorNoInvoices')).toBeVisible();
});

test('selected invoices go to the checkout in the order of ticking, and come back paid', async ({helena}) => {
  async function paySelected() {
    const request = helena.waitForRequest(/getencryptdata/);
    await helena.getByTestId('ActionPaySelected').click();
    await expect(shown(helena, 'Continue')).toBeVisible();
    return new URL((await request).url()).searchParams.get('inputValue');
  }
  await expect(row(helena, 700002)).toBeVisible();
  await choose(helena, 'ActionInvoicesMore', 'Pay Multiple Invoices');
  await expect(helena.getByTestId('TabPayments')).toBeHidden();
  for (const id of [700101, 700009, 700002, 700009]) await row(helena, id).click();
  expect(await paySelected()).toBe('700101,700002');

  await helena.goBack();
  await row(helena, 700101).click();
  expect(await paySelected()).toBe('700002');
  await pressText(helena, 'Continue');
  await agreeAndPay(helena);
  await expect(helena.getByTestId('ViewItemSummary')).toBeVisible();

  await helena.getByTestId('ActionLeaveFeedback').click();
  await helena.getByTestId('ActionSubmitFeedback').click();
  await expect(helena.getByText('Feedback given')).toBeVisible();
  await front(helena, 'ActionHeaderBack').click();
  await expect(row(helena, 700002)).toContainText('Paid');
  await expect(row(helena, 700002).getByTestId('IconThumbUp')).toBeVisible();
  await expect(helena.getByTestId('TabPayments')).toBeVisible();
});

test('a partial payment closes the invoice and carries the rest forward', async ({helena}) => {
  await openInvoice(helena, 700104);
  await choose(helena, 'ActionInvoiceMore', 'Make Partial Payment');
  await helena.getByTestId('InputPartialAmount').fill('100');
  await helena.getByTestId('ActionMakePayment').click();
  await pressText(helena, 'Continue');
  await agreeAndPay(helena);
  await expect(helena.getByTestId('ViewItemSummary')).toBeVisible();
  await front(helena, 'ActionHeaderBack').click();
  await expect(helena.getByTestId('ViewInvoiceAmount')).toContainText('Paid $102.90');
});

test("a work room leads to its job's invoices, and an invoice to its own thread", async ({helena}) => {
  await helena.getByTestId('TabManage').click();
  await helena.getByText('Website for our new showroom').click();
  const link = helena.frameLocator('iframe').getByText('All invoices of this job');
  await expect(link).toBeVisible();
  // The loading overlay would swallow the click.
  await expect(helena.getByTestId('ViewLoader').locator('visible=true')).toHaveCount(0);
  await link.click();
  await expect(helena.getByTestId(/^ViewInvoice\d/)).toHaveText([/700004/, /700003/]);

  await openRoute(helena, 'MessageThread', {JobId: 50009, SenderId: 2001, JobTitle: 'New look', conversionType: 2});
  await expect(helena.getByTestId('ViewMessage').first()).toBeAttached();
  await openRoute(helena, 'InvoiceDetails', {invoiceId: 700004});
  await helena.getByLabel('Message Lena Fischer').click();
  await expect(front(helena, 'ListThread')).toContainText('the test site is online');
  await expect(front(helena, 'ListThread')).not.toContainText('napkin');
});

test('a refund whose answer is lost shows on the invoice, once', async ({tomas, testApi}) => {
  async function refund(amount: string) {
    await tomas.getByTestId('ActionOpenRefund').click();
    await tomas.getByTestId('InputRefundAmount').fill(amount);
    await tomas.getByTestId('ActionIssueRefund').click();
    await tomas.getByTestId('ActionConfirmRefund').click();
  }
  await openInvoice(tomas, 700001);
  await testApi('POST fail', {method: 'PUT', path: 'invoice/700001/issueinvoicerefund', loseAnswer: true});
  await refund('45');
  await expect(tomas.getByTestId('ViewInvoiceAmount')).toContainText('Refunded $45.00');

  await tomas.getByTestId('ActionSnackBar').click();
  await refund('1800');
  await expect(tomas.getByTestId('ViewInvoiceAmount')).toContainText('Refunded $1,845.00');
  await expect(tomas.getByTestId('ActionOpenRefund')).toBeHidden();
});

test('only the file that is shown when a purchase order is saved reaches its invoices', async ({helena}) => {
  async function addFile(name: string) {
    const chooser = helena.waitForEvent('filechooser');
    await helena.getByTestId('ActionAddFile').click();
    await (await chooser).setFiles({name, mimeType: 'text/plain', buffer: Buffer.from('Order')});
    await expect(helena.getByText(name)).toBeVisible();
  }
  async function saveAndReopen(invoiceId: number) {
    await helena.getByTestId('ActionSavePurchaseOrder').click();
    await expect(helena.getByRole('dialog')).toHaveCount(0);
    await openRoute(helena, 'InvoiceDetails', {invoiceId});
    await helena.getByTestId('ActionPurchaseOrder').click();
  }
  await openInvoice(helena, 700101);
  await helena.getByTestId('ActionInvoiceDetails').click();
  await helena.getByTestId('ActionPurchaseOrder').click();
  await helena.getByTestId('ActionRemoveFile').click();
  await addFile('wrong.txt');
  await helena.getByTestId('ActionRemoveFile').click();
  await saveAndReopen(700102);

  await addFile('right.txt');
  await saveAndReopen(700101);
  await expect(helena.getByText('right.txt')).toBeVisible();

  await helena.getByText('Remove PO').click();
  await helena.getByTestId('ActionConfirmYes').click();
  await expect(helena.getByText('Add PO#')).toBeVisible();
});

test('both sides leave feedback on a paid invoice, and each archives it alone', async ({helena, tomas}) => {
  for (const page of [helena, tomas]) {
    await openInvoice(page, 700103);
    await page.getByTestId('ActionLeaveFeedback').click();
    await page.getByTestId('InputFeedback').fill('A "pleasure"');
    await page.getByTestId('ActionSubmitFeedback').click();
    await page.getByTestId('ActionFeedbackGiven').click();
    await expect(page.getByText('A "pleasure"')).toBeVisible();
    await page.getByText('Close', {exact: true}).click();
    await front(page, 'ActionHeaderBack').click();
    await expect(row(page, 700103).getByTestId('IconThumbUp')).toBeVisible();
  }

  await row(tomas, 700103).click();
  await choose(tomas, 'ActionInvoiceMore', 'Archive');
  await tomas.getByText('Archive (1)').click();
  await row(tomas, 700103).click();
  await choose(tomas, 'ActionInvoiceMore', 'Unarchive');
  await expect(tomas.getByText('Archive (0)')).toBeVisible();
});

test('a notification opens its invoice while another still loads; it can be extended and downloaded', async ({
  helena,
  testApi,
}) => {
  await testApi('POST fail', {method: 'GET', path: 'Payment/invoices/700002', drop: true});
  await row(helena, 700002).click();
  const data = {Route: 'InvoiceReceived', title: 'New invoice', body: 'From Tomás', InvoiceId: '700102'};
  await testApi('POST push', {user: 'helena', data});
  await helena.getByRole('button', {name: 'New invoice'}).click();
  await expect(front(helena, 'ViewInvoiceAmount')).toContainText('$1,379.58');

  await helena.getByTestId('ActionInvoiceAutoPay').click();
  await helena.getByTestId('ActionExtendAutoPay').click();
  await expect(helena.getByText('AutoPay Date Extended')).toBeVisible();

  const started = helena.waitForEvent('download');
  await choose(helena, 'ActionInvoiceMore', 'Download Invoice');
  const download = await started;
  expect(download.suggestedFilename()).toBe('Ruvo Invoice 700102.pdf');
  expect(await readFile(await download.path(), 'latin1')).toContain('Total: $1340.70');
});
