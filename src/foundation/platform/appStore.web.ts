import type * as Native from './appStore';
import {settings} from './settings';

export const appVersion: typeof Native.appVersion = settings.APP_VERSION;

/** On the web, the app's own server acts as the store. */
export const getStoreVersion: typeof Native.getStoreVersion = async () => {
  const {version, kind} = await (await fetch('/store-version.json', {cache: 'no-store'})).json();
  return {version, needsUpdate: version !== appVersion, updateType: kind};
};
