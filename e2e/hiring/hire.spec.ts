import {signInForPushes} from '../notifications/steps';
import {expect, test as base, type Page} from '../test';
import {front, openPostedJobs, openQuotes} from './steps';

const freelancer = 'Samuel Okafor';

/** The freelancer has a browser of his own. */
const test = base.extend<{hisPage: Page}>({
  hisPage: async ({browser, marketplace}, provide) => {
    const context = await browser.newContext({baseURL: marketplace.freelancer});
    const page = await context.newPage();
    await page.goto('/');
    await signInForPushes(page, 'samuel');
    await provide(page);
    await context.close();
  },
});

test.beforeEach(async ({page}) => {
  await openPostedJobs(page);
  await openQuotes(page, 'Texts for the showroom website');
  await page.getByText(freelancer).click();
});

const quote = (page: Page) =>
  page
    .getByTestId(/^ViewQuote\d/)
    .filter({hasText: freelancer})
    .locator('visible=true');

test('a hire on the proposed terms, with the money set aside, lets the work begin at once', async ({page, hisPage}) => {
  await front(page, 'ActionHire').click();
  await page.getByTestId('CheckHFAutoFund').click();
  await page.getByTestId('CheckHFAgreement').click();
  await page.getByTestId('ActionHFHire').click();
  await expect(page.getByText('Freelancer has been hired. You can begin work in the WorkRoom.')).toBeVisible();
  await expect(quote(page)).toContainText('Hired');
  await hisPage.getByText('You are hired').click();
  await expect(hisPage.getByText('Job accepted.')).toBeVisible();
});

test('a hire with terms to be edited waits for the freelancer, and can be cancelled until then', async ({
  page,
  hisPage,
}) => {
  await front(page, 'ActionHire').click();
  await page.getByTestId('CheckHFAutoFund').click();
  await page.getByText('Edit Proposed Agreement').click();
  await page.getByTestId('ActionHFHire').click();
  await expect(page.getByText(/^Hiring request has been sent/)).toBeVisible();
  await expect(quote(page)).toContainText('Selected');
  await hisPage.getByText('You are hired').click();
  await expect(hisPage.getByText('Hiring confirmed. Awaiting acceptance.')).toBeVisible();

  await page.getByText('OK', {exact: true}).click();
  await quote(page).getByText(freelancer).click();
  await front(page, 'ActionCancelHire').click();
  await page.getByText('I hired them by mistake').click();
  await page.getByTestId('ActionCHConfirm').click();
  await expect(quote(page)).toContainText('Hire cancelled');
  await hisPage.getByText('The hire was cancelled').click();
  await expect(hisPage.getByText("You've applied to this job.")).toBeVisible();
});
