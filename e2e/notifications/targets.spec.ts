import {openSentQuote} from '../findWork/steps';
import {front, press, shown} from '../locators';
import {openRoute, openRoutes} from '../routes';
import {expect, test} from '../test';
import {conversation, startOnTab} from '../workrooms/steps';
import {signInForPushes} from './steps';

const newLook = 'New look for Brandt Interiors';
const job = {JobId: '50009', JobName: newLook, JobTitle: newLook, JobType: '1', FollowedID: '3', CompanyID: '1001'};
const people = {
  FreelancerId: '2001',
  FreelancerID: '2001',
  FreelancerScreenName: 'Tomás Rivera',
  EmployerScreenName: 'Brandt Interiors',
};
const everything = {...job, ...people, AgreementID: '600219', IsProjectUnderDispute: 'True'};

interface Target {
  /** The push message's fields in addition to `everything`. */
  data?: Record<string, string>;
  /** The stack after the tap. */
  routes: string;
  /** Texts expected on the screen (`shows`) and in its web view (`site`). */
  shows?: (string | RegExp)[];
  site?: (string | RegExp)[];
  /** Tap while the previous case's screen is still open, instead of starting from the first tab. */
  isOnTop?: boolean;
}

const postedJobs: Target = {routes: 'Feed/Hire', shows: ['Menu and sign for Café Éloïse']};

const ownJob = (JobId: string, title: string): Target => ({
  data: {JobId},
  routes: `Feed/Hire > ViewJobDetails{"ProjectID":${JobId},"editJob":true}`,
  shows: [title],
});

const foundJob = (JobId: string, CompanyID: string, ...shows: (string | RegExp)[]): Target => ({
  data: {JobId, CompanyID},
  routes: `Feed/FindWork > ViewJobDetails{"ProjectID":${JobId},"CompanyID":${CompanyID}}`,
  shows,
});

const thread = (SenderId: string, SenderName: string): Target => ({
  data: {SenderId, SenderName},
  routes: `Feed/Messages > MessageThread{"JobId":50009,"SenderId":${SenderId},"SenderName":"${SenderName}","JobTitle":"${newLook}","conversionType":2,"activeTabIndex":0}`,
  shows: [SenderName, /napkin/],
});
/** A system message names no sender, only the job's two sides. */
const systemThread = (name: string): Target => ({...thread('2001', name), data: {}});

const invoice = (InvoiceId: string, amount: RegExp): Target => ({
  data: {InvoiceId},
  routes: `Feed/Payment > InvoiceDetails{"invoiceId":${InvoiceId}}`,
  shows: [new RegExp(InvoiceId), amount],
});

const room = (tab: string, page: string, site: Target['site'], JobId = '50009', JobTitle = newLook): Target => ({
  data: {JobId, JobTitle},
  routes: `Feed/${tab} > WorkRoom{"workRoomURl":"BASE/workroom/${JobId}/${page}","projectTitle":"${JobTitle}","JobId":${JobId}}`,
  shows: [JobTitle],
  site,
});
const terms = ['Agreement', 'Fixed price'];
const funds = ['$1,800.00 are set aside for this job.'];
const noFunds = ['$0.00 are set aside for this job.'];
const brochure = 'Brochure for kitchen clients';

