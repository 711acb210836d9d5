import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {AppState} from 'react-native';
import * as navigation from '@/foundation/platform/navigation';
import {push} from '@/foundation/platform/push';
import {EnableNotification} from './EnableNotification';

const goBack = jest.spyOn(navigation, 'goBack').mockReturnValue(true);
const advance = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test.each([
  {about: 'stays', leaves: false, closed: 1},
  {about: 'has left the screen meanwhile', leaves: true, closed: 0},
])('a user who comes back from the settings and $about: $closed screens close', async ({leaves, closed}) => {
  goBack.mockClear();
  jest.mocked(push.askPermission).mockResolvedValue('granted');
  const route = {key: 'a', name: 'EnableNotification', params: {askAgain: false}} as const;
  const {unmount} = await render(<EnableNotification route={route} />);
  AppState.currentState = 'background';
  await fireEvent.press(screen.getByText('Enable Notifications'));
  await advance(5000);
  expect(push.askPermission).not.toHaveBeenCalled();
  if (leaves) await unmount();
  AppState.currentState = 'active';
  await advance(1000);
  expect(goBack).toHaveBeenCalledTimes(closed);
  jest.mocked(push.askPermission).mockClear();
});
