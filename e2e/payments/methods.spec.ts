import {front, pressText, shown} from '../locators';
import {expect, test, type Page} from '../test';
import {startAt} from './steps';

const methodCard = (page: Page, title: string) => page.getByTestId(/^ViewPayMethod\d/).filter({hasText: title});

async function chooseKind(page: Page, kind: string) {
  await pressText(page, 'Add Payment Method');
  await pressText(page, kind);
  await pressText(page, 'Continue');
}

test('a card is added and verified: once wrong, once offline, then right', async ({page, marketplace, testApi}) => {
  const number = '4242424242424242';
  const logs: string[] = [];
  page.on('console', (message) => logs.push(message.text()));
  await startAt(page, marketplace.employer, 'helena', 'ViewAllPayMethods');
  await chooseKind(page, 'Credit Card');
  await page.getByTestId('InputCardNo').last().fill(number);
  await page.getByTestId('InputExpDate').last().pressSequentially('1240');
  await page.getByTestId('InputCVV').last().fill('123');
  await expect(page.getByText('United States Dollar (USD)')).toBeVisible();
  await expect(page.getByText('Texas')).toBeVisible();
  await pressText(page, 'Continue');

  await methodCard(page, 'Visa - 4242').getByText('Verify Credit Card').click();
  const {charge} = await testApi<{charge: string}>('GET codes?for=helena');
  await front(page, 'InputAmt').fill('10.01');
  await pressText(page, 'Verify');
  await expect(page.getByText('1 Attempt Left')).toBeVisible();
  await front(page, 'InputAmt').fill(charge);
  await page.route('**/verifypaymethod', (route) => route.abort(), {times: 1});
  await pressText(page, 'Verify');
  await expect(front(page, 'ErrorBanner')).toContainText('Check your connection');
  await pressText(page, 'Verify');
  await expect(page.getByText('Credit Card is Verified')).toBeVisible();
  await page.getByTestId('ActionBSCross').click();
  await expect(methodCard(page, 'Visa - 4242').getByText('Expires Dec 31, 2040')).toBeVisible();

  const stored = await page.evaluate(() => [{...localStorage}, {...sessionStorage}]);
  const traces = JSON.stringify([await testApi('GET requests'), logs, stored]);
  expect(traces).not.toContain(number);
  expect(traces).not.toContain(Buffer.from(number).toString('base64').slice(0, 20));
});

test('a freelancer replaces his bank account and names its two deposits', async ({page, marketplace, testApi}) => {
  await startAt(page, marketplace.freelancer, 'tomas', 'ViewAllPayMethods');
  await chooseKind(page, 'Bank Account (US Only)');
  await pressText(page, 'Replace');
  await front(page, 'InputAccountName').fill('Tomás Rivera');
  await front(page, 'InputRoutingNo').fill('026');
  await pressText(page, 'Meridian Global Accounts');
  await front(page, 'InputAccountNo').fill('000123456789');
  await front(page, 'InputConAccountNo').fill('000123456789');
  await front(page, 'InputPhone').fill('5125551001');
  const chooser = page.waitForEvent('filechooser');
  await pressText(page, 'Upload');
  await pressText(page, 'Select Pdf');
  await (await chooser).setFiles('sandbox/pictures/files/price-list.pdf');
  await expect(page.getByText('price-list.pdf')).toBeVisible();
  await page.getByTestId('ActionAdd').click();

  await expect(methodCard(page, 'Meridian Global Accounts - 6789')).toContainText('Processing');
  await expect(methodCard(page, 'Harbor Virtual Bank')).toBeHidden();
  await testApi('POST card', {user: 'tomas', state: 'pending'});
  await startAt(page, marketplace.freelancer, 'tomas', 'ViewAllPayMethods');
  await pressText(page, 'Verify Account');
  const {deposits} = await testApi<{deposits: string[]}>('GET codes?for=tomas');
  await page.getByLabel('Deposit 1').fill(deposits[0]);
  await page.getByLabel('Deposit 2').fill(deposits[1]);
  await pressText(page, 'Verify');
  await expect(page.getByText('Bank Account is Verified')).toBeVisible();
});

test('PayPal is cancelled on its page, then agreed to', async ({page, marketplace}) => {
  async function answerPayPal(choice: string) {
    await chooseKind(page, 'PayPal Account');
    await front(page, 'InputAccHolder').fill('Helena Brandt');
    await front(page, 'InputPhone').fill('5125551001');
    await page.getByTestId('ActionContinue').click();
    const link = page.frameLocator('iframe').getByRole('link', {name: choice});
    await expect(link).toBeVisible();
    await expect(page.getByTestId('ViewLoader').locator('visible=true')).toHaveCount(0);
    await link.click();
  }
  await startAt(page, marketplace.employer, 'helena', 'ViewAllPayMethods');
  await answerPayPal('Cancel');
  await expect(page.getByText('The PayPal agreement was cancelled.')).toBeVisible();
  await pressText(page, 'OK');
  await answerPayPal('Agree');
  await expect(methodCard(page, 'Paypal')).toContainText('helena@ruvo.test');
});

test('an employer without a method disables a pending AutoFund request', async ({page, marketplace, testApi}) => {
  // His alert and announcement would open a sheet over the screen.
  await testApi('POST account', {user: 'marcus', announcement: ''});
  await testApi('POST fail', {method: 'GET', path: 'accounts/getalerts', status: 200, body: [], times: 2});
  await startAt(page, marketplace.employer, 'marcus', 'ViewAllPayMethods');
  await page.getByTestId('ActionPayMethodMore0').click();
  await pressText(page, 'Remove');
  await expect(page.getByTestId('ViewNoPayMethods')).toBeVisible();

  await startAt(page, marketplace.employer, 'marcus', 'ViewAllPayMethods');
  await expect(page.getByTestId('TextPendingFundsAmt')).toHaveText('$320.00');
  await pressText(page, 'Manage AutoFund');
  await page.getByRole('checkbox').click();
  await pressText(page, 'Disable AutoFund');
  await expect(shown(page, 'Manage AutoFund')).toBeHidden();
});
