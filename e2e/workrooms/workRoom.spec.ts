import {closeTopScreen, openRoute, openRoutes} from '../routes';
import {expect, test, type Page} from '../test';
import {press, startOnTab} from './steps';

const title = 'New look for Brandt Interiors';

async function openRoom(page: Page) {
  await page
    .getByTestId(/^ViewWorkRoom\d/)
    .getByText(title)
    .click();
  await expect(page.frameLocator('iframe').getByText('Contact support')).toBeVisible();
  // The spinner's cover takes every press.
  await expect(page.getByTestId('ViewLoader')).toBeHidden();
}

test("the links of a work room open the app's screens, and the visit clears the card's news", async ({
  page,
  marketplace,
}) => {
  await startOnTab(page, marketplace.employer, 'helena', 'Manage');
  const card = page.getByTestId(/^ViewWorkRoom\d/).filter({hasText: title});
  const site = page.frameLocator('iframe');
  const top = async () => (await openRoutes(page)).split(' > ').at(-1);
  await expect(card.getByTestId('TextNewCount')).toHaveText(['1', '2']);
  await openRoom(page);

  const screens = {
    'Invoice 700001': /^InvoiceDetails{"invoiceId":700001}/,
    'The oldest open invoice': /^InvoiceDetails{"invoiceId":700002}/,
    'Pay invoice 700002': /^PayInvoices/,
    'Create an invoice': /^CreateInvoice/,
    'Set money aside for this job': /^AddFundsInVaultra/,
    'Quotes for this job': /^EmpQuoteList.*"ProjectID":50009/,
    'Contact support': /^ContactUs/,
  };
  for (const [name, screen] of Object.entries(screens)) {
    await site.getByRole('link', {name, exact: true}).click();
    await expect.poll(top).toMatch(screen);
    await closeTopScreen(page);
    await expect.poll(top).toMatch(/^WorkRoom/);
    await expect(page.getByTestId('ViewLoader').filter({visible: true})).toHaveCount(0);
  }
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
