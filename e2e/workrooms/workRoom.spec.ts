import {press, shown} from '../locators';
import {closeTopScreen, openRoute, openRoutes} from '../routes';
import {expect, test, type Page} from '../test';
import {startOnTab} from './steps';

const title = 'New look for Brandt Interiors';

async function openRoom(page: Page, link = 'Contact support') {
  await page
    .getByTestId(/^ViewWorkRoom\d/)
    .getByText(title)
    .click();
  await expect(page.frameLocator('iframe').getByText(link)).toBeVisible();
  // The loading overlay would swallow the click.
  await expect(page.getByTestId('ViewLoader')).toBeHidden();
}

/** Presses each link of the open room, checks the screen that opens and a text of its record, and comes back. */
async function followLinks(page: Page, links: [name: string, route: RegExp, text: string | RegExp][]) {
  const top = async () => (await openRoutes(page)).split(' > ').at(-1);
  for (const [name, route, text] of links)
    await test.step(name, async () => {
      await page.frameLocator('iframe').getByRole('link', {name, exact: true}).click();
      await expect.poll(top).toMatch(route);
      await expect(shown(page, text)).toBeVisible();
      await closeTopScreen(page);
      await expect.poll(top).toMatch(/^WorkRoom/);
      await expect(page.getByTestId('ViewLoader').filter({visible: true})).toHaveCount(0);
    });
}

test("the links of a work room open the app's screens, and the visit clears the card's news", async ({
  page,
  marketplace,
}) => {
  await startOnTab(page, marketplace.employer, 'helena', 'Manage');
  const card = page.getByTestId(/^ViewWorkRoom\d/).filter({hasText: title});
  const site = page.frameLocator('iframe');
  await expect(card.getByTestId('TextNewCount')).toHaveText(['1', '2']);
  await openRoom(page);

  await followLinks(page, [
    ['Invoice 700001', /^InvoiceDetails{"invoiceId":700001}/, /700001/],
    ['The oldest open invoice', /^InvoiceDetails{"invoiceId":700002}/, /\$1,898\.51/],
    ['Pay invoice 700002', /^PayInvoices/, '$1,898.51'],
    ['Create an invoice', /^CreateInvoice/, 'From Date'],
    ['Set money aside for this job', /^AddFundsInVaultra/, '$500.00'],
    ['Quotes for this job', /^EmpQuoteList.*"ProjectID":50009/, 'Tomás Rivera'],
    ['Contact support', /^ContactUs/, 'Send us a Message'],
  ]);
  await press(page, 'Back');
  await expect(card.getByTestId('TextNewCount')).toHaveCount(0);

  const tabs = {
    'Search the invoices': 'Feed/Payment',
    'Find another freelancer': 'Feed/Find Talent',
    'Your favorite freelancers': 'Feed/Find Talent',
  };
  for (const [name, tab] of Object.entries(tabs)) {
    await openRoute(page, 'Manage');
    await openRoom(page);
    await site.getByRole('link', {name}).click();
    await expect.poll(() => openRoutes(page)).toMatch(new RegExp(`^${tab}[^>]*$`));
  }
  await expect(page.getByTestId('TabFav')).toHaveAttribute('aria-selected', 'true');
});

test("a freelancer's links open the job's invoices", async ({page, marketplace}) => {
  await startOnTab(page, marketplace.freelancer, 'tomas', 'Jobs');
  await openRoom(page, 'Overview');
  // A freelancer's card opens the room on its status page.
  await page.frameLocator('iframe').getByText('Overview').click();
  await followLinks(page, [
    ['Invoice 700001', /^InvoiceDetails{"invoiceId":700001}/, /700001/],
    ['The oldest open invoice', /^InvoiceDetails{"invoiceId":700002}/, /700002/],
    ['Create an invoice', /^CreateInvoice/, 'Final files'],
    ["Edit the milestone's invoice", /^CreateInvoice/, 'Edit Invoice: 700002'],
    ['Bill the milestone again', /^CreateInvoice/, 'Logo and colors'],
    ['Contact support', /^ContactUs/, 'Send us a Message'],
  ]);
  await page.frameLocator('iframe').getByText('All invoices of this job').click();
  await expect(page.getByTestId(/^ViewInvoice\d/)).toHaveText([/700002/, /700001/]);
});

test("the same link on a foreign host stays a page, and an agreement's push brings the room back to the front", async ({
  page,
  marketplace,
  testApi,
}) => {
  await page.route('https://partner.example/**', (route) =>
    route.fulfill({contentType: 'text/html', body: 'We print'}),
  );
  await startOnTab(page, marketplace.employer, 'helena', 'Manage');
  const site = page.frameLocator('iframe');
  await openRoom(page);

  async function tapAgreementPush() {
    const data = {
      Route: 'AgreementMade',
      JobId: '50009',
      FreelancerID: '2001',
      AgreementID: '1',
      title: 'New agreement',
    };
    await testApi('POST push', {user: 'helena', data});
    await page.getByRole('button', {name: 'New agreement'}).click();
    await expect(site.getByText('Contact support')).toBeHidden();
    await expect(site.getByRole('heading', {name: 'Agreement'})).toBeVisible();
  }

  await site.getByRole('link', {name: 'Quotes for this job'}).click();
  await expect.poll(() => openRoutes(page)).toContain('EmpQuoteList');
  await tapAgreementPush();
  await expect(page.getByRole('heading', {name: title}).last()).toBeVisible();

  await site.getByRole('link', {name: 'Overview'}).click();
  await site.getByRole('link', {name: 'Our print partner'}).click();
  await expect(site.getByText('We print')).toBeVisible();
  await tapAgreementPush();
});
