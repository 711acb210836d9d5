import NetInfo from '@react-native-community/netinfo';

/** False only when the phone knows that the internet is out of reach; null while it can't tell. */
export const isInternetReachable = async () => (await NetInfo.fetch()).isInternetReachable;

/** The phone looks again, for when it was wrong. */
export const refreshReachability = async () => void (await NetInfo.refresh());
