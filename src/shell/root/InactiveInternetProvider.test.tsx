import NetInfo from '@react-native-community/netinfo';
import {fireEvent as user, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {Text} from 'react-native';
import {fireEvent, getEventRegistered} from '@/foundation/platform/appEvents';
import {settings} from '@/foundation/platform/settings';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {fakeServer, lost, ok} from '@/testing/fakeServer';
import {InactiveInternetProvider} from './InactiveInternetProvider';

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const message = () => screen.queryByText("You're not connected to the internet");

function Screen() {
  const sheet = useBottomSheet();
  return <Text onPress={() => sheet.open({content: <Text>A half-filled form</Text>})}>Open</Text>;
}

test('a burst of failed requests causes one probe, and the notice opens above the current sheet', async () => {
  const {requests} = fakeServer({[`HEAD ${settings.PROBE_URL}`]: [ok(), lost]});
  const {unmount} = await render(
    <OverlayProvider>
      <InactiveInternetProvider>
        <Screen />
      </InactiveInternetProvider>
    </OverlayProvider>,
  );
  await user.press(screen.getByText('Open'));

  // A false alarm.
  fireEvent('internetNotConnected');
  await wait(1000);
  expect(message()).toBeNull();
  expect(NetInfo.refresh).toHaveBeenCalledTimes(1);

  for (let i = 0; i < 10; i++) {
    fireEvent('internetNotConnected');
    await wait(100);
  }
  expect(requests).toHaveLength(1);
  await wait(900);
  expect(requests).toHaveLength(2);
  expect(message()).toBeVisible();

  await user.press(screen.getByTestId('ActionIIOk'));
  await wait(300);
  expect(message()).toBeNull();
  expect(screen.getByText('A half-filled form')).toBeVisible();

  fireEvent('internetNotConnected');
  await unmount();
  await wait(1000);
  expect(requests).toHaveLength(2);
  expect(getEventRegistered('internetNotConnected')).toBeUndefined();
});
