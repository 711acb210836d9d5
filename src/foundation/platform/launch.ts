import {getInAppMessaging, setMessagesDisplaySuppressed} from '@react-native-firebase/in-app-messaging';
import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';
import {requestTrackingPermissionsAsync} from 'expo-tracking-transparency';
import {isIOS} from '../theme/constants';
import {FirebaseAnalytics} from './analytics';

export const keepSplashScreen = () => void preventAutoHideAsync().catch(() => {});

/** Once the first screen had time to draw: the splash screen goes, and what people can refuse is asked for. */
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
