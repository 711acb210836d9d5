import {registration} from '../notifications/steps';
import {startSignedIn} from '../startSignedIn';
import {test as base, type Page} from '../test';

/** The browser at the invoice list, ready for push messages. */
async function openInvoices(page: Page, address: string, user: string) {
  await startSignedIn(page, address, user);
  const registered = registration(page);
  await page.goto(address);
  await registered;
  await page.getByTestId('TabPayments').click();
}

/** Helena and Tomás, each in a browser of their own. */
export const test = base.extend<{helena: Page; tomas: Page}>({
  helena: async ({page, marketplace}, provide) => {
    await openInvoices(page, marketplace.employer, 'helena');
    await provide(page);
  },
  tomas: async ({browser, marketplace}, provide) => {
    const page = await browser.newPage();
    await openInvoices(page, marketplace.freelancer, 'tomas');
    await provide(page);
    await page.close();
  },
});

export const row = (page: Page, invoiceId: number) => page.getByTestId(`ViewInvoice${invoiceId}`);

/** Filters the list down to one invoice, whichever page it was on, and returns its row. */
export async function findInvoice(page: Page, invoiceId: number) {
  await page.getByTestId('ActionInvoiceFilter').click();
  await page.getByTestId('InputOption0').fill(String(invoiceId));
  await page.getByText('Apply Filters').click();
  return row(page, invoiceId);
}

export const openInvoice = async (page: Page, invoiceId: number) => (await findInvoice(page, invoiceId)).click();

export async function choose(page: Page, menu: string, entry: string) {
  await page.getByTestId(menu).click();
  await page.getByRole('dialog').getByText(entry, {exact: true}).click();
}
