import * as Application from 'expo-application';
import {checkVersion} from 'react-native-check-version';

/** Of the app that is running. */
export const appVersion = Application.nativeApplicationVersion ?? '';

interface StoreVersion {
  /** Missing when the store did not say. */
  version?: string | null;
  /** It is newer than the app that is running. */
  needsUpdate: boolean;
  updateType?: 'major' | 'minor' | 'patch' | null;
}

/** The latest version that the phone's app store offers. */
export const getStoreVersion = (): Promise<StoreVersion> =>
  checkVersion({bundleId: Application.applicationId ?? undefined, currentVersion: appVersion});
