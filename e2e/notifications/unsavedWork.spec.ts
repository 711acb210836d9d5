import {quoteForm} from '../findWork/steps';
import {front, press} from '../locators';
import {attach} from '../postJob/steps';
import {parametersFor} from '../routeParameters';
import {openRoute, openRoutes} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Locator, type Page} from '../test';
import {send} from '../workrooms/steps';
import {registration} from './steps';

/** Where the user can have spent minutes. */
interface Place {
  route: string;
  /** Replaces the route's sample parameters. */
  params?: object;
  /** Pressed in turn, to get from the screen to the field. */
  open?: string[];
  field: string | ((page: Page) => Promise<Locator>);
}

async function scopeOfQuote(page: Page) {
  // The app uncovers the form when it has hidden the heading, which comes late.
  await expect(quoteForm(page).locator('.jobHeading')).toHaveCSS('display', 'none');
  return quoteForm(page).locator('.fr-element');
}

const employer: Record<string, Place> = {
  job: {route: 'PostJob', params: {}, field: 'InputJobTitle'},
  'description of a job': {route: 'PostJob', params: {}, open: ['ActionDescription'], field: 'InputDescription'},
  message: {route: 'MessageThread', field: 'InputMessage'},
  'answer to a question': {route: 'QnAMessages', field: 'InputMessage'},
  address: {route: 'ContactInformation', open: ['ActionChangeAddress'], field: 'InputStreet'},
  card: {route: 'AddCreditCard', field: 'InputCardNo'},
  'message with "Get a Quote"': {
    route: 'Find Talent',
    open: ['ViewFL0', 'ActionGetAQuote', 'DDExistingJobs', 'DDItem0'],
    field: 'InputMessage',
  },
  feedback: {
    route: 'InvoiceDetails',
    params: {invoiceId: 700103},
    open: ['ActionLeaveFeedback'],
    field: 'InputFeedback',
  },
};

const freelancer: Record<string, Place> = {
  quote: {route: 'SendQuote', field: scopeOfQuote},
  invoice: {
    route: 'CreateInvoice',
    open: ['ActionAwardedJob50009', 'ActionMiscellaneousInvoice', 'ActionContinue'],
    field: 'InputDescription',
  },
  'message to the support team': {route: 'ContactUs', field: 'InputMessage'},
  'report of an issue': {route: 'ReportIssue', open: ['ActionCat3'], field: 'InputIssue'},
  testimonial: {route: 'ManageFeedback', open: ['TabTestimonials', 'ActionAdd'], field: 'InputTestimonial'},
  service: {route: 'AddEditService', params: {forService: true}, field: 'InputTitle'},
};

for (const [edition, user, places] of [
  ['employer', 'helena', employer],
  ['freelancer', 'tomas', freelancer],
] as const)
  test(`a tapped notification asks before it discards what was written (${edition} edition)`, async ({
    page,
    marketplace,
    testApi,
  }) => {
    test.slow();
    const address = marketplace[edition];
    await startSignedIn(page, address, user);
    const registered = registration(page);
    await page.goto(address);
    await registered;

    async function tapNotification() {
      await testApi('POST push', {
        user,
        data: {Route: 'InvoicePaid', InvoiceId: '700001', title: 'Paid', body: 'News'},
      });
      await page.getByRole('button', {name: 'Paid'}).click();
    }

    for (const [name, {route, params, open = [], field}] of Object.entries(places))
      await test.step(name, async () => {
        await openRoute(page, route, params ?? parametersFor(route, edition, address));
        for (const testID of open) await front(page, testID).click();
        const input = typeof field === 'string' ? front(page, field) : await field(page);
        await input.fill('4111 Congress Avenue');
        const routes = await openRoutes(page);

        await tapNotification();
        await press(page, 'Cancel');
        expect(await input.evaluate((box: HTMLInputElement) => box.value ?? box.textContent)).toContain('4111');
        expect(await openRoutes(page)).toBe(routes);

        await tapNotification();
        await press(page, 'Discard');
        await expect.poll(() => openRoutes(page)).toBe('Feed/Payment > InvoiceDetails{"invoiceId":700001}');
        await expect(input).toBeHidden();
      });
  });

test('"Discard" deletes the uploads of a job; what is empty or was sent is not asked about', async ({
  page,
  marketplace,
  testApi,
}) => {
  await startSignedIn(page, marketplace.employer, 'helena');
  const registered = registration(page);
  await page.goto('/');
  await registered;
  const invoice = 'Feed/Payment > InvoiceDetails{"invoiceId":700002}';
  async function tapNotification() {
    await testApi('POST push', {
      user: 'helena',
      data: {Route: 'InvoiceReceived', InvoiceId: '700002', title: 'New invoice', body: 'News'},
    });
    await page.getByRole('button', {name: 'New invoice'}).click();
  }

  await openRoute(page, 'PostJob', {});
  await tapNotification();
  await expect.poll(() => openRoutes(page)).toBe(invoice);

  await openRoute(page, 'MessageThread', parametersFor('MessageThread', 'employer', marketplace.employer));
  await send(page, 'Thank you!');
  await expect(front(page, 'InputMessage')).toHaveText('');
  await tapNotification();
  await expect.poll(() => openRoutes(page)).toBe(invoice);

  await openRoute(page, 'PostJob', {});
  await attach(page, 'plan.pdf');
  await expect(page.getByText('plan.pdf')).toBeVisible();
  await tapNotification();
  const deletion = page.waitForResponse(/deletefile$/);
  await press(page, 'Discard');
  expect((await deletion).status()).toBe(200);
});
