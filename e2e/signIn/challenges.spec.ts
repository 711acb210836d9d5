import {press} from '../locators';
import {expect, test} from '../test';
import {answer, enterCode, logIn} from './steps';

test('the authenticator code lets the user in', async ({page, testApi}) => {
  await page.goto('/');
  await logIn(page, 'olga');
  await enterCode(page, '000000');
  await expect(page.getByText('Incorrect Code. Please try again.')).toBeVisible();
  const {authenticator} = await testApi<{authenticator: string}>('GET codes?for=olga');
  await enterCode(page, authenticator);
  await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();
});

test('a backup code does too, but only once', async ({page, context}) => {
  const withBackupCode = async () => {
    await page.goto('/');
    await logIn(page, 'olga');
    await press(page, 'Try another way');
    await press(page, 'Confirm');
    await enterCode(page, '788600');
  };
  await withBackupCode();
  await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();
  await page.evaluate(() => (sessionStorage.clear(), localStorage.clear()));
  await withBackupCode();
  await expect(page.getByText('Incorrect Code. Please try again.').last()).toBeVisible();
});

test('after too many wrong answers a code by e-mail opens the account, which then wants new questions', async ({
  page,
  testApi,
}) => {
  await page.goto('/');
  await logIn(page, 'helena');
  await answer(page, 'Rome');
  await expect(page.getByText('Incorrect response. Please try again.')).toBeVisible();
  const mailed = page.getByText(/We sent a security code to \*+lena@ruvo\.test/);
  for (let i = 0; i < 10 && !(await mailed.isVisible()); i++) {
    await answer(page, `Rome ${i}`);
    await expect(page.getByText('Incorrect response. Please try again.').or(mailed).first()).toBeVisible();
  }
  const {security} = await testApi<{security: string}>('GET codes?for=helena');
  await enterCode(page, security);
  await expect(page.getByText('Change your security questions before proceeding')).toBeVisible();
});
