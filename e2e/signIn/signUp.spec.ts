import {expect, test} from '../test';
import {enterCode, press} from './steps';

for (const edition of ['employer', 'freelancer'] as const)
  test(`somebody new signs up with a mailed code (${edition} edition)`, async ({page, marketplace, door}) => {
    await page.goto(marketplace[edition]);
    await press(page, 'Sign Up');
    await page.getByLabel('Full Name').fill('Lucy Hart');
    await page.getByLabel('Email').fill('helena@ruvo.test');
    await page.keyboard.press('Enter');
    await expect(page.getByText('There is already an account with this e-mail address.')).toBeVisible();
    await page.getByLabel('Email').fill('lucy@mail.test');
    await page.keyboard.press('Enter');

    await page.getByTestId('InputMain').fill('Secret#12');
    await page.keyboard.press('Enter');
    await page.keyboard.type('Secret#12');
    await page.getByTestId('CheckPrivacy').click();
    await press(page, 'Proceed');

    await enterCode(page, '000000');
    await expect(page.getByText('Incorrect Code. Please try again.')).toBeVisible();
    const {signup} = await door<{signup: string}>('GET codes?for=lucy@mail.test');
    await enterCode(page, signup);
    await expect(page.getByText(/VerifyPhoneLogin|Welcome to Ruvo!/)).toBeVisible();
  });
