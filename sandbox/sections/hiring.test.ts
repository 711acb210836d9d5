/*
 * Drives the hiring flow through requests to a running marketplace: an employer lists jobs, reads
 * and filters quotes, hires, cancels and archives, and the test then checks what the freelancer
 * sees. Requests that should succeed go through `ask`, which throws on a refusal, and those that
 * should fail go through `refusal`, which turns the answer into text. The small readers below
 * build on `ask` and fetch the same quote or job from the employer's or the freelancer's side. The
 * tests change shared records, so each one gets its own marketplace and tokens.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
let helena: string;
let tomas: string;
// Hires, archived jobs and opened quotes would carry over to the next test if the marketplace were
// opened only once.
beforeEach(async () => {
  market = await openMarketplace();
  [helena, tomas] = [await market.tokenOf('helena'), await market.tokenOf('tomas')];
});
afterEach(() => market.close());

/**
 * Base64 can contain `+`, `/` and `=`, which have a meaning of their own in a URL, so the result
 * is percent-encoded before it goes into a query.
 */
const base64 = (text: string) => encodeURIComponent(Buffer.from(text).toString('base64'));

/** Sends a request, and fails the test if it is refused. */
async function ask(token: string, request: string, body?: unknown) {
  const answer = await market.call(request, {token, body});
  if (answer.status !== 200) throw new Error(`${request}: ${answer.status} ${JSON.stringify(answer.body)}`);
  return answer.body;
}

/**
 * Gives the status and message as one string, such as "400 This …", so that a single pattern can
 * check both. It does not throw on a 200, so the caller has to match the status.
 */
const refusal = async (token: string, request: string, body?: unknown) => {
  const answer = await market.call(request, {token, body});
  return `${answer.status} ${answer.body.Message}`;
};

const cafe = 50001;
const quiet = 50011;
/**
 * `more` is put directly before `sortType`, so a non-empty value has to end in `&`.
 */
const postedJobs = (more = '', jobType = 0, page = 1) =>
  ask(helena, `GET employer/GetJobsForHire/?${more}sortType=0&pageNumber=${page}&jobType=${jobType}`);
/**
 * An empty query stays empty through `&&`, so the question mark appears only when there is
 * something to filter by.
 */
const quotesFor = async (job: number, query = '') =>
  (await ask(helena, `GET employer/jobs/${job}/quotes/filter/${query && `?${query}`}`)).Data.Results;
const quoteOf = async (name: string, job = cafe) =>
  (await quotesFor(job)).find(({ScreenName}: {ScreenName: string}) => ScreenName === name);
const sentQuote = async (quoteId: number) =>
  (await ask(tomas, 'GET freelancer/quotes/filter?quotesFilter=all')).Data.Results.find(
    ({QuoteId}: {QuoteId: number}) => QuoteId === quoteId,
  );
const rooms = async () =>
  (await ask(tomas, 'GET freelancer/jobs/search?pageNumber=1&pageSize=20&sortType=1&jobType=0')).JobsList;

test('posted jobs come in pages, are found without their accents and move to the archive and back', async () => {
  // Four pages have to cover the whole list. Comparing the number of ids with the total shows that
  // no job is missing, and comparing the size of the set shows that no job comes twice.
  const pages = await Promise.all([1, 2, 3, 4].map((page) => postedJobs('', 0, page)));
  const total = pages[0].PageData.TotalResults;
  const ids = pages.flatMap(({Results}) => Results.map(({ProjectID}: {ProjectID: number}) => ProjectID));
  expect([ids.length, new Set(ids).size]).toEqual([total, total]);
  // The equalities above would also hold for an empty list, so this makes sure there really is
  // something to page through.
  expect(total).toBeGreaterThan(40);

  for (const words of ['eloise', 'CAFÉ menu', 'Éloïse'])
    expect((await postedJobs(`keyword=${base64(words)}&`)).Results).toMatchObject([
      {ProjectID: cafe, TotalQuotes: 200},
    ]);

  // The archive takes the job's `FollowedID` from its details, not the `ProjectID` used in the
  // lists.
  const {FollowedID} = (await ask(helena, `GET jobs/${cafe}/details`)).Data;
  await ask(helena, 'POST employer/jobs/archive', {Archive: true, JobIds: [FollowedID]});
  expect((await postedJobs()).PageData.TotalResults).toBe(total - 1);
  // Job type 1 lists the archive, while the default 0 lists the jobs outside it.
  expect((await postedJobs('', 1)).Results[0].ProjectID).toBe(cafe);
  await ask(helena, 'POST employer/jobs/archive', {Archive: false, JobIds: [FollowedID]});
  expect((await postedJobs()).Results[0]).toMatchObject({ProjectID: cafe, IsOpen: true});
});