const employer: [route: string, Target][] = [
  ['JobPosted', postedJobs],
  ['IDVerified', postedJobs],
  ['PaymentMethodVerified', postedJobs],
  ['JobAboutToClose', ownJob('50003', 'Retouch 40 photos of finished rooms')],
  ['HiringAccepted', {...ownJob('50009', newLook), isOnTop: true}],
  [
    'IncomingQuote',
    {
      data: {JobId: '50010'},
      routes: 'Feed/Hire > EmpQuoteList{"jobInfo":{"ProjectID":50010,"FollowedID":3,"IsProjectUnderDispute":true}}',
      shows: ['Texts for the showroom website', 'Samuel Okafor'],
    },
  ],
  ['IncomingMessage', thread('2001', 'Tomás')],
  ['SystemMessages', systemThread('Tomás Rivera')],
  ['InvoiceReceived', invoice('700002', /\$1,898\.51/)],
  ['AutomaticInvoiceGenerated', {...invoice('700009', /\$253\.13/), isOnTop: true}],
  ['CashAccountCredited', {routes: 'Feed/Find Talent > CashAccountHistory', shows: ['$2,450.75']}],
  ['CashAccountCredited', {data: {IsPendingInvoice: 'True'}, routes: 'Feed/Payment', shows: [/700002/]}],
  ['AgreementMade', room('Find Talent', 'ruvo/2001/agreement/600219', [...terms, 'Tomás Rivera'])],
  ['ArbitrationRulingPosted', {...room('Find Talent', 'ruvo/2001/vaultra', funds), isOnTop: true}],
  ['ArbitrationRulingPosted', {...room('Find Talent', 'ruvo/2001/vaultra', noFunds, '49004', brochure), isOnTop: true}],
  [
    'AgreementChanged',
    {...room('Find Talent', 'ruvo/20%2F01/agreement/6%3F', []), data: {FreelancerID: '20/01', AgreementID: '6?'}},
  ],
  ['EditJobRejected', {routes: 'Feed/Find Talent'}],
  ['SomethingNew', {routes: 'Feed/Find Talent'}],
  [
    'JobRejected',
    {
      data: {JobId: '50014', JobName: 'A try-out design', RejectionId: '2'},
      routes: 'Feed/Hire',
      shows: [/A try-out design/, 'Edit Job'],
    },
  ],
];

const freelancer: [route: string, Target][] = [
  ['IncomingMessage', thread('1001', 'Brandt')],
  ['SystemMessages', systemThread('Brandt Interiors')],
  ['ProjectInvitation', foundJob('50011', '1001', 'Quiet project: renderings for a private client', 'Decline')],
  ['Hired', {...foundJob('50009', '1001', newLook, /Job accepted/), isOnTop: true}],
  ['ReHired', foundJob('49004', '1001', brochure)],
  ['HiredWithOutAutoAccept', foundJob('50206', '1003', 'Brochure for a free health day', /Awaiting acceptance/)],
  ['HiringCancelled', {...foundJob('50103', '1002', 'Icons for a trail map'), isOnTop: true}],
  ['AutomaticInvoiceGenerated', invoice('700102', /\$1,340\.70/)],
  ['InvoiceGenerated', invoice('700002', /\$1,845\.00/)],
  ['InvoicePaid', {...invoice('700001', /\$1,845\.00/), isOnTop: true}],
  ['InvoiceRejected', invoice('700102', /\$1,340\.70/)],
  ['InvoicePartiallyPaid', invoice('700001', /\$1,845\.00/)],
  ['AgreementApproved', room('FindWork', 'agreement/600219', [...terms, 'Brandt Interiors'])],
  ['AgreementChanged', room('FindWork', 'agreement/600219', terms)],
  ['ArbitrationRulingPosted', {...room('FindWork', 'vaultra', funds), isOnTop: true}],
  ['AgreementDeclined', {...room('FindWork', 'agreement/600219', terms), isOnTop: true}],
  ['FLCashAccountCredited', {routes: 'Feed/FindWork'}],
  ['JobPosted', {routes: 'Feed/FindWork'}],
  ['JobMatches', {routes: 'Feed/FindWork{"tabIndex":3}', shows: ['Care labels for linen, in five languages']}],
];

