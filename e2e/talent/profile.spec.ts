import {front} from '../locators';
import {registration} from '../notifications/steps';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {openFindTalent, openProfile} from './steps';

test.beforeEach(({page, marketplace}) => openFindTalent(page, marketplace.employer));

const openTab = (page: Page, name: string) => page.getByRole('tab', {name}).click();

test('the freelancer hears of an invitation and of a rehire', async ({page, browser, marketplace}) => {
  const context = await browser.newContext({baseURL: marketplace.freelancer});
  const freelancerPage = await context.newPage();
  await startSignedIn(freelancerPage, marketplace.freelancer, 'jack');
  await Promise.all([registration(freelancerPage), freelancerPage.goto('/')]);

  async function sendForFirstJob() {
    await page.getByTestId('DDExistingJobs').click();
    await page.getByTestId('DDItem0').click();
    await page.getByTestId('InputMessage').fill('Do you have time in May?');
    await page.getByTestId('ActionGQSubmit').click();
  }

  await openProfile(page, "Jack O'Brien");
  await page.getByTestId('ActionGetAQuote').click();
  await sendForFirstJob();
  await expect(page.getByText('Invitation Sent.')).toBeVisible();
  await expect(freelancerPage.getByText('You are invited to quote')).toBeVisible();

  await page.getByTestId('ActionFPMore').click();
  await page.getByText('Rehire').click();
  await sendForFirstJob();
  await expect(page.getByText("Success! Jack O'Brien can now accept your job and start working.")).toBeVisible();
  await expect(freelancerPage.getByText('You are hired again')).toBeVisible();
  await context.close();
});

test("services page under the collapsed header, and a service's tabs and sections follow each other", async ({
  page,
}) => {
  await openProfile(page, 'Nordlys');
  // Waits until the sheet has stopped sliding.
  await page.getByTestId('ActionSHWeb').hover();
  // The Tab key reaches the tabs that are off screen; that must not push the header aside.
  await page.getByTestId('ActionAbFile0').focus();
  await expect(page.getByTestId('ViewSHMember')).toBeInViewport();
  // The header lies over the list, and lets the wheel through.
  await page.getByText('MEMBER', {exact: true}).hover({force: true});
  await page.mouse.wheel(0, 400);
  await expect(page.getByTestId('ViewSHLinks')).not.toBeInViewport();
  await page.mouse.move(195, 650);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByTestId('ViewSRItem10')).toBeInViewport({timeout: 200});
  }).toPass({intervals: [0]});

  await page.getByTestId('ViewSRItem0').click();
  await expect(page.getByText('We begin with a day at your place')).toBeVisible();
  await page.getByTestId('TabSRReviews').click();
  const distanceFromTop = async () =>
    (await page.getByTestId('ViewSRReviews').boundingBox())!.y - (await page.getByTestId('ListSR').boundingBox())!.y;
  await expect.poll(distanceFromTop).toBeCloseTo(20, -1);
  await page.getByTestId('ListSR').evaluate((list) => list.scrollBy(0, -100));
  await expect(page.getByTestId('TabSRWork')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('TabSRWork')).toBeInViewport();
});

test('nothing that a freelancer wrote runs, and their file names cannot leave the downloads', async ({page}) => {
  async function download(testID: string) {
    const [file] = await Promise.all([page.waitForEvent('download'), page.getByTestId(testID).click()]);
    await page.getByRole('alertdialog').getByText('OK').click();
    return file.suggestedFilename();
  }

  await openProfile(page, 'Mallory');
  await expect(page.getByTestId('ActionSHWeb')).toHaveCount(0);
  await page.getByTestId('ViewSRItem0').click();
  await page.getByText('Click me').click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.getByTestId('ActionSRBack').click();

  await openTab(page, 'About');
  await expect(page.getByTestId('TextAbBio')).toContainText('<script>');
  expect(await download('ActionAbFile0')).toBe('x.pdf');

  await openTab(page, 'Portfolios');
  await front(page, 'ViewPFItem0').click();
  await page.getByText('Click me').click();
  expect(await download('ActionPFFile1')).toBe('y.pdf');
  expect(await page.title()).not.toBe('hacked');
});
