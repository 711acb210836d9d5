import {truncateSync, writeFileSync} from 'node:fs';
import type {FileChooser} from '@playwright/test';
import {expect, test, type Page} from './test';

type Files = Parameters<FileChooser['setFiles']>[0];

/** Presses the button and answers the file chooser. */
async function choose(page: Page, button: string, files: Files) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', {name: button, exact: true}).locator('visible=true').last().click();
  await (await chooser).setFiles(files);
}

test('an invalid photo is rejected; a valid one is moderated, cropped and shown', async ({page, testApi}) => {
  await page.goto('/#media/Files');
  await page.getByRole('button', {name: 'Upload Photo'}).click();
  await choose(page, 'Gallery', {name: 'me.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(0)});
  await expect(page.getByText('Please upload a larger image (Min 200 x 200 px)')).toBeVisible();
  await choose(page, 'Try Again', 'sandbox/pictures/work/fox-story.png');

  const photo = page.getByTestId('container');
  const {x, y} = (await photo.boundingBox())!;
  await page.mouse.move(x + 100, y + 300);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + 300, {steps: 5});
  await page.mouse.up();
  await page.getByRole('button', {name: 'Choose', exact: true}).click();
  await expect(page.getByRole('button', {name: 'Change Photo'})).toHaveCount(2);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const sent = await testApi<{path: string}[]>('GET requests');
  expect(sent.map(({path}) => path).filter((path) => path.includes('delete'))).toEqual([]);
});

test('an empty file and a 60 MB file are rejected, a small one is accepted', async ({page}, testInfo) => {
  await page.goto('/#media/Files');
  const entry = page.getByTestId('gallery openMediaPickerSelection');
  const attach = async (kind: string, files: Files) => {
    await entry.getByRole('button', {name: 'Attach files'}).click();
    await choose(page, kind, files);
  };
  await attach('Select Photos', {name: 'a.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(0)});
  await expect(entry.getByText('Refused: 1002')).toBeVisible();
  const large = testInfo.outputPath('large.pdf');
  writeFileSync(large, '');
  truncateSync(large, 60 * 1024 * 1024);
  await attach('Select Documents', large);
  await expect(entry.getByText('Refused: 1001')).toBeVisible();
  await attach('Select Documents', 'sandbox/pictures/files/price-list.pdf');
  await expect(entry.getByText('price-list.pdf, ')).toBeVisible();
});

test('a PDF renders page by page; another file named .pdf is saved and reported as unreadable', async ({page}) => {
  await page.goto('/#media/Files');
  const download = page.getByTestId('gallery downloadFile').getByRole('button', {name: 'Download and show'});
  await download.first().click();
  await expect(page.getByRole('dialog').locator('canvas')).toHaveCount(2);
  await page.getByTestId('ActionBSCross').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const [saved] = await Promise.all([page.waitForEvent('download'), download.last().click()]);
  expect(saved.suggestedFilename()).toBe('Text.pdf');
  await expect(page.getByText('Failed to get pdf page count')).toBeVisible();
});
