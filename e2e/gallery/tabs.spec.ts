import {drag} from './touch';
import {expect, test} from './test';

test.use({hasTouch: true});

test('swipeable tabs share one header, which snaps open or closed', async ({page}) => {
  await page.goto('/#controls/Tabs');
  const tabs = page.getByTestId('TabCollapsible').first();
  const name = tabs.getByText('Aiko Tanaka');
  await drag(tabs, [0, -60]);
  await expect(name).toBeInViewport({ratio: 1});
  await drag(tabs, [0, -130]);
  await expect(tabs.getByRole('button', {name: 'Get a quote'})).not.toBeInViewport();

  await drag(tabs, [-250, 0]);
  await expect(tabs.getByRole('tab', {name: 'Portfolio'})).toHaveAttribute('aria-selected', 'true');
  await expect(tabs.getByText('Portfolio 1', {exact: true})).toBeInViewport({ratio: 1});
  await expect(name).not.toBeInViewport();
  await drag(tabs, [0, 200]);
  await expect(name).toBeInViewport({ratio: 1});
  await tabs.getByRole('tab', {name: 'About'}).click();
  await expect(tabs.getByText('About 1', {exact: true})).toBeInViewport({ratio: 1});
  await expect(name).toBeInViewport({ratio: 1});
});

test('a header that does not snap stays where it was released, in every tab', async ({page}) => {
  await page.goto('/#controls/Tabs');
  const tabs = page.getByTestId('TabCollapsible').last();
  await drag(tabs, [0, -90]);
  await expect(tabs.getByText('Aiko Tanaka')).not.toBeInViewport();
  const isWhole = () => expect(tabs.getByText('Illustrator in Kyoto')).not.toBeInViewport({ratio: 1});
  await isWhole();
  await tabs.getByRole('tab', {name: 'About'}).click();
  await expect(tabs.getByText('About 1', {exact: true})).toBeInViewport({ratio: 1});
  await isWhole();
});
