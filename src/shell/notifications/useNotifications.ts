import {useEffect} from 'react';
import {getItem, readJson, removeItem} from '@/foundation/platform/storage';
import {FirebasePushNotification} from './FirebasePushNotification';
import {LocalNotifications} from './LocalNotifications';

/** Older taps have been forgotten by the user as well. */
const LONGEST_WAIT = 60;

interface StoredTap {
  data?: Record<string, unknown>;
  /** In whole seconds. */
  localTimeStamp: number;
}

/** A notification tapped before the screens stood, or the one that started the app. */
async function openWaitingNotification() {
  const text = await getItem('LocalNotification');
  if (text) {
    await removeItem('LocalNotification');
    const tap = readJson<StoredTap>(text);
    const now = Math.floor(Date.now() / 1000);
    if (tap && now - tap.localTimeStamp <= LONGEST_WAIT) LocalNotifications.handleOpenedNotification(tap);
    return;
  }
  const tap = (await FirebasePushNotification.getInitialNotification()) ?? LocalNotifications.getInitialNotification();
  if (tap) LocalNotifications.handleOpenedNotification(tap);
}

/** For as long as somebody is signed in: receives messages and opens what is tapped. */
export function useNotifications() {
  useEffect(() => {
    const endPush = FirebasePushNotification.setup();
    LocalNotifications.setup();
    openWaitingNotification().catch(() => {});
    return endPush;
  }, []);
}
