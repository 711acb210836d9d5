import {getInAppMessaging, setMessagesDisplaySuppressed} from '@react-native-firebase/in-app-messaging';
import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';
import {requestTrackingPermissionsAsync} from 'expo-tracking-transparency';
import {isIOS} from '../theme/constants';
import {FirebaseAnalytics} from './analytics';
import {deleteAllCopies} from './pickedCopies';

export const keepSplashScreen = () => void preventAutoHideAsync().catch(() => {});

/** Call after the first render: hides the splash screen, asks for permissions and deletes the last run's files. */
export function finishLaunch() {
  hideAsync().catch(() => {});
  if (isIOS) {
    requestTrackingPermissionsAsync()
      .then(({granted}) => FirebaseAnalytics.enableAnalytics(granted))
      .catch(() => {});
  } else {
    FirebaseAnalytics.enableAnalytics(true);
  }
  setMessagesDisplaySuppressed(getInAppMessaging(), false).catch(() => {});
  void deleteAllCopies();
}
