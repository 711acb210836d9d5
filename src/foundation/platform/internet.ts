import NetInfo from '@react-native-community/netinfo';

/** False if the device knows that it is offline; null while that is unknown. */
export const isInternetReachable = async () => (await NetInfo.fetch()).isInternetReachable;

/** Makes the device check again, in case its state is stale. */
export const refreshReachability = async () => void (await NetInfo.refresh());
