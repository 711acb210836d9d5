import type * as Native from './analyticsService';

// No analytics on the web.
export const setCollectionEnabled: typeof Native.setCollectionEnabled = async () => {};
export const setUserId: typeof Native.setUserId = async () => {};
export const setUserProperties: typeof Native.setUserProperties = async () => {};
export const logEvent: typeof Native.logEvent = async () => {};
export const grantConsent: typeof Native.grantConsent = async () => {};
