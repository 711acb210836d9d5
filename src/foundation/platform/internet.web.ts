import type * as Native from './internet';

export const isInternetReachable: typeof Native.isInternetReachable = async () => navigator.onLine;

export const onInternetBack: typeof Native.onInternetBack = (callBack) => {
  window.addEventListener('online', callBack);
  return () => window.removeEventListener('online', callBack);
};

// The browser keeps `navigator.onLine` current by itself.
export const refreshReachability: typeof Native.refreshReachability = async () => undefined;
