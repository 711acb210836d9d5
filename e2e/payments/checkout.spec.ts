import {front, pressText, shown} from '../locators';
import {frontRoute, openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {agreeAndPay, startAt} from './steps';

// Tomás's invoice 700002 comes to $1,898.51, and its work room holds $1,800.00. Jack's 700009 comes to $253.13.

const modes = (page: Page) => page.getByTestId('ViewPaymentModes');

test('two invoices are paid from Vaultra, cash and a card, and both sides agree to the cent', async ({
  page,
  browser,
  marketplace,
  testApi,
}) => {
  await testApi('POST account', {user: 'helena', cash: 100});
  await startAt(page, marketplace.employer, 'helena', 'PayInvoices', {invoiceIds: [700009, 700002]});
  await expect(page.getByTestId('TextBalance')).toHaveText('$251.64');
  await pressText(page, 'Continue');
  await expect(modes(page)).toContainText('Vaultra$1,800.00Cash Account$100.00Visa - 4821$251.64');
  await agreeAndPay(page);

  await expect(page.getByTestId('ViewItemSummary')).toHaveText([
    'Invoice ID: 700002$1,845.00',
    'Invoice ID: 700009$246.00',
  ]);
  await expect(page.getByTestId('TextHandlingFee')).toHaveText('$60.64');
  await expect(page.getByTestId('ViewVisa')).toHaveText('Visa - 4821$251.64');
  await front(page, 'ActionHeaderBack').click();
  await expect.poll(() => frontRoute(page)).toBe('Find Talent');
  await expect(page.getByTestId('ActionSDCashAcc')).toHaveText('$0.00');

  // The payment's entries share a batch, and each receipt opens in its own form.
  await openRoute(page, 'CashAccountHistory');
  await expect(page.getByTestId('ViewItem2')).toContainText('Released from Vaultra');
  await page.getByTestId('ViewItem1').click();
  await expect(page.getByTestId('TextTxnPMAmt')).toHaveText('$251.64');
  await expect(page.getByText('Transaction Id:')).toBeVisible();
  await front(page, 'ActionHeaderBack').click();
  await page.getByTestId('ViewItem0').click();
  await expect(page.getByTestId('TextHandlingFee')).toHaveText('$60.64');

  const tomas = await browser.newPage();
  await startAt(tomas, marketplace.freelancer, 'tomas', 'CashAccountHistory');
  await expect(tomas.getByTestId('TextCashAccBal')).toHaveText('$4,920.40');
  await expect(tomas.getByTestId('ActionAddFunds')).toBeHidden();
  await tomas.getByTestId('ViewItem0').getByText('$1,800.00').click();
  await expect.poll(() => frontRoute(tomas)).toBe('InvoiceDetails');
  await tomas.close();
});

test('a part of an invoice is paid from cash and by wire transfer', async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'helena', cash: 20});
  await startAt(page, marketplace.employer, 'helena', 'PayInvoices', {invoiceIds: [700009], partialAmount: '100'});
  await pressText(page, 'Add Funds Via Transfer');
  await pressText(page, 'Continue');
  await expect(modes(page)).toContainText('Cash Account$20.00Cashback Credit$2.49Add Funds Via Transfer$80.41');
  await agreeAndPay(page);

  await expect(page.getByTestId('ViewPartialyPaid')).toContainText('your transfer of $82.90');
  await page.getByText('Payment of $20.00 received.').click();
  await expect(page.getByTestId('ViewCashAcc')).toHaveText('Cash Account$20.00');
});

test('the chosen card is removed while the checkout is open', async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'helena', cash: 0});
  await startAt(page, marketplace.employer, 'helena', 'PayInvoices', {invoiceIds: [700009]});
  await shown(page, 'Show all payment methods').dblclick();
  await expect(page.getByRole('radio', {checked: true})).toContainText('Visa - 4821');
  await pressText(page, 'Master Card - 0593');
  await pressText(page, 'Add New Payment Method');
  await page.getByLabel('Options of Master Card - 0593').click();
  await pressText(page, 'Remove');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await front(page, 'ActionHeaderBack').click();

  await expect(page.getByRole('radio', {checked: true})).toContainText('Visa - 4821');
  await expect(page.getByText('Master Card - 0593')).toBeHidden();
});

