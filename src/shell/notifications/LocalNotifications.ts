import {notifications, type TappedNotification} from '@/foundation/platform/notifications';
import {setItem} from '@/foundation/platform/storage';
import {openTarget} from './openTarget';

let isSetUp = false;

/** Local notifications, and the routing of any tapped notification. */
export const LocalNotifications = {
  /** From now on taps are routed immediately. */
  setup() {
    isSetUp = true;
    notifications.prepare().catch(() => {});
  },

  /** Called at app start, including a start by a tap. */
  setBackgroundEvent: () => notifications.listen(LocalNotifications.handleOpenedNotification),

  showLocalNotification: (title: string, body: string, data: Record<string, unknown>) =>
    notifications.show(title, body, data),
  cancelAllNotifications: notifications.cancelAll,
  getInitialNotification: notifications.takeLaunchTap,
  openNotificationSettings: notifications.openSettings,

  /** Before `setup`, the latest tap is stored with its time in seconds, to be replayed later. */
  handleOpenedNotification({data = {}}: TappedNotification) {
    if (isSetUp) openTarget(data);
    else setItem('LocalNotification', JSON.stringify({data, localTimeStamp: Math.floor(Date.now() / 1000)}));
  },
};
