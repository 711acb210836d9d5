/*
 * Tests the site over HTTP against a marketplace that is opened anew for each test. `visit` logs a
 * user in and returns a function bound to that user's cookie; the tests open pages and post forms
 * through it, then read the effect back through the API with `market.call`.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeEach(async () => {
  market = await openMarketplace();
});
afterEach(() => market.close());

/** Signs in on the site as the apps do, and opens its pages. */
async function visit(user: string) {
  const form = new FormData();
  form.append('isMobileUser', '1');
  form.append('Token', await market.tokenOf(user));
  const login = await fetch(`${market.freelancer}/site/login.aspx`, {method: 'POST', body: form});
  // A Cookie header takes just the name and value; the attributes after the first semicolon are
  // meant for the browser.
  const cookie = login.headers.get('set-cookie')!.split(';')[0];
  return async (address: string, fields?: Record<string, string>) => {
    // Following redirects would hide the 303 and its location. Passing `fields` turns the GET into
    // a form POST.
    const answer = await fetch(`${market.freelancer}/site/${address}`, {
      headers: {cookie},
      redirect: 'manual',
      ...(fields && {method: 'POST', body: new URLSearchParams(fields)}),
    });
    return {status: answer.status, moveTo: answer.headers.get('location'), text: await answer.text()};
  };
}

const jobDetails = async () =>
  (await market.call('GET jobs/50004/details', {token: await market.tokenOf('tomas')})).body.Data;

test('a quote sent on the site reaches the employer, costs a bid and can be changed', async () => {
  const open = await visit('tomas');
  const form = (await open('work/detail/50004?apply=true')).text;
  for (const part of [
    'module_secondaryHead no-shadow',
    'left-col',
    'jobHeading',
    'fr-element fr-view default-styles-2',
  ])
    expect(form).toContain(`class="${part}"`);

  // Read before the first post, so that the refused quote without an amount is also covered by the
  // counts below.
  const before = await jobDetails();
  const quote = {kind: 'fixed_price', amount: '1,200', scope: 'Two drafts <b>& more</b>'};
  expect((await open('work/detail/50004?apply=true', {...quote, amount: ''})).text).toContain(
    'Please enter an amount.',
  );
  expect(await open('work/detail/50004', quote)).toMatchObject({status: 303, moveTo: '/site/work/detail/50004'});
  // Posting again changes the existing quote: the milestones add up to 1500, yet the number of
  // quotes and the bids move by one and not by two.
  await open('work/detail/50004', {...quote, amount: '1500'});

  const after = await jobDetails();
  expect(after).toMatchObject({
    NumQuotes: before.NumQuotes + 1,
    FreelancerAvailableBids: before.FreelancerAvailableBids - 1,
  });
  const terms = (
    await market.call(`GET freelancer/quotedetails/${after.QuoteId}`, {token: await market.tokenOf('tomas')})
  ).body;
  expect(terms.ScopeOfWork).toBe('<p>Two drafts &lt;b&gt;&amp; more&lt;/b&gt;</p>');
  expect(terms.Milestones.reduce((sum: number, {Amount}: {Amount: number}) => sum + Amount, 0)).toBe(1500);
});

test('a work room opens only for those who work in it', async () => {
  const [tomas, aiko] = [await visit('tomas'), await visit('aiko')];
  const room = 'workroom/50009/tasks';
  expect((await tomas(room)).status).toBe(200);
  expect((await aiko(room)).status).toBe(404);
  // Without a cookie the answer is 403, before the room is looked up; Aiko is signed in but has no
  // such room, hence her 404.
  expect((await fetch(`${market.freelancer}/site/${room}`)).status).toBe(403);
});
