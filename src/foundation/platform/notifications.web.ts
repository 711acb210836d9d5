// On the web, notifications are cards on the page, below the header so that it stays usable.
import {Alert} from 'react-native';
import {RuvoColor} from '../theme/theme';
import type {notifications as Native, TappedNotification} from './notifications';

let notifyTap: (tapped: TappedNotification) => void = () => {};

const stack = document.createElement('section');
stack.ariaLabel = 'Notifications';
stack.innerHTML = `<style>
  @scope {
    :scope { position: fixed; z-index: 1; inset: 72px 8px auto; max-width: 464px; margin: auto; font: 14px/20px Roboto }
    div { display: flex; margin-bottom: 8px; border-radius: 12px; background: white; box-shadow: 0 2px 12px #0004 }
    div:nth-of-type(n + 4) { display: none }
    button { padding: 12px; border: 0; background: none; color: ${RuvoColor.BLACK}; font: inherit; text-align: start }
    button:first-child { flex: 1; min-width: 0; overflow-wrap: anywhere }
    button:last-child { width: 44px; color: ${RuvoColor.GREY400}; font-size: 20px; text-align: center }
    b { display: block; font: 14px/20px Roboto-Medium }
  }
</style>`;

/** An open <dialog> makes the rest of the page inert, so the cards move into the topmost one. */
function stayOnTop() {
  const front = document.elementFromPoint(innerWidth / 2, innerHeight - 1)?.closest('dialog') ?? document.body;
  if (stack.parentElement !== front) front.append(stack);
}
const changes = new MutationObserver(stayOnTop);

function remove(card: Element) {
  card.remove();
  if (stack.querySelector('div')) return;
  changes.disconnect();
  stack.remove();
}

function button(label: string, onClick: () => void) {
  const element = document.createElement('button');
  element.textContent = label;
  element.onclick = onClick;
  return element;
}

/** Dismisses the card after a banner's usual time, counted from when the page is visible. */
function removeLater(card: Element) {
  if (document.hidden) document.addEventListener('visibilitychange', () => removeLater(card), {once: true});
  else setTimeout(() => remove(card), 5000);
}

export const notifications: typeof Native = {
  prepare: async () => {},

  async show(title, body, data) {
    const card = document.createElement('div');
    const open = button(body, () => {
      remove(card);
      notifyTap({data});
    });
    const heading = document.createElement('b');
    heading.textContent = title;
    open.prepend(heading);
    const close = button('×', () => remove(card));
    close.ariaLabel = 'Dismiss';
    card.append(open, close);
    stack.prepend(card);
    stayOnTop();
    changes.observe(document.body, {childList: true, subtree: true});
    removeLater(card);
  },
  cancelAll: async () => stack.querySelectorAll('div').forEach(remove),

  listen(onTap) {
    notifyTap = onTap;
  },
  takeLaunchTap: () => undefined,

  openSettings: () =>
    new Promise((resolve) => {
      const choose = (permission: string) => () => {
        localStorage.setItem('notificationPermission', permission);
        resolve();
      };
      Alert.alert('Notifications of Ruvo', 'Here the phone’s settings would open.', [
        {text: 'Off', style: 'cancel', onPress: choose('never_ask_again')},
        {text: 'On', onPress: choose('granted')},
      ]);
    }),
};
