import type * as Native from './plainStore';

/** These hold for the whole browser. All others belong to a sign-in, and each tab has its own. */
const shared = ['_alreadyLaunched', '_deviceAuthEnabled', 'NotificationDenied', 'AppUpdateShowCount'];
const storeOf = (key: string) => (shared.includes(key) ? localStorage : sessionStorage);

export const plainStore: typeof Native.plainStore = {
  get: async (key) => storeOf(key).getItem(key),
  set: async (key, value) => storeOf(key).setItem(key, value),
  remove: async (key) => storeOf(key).removeItem(key),
};
