import {expect, test, type Page} from './test';

async function open(page: Page, testID: string) {
  await page.goto('/#media/RichText');
  const field = page.getByTestId(testID);
  await field.click();
  // The editor's gallery example: its frame, toolbar and last reported value.
  const state = page.getByTestId('gallery RuvoRichEditor').locator('> div', {has: field});
  return {field, state, press: (name: string) => state.getByRole('button', {name}).click()};
}

const paste = (page: Page, html: string) =>
  page.evaluate((pasted) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/html', pasted);
    document.activeElement!.dispatchEvent(
      new ClipboardEvent('paste', {clipboardData, bubbles: true, cancelable: true}),
    );
  }, html);

test('formats show in the toolbar, keep the focus and can be undone', async ({page}) => {
  const {field, state, press} = await open(page, 'InputMessage');
  await press('Bold');
  await page.keyboard.type('Hello');
  await expect(state.getByRole('button', {name: 'Bold', pressed: true})).toBeVisible();
  await expect(state.getByText('5 characters: <p><strong>Hello</strong></p>')).toBeVisible();
  await press('Bold');
  await page.keyboard.press('Control+i');
  await page.keyboard.type(' you');
  await expect(state.getByRole('button', {name: 'Italic', pressed: true})).toBeVisible();
  await press('Bulleted list');
  await expect(field.getByRole('listitem')).toHaveText('Hello you');
  await page.keyboard.press('Control+z');
  await expect(field.getByRole('listitem')).toHaveCount(0);
  await press('Done');
  await expect(field).not.toBeFocused();
});

test('a change that exceeds the maximum length is rejected', async ({page}) => {
  await page.clock.install();
  const {field, state} = await open(page, 'InputShort');
  const red = () => state.locator('> div > div > div').first();
  await page.keyboard.press('End');
  await page.keyboard.type('123');
  await expect(field).toHaveText('Eighteen letters.123');
  await page.keyboard.type('4');
  await expect(page.getByText('Character limit reached')).toBeVisible();
  await expect(field).toHaveText('Eighteen letters.123');
  await expect(field).not.toBeFocused();
  await expect(red()).toHaveCSS('border-color', 'rgb(244, 87, 87)');
  await page.clock.runFor(7000);
  await expect(red()).toHaveCSS('border-color', 'rgb(227, 227, 227)');

  await field.click();
  await paste(page, '<p>pasted</p>');
  await expect(red()).toHaveCSS('border-color', 'rgb(244, 87, 87)');
  await page.getByTestId('ActionSnackBar').click();
  await expect(red()).toHaveCSS('border-color', 'rgb(227, 227, 227)');
  await expect(field).toHaveText('Eighteen letters.123');
  await field.click();
  await page.keyboard.press('Control+z');
  await expect(field).toHaveText('Eighteen letters.');
});

test('each row of a loaded or pasted table becomes a paragraph', async ({page}) => {
  const {field, state} = await open(page, 'InputTable');
  await page.keyboard.press('Control+End');
  await page.keyboard.press('Enter');
  // As in an e-mail, which is laid out by a table around everything.
  await paste(
    page,
    '<table><tr><td><p>Also:</p><table><tr><td>Cards</td><td></td><td>5</td></tr></table></td></tr></table>',
  );
  const rows = [
    'Order',
    'Item | Count | Price',
    '<strong>Signs</strong> in oak | 2 | 40',
    'Thanks',
    'Also:',
    'Cards | | 5',
  ];
  await expect(field.locator('p')).toHaveCount(rows.length);
  await expect(state.getByText(rows.map((row) => `<p>${row}</p>`).join(''))).toBeVisible();
});

test('only valid links are inserted, and their title is escaped', async ({page}) => {
  const {field, press} = await open(page, 'InputMessage');
  await page.keyboard.type('See ');
  await press('Add a link');
  await expect(page.getByTestId('InputUrl')).toBeFocused();
  await page.getByTestId('InputUrl').fill('javascript:alert(1)');
  await page.getByRole('button', {name: 'Add Link'}).click();
  await expect(page.getByText('Please enter a valid link')).toBeVisible();
  await page.getByTestId('InputUrl').fill('example.com/?a="><b>');
  await page.getByTestId('InputTitle').fill('<img src=x>');
  await page.getByRole('button', {name: 'Add Link'}).click();
  await expect(page.getByTestId('InputUrl')).toBeHidden();
  const link = field.getByRole('link', {name: '<img src=x>'});
  await expect(link).toHaveAttribute('href', 'https://example.com/?a="><b>');
  await expect(field).toBeFocused();
  await page.keyboard.type(' now');
  await expect(link).toHaveText('<img src=x>');
  await expect(field).toHaveText('See <img src=x> now');
});

test('user HTML embeds a page only after a tap and in isolation from the app, and opens only web links', async ({
  page,
  context,
}) => {
  await context.route('https://example.org/', (route) => route.fulfill({body: 'Elsewhere'}));
  await page.goto('/#media/RichText');
  const texts = page.getByTestId('gallery RenderHtmlComponent');
  await texts.getByText('Show the page from example.org').click();
  // The samples also hold a frame of the site itself, which would get the reader's session.
  await expect(texts.locator('iframe')).toHaveCount(1);
  await expect(texts.frameLocator('iframe').getByText('Elsewhere')).toBeVisible();
  await texts.getByText('A link that leads nowhere').click();
  await context.route('https://example.com/', (route) => route.fulfill({body: 'There'}));
  const [opened] = await Promise.all([context.waitForEvent('page'), texts.getByText('showroom').first().click()]);
  await expect(opened).toHaveURL('https://example.com/');
  expect(context.pages()).toHaveLength(2);
});
