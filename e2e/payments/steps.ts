import {openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export {front} from '../hiring/steps';

/** Signs in and opens a screen above the tabs. */
export async function startAt(page: Page, address: string, user: string, route: string, params?: object) {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await expect(page.getByTestId('ActionHeaderMenu').first()).toBeVisible();
  await openRoute(page, route, params);
}

/** The element with exactly this text on the top screen or sheet. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, {exact: true}).locator('visible=true').last();

export const press = (page: Page, text: string) => shown(page, text).click();

export async function agreeAndPay(page: Page) {
  await page.getByTestId('CheckTerms').click();
  await page.getByTestId('ActionContinue').locator('visible=true').click();
}
