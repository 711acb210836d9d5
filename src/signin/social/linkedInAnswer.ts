import {isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';

const placeOf = (address: string) => {
  const {origin, pathname} = new URL(address);
  return origin + pathname;
};

/**
 * What the page that LinkedIn has moved to says: the code of a sign-in, "" when the user gave up, undefined while they
 * are still at it. A code counts only at our own address and for the question that we asked.
 */
export function readLinkedInAnswer(address: string, state: string) {
  if (!isWebAddress(address)) return undefined;
  if (address.startsWith(`${new URL(settings.SOCIAL_LINKEDIN_AUTHBASEURL).origin}/oauth/v2/login-cancel`)) return '';
  if (placeOf(address) !== placeOf(settings.SOCIAL_LINKEDIN_REDIRECTURL)) return undefined;
  const {searchParams} = new URL(address);
  return searchParams.get('state') === state ? (searchParams.get('code') ?? '') : '';
}
