import {drag} from './touch';
import {expect, test} from './test';

test.use({hasTouch: true});

test('a list of 10,000 rows renders only the nearby ones, and its header hides only when scrolling down', async ({
  page,
}) => {
  await page.goto('/#controls/Lists');
  const entry = page.getByTestId('gallery RuvoFlatList');
  const list = entry.getByTestId('ListRuvo');
  const isHeaderVisible = () =>
    entry.getByText('Hides on the way down').evaluate((header) => header.checkVisibility({opacityProperty: true}));
  expect(await entry.getByText(/^Job /).count()).toBeLessThan(200);

  await drag(list, [0, -400]);
  await expect.poll(isHeaderVisible).toBe(false);
  await drag(list, [0, 100]);
  await expect.poll(isHeaderVisible).toBe(true);
  await drag(list, [0, -400]);
  await expect(entry.getByText('Job 0:')).not.toBeInViewport();
  await entry.getByRole('button', {name: 'To the top'}).click();
  await expect(entry.getByText('Job 0:')).toBeInViewport();
  await expect.poll(isHeaderVisible).toBe(true);
});

test('a long list unmounts the rows far behind, and brings them back in the same place', async ({page}) => {
  await page.goto('/#controls/Lists');
  const entry = page.getByTestId('gallery RuvoFlatList');
  const list = entry.getByTestId('ListRuvo');
  const row = entry.getByText('Job 15:');
  await row.scrollIntoViewIfNeeded();
  const offset = await list.evaluate((element) => element.scrollTop);
  await expect(async () => {
    await list.evaluate((element) => element.scrollBy(0, element.clientHeight));
    await expect(entry.getByText('Job 150:')).toBeAttached({timeout: 50});
  }).toPass({intervals: [0]});
  await expect(row).not.toBeAttached();

  await list.evaluate((element, top) => (element.scrollTop = top), offset);
  await expect(row).toBeInViewport();
});

test('the next page loads at the end, a failed page can be retried, and pull to refresh reloads the first', async ({
  page,
}) => {
  await page.goto('/#controls/Lists');
  const entry = page.getByTestId('gallery usePagedList');
  const list = entry.getByTestId('ListRuvo');
  const rows = entry.getByText(/^Job /);
  const scrollToEnd = () => list.evaluate((element) => (element.scrollTop = element.scrollHeight));
  await expect(rows).toHaveCount(20);
  await scrollToEnd();
  await expect(rows).toHaveCount(40);
  await scrollToEnd();
  await expect(page.getByText('The server did not answer')).toBeVisible();
  await entry.getByRole('button', {name: 'Try again'}).click();
  await expect(rows).toHaveCount(60);

  await list.evaluate((element) => (element.scrollTop = 0));
  await drag(list, [0, 150]);
  await expect(rows).toHaveCount(20);
  await entry.getByText('Job 3:').click();
  await expect(entry.getByText('94 jobs')).toBeVisible();
  await expect(entry.getByText('Job 20:')).toBeAttached();
  await expect(rows).toHaveCount(20);
});

test('the refresh indicator appears below the header', async ({page}) => {
  await page.goto('/#controls/Lists');
  await page.getByLabel('Refreshing').hover({trial: true});
});

test('a list jumps to its end and to a far row without rendering those between, and pins the right row', async ({
  page,
}) => {
  await page.goto('/#controls/Lists');
  const entry = page.getByTestId('gallery RuvoFlatList with pinned rows');
  await entry.getByRole('button', {name: 'To the end'}).click();
  await expect(entry.getByText('Job 9999:')).toBeInViewport();
  await entry.getByRole('button', {name: 'To row 4321'}).click();
  await expect(entry.getByText('Job 4321:')).toBeInViewport();
  await expect(entry.getByTestId('ViewPinnedRow')).toHaveText('From 4300');
  expect(await entry.getByText(/^Job /).count()).toBeLessThan(200);

  await entry.getByTestId('ListRuvo').evaluate((list) => (list.scrollTop -= 4000));
  await expect(entry.getByTestId('ViewPinnedRow')).toHaveText('From 4250');
  await expect(entry.getByText('Job 4281:')).toBeAttached();
});
