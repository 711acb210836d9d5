import {useEffect} from 'react';
import {getItem, readJson, removeItem} from '@/foundation/platform/storage';
import {FirebasePushNotification} from './FirebasePushNotification';
import {LocalNotifications} from './LocalNotifications';

/** Older taps are dropped. In seconds. */
const MAX_TAP_AGE = 60;

interface StoredTap {
  data?: Record<string, unknown>;
  /** When the notification was tapped, in whole seconds. */
  localTimeStamp: number;
}

/** Replays a tap from before the set-up, or the one that launched the app. */
async function openPendingNotification() {
  const text = await getItem('LocalNotification');
  if (text) {
    await removeItem('LocalNotification');
    const tap = readJson<StoredTap>(text);
    const now = Math.floor(Date.now() / 1000);
    if (tap && now - tap.localTimeStamp <= MAX_TAP_AGE) LocalNotifications.handleOpenedNotification(tap);
    return;
  }
  const tap = (await FirebasePushNotification.getInitialNotification()) ?? LocalNotifications.getInitialNotification();
  if (tap) LocalNotifications.handleOpenedNotification(tap);
}

/** Receives push messages and routes taps for the duration of a session. */
export function useNotifications() {
  useEffect(() => {
    const endPush = FirebasePushNotification.setup();
    LocalNotifications.setup();
    openPendingNotification().catch(() => {});
    return endPush;
  }, []);
}
