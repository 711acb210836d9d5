import {test} from '@playwright/test';
import {buildGallery} from '../../scripts/setUp.mjs';

// A setup project: Playwright runs it only when a gallery test is selected.
test('the gallery builds', async () => {
  test.setTimeout(10 * 60_000);
  await buildGallery();
});
