import {front, press, shown} from '../locators';
import {openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export const longText = 'I draw signs, menus and labels for small shops, and see them through to the printer. '
  .repeat(4)
  .trim();

export async function startOn(page: Page, address: string, user: string, route: string, params?: object) {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await expect(page.getByTestId('TabMessages')).toBeVisible();
  await openRoute(page, route, params);
}

async function chooseFile(page: Page, button: string, file: string) {
  const chooser = page.waitForEvent('filechooser');
  await front(page, button).click();
  await (await chooser).setFiles(`sandbox/pictures/${file}`);
}

export const choosePdf = (page: Page, button: string) => chooseFile(page, button, 'files/price-list.pdf');

export async function choosePhoto(page: Page, button: string, file = 'work/living-room.png') {
  await chooseFile(page, button, file);
  await press(page, 'Choose');
}

export async function writeDescription(page: Page, text = longText) {
  await page.getByTestId('ActionDescription').click();
  await page.getByTestId('InputDescription').fill(text);
  await press(page, 'Done');
  await expect(page.getByTestId('ActionDescription')).toContainText(text.slice(0, 20));
}

/** Goes from the category step to the payment step. */
export async function classify(page: Page) {
  for (const choice of ['Design & Art', 'Graphic Design']) {
    await shown(page, choice).click();
    await press(page, 'Continue');
  }
  for (const skill of ['Logo Design', 'Brand Identity', 'Packaging', 'Print Design', 'Brochures'])
    await shown(page, skill).click();
  await press(page, 'Continue');
}

/** Signs in as Helena and opens Tomás's profile from the feedback that he left her. */
export async function openProfileOfTomas(page: Page, address: string) {
  await startOn(page, address, 'helena', 'ManageFeedback');
  await page.getByRole('button', {name: 'Tomás Rivera'}).first().click();
  await expect(page.getByTestId('TextFPScreenName')).toHaveText('Tomás Rivera');
}