for (const {edition, user, firstTab, targets} of [
  {edition: 'employer', user: 'helena', firstTab: 'Find Talent', targets: employer},
  {edition: 'freelancer', user: 'tomas', firstTab: 'FindWork', targets: freelancer},
] as const)
  test(`a tapped push message opens its record (${edition} edition)`, async ({page, marketplace, testApi}) => {
    test.slow();
    await page.goto(marketplace[edition]);
    await signInForPushes(page, user);
    for (const [Route, {data, routes, shows = [], site = [], isOnTop}] of targets)
      await test.step(Route, async () => {
        if (!isOnTop) await openRoute(page, firstTab);
        await testApi('POST push', {user, data: {...everything, ...data, Route, title: Route, body: 'News'}});
        await page.getByRole('button', {name: Route}).click();
        await expect.poll(() => openRoutes(page)).toBe(routes.replace('BASE', `${marketplace[edition]}/site`));
        for (const text of shows) await expect(shown(page, text)).toBeVisible();
        for (const text of site) await expect(page.frameLocator('iframe').getByText(text, {exact: true})).toBeVisible();
      });
  });

test('the list that an employer returns to knows the news', async ({page, testApi}) => {
  await page.goto('/');
  await signInForPushes(page, 'helena');
  await openRoute(page, 'Hire');
  const job = page.getByTestId(/^ViewJob\d/).filter({hasText: 'Illustrated map of our neighborhood'});
  await expect(job).toContainText('Get quotes till');
  await testApi('POST job', {id: 50012, state: 'reject'});
  await page.getByRole('button', {name: 'Your job was not approved'}).click();
  await expect(shown(page, 'Edit Job')).toBeVisible();
  await expect(job).toContainText('Closed for quotes');

  await openRoute(page, 'Payment');
  await openRoute(page, 'InvoiceDetails', {invoiceId: 700004});
  await expect(front(page, 'ViewInvoiceAmount')).toContainText('Processing');
  await testApi('POST time', {event: 'wire'});
  await testApi('POST push', {user: 'helena', data: {Route: 'CashAccountCredited', title: 'Your money is here'}});
  await page.getByRole('button', {name: 'Your money is here'}).click();
  await expect(shown(page, 'Payment for Invoice ID: 700004')).toBeVisible();
  await press(page, 'Back');
  await expect(front(page, 'ViewInvoiceAmount')).toContainText('Paid');
});

test('the quote and the lists that a freelancer returns to know of the hire', async ({page, marketplace, testApi}) => {
  const cafe = 'Menu and sign for Café Éloïse';
  await page.goto(marketplace.freelancer);
  await signInForPushes(page, 'tomas');
  await openSentQuote(page, cafe);
  await expect(shown(page, 'Edit Quote')).toBeVisible();

  const {access_token} = await testApi<{access_token: string}>('POST signin', {user: 'helena'});
  const hire = await page.request.post(`${marketplace.employer}/api/employer/jobs/award`, {
    headers: {authorization: `Bearer ${access_token}`, pragma: 'no-cache'},
    data: {ProposalId: 600001, IsAutoFund: false, AgreementApproved: false},
  });
  expect(hire.status()).toBe(200);
  await page.getByRole('button', {name: 'You are hired'}).click();
  await expect(shown(page, /Awaiting acceptance/)).toBeVisible();
  await press(page, 'Back');
  await expect(shown(page, 'Accept')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByTestId(/^ActionQuote\d/).filter({hasText: cafe})).toContainText('Awaiting acceptance');
});

test("the thread that a system message has opened takes the employer's next message", async ({
  page,
  marketplace,
  testApi,
}) => {
  await startOnTab(page, marketplace.freelancer, 'tomas', 'Messages');
  await testApi('POST push', {user: 'tomas', data: {...everything, Route: 'SystemMessages', title: 'Reminder'}});
  await page.getByRole('button', {name: 'Reminder'}).click();
  await expect(page.getByTestId('ViewMessage').last()).toBeVisible();
  await testApi('POST message', {job: 50009, freelancer: 2001, from: 'employer', html: 'The paper has come.'});
  await expect(page.getByTestId('ViewMessage').last()).toContainText('The paper has come.');
  await press(page, 'Back');
  await expect(conversation(page, newLook)).toContainText('The paper has come.');
  await expect(conversation(page, newLook).getByTestId('TextNewCount')).toBeHidden();
});
