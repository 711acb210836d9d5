import {applicationId} from 'expo-application';
import * as Notifications from 'expo-notifications';
import {Linking} from 'react-native';
import {isAndroid} from '../theme/constants';

const channelId = 'default';
/** The library also reports taps on remote notifications, which the push module handles. */
const ownId = 'ruvo-';
const isOwn = ({request}: Notifications.Notification) => request.identifier.startsWith(ownId);

let lastTap: string | undefined;

/** The same tap can arrive twice: through the listener and as the launch notification. */
function takeTap(response: Notifications.NotificationResponse | null) {
  if (!response || !isOwn(response.notification)) return undefined;
  const {identifier, content} = response.notification.request;
  Notifications.clearLastNotificationResponse();
  if (identifier === lastTap) return undefined;
  lastTap = identifier;
  return {data: content.data};
}

export interface TappedNotification {
  data?: Record<string, unknown>;
}

/** Notifications that the app posts itself. */
export const notifications = {
  async prepare() {
    if (!isAndroid) return;
    await Notifications.setNotificationChannelAsync(channelId, {
      name: 'RuvoAppChannel',
      importance: Notifications.AndroidImportance.HIGH,
    });
  },

  async show(title: string, body: string, data: Record<string, unknown>) {
    const identifier = `${ownId}${Date.now()}-${Math.random()}`;
    const content = {title, body, data, sound: 'default'};
    await Notifications.scheduleNotificationAsync({identifier, content, trigger: {channelId}});
  },
  cancelAll: () => Notifications.dismissAllNotificationsAsync(),

  /** Listens for the app's whole lifetime, including taps that bring it to the foreground. */
  listen(onTap: (tapped: TappedNotification) => void) {
    Notifications.setNotificationHandler({
      handleNotification: async (notification) => {
        const isShown = isOwn(notification);
        return {shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: false};
      },
    });
    Notifications.addNotificationResponseReceivedListener((response) => {
      const tapped = takeTap(response);
      if (tapped) onTap(tapped);
    });
  },
  takeLaunchTap: (): TappedNotification | undefined => takeTap(Notifications.getLastNotificationResponse()),

  openSettings: async () =>
    isAndroid
      ? Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
          {key: 'android.provider.extra.APP_PACKAGE', value: applicationId ?? ''},
        ])
      : Linking.openSettings(),
};
