import {front, press} from '../locators';
import {expect, test} from '../test';
import {conversation, startOnTab} from './steps';

const job = {id: 50001, title: 'Menu and sign for Café Éloïse'};

const hostile = `
  <h1 class="constructor">Is it</h1>
  <ol start="1e999"><li id="constructor" style="list-style-type: toString">still</li></ol>
  ${'<iframe src="https://stranger.example/" height="3000"></iframe>'.repeat(130)}
  <img src="https://stranger.example/a.png">
  <div style="height: 10000000px; font-size: 0">${'<div>'.repeat(1000)}open?`;

test('a hostile question and a hostile message leave the inbox and both conversations usable', async ({
  page,
  marketplace,
  testApi,
}) => {
  let loaded = 0;
  await page.route('https://stranger.example/**', (route) => (loaded++, route.fulfill({body: ''})));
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
  expect(loaded).toBe(0);

  for (const row of [board, conversation(page, 'New look for Brandt Interiors')]) {
    await row.click();
    const list = front(page, /^List(QnA|Thread)$/);
    await expect(list.getByRole('heading', {name: 'Is it'})).toBeVisible();
    await expect(list.getByText('open?')).toHaveCSS('font-size', '14px');
    await expect(list.locator('iframe')).toHaveCount(6);
    expect(await list.evaluate((view) => view.scrollHeight)).toBeLessThan(5000);

    await front(page, /^Input/).fill('Yes, it is.');
    await press(page, 'Send');
    await expect(list.getByText('Yes, it is.')).toBeInViewport();
    await press(page, 'Back');
  }
});
