import type {isInternetReachable as Native} from './internet';

export const isInternetReachable: typeof Native = async () => navigator.onLine;
