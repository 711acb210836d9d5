import type * as Native from '../appStore';

export const appVersion = '1.0.0';
export const getStoreVersion = jest.fn<ReturnType<typeof Native.getStoreVersion>, []>(async () => ({
  version: appVersion,
  needsUpdate: false,
}));
