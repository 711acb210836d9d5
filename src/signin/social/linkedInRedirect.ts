import {isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';

const withoutQuery = (address: string) => {
  const {origin, pathname} = new URL(address);
  return origin + pathname;
};

/**
 * Reads a URL that the LinkedIn web view has loaded: the authorization code, "" on cancel, undefined while the flow
 * continues. A code only counts at our redirect URL and with our `state`.
 */
export function readLinkedInRedirect(address: string, state: string) {
  if (!isWebAddress(address)) return undefined;
  if (address.startsWith(`${new URL(settings.SOCIAL_LINKEDIN_AUTHBASEURL).origin}/oauth/v2/login-cancel`)) return '';
  if (withoutQuery(address) !== withoutQuery(settings.SOCIAL_LINKEDIN_REDIRECTURL)) return undefined;
  const {searchParams} = new URL(address);
  return searchParams.get('state') === state ? (searchParams.get('code') ?? '') : '';
}
