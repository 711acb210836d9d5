import type {FreelancerProfileDetails} from '@/api/records/freelancers';
import {getHttpsURL, isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';

type Links = Pick<FreelancerProfileDetails, 'MembershipType' | 'LinkedInLink' | 'FacebookLink' | 'WebsiteURL'>;

const toMobileHttps = (link: string) =>
  getHttpsURL(link.trim().replace(settings.FACEBOOK_HOST, settings.FACEBOOK_MOBILE_HOST));

/** The pages that a profile links to, which only paid memberships may. What is not a web address gets no button. */
export function getWebLinks({MembershipType, LinkedInLink, FacebookLink, WebsiteURL}: Links) {
  if (MembershipType === 'Basic' || MembershipType === 'Basic+') return [];
  const links = [
    {link: LinkedInLink, icon: 'linkedin-filled', label: 'LinkedIn', name: 'SHLinkedIn'},
    {link: FacebookLink, icon: 'facebook-filled', label: 'Facebook', name: 'SHFB'},
    {link: MembershipType && WebsiteURL, icon: 'website', label: 'Website', name: 'SHWeb'},
  ] as const;
  return links
    .map(({link, ...button}) => ({...button, url: toMobileHttps(link ?? '')}))
    .filter(({url}) => isWebAddress(url));
}
