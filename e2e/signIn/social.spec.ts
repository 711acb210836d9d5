import {press} from '../locators';
import {expect, test, type Page} from '../test';
import {answer, chooseInPopup, chooseInSheet} from './steps';

/** Picks a person on the provider's page: a popup, except for LinkedIn's iframe. */
async function continueAs(page: Page, network: string, person: string) {
  const button = page.getByRole('button', {name: `Continue with ${network}`}).locator('visible=true');
  if (network === 'LinkedIn') {
    await button.click();
    await chooseInSheet(page, person);
  } else {
    const [popup] = await Promise.all([page.waitForEvent('popup'), button.click()]);
    await chooseInPopup(popup, person);
  }
}

for (const {edition, networks, linked, unlinked, newcomer} of [
  {
    edition: 'employer',
    networks: ['Facebook', 'Google'],
    linked: 'Marcus Webb',
    unlinked: 'Priya Nair',
    newcomer: 'Mia Keller',
  },
  {
    edition: 'freelancer',
    networks: ['Apple', 'LinkedIn'],
    linked: 'Aiko Tanaka',
    unlinked: "Jack O'Brien",
    newcomer: 'Ben Moreau',
  },
] as const)
  for (const network of networks) {
    test(`${network} signs ${linked} in`, async ({page, marketplace}) => {
      await page.goto(marketplace[edition]);
      await press(page, 'Log In');
      await continueAs(page, network, linked);
      await answer(page);
      await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();
    });

    test(`${network} is linked to the account of ${unlinked}`, async ({page, marketplace}) => {
      await page.goto(marketplace[edition]);
      await press(page, 'Log In');
      await continueAs(page, network, unlinked);
      await page.getByTestId('InputMain').fill('Ruvo#2026');
      await page.keyboard.press('Enter');
      await answer(page);
      await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();
    });

    test(`${network} signs ${newcomer} up`, async ({page, marketplace}) => {
      await page.goto(marketplace[edition]);
      await press(page, 'Sign Up');
      await continueAs(page, network, newcomer);
      await page.getByTestId('CheckTerms').click();
      await press(page, 'Continue');
      await expect(page.getByText('Welcome to Ruvo!')).toBeVisible();
    });
  }

test('whoever cannot come in stays on the form, and may try another way', async ({page}) => {
  await page.goto('/');
  await press(page, 'Sign Up');
  await continueAs(page, 'Google', 'Cancel');
  await continueAs(page, 'Apple', 'Fail');
  await expect(page.getByText('Login Failed! Please try again')).toBeVisible();
  await continueAs(page, 'Facebook', 'Robin Vale');
  await expect(page.getByText(/^Your social account is not associated with an email ID/)).toBeVisible();
  await continueAs(page, 'LinkedIn', 'Cancel');
  await expect(page.locator('iframe')).toBeHidden();
  await continueAs(page, 'LinkedIn', 'Aiko Tanaka');
  await expect(page.getByText(/please download the Ruvo Freelancer app/)).toBeVisible();
});
