/*
 * Checks that a posted job comes back from the edit route with the values that were sent, and that
 * refused posts store nothing. The tests go through market.call with a user's token, so validation
 * and access rules run too. A fresh marketplace for each test keeps posted jobs from leaking into
 * the next one.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeEach(async () => {
  market = await openMarketplace();
});
afterEach(() => market.close());

/**
 * Returns the body for refusals as well, so a test can read their Message.
 */
const ask = async (user: string, request: string, body?: unknown) =>
  (await market.call(request, {token: await market.tokenOf(user), body})).body;

/**
 * A valid post. The refusal cases change at most one field of it, so the refusal can be traced to
 * that field or to the user.
 */
const newJob = {
  AllowIndexing: true,
  AttachmentGroupID: 0,
  CategoryID: 200,
  CloseDate: '2099/3/1',
  Description: 'A sign',
  DescriptionHtml: '<p>A sign</p>',
  DescriptionGroupID: 0,
  IsUnsignedUser: false,
  JobType: 0,
  PrivacySetting: 0,
  ProjectBudget: {BudgetID: 0, BudgetType: 2, DurationID: 3, HourPerWeekID: 1, MaxRate: '40', MinRate: ''},
  ProjectLocation: [],
  Skills: [],
  SubCategoryID: 201,
  TimeZones: [],
  Title: 'Shop sign',
  JobPostingSource: 2,
  IsExistingUser: true,
  PPCID: 0,
};

test('a posted job is loaded for editing as it was sent, and only by its employer', async () => {
  const [porto] = (await ask('helena', 'GET MS/search/services/locations?query=Porto')).Data;
  const {Data} = await ask('helena', 'POST jobs/postjob', {...newJob, ProjectLocation: [porto.Id]});
  const load = `GET jobs/edit/${Data.Key}/details`;
  // The empty MinRate comes back as 0, and March is month 2 because Date.UTC counts months from 0.
  expect((await ask('helena', load)).Data).toMatchObject({
    JobDescription: 'A sign',
    Budget: {BudgetType: 2, projectDuration: 3, HoursPerWeek: 1, MinRate: 0, MaxRate: 40},
    JobLocations: [{ID: porto.Id, Name: porto.Key}],
    DateExpires: Date.UTC(2099, 2, 1),
  });
  expect(await ask('marcus', load)).toEqual({Message: 'This job belongs to somebody else.'});
});

// Each row holds the user, the change to newJob and the expected reason. Ethan's post is
// unchanged: the account itself is what gets refused.
test.each([
  ['ethan', {}, /^Please verify/],
  ['helena', {SubCategoryID: 101}, /^SubCategoryID/],
  ['helena', {AttachmentGroupID: 5}, /^AttachmentGroupID/],
  ['helena', {CloseDate: '2020/1/1'}, /has passed/],
  ['helena', {FreelancerIds: '1002'}, /freelancer does not exist/],
])('%s cannot post a job with %j, and none is left behind', async (user, change, reason) => {
  expect((await ask(user, 'POST jobs/postjob', {...newJob, ...change})).Message).toMatch(reason);
  const {Results} = await ask(user, 'GET employer/GetJobsForHire/?sortType=1&pageNumber=1&jobType=0');
  // Sort type 1 lists the newest post first, so a job left behind would be the first row. The
  // optional access covers an employer without jobs.
  expect(Results[0]?.Title).not.toBe('Shop sign');
});
