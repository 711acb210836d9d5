import NetInfo from '@react-native-community/netinfo';

/** False if the device knows that it is offline; null while that is unknown. */
export const isInternetReachable = async () => (await NetInfo.fetch()).isInternetReachable;

/** Calls back whenever the device is online again, until the returned function is called. */
export function onInternetBack(callBack: () => void) {
  let wasOffline = false;
  return NetInfo.addEventListener(({isInternetReachable}) => {
    // Null while the device is finding out.
    if (isInternetReachable === null) return;
    if (isInternetReachable && wasOffline) callBack();
    wasOffline = !isInternetReachable;
  });
}

/** Makes the device check again, in case its state is stale. */
export const refreshReachability = async () => void (await NetInfo.refresh());