test('the alert about a negative balance leads to funding, which ends it', async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'helena', cash: -40});
  await startSignedIn(page, marketplace.employer, 'helena');
  await page.goto('/');
  await page.getByRole('link', {name: 'fund your cash account'}).click();
  await expect(page.getByTestId('ActionAlerts')).toContainText('1');
  await page.getByTestId('InputAmt').fill('40');
  await agreeAndPay(page);

  await expect(page.getByText('Funds added to Cash Account')).toBeVisible();
  await expect(page.getByTestId('ActionAlerts')).not.toContainText('1');
});

test('a payment whose answer is lost is booked once, and the history shows it', async ({
  page,
  marketplace,
  testApi,
}) => {
  await startAt(page, marketplace.employer, 'helena', 'CashAccountHistory');
  await expect(page.getByTestId('TextCashAccBal')).toHaveText('$2,450.75');
  await pressText(page, 'Add Funds');
  await page.getByTestId('InputAmt').fill('65.5');
  await testApi('POST fail', {method: 'PUT', path: 'payment/processpayment', loseAnswer: true});
  await agreeAndPay(page);

  await expect(page.getByText('The payment may have gone through.')).toBeVisible();
  await front(page, 'ActionHeaderBack').click();
  await expect(page.getByTestId('TextCashAccBal')).toHaveText('$2,516.25');
});

test("Vaultra is funded from a work room's link, never with its own money", async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'helena', cash: 120});
  await startAt(page, marketplace.employer, 'helena', 'Manage');
  await openRoute(page, 'WorkRoom', {
    workRoomURl: `${marketplace.employer}/site/workroom/50009`,
    projectTitle: 'Logo',
    JobId: 50009,
  });
  const link = page.frameLocator('iframe').getByText('Set money aside for this job');
  await expect(link).toBeVisible();
  // The loading overlay would swallow the click.
  await expect(page.getByTestId('ViewLoader').locator('visible=true')).toHaveCount(0);
  await link.click();
  await expect(shown(page, '$120.00 available')).toBeVisible();
  await expect(page.getByTestId('CheckVaultra')).toBeHidden();
  await agreeAndPay(page);

  await expect(page.getByText('Funds added to Vaultra')).toBeVisible();
  await page.keyboard.press('Escape');
  await front(page, 'ActionHeaderBack').click();
  await expect(page.getByText('$2,300.00')).toBeVisible();
});

test('the history keeps its filter until "Apply", pages to its end, and is exported', async ({
  page,
  marketplace,
  testApi,
}) => {
  await startAt(page, marketplace.employer, 'helena', 'CashAccountHistory');
  await expect(page.getByTestId('ViewItem0')).toBeVisible();
  await page.getByTestId('ActionHeaderFilters').click();
  await pressText(page, 'On Hold');
  await page.getByTestId('ActionBSCross').click();
  await expect(async () => {
    await page.getByTestId('ListCashAcc').evaluate((list) => (list.scrollTop = list.scrollHeight));
    await expect(page.getByTestId('ViewItem45')).toBeAttached({timeout: 500});
  }).toPass();

  await page.getByTestId('ActionHeaderFilters').click();
  await pressText(page, 'On Hold');
  await pressText(page, 'Apply Filters');
  await expect(page.getByTestId(/^ViewItem\d/)).toHaveCount(2);
  const download = page.waitForEvent('download');
  await page.getByTestId('ActionHeaderDownload').click();
  await pressText(page, 'Download as CSV');
  expect((await download).suggestedFilename()).toMatch(/^CashAccount[\d-]+-To-[\d-]+\.csv$/);
});
