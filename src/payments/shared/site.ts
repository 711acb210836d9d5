import {settings} from '@/foundation/platform/settings';

/** For texts that send the user to the web site. */
export const siteHost = settings.BASE.replace(/^\w+:\/\/|\/.*$/g, '');

export const termsOfServiceUrl = `${settings.BASE}/terms-of-service/`;
