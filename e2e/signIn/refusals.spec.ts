import {press} from '../locators';
import {expect, test} from '../test';
import {fillLogIn, logIn} from './steps';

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

test('above an open keyboard one still sees why a form is not sent', async ({page}) => {
  await page.setViewportSize({width: 375, height: 407});
  await page.goto('/');
  await press(page, 'Sign Up');
  await page.getByLabel('Full Name').fill('Lucy Hart');
  await page.getByLabel('Email').fill('lucy@mail.test');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Set a Password')).toBeVisible();
  await press(page, 'Proceed');
  await expect(page.getByText('Choose a password with a minimum of 8 characters.')).toBeInViewport();
});

test('somebody whose account is locked writes to the support team', async ({page}) => {
  await page.goto('/');
  await logIn(page, 'victor');
  await press(page, 'Contact Support Team');
  await page.getByTestId('InputName').fill('Victor Hale');
  await page.keyboard.press('Enter');
  await page.keyboard.type('victor@ruvo.test');
  await page.getByTestId('InputMessage').fill('Please let me in again.');
  await press(page, 'Send Message');
  await expect(page.getByText('Minimum 25 characters')).toBeVisible();
  await page.getByTestId('InputMessage').fill('Please let me in again, I have a job to hire for.');
  await press(page, 'Send Message');
  await expect(page.getByText(/^Your case number is : \d+$/)).toBeVisible();
  await expect(page.getByText('Your account is locked. Please contact support team.')).toBeVisible();
});
