import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {navigate, type RouteName} from '@/foundation/platform/navigation';
import {screens} from '@/shell/navigation/routes';
import {setIsLoggedIn} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {App} from '@/shell/root/App';

/** Runs the step, then flushes requests, animations and short timers. */
export const settle = (step: () => unknown = () => {}) =>
  act(async () => {
    await step();
    await jest.advanceTimersByTimeAsync(600);
  });

/** Presses the element with this text; if there are several, the last one, which is on top. */
export async function press(text: string) {
  await fireEvent.press(screen.getAllByText(text).at(-1)!);
  await settle();
}

/** A double tap: the second press comes before React has rendered the effect of the first. */
export function pressTwice(element: Parameters<typeof fireEvent.press>[0]) {
  let button = element;
  while (!button.props.onClick && button.parent) button = button.parent;
  // Two `fireEvent.press` would have to be awaited one by one, and the first request would be answered in between.
  const click = () => button.props.onClick({nativeEvent: {}});
  return settle(() => {
    click();
    click();
  });
}

/** Types into the field with this label; if there are several, the last one, which is on top. */
export async function type(label: string, text: string) {
  await fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
  await settle();
}

/** Renders the whole app with this screen on top. */
export async function showScreen<Name extends RouteName>(...route: Parameters<typeof navigate<Name>>) {
  await render(<App />);
  await settle();
  if (!(route[0] in screens.signedOut)) await settle(() => store.dispatch(setIsLoggedIn(true)));
  await settle(() => navigate(...route));
}
