import {readdirSync} from 'node:fs';
import {expect, test} from './gallery/test';

const pages = readdirSync('gallery/pages', {recursive: true, encoding: 'utf8'})
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => file.slice(0, -4));

for (const name of pages)
  test(`every control of ${name} renders without an error`, async ({page}) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    page.on('console', (message) => {
      // Some examples use a missing image on purpose.
      const isMissingFile = message.text().startsWith('Failed to load resource');
      if (message.type() === 'error' && !isMissingFile) errors.push(message.text());
    });
    await page.goto(`/#${name}`);
    const controls = page.getByTestId(/^gallery /);
    // A render error unmounts the whole page.
    await expect.poll(async () => errors.length || (await controls.count())).toBeGreaterThan(0);
    await page.waitForLoadState('networkidle');
    expect(errors).toEqual([]);
    await expect(controls.first()).toBeVisible();
    // Set if one of the script injection examples ran.
    expect(await page.evaluate(() => 'wasRun' in window)).toBe(false);
  });
