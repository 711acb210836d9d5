import {startSignedIn} from '../startSignedIn';
import {expect, test, type Locator} from '../test';

test.use({viewport: {width: 1280, height: 800}});

const expectInColumn = (element: Locator) =>
  expect
    .poll(async () => {
      const box = await element.boundingBox();
      return !!box && box.x >= 400 && box.x + box.width <= 880;
    })
    .toBe(true);

test('in a wide window the screens, sheets and the drawer stay inside a centred column', async ({
  page,
  marketplace,
}) => {
  await startSignedIn(page, marketplace.employer, 'helena');
  await page.goto('/');
  await page.getByTestId('TabHire').click();
  await expectInColumn(page.getByTestId('TabHire'));

  await page
    .getByTestId(/^ActionSort/)
    .locator('visible=true')
    .click();
  await expectInColumn(page.getByRole('dialog').first());
  await page.keyboard.press('Escape');

  await page.getByTestId('ActionHeaderMenu').locator('visible=true').last().click();
  await expectInColumn(page.getByTestId('ActionSDLogout'));
});
