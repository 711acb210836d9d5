import {front, press, shown} from '../locators';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export const description =
  'We open a bakery in May and need a sign above the door, two metres wide, that looks as if it had always been there.';

export async function startOnPostedJobs(page: Page, address: string, user = 'helena') {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await page.getByTestId('TabHire').click();
}

/** Fills in the title, and leaves the editor open with the description in it. */
export async function writeJob(page: Page, title: string) {
  await page.getByTestId('InputJobTitle').fill(title);
  await page.getByTestId('ActionDescription').click();
  await page.getByTestId('InputDescription').fill(description);
}

export async function closeEditor(page: Page) {
  await press(page, 'Done');
  await expect(page.getByTestId('ActionDescription')).toContainText('We open a bakery');
}

export async function attach(page: Page, name: string) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Attach Files');
  await press(page, 'Select Documents');
  await (await chooser).setFiles({name, mimeType: 'application/pdf', buffer: Buffer.alloc(2000, '%PDF')});
}

/** Presses "Continue" and waits for a text of the next step. */
export async function continueTo(page: Page, text: string | RegExp) {
  await press(page, 'Continue');
  await expect(shown(page, text)).toBeVisible();
}

/** Presses "Continue", then each of these choices on its own step. */
export async function choose(page: Page, ...choices: string[]) {
  for (const choice of choices) {
    await continueTo(page, choice);
    await shown(page, choice).click();
  }
}

export async function typeSkill(page: Page, name: string) {
  await front(page, 'DDSkills').click();
  await page.getByTestId('InputDDSkills').fill(name);
  await page.getByRole('option', {name, exact: true}).click();
}
