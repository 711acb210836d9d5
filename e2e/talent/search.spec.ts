import {front} from '../locators';
import {expect, test, type Page} from '../test';
import {cards, chooseInMenu, closeProfile, openFindTalent, search} from './steps';

test.beforeEach(({page, marketplace}) => openFindTalent(page, marketplace.employer));

const nextSearchPath = async (page: Page) => {
  const answer = await page.waitForResponse((one) => one.url().includes('services/?query=') && one.ok());
  return atob(new URL(answer.url()).searchParams.get('query')!);
};

test('a profile opened from the third page closes to the same place', async ({page}) => {
  const card = page.getByTestId('ViewFL42');
  await expect(async () => {
    await page.getByTestId('ListRuvo').evaluate((list) => list.scrollBy(0, 1000));
    await expect(card).toBeAttached({timeout: 100});
  }).toPass({intervals: [0]});
  await card.click();
  await expect(page.getByTestId('ViewSRItem0')).toBeVisible();
  await expect(card).toContainText(await page.getByTestId('TextFPScreenName').innerText());
  await closeProfile(page);
  await expect(card).toBeInViewport();
});

test("a category's name becomes that category, and combines with a place, figures and an order", async ({page}) => {
  const redirected = nextSearchPath(page);
  await search(page, 'Design & Art');
  expect(await redirected).toBe('/d/freelancers/c/design-art/');
  await expect(page.getByTestId('InputSearch')).toHaveValue('');

  await page.getByTestId('ActionLocation').click();
  await page.getByRole('checkbox', {name: /^Berlin/}).click();
  await page.getByTestId('ActionApply').click();
  await page.getByTestId('ActionStats').click();
  await page
    .getByRole('radio', {name: /25,000/})
    .first()
    .click();
  await front(page, 'ActionApply').click();
  await page.getByTestId('ActionSort').click();
  const sorted = nextSearchPath(page);
  await page.getByText('Rate - Lowest First').click();
  expect(await sorted).toBe('/d/freelancers/c/design-art/berlin-germany/earnings/25k+/srt/rph-l/');
  await expect(cards(page).first()).toContainText('Berlin, Germany');
});

test('favourites filtered by a tag follow its renaming and deletion, and lose a removed heart', async ({page}) => {
  await page.getByTestId('TabFav').click();
  await expect(cards(page).first()).toContainText('#Café projects');
  await page.getByTestId('ActionTags').click();
  await page.getByRole('checkbox', {name: 'Fast'}).click();
  await page.getByTestId('ActionApply').click();
  await expect(cards(page)).toHaveText([/#Fast/, /#Fast/]);

  await cards(page).first().click();
  await expect(page.getByTestId('ViewSHTags')).toContainText('#Fast');
  await chooseInMenu(page, 'Manage Tags');
  await page.getByLabel('Edit Fast').click();
  await page.getByTestId('InputEditTag').fill('Très rapide');
  await page.getByTestId('ActionMTSubmit').click();
  await expect(page.getByTestId('ViewSHTags')).toContainText('#Très rapide');
  await expect(cards(page)).toHaveText([/#Très rapide/, /#Très rapide/]);

  await page.getByLabel('Edit Très rapide').click();
  await page.getByTestId('ActionDelete').click();
  await page.getByRole('button', {name: 'Yes'}).click();
  await expect(page.getByTestId('ViewSHTags')).toHaveCount(0);
  await expect(cards(page).first()).toContainText('Tomás Rivera');
  await expect(cards(page).filter({hasText: 'Lena Fischer'})).not.toContainText('#');

  await page.getByTestId('ActionMTCancel').click();
  await page.getByTestId('ActionRuvoFavorite').click();
  await expect(page.getByText('Lena Fischer was successfully removed from Favorite Freelancers.')).toBeVisible();
  await expect(cards(page).nth(1)).toContainText("Jack O'Brien");
});
