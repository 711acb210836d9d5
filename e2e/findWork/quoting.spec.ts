import {front, press} from '../locators';
import {frontRoute, openRoute} from '../routes';
import {signIn, signOut} from '../signIn/steps';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {openSentQuote, quoteForm, search, sendQuote, startAsFreelancer} from './steps';

const cafe = 'Menu and sign for Café Éloïse';
const back = (page: Page) => front(page, 'ActionHeaderBack').click();

/** The employer's card of this freelancer's quote, loaded anew. */
async function findReceivedQuote(employer: Page, ProjectID: number, freelancer: string) {
  await employer.goto('/');
  await expect(front(employer, 'ActionHeaderMenu')).toBeVisible();
  await openRoute(employer, 'EmpQuoteList', {jobInfo: {ProjectID}});
  await expect(front(employer, 'ViewQuote0')).toBeVisible();
  await front(employer, 'ActionHeaderSearch').click();
  await front(employer, 'InputHeaderSearch').fill(freelancer);
  await employer.keyboard.press('Enter');
  await expect(front(employer, 'ViewQuote1')).toBeHidden();
  return front(employer, 'ViewQuote0').filter({hasText: freelancer});
}

test('a job is found, quoted, the quote edited, hired and accepted', async ({page, browser, marketplace, testApi}) => {
  test.slow();
  const lena = await (await browser.newContext()).newPage();
  await startSignedIn(page, marketplace.employer, 'helena');
  await startAsFreelancer(lena, marketplace.freelancer, 'lena');

  await search(lena, 'Éloïse');
  await lena.getByText(cafe).click();
  await press(lena, 'Send Quote');
  await sendQuote(lena, '', 'A menu on one sheet.');
  await expect(quoteForm(lena).getByText('Please enter an amount.')).toBeVisible();
  await expect(quoteForm(lena).getByText('Chat with us')).toBeHidden();
  await sendQuote(lena, '1,200', 'A menu on one sheet.');
  await press(lena, 'View Quote');
  await expect(front(lena, 'ViewBid')).toContainText('$1,200.00');

  await press(lena, 'Edit Quote');
  await sendQuote(lena, '1850', 'A menu, and the sign too.');
  await expect(lena.getByText('A menu, and the sign too.')).toBeVisible();
  await expect(front(lena, 'ViewBid')).toContainText('$1,850.00');
  await back(lena);
  await back(lena);
  await expect(lena.getByTestId('ViewJob0')).toContainText('201 Quotes');

  const received = await findReceivedQuote(page, 50001, 'Lena Fischer');
  await expect(received).toContainText('$1,850.00');
  await received.getByText('Lena Fischer').click();
  await front(page, 'ActionHire').click();
  await page.getByTestId('CheckHFAutoFund').click();
  await page.getByText('Edit Proposed Agreement').click();
  await page.getByTestId('ActionHFHire').click();
  await expect(received).toContainText('Selected');

  await openSentQuote(lena, cafe);
  await testApi('POST fail', {method: 'PUT', path: 'freelancer/jobs/', status: 400, body: {Message: 'Not just now'}});
  for (const outcome of ['Not just now', `${cafe} has been accepted`]) {
    await press(lena, 'Accept');
    await press(lena, 'Yes, Accept');
    await expect(lena.getByText(outcome)).toBeVisible();
    await lena.getByText('OK', {exact: true}).click();
  }
  expect(await frontRoute(lena)).toBe('WorkRoom');
  await back(lena);
  await expect(front(lena, 'ViewBid')).toContainText(/\$1,850\.00.*Job accepted\./);
  await expect(await findReceivedQuote(page, 50001, 'Lena Fischer')).toContainText('Hired');
  await lena.context().close();
});

test('a declined hire is declined on both sides', async ({page, browser, marketplace}) => {
  const job = 'Brochure for a free health day';
  const tomas = await (await browser.newContext()).newPage();
  await startAsFreelancer(tomas, marketplace.freelancer);
  await tomas.getByTestId('TabQuotes').click();
  await tomas.getByTestId('TabAllQuotes').click();
  await search(tomas, 'health day');
  await tomas.getByText(job).click();
  await press(tomas, 'Decline');
  await press(tomas, 'Yes, Decline');
  await expect(tomas.getByText(`${job} has been declined`)).toBeVisible();
  await expect(front(tomas, 'ViewQuote0')).toContainText('Previously declined on');
  await tomas.context().close();

  await startSignedIn(page, marketplace.employer, 'priya');
  await expect(await findReceivedQuote(page, 50206, 'Tomás Rivera')).toContainText(/declined/i);
});

test('the form tells of an error page, and after a sign-out it belongs to the next user', async ({
  page,
  marketplace,
}) => {
  const sendQuoteWebUrl = `${marketplace.freelancer}/site/work/detail/50004?apply=true`;
  const openForm = () => openRoute(page, 'SendQuote', {sendQuoteWebUrl, projectTitle: 'Wallpaper', JobId: 50004});
  await startAsFreelancer(page, marketplace.freelancer);
  await page.route(sendQuoteWebUrl, (route) => route.fulfill({status: 502, contentType: 'text/html', body: 'Oops'}));
  await openForm();
  await expect(page.getByText('This page can’t be opened.')).toBeVisible();
  await page.unroute(sendQuoteWebUrl);
  await press(page, 'Try again');
  await quoteForm(page).getByLabel('Amount in US dollars').click();
  await back(page);

  await signOut(page);
  await signIn(page, 'aiko');
  await openForm();
  await sendQuote(page, '700', 'Bluebonnets first.');
  await openSentQuote(page, 'Wallpaper pattern');
  await expect(page.getByTestId('ViewSubmittedBy')).toContainText('Aiko Tanaka');
});
