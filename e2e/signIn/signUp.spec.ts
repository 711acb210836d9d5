import {press} from '../locators';
import {expect, test} from '../test';
import {enterCode, uploadPhoto} from './steps';

for (const edition of ['employer', 'freelancer'] as const)
  test(`somebody new signs up and gets to the first tab (${edition} edition)`, async ({page, marketplace, testApi}) => {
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
    const {signup} = await testApi<{signup: string}>('GET codes?for=lucy@mail.test');
    await enterCode(page, signup);

    // Waits until the spinner no longer covers the field.
    await page.getByLabel('Enter Phone Number').click();
    await page.keyboard.type('512 555 0147');
    await press(page, 'Send Code');
    await expect(page.getByTestId('InputOtp')).toBeFocused();
    const {phone} = await testApi<{phone: string}>('GET codes?for=lucy@mail.test');
    await page.keyboard.type(phone);
    await page.keyboard.press('Enter');
    await press(page, 'Skip');

    if (edition === 'freelancer') {
      await uploadPhoto(page);
      await page.getByLabel('Screen Name').fill('Lucy Hart');
      await press(page, 'Continue');
      await page.getByTestId('ActionInputSearchAddress').click();
      await page.getByPlaceholder('Search Address').fill('lange reihe');
      await page.getByText('44 Lange Reihe, Hamburg, Hamburg, Germany').click();
      await page.getByTestId('DDTimezone').click();
      await page.getByText('(UTC+01:00) Amsterdam').click();
      await press(page, 'Continue');
    }
    await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();
  });
