import {front} from '../locators';
import {signInForPushes} from '../notifications/steps';
import {expect, test as base, type Page} from '../test';
import {openPostedJobs, openQuotes} from './steps';

const freelancer = 'Samuel Okafor';

/** `freelancerPage` is a second browser context, signed in as the freelancer. */
const test = base.extend<{freelancerPage: Page}>({
  freelancerPage: async ({browser, marketplace}, provide) => {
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

test('a hire on the proposed terms, with the money set aside, lets the work begin at once', async ({
  page,
  freelancerPage,
}) => {
  await front(page, 'ActionHire').click();
  await page.getByTestId('CheckHFAutoFund').click();
  await page.getByTestId('CheckHFAgreement').click();
  await page.getByTestId('ActionHFHire').click();
  await expect(page.getByText('Freelancer has been hired. You can begin work in the WorkRoom.')).toBeVisible();
  await expect(quote(page)).toContainText('Hired');
  await freelancerPage.getByText('You are hired').click();
  await expect(freelancerPage.getByText('Job accepted.')).toBeVisible();
});

test('a hire with terms to be edited waits for the freelancer, and can be cancelled until then', async ({
  page,
  freelancerPage,
}) => {
  await front(page, 'ActionHire').click();
  await page.getByTestId('CheckHFAutoFund').click();
  await page.getByText('Edit Proposed Agreement').click();
  await page.getByTestId('ActionHFHire').click();
  await expect(page.getByText(/^Hiring request has been sent/)).toBeVisible();
  await expect(quote(page)).toContainText('Selected');
  await freelancerPage.getByText('You are hired').click();
  await expect(freelancerPage.getByText('Hiring confirmed. Awaiting acceptance.')).toBeVisible();

  await page.getByText('OK', {exact: true}).click();
  await quote(page).getByText(freelancer).click();
  await front(page, 'ActionCancelHire').click();
  await page.getByText('I hired them by mistake').click();
  await page.getByTestId('ActionCHConfirm').click();
  await expect(quote(page)).toContainText('Hire cancelled');
  await freelancerPage.getByText('The hire was cancelled').click();
  await expect(freelancerPage.getByText("You've applied to this job.")).toBeVisible();
});
