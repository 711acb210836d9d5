import {fireEvent, registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {navigate, navigationRef} from '@/foundation/platform/navigation';
import {push, type PushMessage} from '@/foundation/platform/push';
import {getItem, setItem} from '@/foundation/platform/storage';
import {hasFailed} from '@/api/http/clients';
import {PushTokenService} from '@/api/PushTokenService';
import {LocalNotifications} from './LocalNotifications';
import type {PushNotificationData} from './PushNotificationData';

/** A token requested while the old one is being deleted would be deleted too. */
let deletion: Promise<unknown> | undefined;
const DELETION_TIMEOUT = 10_000;

/** The push listeners of one session. */
interface SetUp {
  isOver: boolean;
  removers: (() => void)[];
}

async function checkPermission(setUp: SetUp) {
  const answer = await push.askPermission().catch(() => undefined);
  if (!answer || setUp.isOver) return;
  if (answer === 'granted') return registerPushNotifications(setUp);

  // Don't ask again if the user skipped the prompt.
  if ((await getItem('NotificationDenied')) || setUp.isOver) return;
  registerEvent('NotificationResolver', 'PushNotification', () => checkPermission(setUp));
  navigate('EnableNotification', {askAgain: answer === 'denied'});
}

async function registerPushNotifications(setUp: SetUp) {
  await deletion;
  if (setUp.isOver) return;
  setUp.removers = [
    push.onNewToken((token) => void replaceToken(token)),
    push.onMessage((message) => void onReceivedPushNotification(message)),
    push.onTap(LocalNotifications.handleOpenedNotification),
  ];
  await addToken(setUp).catch((error) => console.debug('This phone gets no push messages:', error));
}

async function addToken(setUp: SetUp) {
  const token = await push.getToken();
  const known = await getItem('LastFirebaseToken');
  if (setUp.isOver) return;
  await setItem('FirebaseToken', token);
  if (known === token) return;
  const answer = await PushTokenService.addFirebaseToken(token);
  if (!hasFailed(answer) && answer.data) await setItem('LastFirebaseToken', token);
}

async function replaceToken(token: string) {
  const old = await getItem('FirebaseToken');
  if (!old || !token || old === token) return;
  await setItem('FirebaseToken', token);
  const answer = await PushTokenService.updateFirebaseToken(token, old);
  if (!hasFailed(answer) && answer.data) await setItem('LastFirebaseToken', token);
}

const jobDetails = {screen: 'ViewJobDetails', event: 'OnJobDetails', tag: 'ViewJobDetails'} as const;

/** Screens that display a push message themselves when it is about what they show. */
const screenListeners: Record<
  string,
  {screen: string; event: 'OnJobDetails' | 'OnNewMessage' | 'OnQuoteUpdates'; tag: string}
> = {
  IncomingMessage: {screen: 'MessageThread', event: 'OnNewMessage', tag: 'MessageThread'},
  IncomingQuote: {screen: 'EmpQuoteList', event: 'OnQuoteUpdates', tag: 'QuoteList'},
  JobAboutToClose: jobDetails,
  HiringAccepted: jobDetails,
};

/** Notifies the open screens, then shows a notification unless the focused screen has handled the message. */
async function onReceivedPushNotification({data = {}, notification}: PushMessage, isShown = true) {
  if ((await getItem('isLoggedIn')) !== 'true') return;
  const payload: PushNotificationData = data;
  if (payload.Route === 'IncomingMessage') fireEvent('UpdateMessageList');

  const listener = Object.hasOwn(screenListeners, payload.Route ?? '') ? screenListeners[payload.Route!] : undefined;
  const isHandled = !!listener && fireEvent(listener.event, listener.tag, payload) === true;
  const currentRoute = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  if (!isShown || (isHandled && currentRoute === listener.screen)) return;

  const content = payload.title ? payload : notification;
  if (content?.title || content?.body)
    await LocalNotifications.showLocalNotification(content.title ?? '', content.body ?? '', data);
}

/** Remote push messages from the marketplace. */
export const FirebasePushNotification = {
  /** Asks for permission, registers the token, and listens until the returned function is called. */
  setup() {
    const setUp: SetUp = {isOver: false, removers: []};
    void checkPermission(setUp);
    return () => {
      setUp.isOver = true;
      setUp.removers.forEach((remove) => remove());
      removeEvent('NotificationResolver', 'PushNotification');
    };
  },

  /** Called at app start, including a headless start for a message. */
  setBackgroundMessageHandler: () =>
    push.onBackgroundMessage((message) => {
      // The system has already displayed a message that has a title.
      return onReceivedPushNotification(message, !message.notification?.title);
    }),

  getInitialNotification: push.takeLaunchTap,

  /** Keeps this user's messages from reaching the next user of the device. */
  removeFirebaseToken() {
    const deleted = push.dropToken().catch(() => {});
    deletion = Promise.race([deleted, new Promise((resolve) => setTimeout(resolve, DELETION_TIMEOUT))]);
    return deleted;
  },
};
