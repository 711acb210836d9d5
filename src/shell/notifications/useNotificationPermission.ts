import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack} from '@/foundation/platform/navigation';
import {push} from '@/foundation/platform/push';
import {setItem} from '@/foundation/platform/storage';
import {isIOS} from '@/foundation/theme/constants';
import {LocalNotifications} from './LocalNotifications';

const askPermission = () => push.askPermission().catch(() => 'denied' as const);

/** Resumes the push set-up. */
function proceed() {
  goBack();
  fireEvent('NotificationResolver', 'PushNotification');
}

/** `canAsk`: the system can still show its prompt; after that only the settings can grant the permission. */
export function useNotificationPermission(canAskAtFirst: boolean) {
  const [canAsk, setCanAsk] = useState(canAskAtFirst);
  const [isInSettings, setIsInSettings] = useState(false);

  useEffect(() => {
    if (!isInSettings) return;
    let isOpen = true;
    const watch = setInterval(async () => {
      if (AppState.currentState !== 'active') return;
      clearInterval(watch);
      const answer = await askPermission();
      if (!isOpen) return;
      if (answer === 'granted') proceed();
      else setIsInSettings(false);
    }, 1000);
    return () => {
      isOpen = false;
      clearInterval(watch);
    };
  }, [isInSettings]);

  async function enable() {
    if (canAsk) {
      const answer = await askPermission();
      if (answer === 'granted') return proceed();
      // iOS prompts only once and repeats that answer from then on.
      if (!isIOS) return setCanAsk(answer === 'denied');
    }
    await LocalNotifications.openNotificationSettings();
    setIsInSettings(true);
  }

  function skip() {
    goBack();
    setItem('NotificationDenied', 'true');
  }

  return {enable, skip};
}
