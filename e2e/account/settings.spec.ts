import {front, press} from '../locators';
import {openRoute} from '../routes';
import {answer, chooseInPopup, chooseInSheet, signOut} from '../signIn/steps';
import {startSignedIn} from '../startSignedIn';
import {expect, test} from '../test';
import {startAt} from './steps';

test('a move to another country is confirmed first, and revokes the verification', async ({page, marketplace}) => {
  await startAt(page, marketplace.employer, 'helena', 'Contact Information');
  // Pressing "Save" must not blur the unchanged field, which would end the editing.
  await press(page, 'Edit Full Name');
  await press(page, 'Save Full Name');
  await expect(page.getByText('This is your current full name')).toBeVisible();

  await press(page, 'Change Address');
  await press(page, 'Country, United States');
  await page.getByPlaceholder('Search Country').fill('Portu');
  await page.getByTestId('ListCSPicker').getByText('Portugal').click();
  await expect(page.getByLabel('Country, Portugal')).toBeVisible();
  await press(page, 'State, Select State');
  await page.getByTestId('ListCSPicker').getByText('Porto', {exact: true}).click();
  await expect(page.getByLabel('State, Porto')).toBeVisible();
  await page.getByLabel('Zip Code').fill('4050-265');
  await expect(page.getByTestId('Check1099TaxService')).toBeHidden();
  await press(page, 'Confirm');
  await expect(page.getByText('Your IDV status will be revoked')).toBeVisible();
  await press(page, 'Confirm Changes');
  await expect(page.getByText('Success! Your Address has been updated.')).toBeVisible();
  await expect(page.getByText('Portugal')).toBeVisible();

  await front(page, 'ActionHeaderBack').click();
  await press(page, 'ID Verification');
  await expect(page.getByText('Complete the following steps to verify')).toBeVisible();
  await front(page, 'ActionHeaderBack').click();
  await press(page, 'APIs');
  await expect(page.getByText(/^You must have your ID Verification completed/)).toBeVisible();
});

test('a freelancer is asked before WhatsApp contacts are turned off', async ({page, marketplace}) => {
  await startAt(page, marketplace.freelancer, 'tomas', 'Contact Information');
  const allowed = page.getByRole('switch');
  await allowed.click();
  await press(page, 'Cancel');
  await expect(allowed).toBeChecked();
  await allowed.click();
  await press(page, 'Confirm');
  await expect(allowed).not.toBeChecked();
  await allowed.click();
  await expect(allowed).toBeChecked();
});

test("somebody else's social account is refused; a free one is linked and signs in", async ({page, marketplace}) => {
  await startAt(page, marketplace.employer, 'priya', 'Social Networks');
  await press(page, 'Link Linkedin Account');
  await chooseInSheet(page, 'Marcus Webb');
  await expect(page.getByText(/^This social account is already linked/)).toBeVisible();

  async function continueAsMia(button: string) {
    const [popup] = await Promise.all([page.waitForEvent('popup'), press(page, button)]);
    await chooseInPopup(popup, 'Mia Keller');
  }
  await continueAsMia('Link Facebook Account');
  await page.getByText('Your Facebook account has been linked successfully.').click();
  await expect(page.getByText(/^This social account is already linked/)).toBeHidden();

  await openRoute(page, 'Feed');
  await signOut(page);
  await press(page, 'Log In');
  await continueAsMia('Continue with Facebook');
  await answer(page);
  await expect(page.getByTestId('TextSDScreenName')).toHaveText('Nair Health');
});

test('security questions are switched to the authenticator and back', async ({page, marketplace, testApi}) => {
  await startAt(page, marketplace.employer, 'helena', 'Account Security');
  await press(page, 'Switch to Two-Factor Authentication');
  await expect(page.getByTestId('TextKey')).toHaveText(/^[A-Z2-7]{32}$/);
  const {authenticator} = await testApi<{authenticator: string}>('GET codes?for=helena');
  await page.getByTestId('InputAuthCode').fill(authenticator);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Backup Codes', {exact: true})).toBeVisible();

  await press(page, 'Switch to Security Questions');
  const questions = ['What was the name of your first pet?', 'What is your favorite book?', 'What is your dream job?'];
  for (const [i, question] of questions.entries()) {
    await page.getByTestId(`DDQuestion${i + 1}`).click();
    await page.getByText(question).click();
    await page.getByLabel(`Answer ${i + 1}`).fill(question);
  }
  await page.keyboard.press('Enter');
  await page.getByTestId('InputCPPassword').fill('Ruvo#2026');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Security questions are active on your account')).toBeVisible();
  await expect(page.getByText('Backup Codes', {exact: true})).toBeHidden();
});

test('the team alert leads to its page and is settled by it', async ({page, marketplace, testApi}) => {
  await testApi('POST account', {user: 'helena', alert: {Key: 2, Alert: 'Dana has joined.', Action: 'See your team'}});
  await startSignedIn(page, marketplace.employer, 'helena');
  await page.goto('/');
  await page.getByText('See your team').click();
  await expect(page.frameLocator('iframe').getByText('Dana Brooks, member')).toBeVisible();
  await expect(page.getByTestId('ActionAlerts')).not.toContainText('1');
});

test("the API documentation opens, and the membership page loses the site's navigation", async ({
  page,
  marketplace,
}) => {
  await startAt(page, marketplace.freelancer, 'tomas', 'APIs');
  await press(page, 'View API Documentation');
  await expect(page.frameLocator('iframe').getByText(/^Exchange your client ID/)).toBeVisible();
  await front(page, 'ActionHeaderBack').click();

  await openRoute(page, 'Membership');
  const site = page.getByTestId('ViewSite').frameLocator('iframe');
  await expect(site.locator('.panelHold')).toHaveCSS('margin', '0px');
  await expect(site.getByRole('navigation')).toHaveCount(0);
});

test("an employer's new picture shows in the drawer too", async ({page, marketplace}) => {
  await startAt(page, marketplace.employer, 'helena', 'Screen Identity');
  await expect(page.locator('img[src*="helena"]').first()).toBeAttached();
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Change Photo');
  await page.getByText('Gallery').click();
  await (await chooser).setFiles('sandbox/pictures/people/person1.png');
  await press(page, 'Choose');
  await expect(page.locator('img[src*="helena"]')).toHaveCount(0);
});
