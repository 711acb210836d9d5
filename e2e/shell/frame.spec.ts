/*
 * Runs the app through what surrounds its screens: the sheets that open at a start, the update
 * offer, the offline notice, the drawer and the space left by a keyboard. Four of the five tests
 * sign in from the start page, and the last begins on the posted jobs. Where the server matters,
 * `testApi` changes its data before the sign-in or reload that has to pick it up.
 */
import {front} from '../locators';
import {openPostedJobs, openQuotes} from '../hiring/steps';
import {openRoute, openRoutes} from '../routes';
import {signIn} from '../signIn/steps';
import {expect, test, type Page} from '../test';

/**
 * More than one header menu may match, so this takes the last visible one. With none visible
 * `toBeHidden` passes, which the tests use as the sign that a screen without the menu is in front.
 */
const menu = (page: Page) => page.getByTestId('ActionHeaderMenu').locator('visible=true').last();

test('two alerts and an announcement open one sheet; a hidden alert stays away', async ({page, testApi}) => {
  const checkedAgain = 'Your identity will be checked again soon.';
  await testApi('POST account', {user: 'marcus', alert: {Key: 6, Alert: checkedAgain, Action: 'See why'}});
  await page.goto('/');
  await signIn(page, 'marcus');
  const cards = [page.getByText('Verify your identity'), page.getByText(checkedAgain), page.getByText('Read how')];
  for (const card of cards) await expect(card).toBeVisible();
  // The id ends in the alert's `Key`, 6, so only the second card is dismissed.
  await page.getByTestId('ActionCancel6').click();
  await expect(cards[1]).toBeHidden();
  await page.getByTestId('ActionBSCross').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.reload();
  // Waiting for the first card proves that the sheet is open again; without it, the check for the
  // hidden card would pass too early.
  await expect(cards[0]).toBeVisible();
  await expect(cards[1]).toBeHidden();
  await page.getByText('Read how').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(menu(page)).toBeHidden();
});

test('an optional update is offered at the first and the fourth start, a mandatory one always', async ({
  page,
  testApi,
}) => {
  const offer = page.getByText('Upgrade to the latest version');
  const later = page.getByTestId('ActionSkipUpgrade');
  const count = () => page.evaluate(() => localStorage.getItem('AppUpdateShowCount'));

  // The fake clock has to be in place before the page loads, so that the app's timers run on it.
  await page.clock.install();
  await page.goto('/');
  await signIn(page, 'helena');
  await testApi('POST storeversion', {version: '1.1.0', kind: 'minor'});
  // Each number is the count expected after a reload. It goes 1, 2, 3 and starts again at 1, so
  // the offer appears at the first and the fourth start.
  for (const start of [1, 2, 3, 1]) {
    await page.reload();
    await expect(menu(page)).toBeVisible();
    await page.clock.fastForward(6000);
    await expect.poll(count).toBe(String(start));
    if (start === 1) {
      await later.click();
      await page.clock.runFor(1000);
    }
    await expect(offer).toBeHidden();
  }

  await testApi('POST storeversion', {version: '2.0.0', kind: 'major'});
  await page.reload();
  await expect(menu(page)).toBeVisible();
  await page.clock.fastForward(6000);
  await expect(offer).toBeVisible();
  await expect(later).toBeHidden();
  await page.mouse.click(200, 50);
  await page.goBack();
  await page.clock.runFor(1000);
  await expect(offer).toBeVisible();
  // The loop left the count at 1, and a start with a mandatory update does not raise it to 2.
  expect(await count()).toBe('1');
});

test('the offline notice shows once, and the app recovers when the network is back', async ({page, context}) => {
  const message = page.getByText("You're not connected to the internet");
  await page.goto('/');
  await signIn(page, 'helena');
  await menu(page).click();
  await context.setOffline(true);
  await page.getByTestId('ActionAlerts').click();
  await expect(message).toBeVisible();
  // The network returns before OK is pressed, and the alerts then load without being asked for
  // again.
  await context.setOffline(false);
  await page.getByTestId('ActionIIOk').click();
  await expect(message).toBeHidden();
  await expect(page.getByText('No alerts to show')).toBeVisible();
  await page.getByTestId('ActionBSCross').click();
  await menu(page).click();
  await page.getByTestId('ActionSDPostJob').click();
  await expect(menu(page)).toBeHidden();
});

test('Escape and the back button close one thing at a time and stay on the tab', async ({page}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  await openRoute(page, 'Messages');
  await menu(page).press('Enter');
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('ActionSDCashAcc')).toBeFocused();
  await page.getByTestId('ActionSDLogout').click();
  await expect(page.getByText('Are you sure you want to log out?')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByTestId('ActionSDLogout')).toBeVisible();
  // Escape took only the dialog, so going back now closes the drawer and must not reach the
  // navigation.
  await page.goBack();
  await expect(page.getByTestId('ActionSDLogout')).toBeHidden();
  expect(await openRoutes(page)).toBe('Feed/Messages');
});

test('the focused field stays visible when the keyboard opens', async ({page}) => {
  await page.setViewportSize({width: 390, height: 844});
  await openPostedJobs(page);
  await openQuotes(page, 'Menu and sign for Café Éloïse');
  await page.getByTestId('ViewQuote0').click();
  await front(page, 'ActionHeaderMore').click();
  await page.getByText('Hire for a Previous Job').click();
  const message = page.getByTestId('InputHFPMsg');
  await message.click();
  // Losing 404 of the 844 pixels imitates a keyboard that opens after the field has the focus.
  await page.setViewportSize({width: 390, height: 440});
  await expect(message).toBeInViewport({ratio: 0.9});
});
