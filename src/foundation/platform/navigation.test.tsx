import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {render} from '@testing-library/react-native';
import {act} from 'react';
import {registerEvent, fireEvent, useScreenEvent} from './appEvents';
import {goBack, navigate, NavigationService, navigationRef, push} from './navigation';

declare module './navigation' {
  interface Routes {
    TestTabs: undefined;
    TestJobs: {page: number} | undefined;
    TestJob: {id: number};
  }
}

declare module './appEvents' {
  interface AppEvents {
    TestEvent: undefined;
  }
}

const Stack = createNativeStackNavigator<ParamListBase>();
const Tabs = createBottomTabNavigator<ParamListBase>();
const Empty = () => null;
const asked = jest.fn();

function Job({route}: {route: {params?: {id?: number}}}) {
  const id = route.params?.id;
  useScreenEvent('TestEvent', 'Job', () => asked(id));
  return null;
}

const TestTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="TestHome" component={Empty} />
    <Tabs.Screen name="TestJobs" component={Empty} />
  </Tabs.Navigator>
);

const App = () => (
  <NavigationContainer ref={navigationRef}>
    <Stack.Navigator>
      <Stack.Screen name="TestTabs" component={TestTabs} />
      <Stack.Screen name="TestJob" component={Job} />
    </Stack.Navigator>
  </NavigationContainer>
);

const run = (step: () => unknown) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(600);
  });

/** "TestTabs/TestHome > TestJob 7" */
const where = () =>
  navigationRef
    .getRootState()!
    .routes.map(({name, params, state}) => {
      const tab = state ? `/${state.routes[state.index!].name}` : '';
      return name + tab + (params && 'id' in params ? ` ${params.id}` : '');
    })
    .join(' > ');

test('calls before the navigator has mounted are dropped', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  navigate('TestJob', {id: 1});
  push('TestJob', {id: 1});
  NavigationService.reset('TestJob', {id: 1});
  expect(goBack()).toBe(false);
  expect(log).toHaveBeenCalledTimes(1);
  await render(<App />);
  expect(where()).toBe('TestTabs/TestHome');
});

test('from anywhere to any route that is mounted', async () => {
  await render(<App />);
  const steps: [() => unknown, string][] = [
    [() => navigate('TestJob', {id: 7}), 'TestTabs/TestHome > TestJob 7'],
    [() => navigate({name: 'TestJob', params: {id: 8}}), 'TestTabs/TestHome > TestJob 8'],
    [() => push('TestJob', {id: 8}), 'TestTabs/TestHome > TestJob 8 > TestJob 8'],
    [() => navigate('UnderMaintenance'), 'TestTabs/TestHome > TestJob 8 > TestJob 8'],
    [() => goBack(), 'TestTabs/TestHome > TestJob 8'],
    [() => navigate('TestJobs'), 'TestTabs/TestJobs'],
    [() => NavigationService.reset('TestJob', {id: 9}), 'TestJob 9'],
    [() => goBack(), 'TestJob 9'],
  ];
  for (const [step, expected] of steps) {
    await run(step);
    expect(where()).toBe(expected);
  }
});

test('of two instances of a screen, the upper one handles its event, even while covered', async () => {
  await render(<App />);
  async function answering() {
    asked.mockClear();
    await run(() => fireEvent('TestEvent'));
    return asked.mock.calls.flat();
  }
  await run(() => navigate('TestJob', {id: 1}));
  await run(() => push('TestJob', {id: 2}));
  expect(await answering()).toEqual([2]);
  await run(() => goBack());
  expect(await answering()).toEqual([1]);
  await run(() => goBack());
  expect(await answering()).toEqual([]);
  registerEvent('TestEvent', 'Job', asked);
  expect(await answering()).toEqual([undefined]);
});
