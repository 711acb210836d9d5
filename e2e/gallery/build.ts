import {test} from '@playwright/test';
import {buildGallery} from '../../scripts/setUp.mjs';

// The other projects wait for it only when one of their tests is to run.
test('the page of all controls is built', async () => {
  test.setTimeout(10 * 60_000);
  await buildGallery();
});
