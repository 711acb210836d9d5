import {press} from '../locators';
import {expect, test} from '../test';
import {attachFiles, conversation, send, startOnTab} from './steps';

const job = 'New look for Brandt Interiors';

test('two people write to each other, with exactly the files shown; the employer ends and reopens the discussion', async ({
  page,
  browser,
  marketplace,
  testApi,
}) => {
  const his = await browser.newPage();
  await Promise.all([
    startOnTab(page, marketplace.employer, 'helena', 'Messages'),
    startOnTab(his, marketplace.freelancer, 'tomas', 'Messages'),
  ]);
  await expect(conversation(page, job).getByTestId('TextNewCount')).toHaveText('2');
  await conversation(page, job).click();
  await conversation(his, job).click();
  await expect(his.getByTestId('InputMessage')).toBeVisible();

  await attachFiles(page, {'Plan.pdf': 2000, 'Salaries.pdf': 2000});
  await expect(page.getByTestId('InputMessage')).toHaveText('See attached file(s)');
  await testApi('POST fail', {method: 'POST', path: 'files/deletefile', delay: 1500});
  await press(page, 'Attach files');
  await press(page, 'Public Files');
  await page.getByRole('checkbox', {name: 'Price list.pdf'}).click();
  await press(page, 'Attach Files');
  await press(page, '+ 2 Attachments');
  await press(page, 'Remove Salaries.pdf');
  await press(page, 'Cancel');
  await send(page, 'The print is here.');

  const arrived = his.getByTestId('ViewMessage').last();
  await expect(arrived).toContainText('The print is here.');
  await press(his, '+ 1 Attachments');
  await expect(arrived.getByTestId('ActionDownloadFile')).toHaveText(['Plan.pdf', 'Price list.pdf']);
  await expect(page.getByTestId('InputMessage')).toHaveText('');

  await press(page, 'More Options');
  await press(page, 'End Discussion');
  await expect(page.getByText('You ended this discussion')).toBeVisible();
  await press(his, 'Back');
  await conversation(his, job).click();
  await expect(his.getByText('The employer has closed this discussion.')).toBeVisible();
  await expect(his.getByTestId('InputMessage')).toBeHidden();

  await send(page, 'Sorry, wrong button.');
  await expect(page.getByText('You ended this discussion')).toBeHidden();
  await press(page, 'Back');
  await expect(conversation(page, job)).toContainText('Sorry, wrong button.');
  await expect(conversation(page, job).getByTestId('TextNewCount')).toBeHidden();

  await send(his, 'No harm done.');
  await expect(conversation(page, job).getByTestId('TextNewCount')).toHaveText('1');
  await his.close();
});

test('a word is found far up in 500 messages, and news waits below until it is asked for', async ({
  page,
  marketplace,
  testApi,
}) => {
  await startOnTab(page, marketplace.freelancer, 'jack', 'Messages');
  await conversation(page, 'Monthly bookkeeping').click();
  const list = page.getByTestId('ListThread');
  await expect(list.getByText('+ 497 Messages')).toBeVisible();

  await press(page, 'Search');
  await page.getByTestId('InputHeaderSearch').fill('Trombone');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('TextSearchCount')).toHaveText('2');
  await expect(list.getByText('The trombone is a lamp now.')).toBeInViewport();
  await expect(list.getByTestId('ViewPinnedRow').getByTestId('TextDay')).toBeInViewport();

  await testApi('POST message', {job: 50007, freelancer: 2006, from: 'employer', html: 'Is a tuba deductible?'});
  await expect(page.getByText('1 New Messages')).toBeVisible();
  await expect(list.getByText('The trombone is a lamp now.')).toBeInViewport();
  await page.getByText('1 New Messages').click();
  await expect(list.getByText('Is a tuba deductible?')).toBeInViewport();

  await press(page, 'Previous match');
  await expect(list.getByText('I found a receipt for a trombone.')).toBeInViewport();
});
