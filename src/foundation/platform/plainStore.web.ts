import type * as Native from './plainStore';

/** Shared across tabs. All other keys belong to a session, and each tab has its own. */
const shared = ['_alreadyLaunched', '_deviceAuthEnabled', 'NotificationDenied', 'AppUpdateShowCount'];
const storeOf = (key: string) => (shared.includes(key) ? localStorage : sessionStorage);

export const plainStore: typeof Native.plainStore = {
  get: async (key) => storeOf(key).getItem(key),
  set: async (key, value) => storeOf(key).setItem(key, value),
  remove: async (key) => storeOf(key).removeItem(key),
};
