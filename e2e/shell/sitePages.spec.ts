/*
 * Checks the screen that shows pages of the marketplace's site in an iframe. The first test
 * follows a page through a lost connection to a view that knows the user, and the second follows a
 * link out to another origin.
 */
import {press} from '../locators';
import {openRoute, openRoutes} from '../routes';
import {signIn} from '../signIn/steps';
import {expect, test} from '../test';

test('a page of the site opens for the user who is signed in', async ({page, context, marketplace}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  // Load the screen's chunk before going offline.
  await openRoute(page, 'AuthenticatedWebViewScreen', {url: `${marketplace.employer}/site/help/employer`});
  await expect(page.frameLocator('iframe').getByText('Compare quotes')).toBeVisible();
  await page.goBack();
  await context.setOffline(true);
  await openRoute(page, 'AuthenticatedWebViewScreen', {
    url: `${marketplace.employer}/site/manage/myteam`,
    title: 'Team',
  });
  await expect(page.getByText('This page can’t be opened. Check your connection.')).toBeVisible();
  // The connection must be back before the retry, which loads the page in the same screen.
  await context.setOffline(false);
  await press(page, 'Try again');
  const site = page.frameLocator('iframe');
  await expect(site.getByText('Helena Brandt, owner')).toBeVisible();
  await expect(site.locator('.globalHeader')).toBeHidden();
  await page.goBack();
  await expect(page.getByText('Helena Brandt, owner')).toBeHidden();
  // `openRoutes` joins the stack with " > ", so a text without ">" means that only `Feed` is left,
  // on whichever tab.
  expect(await openRoutes(page)).toMatch(/^Feed[^>]*$/);
});

test('a cross-origin page gets no token, and its messages are ignored', async ({page, marketplace}) => {
  // Another port is another origin.
  const foreign = `${marketplace.freelancer}/elsewhere`;
  // The help page is replaced by a single link, so the web view starts on the site's own origin
  // and leaves it by a click.
  await page.route('**/site/help/employer', (route) =>
    route.fulfill({contentType: 'text/html', body: `<a href="${foreign}">Elsewhere</a>`}),
  );
  await page.route(foreign, (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<h1>Elsewhere</h1><script>
        for (const word of ['goBack', 'close', '{"type":"goBack","Route":"JobPosted"}'])
          parent.postMessage(word, '*');
      </script>`,
    }),
  );
  await page.goto('/');
  await signIn(page, 'helena');
  await openRoute(page, 'AuthenticatedWebViewScreen', {url: `${marketplace.employer}/site/help/employer`});
  // Read with the web view already open, so a message that was obeyed would change this text.
  const before = await openRoutes(page);
  const site = page.frameLocator('iframe');
  // The wait starts before the click; otherwise the request could be over before anyone listens.
  const request = page.waitForRequest(foreign);
  await site.getByRole('link', {name: 'Elsewhere'}).click();
  await expect(site.getByRole('heading', {name: 'Elsewhere'})).toBeVisible();
  // Turning all headers into one text checks their names as well as their values.
  expect(JSON.stringify(await (await request).allHeaders())).not.toMatch(/token|bearer/i);
  expect(await openRoutes(page)).toBe(before);
});
