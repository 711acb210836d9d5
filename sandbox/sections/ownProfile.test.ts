/*
 * Drives freelancers' profile requests against a marketplace that is opened anew for each test and
 * closed after it. Most steps go through `as`, which signs a user in and hands back the response
 * body alone, so a refusal is recognised by its Message. The clock and the reset are worked by
 * `__test` calls that carry no token.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeEach(async () => {
  market = await openMarketplace();
});
afterEach(() => market.close());

const as = async (user: string, request: string, body?: unknown) =>
  (await market.call(request, {token: await market.tokenOf(user), body})).body;

test('an edited draft keeps its picture and resume, and employers see it only once it is published', async () => {
  const {Data: stored} = await as('tomas', 'GET profile/getservicedetails/60104');
  // A null thumbnail and attachment group 0 bring no new files, which makes the server fall back
  // on the stored picture and resume. FreelancerID stays 2001 whoever sends the edit.
  const edit = (user: string, SaveAsDraft: boolean) =>
    as(user, 'POST profile/updateservice', {
      CategoryID: stored.CategoryID,
      SubCategoryID: stored.SubCategoryID,
      Description: stored.Description,
      DescriptionHtml: stored.DescriptionHtml,
      DescriptionGroupID: 0,
      FreelancerID: 2001,
      IndustryIds: [],
      PortfolioIds: [],
      Rate: 45,
      SaveAsDraft,
      ServiceName: 'Typesetter',
      ServiceThumbnail: null,
      Skills: stored.Skills.map(({ID, Name}: {ID: number; Name: string}) => ({key: ID, value: Name})),
      IsDedicatedResource: true,
      DedicatedResource: {DedicatedResourceName: 'Inês Carvalho', MinimumHiringDuration: 6, AttachmentGroupId: 0},
      ServiceID: 60104,
    });
  const listed = async () => JSON.stringify(await as('helena', 'GET profile/getprofileservices/2001/1/8'));

  expect(await edit('lena', true)).toEqual({Message: 'This service does not exist.'});
  await edit('tomas', true);
  // IsPublished is part of this comparison, so the seeded service has to be a draft already.
  expect((await as('tomas', 'GET profile/getservicedetails/60104')).Data).toEqual({
    ...stored,
    ServiceName: 'Typesetter',
    MinRate: 45,
  });
  expect(await listed()).not.toContain('Typesetter');
  await edit('tomas', false);
  expect(await listed()).toContain('Typesetter');
});

test('waiting feedback is published when it is a week old; hidden feedback stays hidden', async () => {
  const onProfile = async () => JSON.stringify(await as('helena', 'GET profile/getprofilefeedbacks/2001/1/8'));
  // The clock is moved in minutes: 4 days are sent as 5760.
  const waitDays = (days: number) => market.call('POST __test/time', {body: {forward: days * 24 * 60}});
  await waitDays(4);
  expect(await onProfile()).not.toContain('We disagreed');
  // Four days were too few and five are enough, so the seeded feedback starts out between two and
  // three days old.
  await waitDays(1);
  expect(await onProfile()).toContain('We disagreed');

  expect(await as('lena', 'PUT account/feedbacks/700109/hide')).toEqual({Message: 'This feedback does not exist.'});
  await as('tomas', 'PUT account/feedbacks/700109/hide');
  // Eight days outlast the week's wait, so feedback that hiding had merely delayed would be back
  // by now.
  await waitDays(8);
  expect(await onProfile()).not.toContain('We disagreed');
});

test('a reset returns testimonials to the seed', async () => {
  const list = () => as('tomas', 'GET profile/getprofiletestimonials/2001/1/6');
  const seeded = await list();
  await as('tomas', 'POST account/addtestimonial', {ReviewerName: 'Greg', TestimonialMessage: 'Good'});
  await market.call('POST __test/reset');
  expect(await list()).toEqual(seeded);
});

test('a testimonial is added, changed and deleted', async () => {
  const list = async () => (await as('samuel', 'GET profile/getprofiletestimonials/2004/1/6')).Data.Testimonials;
  await as('samuel', 'POST account/addtestimonial', {ReviewerName: 'Greg', TestimonialMessage: 'Good'});
  // New testimonials go to the front of the list, so the first row is the one just added.
  const [{TestimonialId: ID}] = await list();
  await as('samuel', 'PUT account/updatetestimonial', {ReviewerName: 'Greg', TestimonialMessage: 'Very good', ID});
  expect(await list()).toMatchObject([{TestimonialMessage: 'Very good'}]);
  await as('samuel', `DELETE account/deletetestimonial/${ID}`);
  // Empty is the right answer only because samuel has no testimonials in the seed.
  expect(await list()).toEqual([]);
});
