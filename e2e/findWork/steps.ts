import {front} from '../locators';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export async function startAsFreelancer(page: Page, address: string, user = 'tomas') {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await expect(page.getByTestId('ViewJob0')).toBeVisible();
}

/** The box is read-only while its list loads; `fill` waits for that. */
export async function search(page: Page, text: string) {
  await front(page, 'InputSearch').fill(text);
  await page.keyboard.press('Enter');
}

export const quoteForm = (page: Page) => page.frameLocator('iframe');

export async function sendQuote(page: Page, amount: string, scope: string) {
  const form = quoteForm(page);
  // The app uncovers the form when it has hidden the heading, which comes late.
  await expect(form.locator('.jobHeading')).toHaveCSS('display', 'none');
  await form.getByLabel('Amount in US dollars').fill(amount);
  await form.locator('.fr-element').fill(scope);
  await form.getByRole('button', {name: /the quote$/}).click();
}

export async function openSentQuote(page: Page, job: string) {
  await page.getByTestId('TabQuotes').click();
  await page.getByTestId('TabAllQuotes').click();
  await page
    .getByTestId(/^ActionQuote\d/)
    .filter({hasText: job})
    .click();
}
