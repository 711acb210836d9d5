import {front, press, shown} from '../locators';
import {findJob} from '../hiring/steps';
import {openRoute, openRoutes} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';
import {startOnTab} from '../workrooms/steps';
import {attach, choose, closeEditor, continueTo, startOnPostedJobs, typeSkill, writeJob} from './steps';

const files = (page: Page) => page.getByTestId('ActionJDFile').locator('visible=true');

async function previewAndSend(page: Page, button: string) {
  await continueTo(page, 'Visible To');
  await press(page, 'Preview Job Post');
  await press(page, button);
}

/** Opens the job from the wizard's result screen. */
async function openSentJob(page: Page) {
  await expect(shown(page, /^(Your Job (is|has)|Job edits)/)).toBeVisible();
  await front(page, 'ActionJobId').click();
}

test('a job gets its files and its photo, also when the upload groups are answered last', async ({
  page,
  marketplace,
}) => {
  let issueGroups!: () => void;
  const held = new Promise<void>((resolve) => (issueGroups = resolve));
  await page.route(/files\/getgroupid/, (route) => held.then(() => route.continue()).catch(() => {}));
  await startOnPostedJobs(page, marketplace.employer);
  await front(page, 'ActionPostJob').click();
  await attach(page, 'front.pdf');
  await attach(page, 'measures.pdf');
  await writeJob(page, 'Sign for a bakery');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Add media');
  await press(page, 'Attach Media');
  await (await chooser).setFiles('sandbox/pictures/work/living-room.png');
  issueGroups();
  await expect(page.getByTestId('InputDescription').locator('img[src]')).toBeVisible();
  await closeEditor(page);
  await expect(page.getByTestId('ActionRemoveFile')).toHaveCount(2);

  await choose(page, 'Design & Art', 'Graphic Design', 'Logo Design', '$250 - $500');
  const request = page.waitForRequest(/jobs\/postjob/);
  await previewAndSend(page, 'Post this Job');
  expect((await request).postDataJSON().DescriptionHtml).toMatch(/<img src="[^"]+\/files\/\w+\.png"/);
  await openSentJob(page);
  await expect(files(page)).toHaveText(['front.pdf', 'measures.pdf']);
  await press(page, 'Back');
  await expect(front(page, 'ViewJob0')).toContainText(/Sign for a bakery.*Get quotes till/);
});

test('of two typed skills, an edit removes only one', async ({page, marketplace}) => {
  await startOnPostedJobs(page, marketplace.employer, 'grace');
  await front(page, 'ActionPostJob').click();
  await writeJob(page, 'Gild a shop sign');
  await closeEditor(page);
  await choose(page, 'Other');
  await continueTo(page, 'Select Skills');
  await typeSkill(page, 'Gilding');
  await typeSkill(page, 'Lettering');
  await choose(page, 'Hourly');
  for (const field of ['DDDuration', 'DDHoursPerWeek']) {
    await page.getByTestId(field).click();
    await page.getByTestId('DDItem1').click();
  }
  await previewAndSend(page, 'Post this Job');
  await expect(shown(page, 'Your Job has been posted')).toBeVisible();

  await openSentJob(page);
  await press(page, 'Edit');
  await expect(page.getByTestId('InputJobTitle')).toHaveValue('Gild a shop sign');
  await continueTo(page, 'Select Category');
  await choose(page, 'Gilding');
  await continueTo(page, '1 to 4 weeks');
  await previewAndSend(page, 'Update Job Post');
  await openSentJob(page);
  await expect(shown(page, 'Lettering')).toBeVisible();
  await expect(shown(page, 'Gilding')).toBeHidden();
});

