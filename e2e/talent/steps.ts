import {front} from '../locators';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export const cards = (page: Page) => page.getByTestId(/^ViewFL\d/);

export async function openFindTalent(page: Page, address: string) {
  await startSignedIn(page, address, 'helena');
  await page.goto('/');
  await expect(page.getByTestId('ViewFL0')).toBeVisible();
}

export async function search(page: Page, text: string) {
  await front(page, 'InputSearch').fill(text);
  await page.keyboard.press('Enter');
}

/** Waits for the details too, which enable the heart. */
export async function openProfile(page: Page, name: string) {
  await search(page, name);
  await expect(cards(page)).toHaveCount(1);
  await cards(page).click();
  await expect(page.getByTestId('ActionRuvoFavorite')).toBeEnabled();
}

export async function chooseInMenu(page: Page, entry: string) {
  await page.getByTestId('ActionFPMore').click();
  await page
    .getByTestId(/^ActionOption/)
    .getByText(entry)
    .click();
}

export async function closeProfile(page: Page) {
  await expect(page.getByTestId('ActionBSCross')).toHaveCount(1);
  await page.getByTestId('ActionBSCross').click();
  await expect(page.getByTestId('TextFPScreenName')).toHaveCount(0);
}
