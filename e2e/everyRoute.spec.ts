// Opens every route of the route table against a marketplace that misbehaves. For some routes only:
// ROUTES=Hire,QuoteDetails npx playwright test everyRoute --project app
import type {Route} from '@playwright/test';
import {findBreakage, onPageError, withNulls} from './breakage';
import {belongsTo, parametersFor, withoutFailureView} from './routeParameters';
import {closeAllScreens, frontRoute, openRoute, routeNames} from './routes';
import {watchPage} from './settle';
import {startSignedIn} from './startSignedIn';
import {expect, test, type Page} from './test';

const wanted = process.env.ROUTES?.split(',');

/** What was recorded while one route was open. */
interface Visit {
  name: string;
  refusedRequests: string[];
  errors: string[];
}
const startVisit = (name: string): Visit => ({name, refusedRequests: [], errors: []});

/** Names the route, so that a snack bar left over from the one before is not taken for this one's. */
const refusalText = ({name}: Visit) => `Refused while opening ${name}.`;

/** The side menu sends the first two half a second after the start; the session repeats the others until they succeed. */
const isFromBackground = (path: string) =>
  /\/(getalerts|getannouncement|getcashaccountbalance|accountinfo|details\/\d+\/1\/1|getfreelancerdetails\/\d+)$/.test(
    path,
  );

const faults = {
  async 'every request refused'(route: Route, visit: Visit) {
    const {pathname} = new URL(route.request().url());
    if (!isFromBackground(pathname)) visit.refusedRequests.push(pathname);
    await route.fulfill({status: 400, json: {Message: refusalText(visit)}});
  },
  async 'null for what is empty and among the rows of every list'(route: Route) {
    const response = await route.fetch();
    const body = await response.text();
    const isJson = body && response.headers()['content-type']?.includes('json');
    await route.fulfill({response, body: isJson ? withNulls(body) : body});
  },
};

async function findProblems(page: Page, visit: Visit) {
  const shows = async (locator: ReturnType<Page['locator']>) => (await locator.filter({visible: true}).count()) > 0;
  const problems = [...visit.errors, ...(await findBreakage(page))];

  const mustShowFailure =
    visit.refusedRequests.length > 0 && !(visit.name in withoutFailureView) && (await frontRoute(page)) === visit.name;
  if (mustShowFailure) {
    if (await shows(page.getByRole('status'))) problems.push('shows an EmptyView for what could not be loaded');
    if (!(await shows(page.getByTestId('ViewLoadFailed').or(page.getByText(refusalText(visit)))))) {
      const requests = [...new Set(visit.refusedRequests)].join(', ');
      problems.push(`shows no failure for ${requests} (if that is right, add it to withoutFailureView)`);
    }
  }
  return problems;
}

for (const [edition, user] of [
  ['employer', 'helena'],
  ['freelancer', 'tomas'],
] as const) {
  for (const isIn of [true, false]) {
    for (const [fault, respond] of Object.entries(faults)) {
      test(`${edition}, signed ${isIn ? 'in' : 'out'}: every route copes with ${fault}`, async ({
        page,
        marketplace,
      }) => {
        const address = marketplace[edition];
        const settle = watchPage(page);
        const start = page.getByTestId(isIn ? 'ActionHeaderMenu' : 'ActionLogin').filter({visible: true});
        let visit = startVisit('the first screen');

        onPageError(page, (text) => visit.errors.push(text));
        await page.route(
          ({pathname}) => /^\/(api|ms)\//.test(pathname),
          // A screen that closes cancels its requests.
          (route) => respond(route, visit).catch(() => {}),
        );
        await startSignedIn(page, address, user, isIn);

        async function loadApp() {
          await page.goto(address);
          await start.first().waitFor();
          await settle();
        }
        await loadApp();
        expect(visit.errors, 'errors while the app starts').toEqual([]);

        const names = (await routeNames(page)).filter(
          (name) => belongsTo(name, edition) && (wanted?.includes(name) ?? true),
        );
        test.skip(!names.length, 'none of ROUTES is here');
        test.setTimeout(30_000 + names.length * 10_000);

        for (const name of names) {
          // The tab in front has loaded already; leaving it makes it load again.
          if (isIn && (await frontRoute(page)) === name) {
            await openRoute(page, name === 'Messages' ? 'Payment' : 'Messages');
            await settle();
          }
          visit = startVisit(name);
          await openRoute(page, name, parametersFor(name, edition, address));
          await settle();
          await expect.soft.poll(() => findProblems(page, visit), {message: `Route "${name}"`}).toEqual([]);

          visit.errors = [];
          await closeAllScreens(page, isIn ? 'Feed' : 'Login');
          await settle(1000);
          expect.soft(visit.errors, `Closing route "${name}"`).toEqual([]);
          // Reloading takes a second, so it is only for a route that left more behind than its screen.
          // The log-in forms discard the pending second step's tokens, which a reload puts back.
          const hasToken = await page.evaluate(() => !!sessionStorage.getItem('_accessToken'));
          if (!hasToken || !(await start.count()) || (await page.getByRole('dialog').filter({visible: true}).count()))
            await loadApp();
        }
      });
    }
  }
}
