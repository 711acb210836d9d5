import type * as Native from './secureStore';

// Each browser tab has its own session, which survives reloads.
export const secureStore: typeof Native.secureStore = {
  get: async (slot) => sessionStorage.getItem(slot),
  set: async (slot, value) => sessionStorage.setItem(slot, value),
  remove: async (slot) => sessionStorage.removeItem(slot),
};

export const guardedStore: typeof Native.guardedStore = {
  get: async () => null,
  set: async () => {},
  remove: async () => {},
};

export const supportedBiometryType: typeof Native.supportedBiometryType = async () => undefined;
