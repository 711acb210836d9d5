import {press} from '../locators';
import {openRoutes} from '../routes';
import {signIn, signOut} from '../signIn/steps';
import {expect, test} from '../test';
import {registration, signInForPushes} from './steps';

const invoice = {Route: 'InvoiceReceived', title: 'New invoice', body: 'Tomás sent it', InvoiceId: '700002'};

test('a notification tapped before the app was ready opens within a minute', async ({page, marketplace}) => {
  // Freeze the clock, so that a slow page load does not age the tap.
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
        sessionStorage.setItem('LocalNotification', JSON.stringify({data, localTimeStamp}));
      },
      [invoice, age] as const,
    );
    await page.reload();
    await expect.poll(() => page.evaluate(() => sessionStorage.getItem('LocalNotification'))).toBeNull();
    await expect(page.getByTestId('ActionHeaderMenu').first()).toBeAttached();
    await expect.poll(() => openRoutes(page)).toBe(shown);
  }
});

test('after signing out this browser gets no more push messages', async ({page, testApi}) => {
  await page.goto('/');
  await signInForPushes(page, 'helena');
  await testApi('POST push', {user: 'helena', data: invoice});
  await expect(page.getByText('Tomás sent it')).toBeVisible();

  const deregistration = page.waitForResponse(/\/deregisteruserdevice$/);
  await signOut(page);
  await expect(page.getByText('Tomás sent it')).toBeHidden();
  expect((await deregistration).status()).toBe(200);

  await signInForPushes(page, 'marcus');
  await testApi('POST push', {user: 'helena', data: {...invoice, title: 'For Helena'}});
  await testApi('POST push', {user: 'marcus', data: {...invoice, title: 'For Marcus'}});
  await expect(page.getByText('For Marcus')).toBeVisible();
  await expect(page.getByText('For Helena')).toBeHidden();
});

test('a notification can be tapped above a sheet, which then closes', async ({page, testApi}) => {
  await page.goto('/');
  await signInForPushes(page, 'helena');
  await page.getByTestId('ActionHeaderMenu').locator('visible=true').click();
  await page.getByTestId('ActionSDLogout').click();
  const sheet = page.getByText('Are you sure you want to log out?');
  await expect(sheet).toBeVisible();
  await testApi('POST push', {user: 'helena', data: invoice});
  await page.getByRole('button', {name: 'New invoice'}).click();
  await expect(sheet).toBeHidden();
  expect(await openRoutes(page)).toBe('Feed/Payment > InvoiceDetails{"invoiceId":700002}');
});

test('a user who denied notifications can allow them in the settings', async ({page, testApi}) => {
  await page.addInitScript(() => localStorage.setItem('notificationPermission', 'denied'));
  await page.goto('/');
  await signIn(page, 'helena');
  await press(page, 'Don’t allow');
  await press(page, 'Enable Notifications');
  const registered = registration(page);
  await press(page, 'On');
  await registered;
  await expect(page.getByText('Enable Notifications')).toBeHidden();
  await testApi('POST push', {user: 'helena', data: invoice});
  await expect(page.getByText('New invoice')).toBeVisible();
});
