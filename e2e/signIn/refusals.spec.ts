import {expect, test} from '../test';
import {fillLogIn, logIn, press} from './steps';

for (const {about, edition = 'employer', user, password, shown} of [
  {about: 'a wrong password', user: 'helena', password: 'guess', shown: 'The user name or password is incorrect.'},
  {
    about: "an employer in the freelancers' app",
    edition: 'freelancer',
    user: 'helena',
    shown: /please download the Ruvo Employer app/,
  },
  {about: 'a locked account', user: 'victor', shown: 'Your account is locked. Please contact support team.'},
] as const)
  test(`${about} is refused with a reason`, async ({page, marketplace}) => {
    await page.goto(marketplace[edition]);
    await logIn(page, user, password);
    await expect(page.getByText(shown)).toBeVisible();
  });

test('an error moves nothing, and the form keeps what was typed', async ({page, context}) => {
  await page.goto('/');
  await press(page, 'Log In');
  const button = page.getByTestId('ActionLogIn');
  const place = await button.boundingBox();
  await button.click();
  await expect(page.getByText('This field is required')).toHaveCount(2);
  expect(await button.boundingBox()).toEqual(place);

  await context.setOffline(true);
  await fillLogIn(page, 'helena');
  await expect(page.getByText('No answer from Ruvo. Check your connection.')).toBeVisible();
  expect(await button.boundingBox()).toEqual(place);
  await context.setOffline(false);
  await button.click();
  await expect(page.getByLabel('In what city were you born?')).toBeVisible();
});
