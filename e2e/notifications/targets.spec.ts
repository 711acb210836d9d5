import {openRoute, openRoutes} from '../routes';
import {expect, test} from '../test';
import {signInForPushes} from './steps';

const job = {JobId: '50009', JobName: 'Logo', JobTitle: 'Logo', JobType: '1', FollowedID: '3', CompanyID: '1001'};
const people = {
  SenderId: '2001',
  SenderName: 'Tomás',
  FreelancerId: '2001',
  FreelancerScreenName: 'Tomás Rivera',
  EmployerScreenName: 'Brandt Interiors',
  FreelancerID: '20/01',
  AgreementID: '6?',
};
const everything = {...job, ...people, InvoiceId: '700002', RejectionId: '9', IsProjectUnderDispute: 'True'};

const thread = (SenderName: string) =>
  `Feed/Messages > MessageThread{"JobId":50009,"SenderId":2001,"SenderName":"${SenderName}","JobTitle":"Logo","conversionType":2,"activeTabIndex":0}`;
const invoice = 'Feed/Payment > InvoiceDetails{"invoiceId":700002}';
const found = 'ViewJobDetails{"ProjectID":50009,"CompanyID":1001}';
const own = 'Feed/Hire > ViewJobDetails{"ProjectID":50009,"editJob":true}';
const room = (page: string) =>
  `WorkRoom{"workRoomURl":"BASE/workroom/50009/${page}","projectTitle":"Logo","JobId":50009}`;

/** The expected routes after a tap, starting from the first tab. */
const employer = {
  JobPosted: 'Feed/Hire',
  IDVerified: 'Feed/Hire',
  PaymentMethodVerified: 'Feed/Hire',
  JobRejected: 'Feed/Hire',
  JobAboutToClose: own,
  HiringAccepted: own,
  IncomingQuote: 'Feed/Hire > EmpQuoteList{"jobInfo":{"ProjectID":50009,"FollowedID":3,"IsProjectUnderDispute":true}}',
  IncomingMessage: thread('Tomás'),
  SystemMessages: thread('Tomás Rivera'),
  CashAccountCredited: 'Feed/Find Talent > CashAccountHistory',
  AgreementMade: `Feed/Find Talent > ${room('ruvo/20%2F01/agreement/6%3F')}`,
  ArbitrationRulingPosted: `Feed/Find Talent > ${room('ruvo/20%2F01/vaultra')}`,
  InvoiceReceived: invoice,
  EditJobRejected: 'Feed/Find Talent',
  SomethingNew: 'Feed/Find Talent',
};
const freelancer = {
  IncomingMessage: thread('Tomás'),
  SystemMessages: thread('Brandt Interiors'),
  ProjectInvitation: `Feed/FindWork > ${found}`,
  Hired: `Feed/FindWork > ${found}`,
  ReHired: `Feed/FindWork > ${found}`,
  HiredWithOutAutoAccept: `Feed/FindWork > ${found}`,
  HiringCancelled: `Feed/FindWork > ${found}`,
  AutomaticInvoiceGenerated: invoice,
  InvoiceGenerated: invoice,
  InvoicePaid: invoice,
  InvoiceRejected: invoice,
  InvoicePartiallyPaid: invoice,
  AgreementApproved: `Feed/FindWork > ${room('agreement/6%3F')}`,
  AgreementChanged: `Feed/FindWork > ${room('agreement/6%3F')}`,
  AgreementDeclined: `Feed/FindWork > ${room('agreement/6%3F')}`,
  ArbitrationRulingPosted: `Feed/FindWork > ${room('vaultra')}`,
  FLCashAccountCredited: 'Feed/FindWork',
  JobPosted: 'Feed/FindWork',
  JobMatches: 'Feed/FindWork{"tabIndex":3}',
};

for (const {edition, user, firstTab, targets} of [
  {edition: 'employer', user: 'helena', firstTab: 'Find Talent', targets: employer},
  {edition: 'freelancer', user: 'tomas', firstTab: 'FindWork', targets: freelancer},
] as const)
  test(`a tapped push message opens its target (${edition} edition)`, async ({page, marketplace, testApi}) => {
    await page.goto(marketplace[edition]);
    await signInForPushes(page, user);
    for (const [Route, expected] of Object.entries(targets))
      await test.step(Route, async () => {
        await openRoute(page, firstTab);
        await testApi('POST push', {user, data: {...everything, Route, title: Route, body: 'Something happened'}});
        await page.getByRole('button', {name: Route}).click();
        await expect.poll(() => openRoutes(page)).toBe(expected.replace('BASE', `${marketplace[edition]}/site`));
      });
  });
