import type * as Native from './internet';

export const isInternetReachable: typeof Native.isInternetReachable = async () => navigator.onLine;

// The browser keeps `navigator.onLine` current by itself.
export const refreshReachability: typeof Native.refreshReachability = async () => undefined;
