import {settings} from './settings';
import type * as Native from './webData';

/** Scripts can't delete the site's HttpOnly cookie, so the site is asked to. Its pages share the app's own storage. */
export const clearWebData: typeof Native.clearWebData = async () => {
  await fetch(`${settings.BASE}/logout.aspx`, {method: 'POST', keepalive: true});
};
