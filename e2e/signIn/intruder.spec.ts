import {press} from '../locators';
import {expect, test} from '../test';
import {chooseInPopup, enterCode, fillLogIn, logIn} from './steps';

test("a network's window that is finished late cannot redirect somebody else's security code", async ({
  page,
  testApi,
}) => {
  const requested: string[] = [];
  page.on('request', (request) => requested.push(request.url()));
  await page.goto('/');
  await press(page, 'Log In');
  const [popup] = await Promise.all([page.waitForEvent('popup'), press(page, 'Continue with Google')]);
  await fillLogIn(page, 'helena');
  await expect(page.getByLabel('In what city were you born?')).toBeVisible();
  await chooseInPopup(popup, 'Marcus Webb');

  await press(page, 'Verify by email');
  await press(page, 'Resend Code');
  await expect(page.getByText('Success! Your Security Code has been sent.')).toBeVisible();
  expect(requested.filter((url) => url.includes('socialprofileinfo'))).toEqual([]);

  // Helena's own log-in goes on undisturbed.
  const {security} = await testApi<{security: string}>('GET codes?for=helena');
  // Waits until the progress modal no longer holds the focus.
  await page.getByPlaceholder('Enter authentication code').click();
  await enterCode(page, security);
  await page.getByTestId('ActionHeaderMenu').click();
  await expect(page.getByTestId('TextSDScreenName')).toHaveText('Brandt Interiors');
});

test('the next person sees nothing of a log-in that was left by the back key', async ({page}) => {
  await page.goto('/');
  await logIn(page, 'helena');
  await expect(page.getByLabel('In what city were you born?')).toBeVisible();
  await page.goBack();
  await fillLogIn(page, 'victor');
  await press(page, 'Contact Support Team');
  await expect(page.getByTestId('InputEmail').last()).toHaveValue('');
  expect(await page.evaluate(() => sessionStorage.getItem('_accessToken'))).toBeNull();
});
