import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {act, render, screen} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import {Linking} from 'react-native';
import {navigate, navigationRef} from '../platform/navigation';
import {settings} from '../platform/settings';
import {WebViewScreen} from './WebViewScreen';

const Stack = createNativeStackNavigator<ParamListBase>();
const Empty = () => null;

async function tryToLoad(openPostJob: boolean, address: string) {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Feed" component={Empty} />
        <Stack.Screen name="WebViewScreen" component={WebViewScreen as ComponentType<any>} />
        <Stack.Screen name="PostJob" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const settle = () => jest.advanceTimersByTimeAsync(600);
  await act(async () => {
    navigate('WebViewScreen', {url: `${settings.BASE}/help/`, openPostJob});
    await settle();
  });
  let mayLoad: unknown;
  await act(async () => {
    mayLoad = screen.getByTestId('ViewWebPage').props.onShouldStartLoadWithRequest({url: address});
    await settle();
  });
  return [
    mayLoad,
    navigationRef
      .getRootState()!
      .routes.map(({name}) => name)
      .join(' > '),
  ];
}

test.each([
  [true, `${settings.BASE}/post-job/?from=help`, false, 'Feed > PostJob'],
  [false, `${settings.BASE}/post-job/`, true, 'Feed > WebViewScreen'],
  [true, `https://example.com/?next=${settings.BASE}/post-job/`, true, 'Feed > WebViewScreen'],
  [true, `${settings.BASE}/a?back=login.aspx`, false, 'Feed > WebViewScreen'],
])('with openPostJob %s, %s loads: %s', async (openPostJob, address, mayLoad, screens) => {
  expect(await tryToLoad(openPostJob, address)).toEqual([mayLoad, screens]);
});

test.each([
  ['mailto:ann@a.com', false, true],
  ['tel:+351123', false, true],
  ['intent://a#Intent;scheme=shop;end', true, false],
  ['about:blank', true, false],
  ['market://details?id=a', false, false],
  ['itms-services://?url=https://a.com/app.plist', false, false],
  ['sms:123', false, false],
])('%s loads: %s, goes to the system: %s', async (address, mayLoad, isHandedOver) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  expect((await tryToLoad(false, address))[0]).toBe(mayLoad);
  expect(open.mock.calls).toEqual(isHandedOver ? [[address]] : []);
  // With other values the library would open the address itself.
  expect(screen.getByTestId('ViewWebPage').props).toMatchObject({
    originWhitelist: ['*'],
    setSupportMultipleWindows: false,
  });
});
