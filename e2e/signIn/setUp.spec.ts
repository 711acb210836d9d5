import {press} from '../locators';
import {expect, test, type Page} from '../test';
import {answer, logIn} from './steps';

const expectTabs = (page: Page) => expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();

test('a first log-in links the authenticator, which the next one asks for', async ({page, testApi}) => {
  await page.goto('/');
  await logIn(page, 'nora');
  await press(page, 'Get Started');
  await expect(page.getByTestId('TextKey')).toHaveText(/^[A-Z2-7]{32}$/);
  const {authenticator} = await testApi<{authenticator: string}>('GET codes?for=nora');
  await page.getByLabel('Please enter the 6-digit authentication code').fill(authenticator);
  await page.keyboard.press('Enter');
  await expectTabs(page);

  await page.evaluate(() => (sessionStorage.clear(), localStorage.clear()));
  await page.goto('/');
  await logIn(page, 'nora');
  await expect(page.getByRole('button', {name: 'Try another way'})).toBeVisible();
});

test('a first log-in chooses security questions, one of which the next one asks', async ({page, marketplace}) => {
  await page.goto(marketplace.freelancer);
  await logIn(page, 'nina');
  await page.getByText('Security Questions').click();
  await press(page, 'Get Started');
  await page.getByTestId('DDQuestion1').click();
  await page.getByText('Create a custom question').click();
  await page.keyboard.type('Who taught me to swim?');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Ana');
  for (const [place, question] of [
    [2, 'What is your favorite book?'],
    [3, 'What is your dream job?'],
  ] as const) {
    await page.getByTestId(`DDQuestion${place}`).click();
    await page.getByText(question).click();
    await page.getByLabel(`Answer ${place}`).fill(question);
  }
  await page.keyboard.press('Enter');
  await page.getByTestId('InputCPPassword').fill('Ruvo#2026');
  await page.keyboard.press('Enter');
  await expectTabs(page);

  await page.evaluate(() => (sessionStorage.clear(), localStorage.clear()));
  await page.goto(marketplace.freelancer);
  await logIn(page, 'nina');
  await page.getByLabel('Who taught me to swim?').fill('Ana');
  await page.keyboard.press('Enter');
  await expectTabs(page);
});

for (const [edition, user] of [
  ['employer', 'paul'],
  ['freelancer', 'oscar'],
] as const)
  test(`${user} verifies a phone number with a pasted code before the security question`, async ({
    page,
    context,
    marketplace,
    testApi,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await page.goto(marketplace[edition]);
    await logIn(page, user);
    await page.getByTestId('ActionCountryCode').click();
    await page.getByLabel('Search Country').fill('portu');
    await page
      .getByRole('button', {name: /Portugal/})
      .last()
      .click();
    await expect(page.getByText('Select Country')).toBeHidden();
    await page.getByLabel('Enter Phone Number').fill('912 345 678');
    await page.getByTestId('RadioPhone2').click();
    await press(page, 'Send Code');

    const field = page.getByTestId('InputOtp');
    await expect(field).toBeFocused();
    const {phone} = await testApi<{phone: string}>(`GET codes?for=${user}`);
    await page.evaluate((text) => navigator.clipboard.writeText(text), `${phone.slice(0, 3)} ${phone.slice(3)}\n`);
    await page.keyboard.press('Control+V');
    await expect(field).toHaveValue(phone);
    await page.keyboard.press('Enter');
    await answer(page);
    await expectTabs(page);
  });

test('a signed-in user verifies the number that an alert asks for', async ({page, testApi}) => {
  const alert = page.getByText('Verify your phone number');
  await page.goto('/');
  await logIn(page, 'helena');
  await expect(page.getByLabel('In what city were you born?')).toBeVisible();
  await testApi('POST account', {user: 'helena', phoneVerified: false});
  await answer(page);
  await alert.click();
  await expect(page.getByLabel('Enter Phone Number')).toHaveValue('5125551001');
  await press(page, 'Send Code');
  await expect(page.getByText('Verify Your WhatsApp Number')).toBeVisible();
  const {phone} = await testApi<{phone: string}>('GET codes?for=helena');
  await page.getByTestId('InputOtp').fill(phone);
  await press(page, 'Submit Code');
  await page.getByTestId('ActionHeaderMenu').click();
  await page.getByTestId('ActionAlerts').click();
  await expect(page.getByText('No alerts to show')).toBeVisible();
});