// With both flags true the hire is accepted at once and the quote ends at 3. With both false it
// waits for the freelancer at 5, and the push has another route.
test.each([
  {hire: {IsAutoFund: true, AgreementApproved: true}, accepted: true, status: 3, push: 'Hired'},
  {hire: {IsAutoFund: false, AgreementApproved: false}, accepted: false, status: 5, push: 'HiredWithOutAutoAccept'},
])('a hire with $hire gives both sides status $status', async ({hire, accepted, status, push}) => {
  const {QuoteId} = await quoteOf('Tomás Rivera');
  const answer = await ask(helena, 'POST employer/jobs/award', {ProposalId: QuoteId, ...hire});
  expect(answer.Data.AutoAccepted).toBe(accepted);
  expect(await quoteOf('Tomás Rivera')).toMatchObject({QuoteStatus: status, IsNew: false});
  expect(await sentQuote(QuoteId)).toMatchObject({QuoteStatus: status});
  expect((await ask(tomas, `GET jobs/${cafe}/details`)).Data).toMatchObject({IsHired: accepted, QuoteStatus: status});
  expect((await rooms())[0]).toMatchObject({ProjectID: cafe, ResponseID: QuoteId, ProAccepted: Number(accepted)});
  const pushes = await ask(tomas, 'GET __test/pushes?user=tomas');
  // An array in `toMatchObject` must have the same length, so this also proves that the hire sent
  // exactly one push. The id is a string here although the route passes a number.
  expect(pushes).toMatchObject([{data: {Route: push, JobId: String(cafe)}}]);
  // The quote is now at 3 or 5, and a hire starts only from 4 or 15, so repeating the request is
  // refused in both cases.
  expect(await refusal(helena, 'POST employer/jobs/award', {ProposalId: QuoteId, ...hire})).toMatch(/^400/);
});

test('a hire can be cancelled until the freelancer answers, and made again', async () => {
  const {QuoteId} = await quoteOf('Tomás Rivera');
  // Without `IsAutoFund` the quote stays at 5, the one status in which a hire can be cancelled.
  const hire = {ProposalId: QuoteId, IsAutoFund: false, AgreementApproved: true};
  await ask(helena, 'POST employer/jobs/award', hire);
  await ask(helena, `POST employer/jobs/quotes/${QuoteId}/cancelaward/2`);
  expect(await quoteOf('Tomás Rivera')).toMatchObject({QuoteStatus: 15, AwardCanceledDate: expect.any(Number)});
  expect(await refusal(tomas, `PUT freelancer/jobs/${cafe}/accept/`)).toMatch(/^400/);

  // The cancelled quote is at 15, which the award route takes just like a fresh quote at 4.
  await ask(helena, 'POST employer/jobs/award', hire);
  await ask(tomas, `PUT freelancer/jobs/${cafe}/accept/`);
  expect(await quoteOf('Tomás Rivera')).toMatchObject({QuoteStatus: 3, HiredDate: expect.any(Number)});
  expect((await rooms())[0]).toMatchObject({ProjectID: cafe, ProAccepted: 1});
  const {Projects} = await ask(helena, 'GET manage/workrooms/getworkroomslist/0/1/1/20');
  expect(Projects[0]).toMatchObject({ProjectId: cafe, Freealancers: [{ActivityCount: 0}]});
  // Accepting moved the quote from 5 to 3, so it is too late to cancel.
  expect(await refusal(helena, `POST employer/jobs/quotes/${QuoteId}/cancelaward/1`)).toMatch(/^400/);
});

test('filters of received quotes work together, and archived quotes show only in the archive', async () => {
  const all = await quotesFor(cafe);
  const [first] = await quotesFor(
    cafe,
    'QuoteType=PremiumOnly,ShortListed&agreementType=FixedCost&emps=25+&verification=1',
  );
  expect(first.ScreenName).toBe('Tomás Rivera');
  const rich = await quotesFor(cafe, 'allTimeEarnings=50k+&sortType=6');
  const earnings = rich.map(({EarningsAllTime}: {EarningsAllTime: number}) => EarningsAllTime);
  expect(Math.min(...earnings)).toBeGreaterThanOrEqual(50_000);
  // `sort` works in place, so a copy is sorted. Otherwise the list would be compared with itself
  // and any order would pass.
  expect(earnings).toEqual([...earnings].sort((a, b) => b - a));

  await ask(helena, `DELETE employer/jobs/${cafe}/quotes/archive`, [first.QuoteId]);
  expect(await quotesFor(cafe)).toHaveLength(all.length - 1);
  expect((await quotesFor(cafe, 'QuoteType=Archived')).map((quote: {QuoteId: number}) => quote.QuoteId)).toContain(
    first.QuoteId,
  );
});

