import {front, press} from '../locators';
import {signInForPushes} from '../notifications/steps';
import {expect, test, type Page} from '../test';
import {findJob, openPostedJobs, openQuotes} from './steps';

const cafe = 'Menu and sign for Café Éloïse';

async function scrollDown(page: Page, to: string) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText(to, {exact: true})).toBeVisible({timeout: 200});
  }).toPass();
}

test('a job is found by a word with an accent, and a fruitless search says so', async ({page}) => {
  await openPostedJobs(page);
  await findJob(page, 'éloïse');
  await expect(page.getByTestId(/^ViewJob\d/)).toHaveCount(1);
  await expect(page.getByText(cafe)).toBeVisible();
  await findJob(page, 'spaceship');
  await expect(page.getByText('No jobs to show for your search criteria.')).toBeVisible();
  await page.getByTestId('TabArchive').click();
  await expect(page.getByText('Brochure for kitchen clients')).toBeVisible();
  await expect(front(page, 'InputSearch')).toHaveValue('');
});

test('a job on the third page keeps its place after a look, and can be archived and brought back', async ({page}) => {
  const title = 'Portrait photos retouched lightly';
  const job = page.getByText(title, {exact: true}).first();
  const archive = page.getByTestId('TabArchive');
  async function move(choice: string) {
    await job.click();
    await front(page, 'ActionViewJobDetails').click();
    await front(page, 'ActionHeaderMore').click();
    await page.getByText(choice, {exact: true}).click();
    await expect(front(page, 'ActionHeaderBack')).toBeHidden();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }

  await openPostedJobs(page);
  await scrollDown(page, title);
  await job.click();
  await expect(front(page, 'ViewQuote0')).toBeVisible();
  await front(page, 'ActionHeaderBack').click();
  await expect(front(page, 'ActionHeaderBack')).toBeHidden();
  await expect(job).toBeInViewport();

  await move('Archive Job');
  await expect(archive).toHaveText('Archive (23)');
  await findJob(page, title);
  await expect(page.getByText('No jobs to show for your search criteria.')).toBeVisible();
  await archive.click();
  await findJob(page, title);
  await move('Remove from Archive');
  await expect(job).toBeHidden();
  await page.getByTestId('TabActive').click();
  await findJob(page, title);
  await expect(job).toBeVisible();
});

test('three filters narrow the quotes down together, and the other tab forgets them', async ({page}) => {
  await openPostedJobs(page);
  await openQuotes(page, cafe);
  for (const [chip, choice] of [
    ['ActionSkills', 'Logo Design'],
    ['ActionQuoteType', 'Premium Quotes'],
    ['ActionPaymentTerms', 'Fixed Price (Milestones)'],
  ]) {
    await page.getByTestId(chip).click();
    await page.getByTestId('ListOptions').getByText(choice, {exact: true}).click();
    await press(page, 'Apply Filters');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  const cards = page.getByTestId(/^ViewQuote\d/);
  await expect(cards.filter({hasText: 'PREMIUM'}).first()).toBeVisible();
  await expect(cards.filter({hasNotText: /Logo Design[^]*PREMIUMFixed Price/})).toHaveCount(0);

  await page.getByTestId('TabArchived').click();
  await expect(page.getByRole('button', {name: 'Quote Type', exact: true})).toBeVisible();
});

test('the back key closes the search before it leaves the screen', async ({page}) => {
  await openPostedJobs(page);
  await openQuotes(page, cafe);
  await page.getByTestId('ActionHeaderSearch').click();
  await page.goBack();
  await expect(page.getByTestId('InputHeaderSearch')).toBeHidden();
  await expect(page.getByTestId('ActionViewJobDetails')).toBeVisible();
});

test('a star that the marketplace refuses goes back, in the quote and in the list', async ({page, testApi}) => {
  await openPostedJobs(page);
  await openQuotes(page, cafe);
  const card = page.getByTestId('ViewQuote0').first();
  await card.click();
  const star = front(page, 'ActionShortlist');
  const refusal = {method: 'POST', path: 'employer/jobs/', status: 400, body: {Message: 'Your shortlist is full.'}};
  await testApi('POST fail', {...refusal, delay: 1000});
  await star.click();
  await expect(star).toHaveText(/Shortlisted$/);
  await expect(page.getByText(refusal.body.Message)).toBeVisible();
  for (const place of [star, card]) await expect(place).toHaveText(/Shortlist$/);

  await star.click();
  for (const place of [star, card]) await expect(place).toHaveText(/Shortlisted$/);
});

test('a new quote is announced in the open list, not by a notification', async ({page, testApi}) => {
  await page.goto('/');
  await signInForPushes(page, 'helena');
  await page.getByTestId('TabHire').click();
  await openQuotes(page, cafe);
  await expect(page.getByTestId('ViewQuote0')).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 3000);
  const first = page.getByTestId('ViewQuote0');
  await expect(first).not.toBeInViewport();

  const push = (JobId: string) => {
    const data = {Route: 'IncomingQuote', title: `Quote for ${JobId}`, body: 'See it', JobId, NoOfQuotes: '2'};
    return testApi('POST push', {user: 'helena', data});
  };
  const news = page.getByText('2 New Quotes');
  // The end of a scroll clears the pill, so a push that arrives before it is lost.
  await expect(async () => {
    await push('50001');
    await expect(news).toBeVisible({timeout: 500});
  }).toPass();
  await news.click();
  await expect(first).toBeInViewport();
  await push('50002');
  await expect(page.getByText('Quote for 50002')).toBeVisible();
  await expect(page.getByText('Quote for 50001')).toBeHidden();
});
