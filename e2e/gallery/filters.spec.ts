import {drag} from './touch';
import {expect, test} from './test';

test.use({hasTouch: true, viewport: {width: 390, height: 700}});

test('a filter sheet brings the calendar into view and opens again with what was chosen', async ({page}) => {
  await page.goto('/#filters/Filters');
  const open = () => page.getByRole('button', {name: 'Filter', exact: true}).click();
  await open();
  await page.getByRole('button', {name: 'From Date'}).click();
  const calendar = page.getByRole('dialog').getByTestId('ViewCalendar');
  await expect(calendar).toBeInViewport({ratio: 1});
  await calendar.getByText('1', {exact: true}).click();
  await expect(calendar).toHaveCount(0);
  await drag(page.getByTestId('ListOptions'), [0, -400]);
  await page.getByRole('checkbox', {name: 'Cancelled'}).click();
  await page.getByTestId('ActionApply').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await open();
  await expect(page.getByRole('button', {name: / 01, /})).toBeVisible();
  await expect(page.getByRole('checkbox', {name: 'Cancelled'})).toBeChecked();
});

test('skills and places come from the marketplace, and the chips show that they are applied', async ({page}) => {
  await page.goto('/#filters/Chips');
  const chip = (name: string) => page.getByRole('button', {name, exact: true}).first();
  await chip('Skill').click();
  for (const name of ['Design & Art', 'Illustration', 'Watercolor'])
    await page.getByRole('dialog').getByRole('button', {name}).click();
  await page.getByTestId('ActionApply').click();
  await chip('Skill, on').click();
  await expect(page.getByTestId('TextCatHeaderTitle')).toHaveText('Illustration');
  await page.getByTestId('ActionBSCross').click();

  await chip('Location').click();
  const search = page.getByRole('dialog').getByTestId('InputSearch');
  await search.fill('barc');
  await page.getByRole('checkbox', {name: /^Barcelona/}).click();
  await expect(search).toHaveValue('');
  await expect(page.getByRole('checkbox', {name: /^Barcelona/})).toBeChecked();
  await page.getByTestId('ActionApply').click();
  await expect(chip('Location, 1')).toBeVisible();
});

test('a long list opens at the chosen item, under a search field that keeps its height', async ({page}) => {
  await page.goto('/#controls/DropDowns');
  await page.getByRole('combobox').getByText('The United Kingdom').click();
  const search = page.getByPlaceholder('Type Something...');
  await expect(search).toBeFocused();
  expect((await search.boundingBox())!.height).toBe(44);
  await expect(page.getByRole('option', {selected: true})).toBeInViewport({ratio: 1});
  await page.keyboard.type('cote');
  await page.getByRole('option', {name: 'Côte d’Ivoire'}).click();
  await expect(page.getByRole('combobox').getByText('Côte d’Ivoire')).toBeVisible();
});

test('a sheet keeps its field, list and buttons visible above the on-screen keyboard', async ({page}) => {
  await page.goto('/#filters/Chips');
  await page.getByRole('button', {name: 'Location'}).first().click();
  const sheet = page.getByRole('dialog').last();
  await sheet.getByTestId('InputSearch').click();
  // Mobile browsers keep the window's size and shrink the visual viewport.
  await page.evaluate(() => {
    Object.defineProperty(visualViewport, 'height', {get: () => innerHeight - 300});
    visualViewport!.dispatchEvent(new Event('resize'));
  });
  const bottomOf = async (testID: string) => {
    const {y, height} = (await sheet.getByTestId(testID).boundingBox())!;
    return y + height;
  };
  await expect.poll(() => bottomOf('ActionApply')).toBeLessThanOrEqual(400);
  await sheet.getByRole('checkbox', {name: 'Lisbon, Portugal'}).click();
  expect(await bottomOf('InputSearch')).toBeLessThan(await bottomOf('ActionApply'));
});
