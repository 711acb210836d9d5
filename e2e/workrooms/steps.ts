import {press} from '../locators';
import {registration} from '../notifications/steps';
import {startSignedIn} from '../startSignedIn';
import type {Page} from '../test';

/** Opens the app on this tab, ready to receive push messages. */
export async function startOnTab(page: Page, address: string, user: string, tab: 'Messages' | 'Manage' | 'Jobs') {
  await startSignedIn(page, address, user);
  const registered = registration(page);
  await page.goto(address);
  await registered;
  await page.getByTestId(`Tab${tab}`).click();
}

export const conversation = (page: Page, job: string) =>
  page
    .getByTestId(/^ViewMsgItem/)
    .filter({hasText: job, hasNotText: 'Q&A'})
    .first();

export async function attachFiles(page: Page, sizes: Record<string, number>) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Attach files');
  await press(page, 'My Files');
  const files = Object.entries(sizes).map(([name, size]) => ({
    name,
    mimeType: 'application/pdf',
    buffer: Buffer.alloc(size, '%PDF'),
  }));
  await (await chooser).setFiles(files);
}

export async function send(page: Page, text: string) {
  const editor = page.getByTestId('InputMessage');
  // Unlike `fill`, a click waits until a closing sheet or modal has let go of the focus.
  await editor.click();
  await editor.fill(text);
  await press(page, 'Send');
}
