import {front, press, shown} from './locators';
import {openSetting} from './account/steps';
import {openSentQuote, search, sendQuote} from './findWork/steps';
import {agreeAndPay} from './payments/steps';
import {choose, closeEditor, continueTo, writeJob} from './postJob/steps';
import {expect, test, type Page} from './test';
import {attachFiles, conversation, send, startOnTab} from './workrooms/steps';

const job = 'Sign for a bakery';

const back = (page: Page) => press(page, 'Back');
const openTab = (page: Page, name: string) => page.getByTestId(`Tab${name}`).click();
const site = (page: Page) => page.frameLocator('iframe');
const roomCard = (page: Page) => page.getByTestId(/^ViewWorkRoom\d/).filter({hasText: job});
const invoiceRow = (page: Page) => page.getByTestId(/^ViewInvoice\d/).filter({hasText: job});
const dismissSnackBar = (page: Page) => page.getByTestId('ActionSnackBar').click();

async function followLink(page: Page, name: string) {
  const link = site(page).getByRole('link', {name, exact: true});
  await expect(link).toBeVisible();
  // The loading overlay would swallow the click.
  await expect(page.getByTestId('ViewLoader').locator('visible=true')).toHaveCount(0);
  await link.click();
}

async function expectCash(page: Page, balance: string) {
  await front(page, 'ActionHeaderMenu').click();
  await page.getByTestId('ActionSDCashAcc').click();
  await expect(page.getByTestId('TextCashAccBal')).toHaveText(balance);
  await expect(page.getByTestId('ActionSDCashAcc')).toHaveText(balance);
  await back(page);
}

async function leaveFeedback(page: Page, text: string) {
  await front(page, 'ActionLeaveFeedback').click();
  await page.getByTestId('InputFeedback').fill(text);
  await page.getByTestId('ActionSubmitFeedback').click();
  await expect(shown(page, 'Feedback given')).toBeVisible();
  await dismissSnackBar(page);
}

