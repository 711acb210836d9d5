import {front} from '../locators';
import {startSignedIn} from '../startSignedIn';
import type {Page} from '../test';

/** Opens a row of the account menu through the drawer. */
export async function openSetting(page: Page, row: string) {
  await front(page, 'ActionHeaderMenu').click();
  await page.getByTestId(/^ActionSD(ManageAcc|ProNAcc)$/).click();
  await page.getByRole('button', {name: row, exact: true}).click();
}

export async function startAt(page: Page, address: string, user: string, row: string) {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await openSetting(page, row);
}
