import {openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

/** Signs in and opens a screen above the tabs. */
export async function startAt(page: Page, address: string, user: string, route: string, params?: object) {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await expect(page.getByTestId('ActionHeaderMenu').first()).toBeVisible();
  await openRoute(page, route, params);
}

export async function agreeAndPay(page: Page) {
  await page.getByTestId('CheckTerms').click();
  await page.getByTestId('ActionContinue').locator('visible=true').click();
}
