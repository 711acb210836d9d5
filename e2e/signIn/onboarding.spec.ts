import {press} from '../locators';
import {expect, test} from '../test';
import {answer, logIn, uploadPhoto} from './steps';

test.use({baseURL: ({marketplace}, provide) => provide(marketplace.freelancer)});

test('a new freelancer gives a photo, a name and an address, and is in', async ({page, testApi}) => {
  await page.goto('/');
  await logIn(page, 'emil');
  await answer(page);

  await uploadPhoto(page);
  const name = page.getByLabel('Screen Name');
  await name.fill("jack o'brien");
  // The height that is left above an open keyboard.
  await page.setViewportSize({width: 390, height: 480});
  await press(page, 'Continue');
  await expect(page.getByText('Name is already taken. Please select a different name.')).toBeInViewport({ratio: 1});
  await name.fill('Emil of Hamburg');
  await press(page, 'Continue');

  const street = page.getByLabel('Street');
  await street.fill('Lange');
  await page.getByTestId('ActionInputSearchAddress').click();
  await page.getByPlaceholder('Search Address').fill('lange reihe');
  const found = page.getByText('44 Lange Reihe, Hamburg, Hamburg, Germany');
  await testApi('POST fail', {method: 'GET', path: 'ruvoutility/getplacedetails', status: 500});
  await found.click();
  await expect(page.getByText('This address did not load. Please try again.')).toBeVisible();
  await expect(street).toHaveValue('Lange');
  await found.click();
  await expect(street).toHaveValue('44, Lange Reihe');
  await expect(page.getByTestId('InputState')).toHaveText('Hamburg');

  await press(page, 'Continue');
  await expect(page.getByText('Please select timezone')).toBeInViewport({ratio: 1});
  await page.getByTestId('DDTimezone').click();
  await page.getByText('(UTC+01:00) Amsterdam').click();
  await press(page, 'Continue');

  // The first tab opens with an alert sheet.
  await expect(page.getByText('Verify your identity')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByTestId('ActionHeaderMenu').click();
  await expect(page.getByText('Emil of Hamburg')).toBeVisible();
});