test('a job loses its new-quote dot once the employer has opened the last new quote', async () => {
  const isNew = async () => (await postedJobs(`keyword=${base64('texts for the showroom')}&`)).Results[0].NewQuotes;
  const quotes = await quotesFor(50010);
  // The quotes were listed just before this and the mark is still 1, so listing them does not
  // count as opening them.
  expect(await isNew()).toBe(1);
  for (const {QuoteId} of quotes) await ask(helena, `GET freelancer/quotedetails/${QuoteId}`);
  expect(await isNew()).toBe(0);
});

test('an invitation is open until it is declined', async () => {
  const details = async () => (await ask(tomas, `GET jobs/${quiet}/details`)).Data;
  // The pattern `/./` asks for at least one character: the key is filled while the invitation is
  // open and empty once it is declined.
  expect(await details()).toMatchObject({JobStatus: 8, InvitationDeclinedKey: expect.stringMatching(/./)});
  const body = new FormData();
  const fields = {freelancerId: 2001, projectId: quiet, Message: 'No <time>', isDeclined: true};
  // Form fields travel as text, so 2001 is sent as "2001" and true as "true".
  for (const [name, value] of Object.entries(fields)) body.append(name, String(value));
  await ask(tomas, `POST freelancer/jobs/${quiet}/messages/send`, body);
  expect(await details()).toMatchObject({JobStatus: 0, InvitationDeclinedKey: '', IsFreelancerInvited: true});
  const thread = await ask(helena, `GET employer/jobs/${quiet}/messages/freelancer/2001/-1`);
  // The typed `<` must come back as `&lt;`, so that the message shows as text inside its paragraph
  // and does not become a tag.
  expect(thread.Data.ProjectMessages.at(-1).Message).toBe('<p>No &lt;time></p>');
});

test('closing a job takes it out of the search; reopening an expired one gives it another week', async () => {
  const search = async () =>
    (await ask(tomas, `GET MS/search/job?query=${base64('/d/jobs/skill/eloise/')}`)).Data.Results.length;
  // A baseline of one hit, without which the zero after closing would prove nothing.
  expect(await search()).toBe(1);
  expect((await ask(helena, `POST employer/jobs/${cafe}/0`)).Data.Status).toBe(0);
  expect(await search()).toBe(0);
  const {DateExpires} = (await ask(helena, 'POST employer/jobs/50009/1')).Data;
  // The bound is 5 × 86,400,000 = 432,000,000 ms from now, which leaves room below the full week.
  expect(DateExpires).toBeGreaterThan(Date.now() + 5 * 86_400_000);
});

test("an employer cannot read or change another employer's jobs", async () => {
  const marcus = await market.tokenOf('marcus');
  const {QuoteId} = await quoteOf('Tomás Rivera');
  // Helena could make this same hire, as the first hire test shows, so what stops Marcus is the
  // owner check and not the state of the quote.
  const tries = [
    await refusal(marcus, `GET employer/jobs/${cafe}/quotes/filter/`),
    await refusal(marcus, `GET freelancer/quotedetails/${QuoteId}`),
    await refusal(marcus, `POST employer/jobs/${cafe}/0`),
    await refusal(marcus, 'POST employer/jobs/award', {ProposalId: QuoteId, IsAutoFund: true, AgreementApproved: true}),
    await refusal(marcus, `GET employer/jobs/${cafe}/messages/freelancer/2001/-1`),
    await refusal(await market.tokenOf('aiko'), `GET freelancer/quotedetails/${QuoteId}`),
  ];
  for (const one of tries) expect(one).toMatch(/^400 This .* belongs to somebody else/);
  // The details of a public job are readable by anyone.
  expect(await ask(marcus, `GET jobs/${cafe}/details`)).toMatchObject({Data: {JobId: cafe}});
  // For this job an outsider gets an empty answer with status 200, not a refusal.
  expect(await ask(marcus, `GET jobs/${quiet}/details`)).toEqual({});
});