test('a job goes from its post to the feedback, and both sides agree to the cent', async ({
  page: helena,
  browser,
  marketplace,
  testApi,
}) => {
  test.setTimeout(180_000);
  const lena = await browser.newPage();
  const uncaught: Error[] = [];
  for (const page of [helena, lena]) page.on('pageerror', (error) => uncaught.push(error));
  await Promise.all([
    startOnTab(helena, marketplace.employer, 'helena', 'Messages'),
    startOnTab(lena, marketplace.freelancer, 'lena', 'Messages'),
  ]);

  await test.step('Helena posts a job, and staff approve it', async () => {
    await openTab(helena, 'Hire');
    await front(helena, 'ActionPostJob').click();
    await writeJob(helena, job);
    await closeEditor(helena);
    await choose(helena, 'Design & Art', 'Graphic Design', 'Logo Design', 'Not Sure');
    await continueTo(helena, 'Visible To');
    await press(helena, 'Preview Job Post');
    await press(helena, 'Post this Job');
    await expect(shown(helena, 'Your Job is under review')).toBeVisible();
    const id = Number(await front(helena, 'ActionJobId').innerText());
    await front(helena, 'ActionJobId').click();
    await expect(front(helena, 'TextJDTitle')).toHaveText(job);
    await back(helena);
    await testApi('POST job', {id, state: 'approve'});
  });

  await test.step('Lena finds it and quotes $1,234.56', async () => {
    await openTab(lena, 'FindWork');
    await search(lena, job);
    await lena.getByTestId('TextJobTitle').filter({hasText: job}).click();
    await press(lena, 'Send Quote');
    await sendQuote(lena, '1234.56', 'Gold leaf on oak.');
    await expect(shown(lena, 'View Quote')).toBeVisible();
    await back(lena);
    await expect(front(lena, 'ViewJob0')).toContainText('1 Quote');
  });

  await test.step('Helena hires her', async () => {
    await front(helena, 'ViewJob0').getByText(job).click();
    const quote = front(helena, 'ViewQuote0');
    await expect(quote).toContainText('$1,234.56');
    await quote.getByText('Lena Fischer').click();
    await expect(shown(helena, 'Gold leaf on oak.')).toBeVisible();
    await front(helena, 'ActionHire').click();
    await helena.getByTestId('CheckHFAutoFund').click();
    await helena.getByText('Edit Proposed Agreement').click();
    await helena.getByTestId('ActionHFHire').click();
    await expect(quote).toContainText('Selected');
    await dismissSnackBar(helena);
    await back(helena);
  });

  await test.step('Lena accepts, and the agreement holds her milestones', async () => {
    await openSentQuote(lena, job);
    await press(lena, 'Accept');
    await press(lena, 'Yes, Accept');
    await dismissSnackBar(lena);
    await expect(site(lena).getByRole('listitem')).toHaveText([/\$412\.56/, /\$411\.00/, /\$411\.00/]);
    await back(lena);
    await expect(front(lena, 'ViewBid')).toContainText(/\$1,234\.56.*Job accepted\./);
  });

  await test.step('Lena writes with a file, and Helena answers', async () => {
    await shown(lena, /Message/).click();
    await attachFiles(lena, {'Sketch.pdf': 2000});
    await expect(lena.getByTestId('InputMessage')).toHaveText('See attached file(s)');
    await send(lena, 'Here is a first sketch.');
    await expect(lena.getByTestId('ViewMessage').last()).toContainText('Here is a first sketch.');

    await openTab(helena, 'Messages');
    await conversation(helena, job).click();
    const arrived = helena.getByTestId('ViewMessage').last();
    await expect(arrived).toContainText('Here is a first sketch.');
    await expect(arrived.getByTestId('ActionDownloadFile')).toHaveText('Sketch.pdf');
    await send(helena, 'Lovely, go on.');
    await expect(lena.getByTestId('ViewMessage').last()).toContainText('Lovely, go on.');
    await back(helena);
    await back(lena);
    await back(lena);
  });

  await test.step('Helena sets $500.00 aside in Vaultra, and Lena sees it', async () => {
    await openTab(helena, 'Manage');
    await roomCard(helena).getByText(job).click();
    await followLink(helena, 'Set money aside for this job');
    await expect(shown(helena, '$2,450.75 available')).toBeVisible();
    await agreeAndPay(helena);
    await expect(helena.getByText('Funds added to Vaultra')).toBeVisible();
    await helena.keyboard.press('Escape');
    await back(helena);
    await expect(roomCard(helena)).toContainText('$500.00');
    await expectCash(helena, '$1,950.75');

    await openTab(lena, 'Jobs');
    await expect(roomCard(lena)).toContainText('$500.00');
  });

  // The milestone of $412.56 and the job fee of 2.5 % make $422.87. With the handling fee of 2.9 % Helena owes $435.13.
  await test.step('Lena invoices the first milestone from the work room', async () => {
    await roomCard(lena).getByText(job).click();
    await followLink(lena, 'Overview');
    await followLink(lena, 'Create an invoice');
    await lena.getByRole('radio', {name: 'First draft'}).click();
    await continueTo(lena, 'Bill For Additional Work');
    await continueTo(lena, 'Attach Files');
    await press(lena, 'Continue');
    await expect(front(lena, 'ViewInvoiceAmount')).toContainText('$422.87');
    await lena.getByTestId('ActionSendInvoice').click();
    await expect(lena.getByText('Invoice Sent')).toBeVisible();
    await expect(site(lena).getByText(/^Invoice \d+, open$/)).toBeVisible();
  });

  await test.step('Helena pays it from Vaultra and leaves feedback', async () => {
    await openTab(helena, 'Payments');
    await invoiceRow(helena).click();
    await expect(front(helena, 'ViewInvoiceAmount')).toContainText('$435.13');
    await helena.getByTestId('ActionPayInvoice').click();
    await press(helena, 'Continue');
    await expect(helena.getByTestId('ViewPaymentModes')).toContainText('Vaultra$435.13');
    await agreeAndPay(helena);
    await expect(helena.getByTestId('ViewItemSummary')).toContainText('$422.87');
    await expect(helena.getByTestId('TextHandlingFee')).toHaveText('$12.26');
    await leaveFeedback(helena, 'The sign looks a hundred years old.');
    await back(helena);
    await expect(front(helena, 'ViewInvoiceAmount')).toContainText('Paid');
    await back(helena);
    await expect(invoiceRow(helena).getByTestId('IconThumbUp')).toBeVisible();
  });

  await test.step('Lena sees it paid and leaves feedback too', async () => {
    await back(lena);
    await openTab(lena, 'Payments');
    await invoiceRow(lena).click();
    await expect(front(lena, 'ViewInvoiceAmount')).toContainText(/\$422\.87.*Paid/);
    await leaveFeedback(lena, 'Paid within the hour.');
    await back(lena);
    await expect(invoiceRow(lena).getByTestId('IconThumbUp')).toBeVisible();
  });

  await test.step("Both see the same rest in Vaultra, their own cash, and the other's feedback", async () => {
    for (const [page, rooms, cash, feedback] of [
      [helena, 'Manage', '$1,950.75', 'Paid within the hour.'],
      [lena, 'Jobs', '$5,812.56', 'The sign looks a hundred years old.'],
    ] as const) {
      await openTab(page, rooms);
      await expect(roomCard(page)).toContainText('$64.87');
      await expectCash(page, cash);
      await openSetting(page, 'Feedback');
      await expect(shown(page, feedback)).toBeVisible();
    }
  });

  await lena.close();
  expect(uncaught).toEqual([]);
});
