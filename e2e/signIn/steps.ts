import {front, press} from '../locators';
import {expect, type Page} from '../test';

export async function fillLogIn(page: Page, user: string, password = 'Ruvo#2026') {
  await page.getByLabel('Email or Username').fill(user);
  await page.getByLabel('Password').fill(password);
  await page.keyboard.press('Enter');
}

/** Starts on the welcome screen. */
export async function logIn(page: Page, user: string, password?: string) {
  await press(page, 'Log In');
  await fillLogIn(page, user, password);
}

export async function answer(page: Page, text = 'Lisbon') {
  await page.getByLabel('In what city were you born?').fill(text);
  await page.keyboard.press('Enter');
}

/** Types a code into the screen's only field and submits it. */
export async function enterCode(page: Page, code: string) {
  await front(page, 'InputMain').fill(code);
  await page.keyboard.press('Enter');
}

export async function uploadPhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload Profile Photo');
  await page.getByText('Gallery').click();
  await (await chooser).setFiles('sandbox/pictures/people/person1.png');
  await press(page, 'Choose');
  await expect(page.getByText('Change Profile Photo')).toBeVisible();
  // Waits until the upload sheet no longer covers the field.
  await page.getByLabel('Screen Name').click();
}

export async function signIn(page: Page, user: string) {
  await logIn(page, user);
  await answer(page);
  await expect(front(page, 'ActionHeaderMenu')).toBeVisible();
}

export async function signOut(page: Page) {
  await front(page, 'ActionHeaderMenu').click();
  await page.getByTestId('ActionSDLogout').click();
  await page.getByTestId('ActionConfirmYes').click();
  await expect(page.getByTestId('ActionLogin')).toBeVisible();
}

/** Picks a person in a provider's popup, which can close before Playwright has finished the click. */
export async function chooseInPopup(popup: Page, person: string) {
  const click = popup.getByRole('button', {name: person}).click();
  await Promise.all([popup.waitForEvent('close'), click.catch((error) => expect(error.message).toContain('closed'))]);
}

/** Picks a person on LinkedIn's page. The hover waits for the sheet to stop sliding; a click in its frame would not. */
export async function chooseInSheet(page: Page, person: string) {
  await page.locator('iframe').hover();
  await page.frameLocator('iframe').getByText(person).click();
}
