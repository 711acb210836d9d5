import {signIn} from '../signIn/steps';
import type {Page} from '../test';

/** Resolves once the push token is registered. */
export const registration = (page: Page) => page.waitForResponse(/\/registeruserdevice$/);

export async function signInForPushes(page: Page, user: string) {
  const registered = registration(page);
  await signIn(page, user);
  await registered;
}
