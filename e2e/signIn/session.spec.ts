import {press} from '../locators';
import {openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {answer, fillLogIn, logIn, signIn, signOut} from './steps';

/** Lets the server handle these requests at once, but withholds the responses until the returned function is called. */
async function holdBack(page: Page, address: string) {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, async (route) => {
    const response = await route.fetch();
    await released;
    await route.fulfill({response}).catch(() => {});
  });
  return release;
}

for (const [edition, user, tab] of [
  ['employer', 'helena', 'Find Talent'],
  ['freelancer', 'tomas', 'Find Work'],
] as const)
  test(`${user} signs in, is still there after a reload, and signs out (${edition} edition)`, async ({
    page,
    marketplace,
  }) => {
    await page.goto(marketplace[edition]);
    await signIn(page, user);
    await page.reload();
    await expect(page.getByRole('button', {name: tab})).toBeVisible();
    await signOut(page);
    // Neither the history nor a reload restores the session.
    await page.goBack();
    await page.goForward();
    await page.reload();
    await expect(page.getByTestId('ActionLogin')).toBeVisible();
  });

test('signing out also ends the visit to the site', async ({page, context, marketplace}) => {
  await startSignedIn(page, marketplace.employer, 'helena');
  await page.goto('/');
  await page.getByTestId('ActionHeaderMenu').first().waitFor();
  const url = `${marketplace.employer}/site/help/employer`;
  await openRoute(page, 'AuthenticatedWebViewScreen', {url, title: 'Help'});
  await expect.poll(() => context.cookies()).toHaveLength(1);

  await page.getByTestId('ActionHeaderBack').click();
  await signOut(page);
  await expect.poll(() => context.cookies()).toEqual([]);
});

test('each tab keeps its own user', async ({page, context}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  const other = await context.newPage();
  await other.goto('/');
  await signIn(other, 'priya');
  await signOut(other);
  await page.bringToFront();
  await page.reload();
  await page.getByTestId('ActionHeaderMenu').click();
  await expect(page.getByTestId('TextSDScreenName')).toHaveText('Brandt Interiors');
});

test('the next user sees nothing of an answer that was under way for the last one', async ({page}) => {
  const release = await holdBack(page, '**/employer/details/1001/**');
  await page.goto('/');
  await signIn(page, 'helena');
  await signOut(page);
  await signIn(page, 'priya');
  release();
  await page.getByTestId('ActionHeaderMenu').click();
  await expect(page.getByTestId('TextSDScreenName')).toHaveText('Nair Health');
  await expect(page.getByText('Brandt Interiors')).toBeHidden();
});

test('two requests with an expired token share one renewal', async ({page, testApi}) => {
  await page.goto('/');
  await logIn(page, 'helena');
  await page.getByLabel('In what city were you born?').fill('Lisbon');
  await testApi('POST tokens', {user: 'helena', state: 'expired'});

  const held: (() => Promise<void>)[] = [];
  await page.route(/verifybyemail|validatesecurityanswer/, async (route) => {
    held.push(() => route.continue());
    if (held.length > 1) await Promise.all(held.splice(0, 2).map((send) => send()));
  });
  const [{number: since}] = (await testApi<{number: number}[]>('GET requests')).slice(-1);
  await press(page, 'Verify by email');
  await page.goBack();
  await press(page, 'Continue');
  await expect(page.getByTestId('ActionHeaderMenu')).toBeVisible();

  const sent = await testApi<{path: string; status: number}[]>(`GET requests?since=${since}`);
  expect(sent.filter(({status}) => status === 401)).toHaveLength(2);
  expect(sent.filter(({path}) => path.endsWith('oauth/token/access'))).toHaveLength(1);
});

test('a user whose new token is refused as well is signed out and told why', async ({page, testApi}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  await testApi('POST fail', {method: 'GET', path: 'employer/details/1001', status: 401, times: 2});
  await page.reload();
  await expect(page.getByTestId('ActionLogin')).toBeVisible();
  await expect(page.getByText('Session expired')).toBeVisible();
});

test('after a minute of maintenance the app says so', async ({page, testApi}) => {
  await page.clock.install();
  await page.goto('/');
  await logIn(page, 'helena');
  await page.getByLabel('In what city were you born?').fill('Lisbon');
  await testApi('POST maintenance', {on: true});
  await press(page, 'Continue');
  await press(page, 'Verify by email');
  await press(page, 'Resend Code');
  await expect
    .poll(async () => (await testApi<{status: number}[]>('GET requests')).filter(({status}) => status === 503).length)
    .toBe(3);
  await page.clock.fastForward(60_000);
  await expect(page.getByText('Disconnecting to Connect Better')).toBeVisible();
});

test('whoever leaves the second step half-way is not let in by the answer that comes later', async ({page}) => {
  const release = await holdBack(page, '**/validatesecurityanswer');
  await page.goto('/');
  await logIn(page, 'helena');
  const isAsked = page.waitForRequest('**/validatesecurityanswer');
  await answer(page);
  await isAsked;
  await press(page, 'Go Back');
  await fillLogIn(page, 'priya');
  await expect(page.getByLabel('In what city were you born?')).toBeEditable();

  release();
  await answer(page);
  await page.getByTestId('ActionHeaderMenu').click();
  await expect(page.getByTestId('TextSDScreenName')).toHaveText('Nair Health');
});
