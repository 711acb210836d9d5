import {press} from '../locators';
import {expect, test} from '../test';
import {enterCode, fillLogIn} from './steps';

for (const [edition, user, way] of [
  ['employer', 'helena', 'Email'],
  ['freelancer', 'tomas', 'SMS'],
  ['employer', 'priya', 'Whatsapp'],
] as const)
  test(`${user} gets a code by ${way} and chooses a new password (${edition} edition)`, async ({
    page,
    marketplace,
    testApi,
  }) => {
    await page.goto(marketplace[edition]);
    await press(page, 'Log In');
    await press(page, 'Forgot password?');
    await page.getByLabel('Email Address').fill(`${user}@ruvo.test`);
    await page.keyboard.press('Enter');
    await page.getByRole('radio', {name: way}).check();
    await press(page, 'Send');

    await enterCode(page, '000000');
    await expect(page.getByText('This code is not right. Please check it and try again.')).toBeVisible();
    const {reset} = await testApi<{reset: string}>(`GET codes?for=${user}`);
    await enterCode(page, `${reset.slice(0, 3)} ${reset.slice(3)}`);

    await page.getByLabel('Enter a New Password').fill('Pássword#27');
    await page.keyboard.press('Enter');
    await page.keyboard.type('Pássword#27');
    await page.keyboard.press('Enter');
    await expect(page.getByText('Your password has been successfully reset.')).toBeVisible();
    await fillLogIn(page, user);
    await expect(page.getByText('The user name or password is incorrect.')).toBeVisible();
    await fillLogIn(page, user, 'Pássword#27');
    await expect(page.getByLabel('In what city were you born?')).toBeVisible();
  });