test('a rejected job is edited, with one file for another, and goes back to review', async ({
  page,
  marketplace,
  testApi,
}) => {
  await testApi('POST job', {id: 50001, state: 'reject'});
  await startOnPostedJobs(page, marketplace.employer);
  await findJob(page, 'Menu and sign');
  await shown(page, 'Menu and sign for Café Éloïse').click();
  await press(page, 'Edit Job');
  await expect(shown(page, 'Sticker, 5 cm, one color')).toBeVisible();
  await press(page, 'Remove living-room.png');
  await expect(page.getByLabel('Remove living-room.png')).toBeHidden();
  await attach(page, 'wall.pdf');
  await expect(page.getByLabel('Remove wall.pdf')).toBeVisible();
  for (const text of ['Select Category', 'Illustration', 'Packaging', 'Set your budget range'])
    await continueTo(page, text);
  await previewAndSend(page, 'Update Job Post');
  await expect(shown(page, 'Your Job is under review')).toBeVisible();
  await openSentJob(page);
  await expect(files(page)).toHaveText(['wall.pdf']);
});

test('a repost whose closing date has passed needs a new one, and today will do', async ({page, marketplace}) => {
  await page.route(/jobs\/edit\/50001/, async (route) => {
    const {Data} = await (await route.fetch()).json();
    await route.fulfill({json: {Data: {...Data, DateExpires: Date.UTC(2020, 0, 1)}}});
  });
  await startOnPostedJobs(page, marketplace.employer);
  await openRoute(page, 'PostJob', {repost: true, jobId: 50001});
  await expect(page.getByLabel('Remove living-room.png')).toBeVisible();
  for (const text of ['Select Category', 'Illustration', 'Packaging', 'Set your budget range', 'Jan 01, 2020'])
    await continueTo(page, text);
  await press(page, 'Preview Job Post');
  await expect(shown(page, 'Date cannot be in the past!')).toBeVisible();
  await shown(page, 'Jan 01, 2020').click();
  await page.getByTestId('ViewCalendar').getByRole('button', {name: /today/}).click();
  await press(page, 'Preview Job Post');
  await press(page, 'Repost this Job');
  await expect(front(page, 'ActionJobId')).not.toHaveText('50001');
  await openSentJob(page);
  await expect(files(page)).toHaveText(['living-room.png']);
});

test('a job for one freelancer is refused once, approved, and opened from the push', async ({
  page,
  browser,
  marketplace,
  testApi,
}) => {
  await startOnPostedJobs(page, marketplace.employer);
  await openRoute(page, 'ManageFeedback');
  await page.getByRole('button', {name: 'Tomás Rivera', exact: true}).locator('visible=true').first().click();
  await front(page, 'ActionGetAQuote').click();
  await front(page, 'ActionCreateNewJob').click();
  await writeJob(page, 'Sign for a bakery');
  await closeEditor(page);
  await choose(page, 'Design & Art', 'Graphic Design', 'Logo Design', 'Not Sure');
  await continueTo(page, 'Preview your Job');
  await continueTo(page, 'Selected Freelancers');
  await testApi('POST fail', {method: 'POST', path: 'jobs/postjob', status: 400, body: {Message: 'Not now'}});
  await front(page, 'ActionSendJob').click();
  await expect(shown(page, 'Not now')).toBeVisible();
  const answer = page.waitForResponse(/jobs\/postjob/);
  await front(page, 'ActionSendJob').click();
  await expect(shown(page, /^We're looking it over now/)).toBeVisible();
  await press(page, 'Back');
  await expect(front(page, 'ViewJob0')).toContainText('Sign for a bakery');

  const tomas = await browser.newPage();
  await startOnTab(tomas, marketplace.freelancer, 'tomas', 'Messages');
  await testApi('POST job', {id: (await (await answer).json()).Data.Key, state: 'approve'});
  await tomas.getByRole('button', {name: 'You are invited to quote'}).click();
  await expect(front(tomas, 'TextJDTitle')).toHaveText('Sign for a bakery');
  await tomas.close();
});

test('an employer who may not post gets the gate, and going back from a way out skips it', async ({
  page,
  marketplace,
}) => {
  await startSignedIn(page, marketplace.employer, 'ethan');
  await page.goto('/');
  // His alerts open by themselves, shortly after the start.
  await page.getByTestId('ActionBSCross').click();
  await page.getByTestId('TabHire').click();
  await front(page, 'ActionPostJob').click();
  await press(page, 'Add a Payment Method');
  await expect.poll(() => openRoutes(page)).toBe('Feed/Hire > ViewAllPayMethods');
});
