import {signIn} from '../signIn/steps';
import type {Page} from '../test';

/** From then on the marketplace knows where to send the user's messages. */
export const registration = (page: Page) => page.waitForResponse(/\/registeruserdevice$/);

export async function signInForPushes(page: Page, user: string) {
  const registered = registration(page);
  await signIn(page, user);
  await registered;
}
