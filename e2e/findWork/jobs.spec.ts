import {front} from '../locators';
import {expect, test, type Page} from '../test';
import {startAsFreelancer} from './steps';

/** Scrolls down a screen at a time until `done`, and notes every job that passes by with its place in the list. */
async function scrollUntil(page: Page, seen: Map<string, string>, done: () => boolean | Promise<boolean>) {
  await expect(async () => {
    const cards = await page
      .getByTestId(/^ViewJob\d/)
      .evaluateAll((all) =>
        all.map((card) => [card.dataset.testid!, card.querySelector('[data-testid=TextJobTitle]')!.textContent]),
      );
    for (const [place, title] of cards) seen.set(place, title);
    await page.getByTestId('ListRuvo').evaluate((list) => list.scrollBy(0, list.clientHeight));
    expect(await done()).toBe(true);
  }).toPass({intervals: [50]});
}

test('no job is missing or twice when a page is refused and a new job moves the others', async ({
  page,
  marketplace,
  testApi,
}) => {
  const firstPage = page.waitForResponse(/search\/job\?/);
  await startAsFreelancer(page, marketplace.freelancer);
  const total: number = (await (await firstPage).json()).Data.PageData.TotalResults;
  expect(total).toBeGreaterThan(40);

  await testApi('POST job', {id: 50012, state: 'approve'});
  await testApi('POST fail', {method: 'GET', path: 'MS/search/job', status: 500, body: {Message: 'Search is busy'}});
  const seen = new Map<string, string>();
  await scrollUntil(page, seen, () => page.getByText('Search is busy').isVisible());
  await page.getByText('OK', {exact: true}).click();
  await page.getByTestId('ListRuvo').evaluate((list) => list.scrollBy(0, -3 * list.clientHeight));
  await scrollUntil(page, seen, () => seen.size === total);
  expect(new Set(seen.values()).size).toBe(total);
});

test('a job taken off a long watch list leaves it, and the next page skips none', async ({
  page,
  marketplace,
  testApi,
}) => {
  const {access_token} = await testApi<{access_token: string}>('POST signin', {user: 'tomas'});
  const watched = [
    50001,
    50002,
    50003,
    50005,
    50008,
    50010,
    50101,
    50102,
    ...Array.from({length: 14}, (_, i) => 50301 + i),
  ];
  for (const id of watched) {
    await page.request.post(`${marketplace.freelancer}/api/freelancer/jobs/addToWatchlist/`, {
      headers: {authorization: `Bearer ${access_token}`, pragma: 'no-cache'},
      data: {JobIds: btoa(String(id))},
    });
  }
  await startAsFreelancer(page, marketplace.freelancer);
  const firstPage = page.waitForResponse(/search\/job\/leads/);
  await page.getByTestId('TabWatchlist').click();
  const total: number = (await (await firstPage).json()).Data.PageData.TotalResults;
  expect(total).toBeGreaterThan(21);

  const job = page.getByTestId('TextJobTitle').filter({hasText: 'Care labels for linen'});
  await job.click();
  await front(page, 'ActionJDWatchList').click();
  await expect(page.getByText("Job was successfully removed from 'Watchlist'")).toBeVisible();
  await front(page, 'ActionHeaderBack').click();
  await expect(job).toHaveCount(0);
  const seen = new Map<string, string>();
  await scrollUntil(page, seen, () => seen.size === total - 1);
  expect(new Set(seen.values()).size).toBe(total - 1);
});
