import {front, press} from '../locators';
import {expect, test} from '../test';
import {conversation, startOnTab} from './steps';

const job = {id: 50001, title: 'Menu and sign for Café Éloïse'};

const video = 'https://www.youtube.com/embed/a_1';
const strangersPage = 'https://stranger.example/';
/** Takes every key that the reader presses. */
const greedy = '<input><script>setInterval(() => document.querySelector("input").focus(), 5)</script>';

const hostile = `
  <h1 class="constructor">Is it</h1>
  <ol start="1e999"><li id="constructor" style="list-style-type: toString">still</li></ol>
  <iframe src="${video}" height="40"></iframe>
  ${`<iframe src="${strangersPage}" height="3000"></iframe>`.repeat(130)}
  <img src="https://stranger.example/a.png">
  <div style="height: 10000000px; font-size: 0">${'<div>'.repeat(1000)}open?`;

test('a hostile question and a hostile message leave the inbox and both conversations usable', async ({
  page,
  marketplace,
  testApi,
}) => {
  const loaded = new Set<string>();
  await page.route(/^https:/, (route) => {
    loaded.add(route.request().url());
    return route.fulfill({contentType: 'text/html', body: route.request().url() === strangersPage ? greedy : ''});
  });
  const {access_token} = await testApi<{access_token: string}>('POST signin', {user: 'tomas'});
  const asked = await page.request.post(`${marketplace.freelancer}/api/jobs/${job.id}/qna`, {
    headers: {authorization: `Bearer ${access_token}`, pragma: 'no-cache'},
    data: {message: hostile},
  });
  await expect(asked).toBeOK();
  await testApi('POST message', {job: 50009, freelancer: 2001, from: 'freelancer', html: hostile});

  await startOnTab(page, marketplace.employer, 'helena', 'Messages');
  const board = page.getByTestId(/^ViewMsgItem/).filter({hasText: `Q&A: ${job.title}`});
  await expect(board).toContainText('Is it still open?');
  expect((await board.boundingBox())!.height).toBeLessThan(80);
  expect(loaded).toEqual(new Set());

  for (const row of [board, conversation(page, 'New look for Brandt Interiors')]) {
    await row.click();
    const list = front(page, /^List(QnA|Thread)$/);
    await expect(list.getByRole('heading', {name: 'Is it'})).toBeVisible();
    await expect(list.getByText('open?')).toHaveCSS('font-size', '14px');
    await expect(list.locator('iframe')).toHaveCount(1);
    await expect(list.getByRole('button', {name: 'Show the page from stranger.example'})).toHaveCount(5);
    expect(await list.evaluate((view) => view.scrollHeight)).toBeLessThan(5000);

    await front(page, /^Input/).click();
    await page.keyboard.type('Yes, it is.', {delay: 10});
    await press(page, 'Send');
    await expect(list.getByText('Yes, it is.')).toBeInViewport();
    expect(loaded).toEqual(new Set([video, `${strangersPage}a.png`]));
    await press(page, 'Back');
  }
});
