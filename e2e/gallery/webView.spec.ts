import {expect, test} from './test';

const page = (body: string) => `<!doctype html><title>Page</title>
  <script>OneTrust = {AllowAll: () => document.title += ' without cookie question'}</script>
  ${body}`;

test('a page inside the app stays off log-in pages and follows links for other apps to the web', async ({
  page: app,
}) => {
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
