import {front, press} from '../locators';
import {fillLogIn, logIn, signIn} from '../signIn/steps';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {startAt} from './steps';

/** A browser learns that its session has ended with its next request. */
async function expectSignedOut(page: Page) {
  await page.reload();
  await expect(page.getByText('Session expired')).toBeVisible();
  await expect(page.getByTestId('ActionLogin')).toBeVisible();
}

test('a new password signs both browsers out, and the old one is refused', async ({page, browser, marketplace}) => {
  const other = await browser.newPage();
  await startSignedIn(other, marketplace.freelancer, 'tomas');
  await other.goto(marketplace.freelancer);

  await startAt(page, marketplace.freelancer, 'tomas', 'Username & Password');
  await press(page, 'Edit Password');
  await page.getByLabel('Enter Current Password').fill('Ruvo#2026');
  await page.getByLabel('Set New Password').fill('Porto#2027');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('ActionLogin')).toBeVisible();
  await expect(page.getByText('Password updated successfully')).toBeVisible();
  await expectSignedOut(other);
  await other.close();

  await logIn(page, 'tomas');
  await expect(page.getByText(/incorrect/i)).toBeVisible();
  await fillLogIn(page, 'tomas', 'Porto#2027');
  await expect(page.getByLabel('In what city were you born?')).toBeVisible();
});

test('of 45 devices and another browser three are logged out; the rest stays listed', async ({
  page,
  browser,
  marketplace,
}) => {
  const other = await browser.newPage();
  await other.goto(marketplace.employer);
  await signIn(other, 'priya');

  await startAt(page, marketplace.employer, 'priya', 'Device Logs');
  for (const row of [0, 2, 3]) await page.getByTestId(`Check${row}`).click();
  await press(page, 'Logout (3 Devices)');
  await press(page, 'Confirm');
  await expect(page.getByText('Logged out successfully')).toBeVisible();
  await expectSignedOut(other);
  await other.close();

  const addresses = page.getByTestId('ListDevices').getByText(/^\d+(\.\d+){3}$/);
  await page.getByTestId('ViewDeviceTable').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(addresses).toHaveCount(43, {timeout: 200});
  }).toPass();
  expect(new Set(await addresses.allTextContents()).size).toBe(43);

  // The wheel is over the rows, and still moves the whole table sideways.
  await expect(async () => {
    await page.mouse.wheel(1000, 0);
    await expect(page.getByText('Remembered')).toBeInViewport({timeout: 200});
  }).toPass();
});

test('funds block the deletion, with links to where they are', async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'tomas', vaultra: 20, pendingTransfer: true});
  await startAt(page, marketplace.freelancer, 'tomas', 'Delete Account');
  await expect(page.getByTestId('ViewTxn')).toBeVisible();
  await press(page, 'Go to Cash Account');
  await expect(front(page, 'TextHeaderTitle')).toHaveText(/Cash Account/);
  await front(page, 'ActionHeaderBack').click();
  await press(page, 'Manage Vaultra Requests');
  await expect(page.getByText('Vaultra Balance: $20.00')).toBeVisible();
  await press(page, 'Filter');
  await expect(page.getByRole('radio', {name: 'Jobs with Vaultra Funds'})).toBeChecked();
});

test('a deleted account is signed out and cannot log in again', async ({page, marketplace}) => {
  await page.clock.install();
  // Olga's alerts would open their sheet over the drawer.
  await page.route('**/accounts/getalerts', (route) => route.fulfill({json: []}));
  await startAt(page, marketplace.employer, 'olga', 'Delete Account');
  await page.getByText('I have another account').click();
  await press(page, 'Continue');
  await page.getByTestId('InputCPPassword').fill('Ruvo#2026');
  await page.getByTestId('ActionDADeleteAcc').click();
  await expect(page.getByRole('timer')).toBeVisible();
  await page.clock.fastForward(6000);
  await logIn(page, 'olga');
  await expect(page.getByText(/incorrect/i)).toBeVisible();
});
