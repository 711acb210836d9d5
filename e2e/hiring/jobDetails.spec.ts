import {press} from '../locators';
import {signInForPushes} from '../notifications/steps';
import {openRoute, openRoutes} from '../routes';
import {signIn} from '../signIn/steps';
import {expect, test, type Page} from '../test';

async function choose(page: Page, entry: string) {
  await press(page, 'More Options');
  await press(page, entry);
}
const watchList = (page: Page) => page.getByRole('button', {name: 'Watchlist'});

test('a notification brings another job to the open screen', async ({page, marketplace, testApi}) => {
  await page.goto(marketplace.freelancer);
  await signInForPushes(page, 'tomas');
  // Restricted to Germany, and posted by another employer.
  await openRoute(page, 'ViewJobDetails', {ProjectID: 50018, CompanyID: 1001});
  await press(page, "Why can't I apply?");
  await expect(page.getByText('You are located in the country specified for the job.')).toBeVisible();
  await page.keyboard.press('Escape');
  await press(page, '1 Quote');
  await expect(page.getByRole('heading', {name: 'Applicants'})).toBeVisible();
  await page.keyboard.press('Escape');

  const invitation = {Route: 'ProjectInvitation', title: 'Invitation', body: 'Webb Outdoor invites you'};
  await testApi('POST push', {user: 'tomas', data: {...invitation, JobId: '50104', CompanyID: '1002'}});
  await page.getByRole('button', {name: 'Invitation'}).click();
  await expect(page.getByText('Shop page that works on a bad connection')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Webb Outdoor'})).toBeVisible();
  await expect(page.getByText("Why can't I apply?")).toBeHidden();
  expect(await openRoutes(page)).toMatch(/^[^>]+ > ViewJobDetails[^>]+$/);

  // The applicants of the first job are not shown for the second.
  const applicants = page.waitForRequest(/jobs\/applications\/50104$/);
  await page.getByTestId('ActionJDQuotes').click();
  await applicants;
});

test('a freelancer watches a job and reports it', async ({page, marketplace, testApi}) => {
  await page.goto(marketplace.freelancer);
  await signIn(page, 'tomas');
  await openRoute(page, 'ViewJobDetails', {ProjectID: 50010, CompanyID: 1001});
  const path = 'freelancer/jobs/addToWatchlist';
  await testApi('POST fail', {method: 'POST', path, status: 400, body: {Message: 'Your watch list is full'}});
  await watchList(page).click();
  await expect(page.getByText('Your watch list is full')).toBeVisible();
  await expect(watchList(page)).toHaveAttribute('aria-pressed', 'false');
  await watchList(page).click();
  await expect(page.getByText("Job was successfully added to 'Watchlist'")).toBeVisible();
  await expect(watchList(page)).toHaveAttribute('aria-pressed', 'true');

  await choose(page, 'Report Job');
  await expect(page.getByRole('button', {name: 'Continue'})).toBeDisabled();
  await page.getByRole('radio', {name: 'It asks for free work'}).click();
  await page.getByLabel('Additional Information').fill('They want "a sample" of all six pages.');
  await press(page, 'Continue');
  await expect(page.getByText('We will review the report submitted.')).toBeVisible();
  await choose(page, 'Report Job');
  await expect(page.getByText("You've already reported this job.")).toBeVisible();
});

test('a freelancer declines an invitation', async ({page, marketplace, testApi}) => {
  await page.goto(marketplace.freelancer);
  await signIn(page, 'tomas');
  await openRoute(page, 'ViewJobDetails', {ProjectID: 50011, CompanyID: 1001});
  await press(page, 'Decline');
  await page.getByLabel('Reason of Rejection').fill('I am away until March.');
  const path = 'freelancer/jobs/50011/messages/send';
  await testApi('POST fail', {method: 'POST', path, status: 400, body: {Message: 'Please try later'}});
  await press(page, 'Decline');
  await expect(page.getByText('Please try later')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByLabel('Reason of Rejection')).toHaveValue('I am away until March.');
  await press(page, 'Decline');
  await expect(page.getByText('Invitation declined successfully')).toBeVisible();
  await expect(page.getByText('Previously declined.')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Send Quote'})).toBeDisabled();
  await expect(page.getByRole('button', {name: 'Decline'})).toBeHidden();
});

test('an employer closes a job and opens it again', async ({page, testApi}) => {
  await page.goto('/');
  await signIn(page, 'helena');
  await page.getByTestId('TabHire').click();
  const card = page.getByRole('button', {name: /3D renderings of a lakeside/});
  await expect(card).toContainText('Get quotes till');
  await card.click();
  await page.getByRole('link', {name: 'View Job Details'}).click();
  const closed = page.getByText('Closed for Quotes', {exact: true});
  await choose(page, 'Close for quotes');
  await press(page, 'Confirm');
  await expect(closed).toBeVisible();

  await testApi('POST fail', {
    method: 'POST',
    path: 'employer/jobs/50002/1',
    status: 400,
    body: {Message: 'Not today'},
  });
  await choose(page, 'Re Open');
  await press(page, 'Confirm');
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(closed).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('heading', {name: 'Job Details'})).toBeHidden();
  await press(page, 'Back');
  await expect(card).toContainText('Closed for quotes');

  await card.click();
  await page.getByRole('link', {name: 'View Job Details'}).click();
  await choose(page, 'Re Open');
  await press(page, 'Confirm');
  await expect(closed).toBeHidden();
});
