import type {Page} from '@playwright/test';
import {expect, test} from './test';

const page = (body: string) => `<!doctype html><title>Page</title>
  <script>OneTrust = {AllowAll: () => document.title += ' without cookie question'}</script>
  ${body}`;

test('the web view blocks log-in pages and follows the web fallback of intent links', async ({page: app}) => {
  const next = encodeURIComponent('/site/privacy-policy/');
  await app.route('**/site/help/employer/', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: page(`<h1>First</h1>
        <a href="/site/login.aspx">Log in</a> <a href="/site/help/?back=login.aspx">Back</a>
        <a href="intent://x#Intent;scheme=shop;S.browser_fallback_url=javascript:parent.wasRun=1;end">Unsafe app</a>
        <a href="intent://x#Intent;scheme=shop;S.browser_fallback_url=%E0;end">Broken app</a>
        <a href="intent://x#Intent;scheme=shop;S.browser_fallback_url=ORIGIN${next};end">App</a>`).replace(
        'ORIGIN',
        encodeURIComponent(new URL(route.request().url()).origin),
      ),
    }),
  );
  await app.route('**/site/privacy-policy/', (route) =>
    route.fulfill({contentType: 'text/html', body: page('<h1>Second</h1>')}),
  );
  await app.goto('/#media/WebPages');
  const site = app.getByTestId('gallery WebViewScreen').frameLocator('iframe');
  const titleOf = () => site.locator('title').textContent();
  await expect.poll(titleOf).toBe('Page without cookie question');
  for (const name of ['Log in', 'Back', 'Unsafe app', 'Broken app']) await site.getByRole('link', {name}).click();
  await expect(site.getByRole('heading')).toHaveText('First');
  await site.getByRole('link', {name: 'App', exact: true}).click();
  await expect(site.getByRole('heading')).toHaveText('Second');
  await expect.poll(titleOf).toBe('Page without cookie question');
  expect(await app.evaluate(() => 'wasRun' in window)).toBe(false);
});

/** Serves `body` as the first page of the gallery's web view. */
async function openWith(app: Page, body: string) {
  await app.route('**/site/help/employer/', (route) => route.fulfill({contentType: 'text/html', body}));
  await app.goto('/#media/WebPages');
  return app.getByTestId('gallery WebViewScreen').frameLocator('iframe');
}

test('a cross-origin page cannot replace the app', async ({page: app, marketplace}) => {
  const foreign = `${marketplace.freelancer}/elsewhere`;
  await app.route(foreign, (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<a href="/phishing" target="_top">Link</a>
        <button onclick="try { top.location = '/phishing' } catch { this.textContent = 'Blocked' }">Script</button>`,
    }),
  );
  const site = await openWith(app, `<a href="${foreign}">Elsewhere</a>`);
  const appUrl = app.url();
  await site.getByRole('link', {name: 'Elsewhere'}).click();
  await site.getByRole('link', {name: 'Link'}).click();
  await site.getByRole('button').click();
  await expect(site.getByRole('button')).toHaveText('Blocked');
  expect(app.url()).toBe(appUrl);
});

test('the load veto sees the target of a redirect and the way back from a cross-origin page', async ({
  page: app,
  marketplace,
}) => {
  const foreign = `${marketplace.freelancer}/elsewhere`;
  const serve = (url: string, body: string) =>
    app.route(url, (route) => route.fulfill({contentType: 'text/html', body}));
  await app.route('**/site/refused', (route) => route.fulfill({status: 302, headers: {location: '/site/login.aspx'}}));
  // Stubbed too: Chrome takes a stubbed page for a public one, and won't let it navigate to localhost.
  await serve('**/site/registeraccount.aspx', '<h1>Sign up</h1>');
  await serve('**/site/thanks', page('<h1>Thanks</h1>'));
  await serve(
    foreign,
    `<h1>Elsewhere</h1><a href="${marketplace.employer}/site/registeraccount.aspx">Sign up</a>
      <a href="${marketplace.employer}/site/thanks">Return</a>`,
  );
  const site = await openWith(app, `<a href="/site/refused">Redirect</a> <a href="${foreign}">Elsewhere</a>`);

  const redirected = app.waitForResponse('**/site/login.aspx');
  await site.getByRole('link', {name: 'Redirect'}).click();
  await redirected;
  await site.getByRole('link', {name: 'Elsewhere'}).click();
  await expect(site.getByRole('heading')).toHaveText('Elsewhere');

  const restored = app.waitForRequest(foreign);
  await site.getByRole('link', {name: 'Sign up'}).click();
  await restored;
  await site.getByRole('link', {name: 'Return'}).click();
  await expect(site.getByRole('heading')).toHaveText('Thanks');
  await expect.poll(() => site.locator('title').textContent()).toBe('Page without cookie question');
});
