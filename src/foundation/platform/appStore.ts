import * as Application from 'expo-application';
import {checkVersion} from 'react-native-check-version';

/** The installed version. */
export const appVersion = Application.nativeApplicationVersion ?? '';

interface StoreVersion {
  /** Missing if the store did not report one. */
  version?: string | null;
  /** The store's version is newer than the installed one. */
  needsUpdate: boolean;
  updateType?: 'major' | 'minor' | 'patch' | null;
}

/** The latest version that the phone's app store offers. */
export const getStoreVersion = (): Promise<StoreVersion> =>
  checkVersion({bundleId: Application.applicationId ?? undefined, currentVersion: appVersion});
