import {front, press, shown} from '../locators';
import {continueTo} from '../postJob/steps';
import {expect, test as base, type Page} from '../test';
import {choosePdf, choosePhoto, classify, longText, openProfileOfTomas, startOn, writeDescription} from './steps';

/** `page` is the freelancer's browser, `employer` a second one. */
const test = base.extend<{employer: Page}>({
  employer: async ({context}, provide) => provide(await context.newPage()),
});

test('a new service is published, and an employer reads it', async ({page, employer, marketplace}) => {
  await startOn(page, marketplace.freelancer, 'tomas', 'AddEditService');
  await page.getByTestId('InputTitle').fill('Signs for shops');
  await writeDescription(page, `Find me on Skype. ${longText}`);
  await continueTo(page, 'Select Category');
  await classify(page);
  await page.getByTestId('InputHrlyRate').fill('70');
  await page.getByTestId('InputminBudget').fill('1200');
  await shown(page, 'Douro travel guide').click();
  await continueTo(page, 'Service Thumbnail');
  await choosePhoto(page, 'ActionUploadImage');
  await expect(page.getByTestId('ActionReupload')).toBeVisible();
  await continueTo(page, '$1,200 min');
  await expect(page.getByTestId('ActionSeeMore')).toBeVisible();
  await press(page, 'Publish');
  await press(page, 'Save Anyway');
  await expect(shown(page, 'Service saved successfully!')).toBeVisible();

  await openProfileOfTomas(employer, marketplace.employer);
  await expect(shown(employer, 'Menus and signs for cafés')).toBeVisible();
  await expect(shown(employer, 'Packaging for small batches')).toBeHidden();
  await shown(employer, 'Signs for shops').click();
  await expect(shown(employer, /Find me on Skype/)).toBeVisible();
  await expect(shown(employer, 'Douro travel guide')).toBeAttached();
});

test('a dedicated resource keeps a resume that was picked before its group id arrived', async ({page, marketplace}) => {
  let issueGroups!: () => void;
  const held = new Promise<void>((resolve) => (issueGroups = resolve));
  await page.route(/files\/getgroupid/, (route) => held.then(() => route.continue()).catch(() => {}));
  await startOn(page, marketplace.freelancer, 'tomas', 'AddEditService', {forService: false});
  await choosePdf(page, 'ActionUploadResume');
  await expect(page.getByRole('progressbar').last()).toBeVisible();
  issueGroups();
  await expect(shown(page, 'price-list.pdf')).toBeVisible();

  await page.getByTestId('InputTitle').click();
  await page.getByTestId('InputTitle').fill('Rui Matos');
  await page.getByTestId('InputDedicatedResource').fill('packa');
  await page.getByTestId('ActionResource0').click();
  await expect(page.getByTestId('InputDedicatedResource')).toHaveValue('Packaging Designer');
  await writeDescription(page);
  await continueTo(page, 'Upload Photo');
  await choosePhoto(page, 'ActionUploadImage');
  await expect(page.getByTestId('ActionReupload')).toBeVisible();
  await continueTo(page, 'Select Category');
  await classify(page);
  await page.getByTestId('InputHrlyRate').fill('35');
  await page.getByTestId('DDDuration').click();
  await page.getByRole('option', {name: 'Ongoing'}).click();
  await continueTo(page, 'Preview your Dedicated Resource');
  // The marketplace refuses a dedicated resource whose group holds no resume.
  await press(page, 'Save');
  await expect(shown(page, 'Dedicated Resource saved successfully!')).toBeVisible();
});

test('a company adds, changes and removes a team member', async ({page, marketplace}) => {
  const TeamMember = [
    {ID: 90301, Name: 'Lena Fischer', Title: 'Development'},
    {ID: 90302, Name: 'Joris Behrens', Title: 'Testing and accessibility'},
  ];
  const stored = {ScreenName: 'Lena Fischer', IsCompany: true, BioOrAboutCompany: longText, TeamMember};
  await startOn(page, marketplace.freelancer, 'lena', 'EditProfileOverview', stored);
  await page.getByTestId('ActionOptions0').click();
  await press(page, 'Remove');
  await expect(page.getByTestId('InputName0')).toHaveValue('Joris Behrens');
  await page.getByTestId('InputTitle0').fill('Testing');
  await choosePhoto(page, 'ActionAddPhoto', 'people/person2.png');
  await page.getByTestId('InputName1').fill('Mara Vogt');
  await choosePdf(page, 'ActionAddResume');
  await expect(shown(page, 'price-list.pdf')).toBeVisible();

  const saved = page.waitForResponse(/profile\/updateprofile/);
  await front(page, 'ActionConfirm').click();
  const response = await saved;
  expect(response.status()).toBe(200);
  expect(response.request().postDataJSON()).toMatchObject({
    DeletedStaffMember: [90301],
    UpdatedFeaturedStaff: [{staffID: 90302, Title: 'Testing'}],
    FeaturedStaff: [
      {
        Name: 'Mara Vogt',
        // The first bytes of a JPEG and of a PDF.
        Picture: {key: 'person2.jpg', value: expect.stringMatching(/^\/9j\//)},
        Resume: {key: 'price-list.pdf', value: expect.stringMatching(/^JVBER/)},
      },
    ],
  });
  await expect(shown(page, 'Profile Overview')).toBeHidden();
});

test('waiting feedback is published, and shows on the profile', async ({page, employer, marketplace}) => {
  await startOn(page, marketplace.freelancer, 'tomas', 'ManageFeedback');
  const waiting = page.getByTestId('ViewFeedback0');
  await waiting.getByTestId('ActionSeeMore').click();
  await expect(page.getByText(/within five percent of each other/)).toHaveCount(2);
  await press(page, 'Close');
  await waiting.getByTestId('ActionPublishNow').click();
  await expect(waiting.getByRole('switch')).toBeChecked();

  await openProfileOfTomas(employer, marketplace.employer);
  await employer.getByRole('tab', {name: 'Performance'}).click();
  await expect(shown(employer, /We disagreed about the price/)).toBeVisible();
});
