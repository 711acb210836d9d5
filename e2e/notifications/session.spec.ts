import {openRoute, openRoutes} from '../routes';
import {press, signIn, signOut} from '../signIn/steps';
import {expect, test} from '../test';
import {registration, signInForPushes} from './steps';

const invoice = {Route: 'InvoiceReceived', title: 'New invoice', body: 'Tomás sent it', InvoiceId: '700002'};

test('a notification tapped before the app was ready opens within a minute', async ({page, marketplace}) => {
  // However long the page takes to load.
  await page.clock.setFixedTime(new Date());
  await page.goto(marketplace.employer);
  await signIn(page, 'helena');
  for (const {age, shown} of [
    {age: 59, shown: 'Feed/Payment > InvoiceDetails{"invoiceId":700002}'},
    {age: 61, shown: 'Feed'},
  ]) {
    await page.evaluate(
      ([data, seconds]) => {
        const localTimeStamp = Math.floor(Date.now() / 1000) - Number(seconds);
        localStorage.setItem('LocalNotification', JSON.stringify({data, localTimeStamp}));
      },
      [invoice, age] as const,
    );
    await page.reload();
    await expect.poll(() => page.evaluate(() => localStorage.getItem('LocalNotification'))).toBeNull();
    await expect(page.getByTestId('ActionHeaderMenu').first()).toBeAttached();
    await expect.poll(() => openRoutes(page)).toBe(shown);
  }
});

test('after signing out the account sends nothing to this browser any more', async ({page, door}) => {
  await page.goto('/');
  await signInForPushes(page, 'helena');
  await door('POST push', {user: 'helena', data: invoice});
  await expect(page.getByText('Tomás sent it')).toBeVisible();

  const deregistration = page.waitForResponse(/\/deregisteruserdevice$/);
  await signOut(page);
  await expect(page.getByText('Tomás sent it')).toBeHidden();
  expect((await deregistration).status()).toBe(200);

  await signInForPushes(page, 'marcus');
  await door('POST push', {user: 'helena', data: {...invoice, title: 'For Helena'}});
  await door('POST push', {user: 'marcus', data: {...invoice, title: 'For Marcus'}});
  await expect(page.getByText('For Marcus')).toBeVisible();
  await expect(page.getByText('For Helena')).toBeHidden();
});

test('who has refused notifications can allow them in the settings', async ({page, door}) => {
  await page.addInitScript(() => localStorage.setItem('notificationPermission', 'denied'));
  await page.goto('/');
  await signIn(page, 'helena');
  await press(page, 'Don’t allow');
  await press(page, 'Enable Notifications');
  const registered = registration(page);
  await press(page, 'On');
  await registered;
  await expect(page.getByText('Enable Notifications')).toBeHidden();
  await door('POST push', {user: 'helena', data: invoice});
  await expect(page.getByText('New invoice')).toBeVisible();
});

test('a page of the site opens for the user who is signed in', async ({page, context, marketplace}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  // The browser loads the screen's own code when it is first opened.
  await openRoute(page, 'AuthenticatedWebViewScreen', {url: `${marketplace.employer}/site/help/employer`});
  await expect(page.frameLocator('iframe').getByText('Compare quotes')).toBeVisible();
  await page.goBack();
  await context.setOffline(true);
  await openRoute(page, 'AuthenticatedWebViewScreen', {
    url: `${marketplace.employer}/site/manage/myteam`,
    title: 'Team',
  });
  await expect(page.getByText('This page can’t be opened. Check your connection.')).toBeVisible();
  await context.setOffline(false);
  await press(page, 'Try again');
  const site = page.frameLocator('iframe');
  await expect(site.getByText('Helena Brandt, owner')).toBeVisible();
  await expect(site.locator('.globalHeader')).toBeHidden();
  await page.goBack();
  await expect(page.getByText('Helena Brandt, owner')).toBeHidden();
  expect(await openRoutes(page)).toMatch(/^Feed[^>]*$/);
});
