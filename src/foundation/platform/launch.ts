import {getInAppMessaging, setMessagesDisplaySuppressed} from '@react-native-firebase/in-app-messaging';
import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';
import {requestTrackingPermissionsAsync} from 'expo-tracking-transparency';
import {isIOS} from '../theme/constants';
import {FirebaseAnalytics} from './analytics';

export const keepSplashScreen = () => void preventAutoHideAsync().catch(() => {});

/** Call after the first render: hides the splash screen and asks for permissions. */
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
}
