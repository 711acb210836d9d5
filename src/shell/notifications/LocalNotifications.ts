import {notifications, type TappedNotification} from '@/foundation/platform/notifications';
import {setItem} from '@/foundation/platform/storage';
import {openTarget} from './openTarget';

let isSetUp = false;

/** The notifications that the app posts itself, and the way from any tapped notification to its screen. */
export const LocalNotifications = {
  /** Once somebody is signed in, a tap leads to its screen at once. */
  setup() {
    isSetUp = true;
    notifications.prepare().catch(() => {});
  },

  /** Called when the app starts, also when the system starts it for a tap. */
  setBackgroundEvent: () => notifications.listen(LocalNotifications.handleOpenedNotification),

  showLocalNotification: (title: string, body: string, data: Record<string, unknown>) =>
    notifications.show(title, body, data),
  cancelAllNotifications: notifications.cancelAll,
  getInitialNotification: notifications.takeLaunchTap,
  openNotificationSettings: notifications.openSettings,

  /** Before the screens stand, the tap is kept for them: the latest one, with its time in seconds. */
  handleOpenedNotification({data = {}}: TappedNotification) {
    if (isSetUp) openTarget(data);
    else setItem('LocalNotification', JSON.stringify({data, localTimeStamp: Math.floor(Date.now() / 1000)}));
  },
};
