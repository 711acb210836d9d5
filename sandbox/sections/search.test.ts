/*
 * Checks the freelancer and job searches through real requests to one marketplace, which is opened
 * once and shared by all tests here. Helena asks as an employer and Tomas as a freelancer, each
 * with a token fetched before the first test. The expected titles, ids and names come from the
 * marketplace's starting data, so changing that data can break them. Changes made by one test stay
 * in place for those after it.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
let tokens: Record<'helena' | 'tomas', string>;
beforeAll(async () => {
  market = await openMarketplace();
  tokens = {helena: await market.tokenOf('helena'), tomas: await market.tokenOf('tomas')};
});
afterAll(() => market.close());

const base64 = (path: string) => Buffer.from(path).toString('base64');
/**
 * The search path travels as base64. Since base64 can contain +, / and =, it is escaped once more
 * to fit in a query value or a single path segment.
 */
const find = (who: keyof typeof tokens, address: string, path: string) =>
  market.call(`GET MS/search/${address}${encodeURIComponent(base64(path))}`, {token: tokens[who]});
const freelancers = (path: string) => find('helena', 'services/?query=', `/d/freelancers/${path}`);
const jobs = (path: string) => find('tomas', 'job?query=', `/d/jobs/${path}`);

type Row = Record<string, any>;

test('pages of freelancers are full until the last, and hold nobody twice', async () => {
  const seen = new Set<number>();
  let page = 1;
  // A page with fewer than 20 rows ends the loop. If the total were a multiple of 20, the last
  // page would be empty and would still pass the check on categories.
  for (let size = 20; size === 20; page += 1) {
    const rows: Row[] = (await freelancers(`c/design-art/${page > 1 ? `pg/${page}/` : ''}`)).body.Data.Results;
    size = rows.length;
    for (const {RuvoId} of rows) seen.add(RuvoId);
    expect(rows.every(({Category}) => Category.Key === 'Design & Art')).toBe(true);
  }
  const {CategoryCounts} = (await freelancers('')).body.Data.PageData;
  // Index 0 of CategoryCounts is the total, so index 2 is the second category, and 11 entries mean
  // ten categories. A freelancer shown twice in place of another would make the set smaller than
  // that count.
  expect([seen.size, CategoryCounts.length]).toEqual([CategoryCounts[2], 11]);
});

test('places, figures, text and order work together', async () => {
  const {TopLocations} = (await freelancers('skill/logo/')).body.Data.PageData;
  // The place is taken from a first answer, so the test names no city itself.
  const [place] = TopLocations;
  const rows: Row[] = (await freelancers(`${place.Value}/emps/7+/show/withportfolio/skill/logo/srt/rph-l/`)).body.Data
    .Results;
  expect(rows.length).toBeGreaterThan(0);
  const rates = rows.map(({ServiceRate}) => ServiceRate);
  // Sorts a copy, because sorting rates in place would compare the array with itself.
  expect(rates).toEqual([...rates].sort((a, b) => a - b));
  expect(new Set(rows.map(({City}) => City))).toEqual(new Set([place.Key.split(',')[0]]));
});

// Covers percent-encoded accents, a double hyphen that finds the hyphen in "pop-up", a text
// without results, and a category combined with an hourly budget.
test.each([
  ['skill/%c3%89lo%c3%afse/', ['Menu and sign for Café Éloïse']],
  ['skill/pop--up/', ['Bookkeeping for a pop-up store']],
  ['skill/quiet-project/', []],
  [
    'c/programming-development/bud/hrly/',
    ['Appointment app for three clinics', 'Shop page that works on a bad connection'],
  ],
])('jobs under %s', async (path, titles) => {
  expect((await jobs(path)).body.Data.Results.map(({Title}: Row) => Title)).toEqual(titles);
});

test('a text that is the name of a category leads there, and a wrong path is named', async () => {
  expect(await jobs('skill/Legal/')).toEqual({status: 301, body: {Message: '/d/jobs/c/legal/'}});
  // The category is already in the path, so the same word is searched as text and does not
  // redirect again.
  expect((await jobs('c/legal/skill/legal/')).status).toBe(200);
  for (const path of ['c/nonsense/', 'skill/logo', 'a/b/d/e/'])
    expect((await jobs(path)).body.Message).toMatch(/^query: /);
});

test('leads are the invitations, watched jobs and matches that were not removed', async () => {
  const leads = async (kind: string) =>
    (await find('tomas', 'job/leads?query=', `/d/jobs/leadType/${kind}/`)).body.Data.Results.map(
      (row: Row) => row.ProjectID,
    );
  // Changes the stored watchlist and leads, so the order of the steps below matters.
  const ask = (request: string, body: unknown) => market.call(request, {token: tokens.tomas, body});
  expect(await leads('invited')).toEqual([50011]);
  await ask('POST freelancer/jobs/addToWatchlist/', {JobIds: base64('50202')});
  expect(await leads('watchlist')).toEqual([50021, 50103, 50202]);
  await ask('DELETE freelancer/jobs/removeFromWatchlist/', {JobIds: base64('50103')});
  await ask('DELETE freelancer/jobs/removeJobFromLeads/', [50021]);
  // Of the three watched jobs, 50103 left the watchlist and 50021 was removed from the leads,
  // which leaves 50202.
  expect([await leads('watchlist'), await leads('matches')]).toEqual([[50202], [50004]]);
});

test('favourites are searched by tag and by whether they were hired', async () => {
  // Sorted by name, so the expected lists don't depend on when a favourite was added.
  const names = async (path: string) =>
    (await find('helena', 'services/myruvo/', `/d/freelancers/${path}srt/sn-az/`)).body.Data.Results.map(
      ({ScreenName}: Row) => ScreenName,
    );
  expect(await names('tags/Fast/')).toEqual(["Jack O'Brien", 'Lena Fischer']);
  expect(await names('hiredstatus/hired/')).toEqual(["Jack O'Brien", 'Lena Fischer', 'Tomás Rivera']);
});
