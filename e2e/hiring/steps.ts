import {front} from '../locators';
import {signIn} from '../signIn/steps';
import type {Page} from '../test';

export async function openPostedJobs(page: Page, user = 'helena') {
  await page.goto('/');
  await signIn(page, user);
  await page.getByTestId('TabHire').click();
}

export async function findJob(page: Page, text: string) {
  await front(page, 'InputSearch').fill(text);
  await page.keyboard.press('Enter');
}

export async function openQuotes(page: Page, job: string) {
  await findJob(page, job);
  await page.getByText(job, {exact: true}).click();
}
