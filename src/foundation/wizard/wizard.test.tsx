import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createContext, use, type ComponentType} from 'react';
import {Alert, BackHandler} from 'react-native';
import {usePreventBack} from '../overlays/BackHandler';
import {OverlayProvider} from '../overlays/OverlayProvider';
import {useUnsavedWork} from '../overlays/unsavedWork';
import {goBack, navigate, navigationRef, popToTop, replace, resetStack, type ScreenProps} from '../platform/navigation';
import {useLeaveWizard} from './useLeaveWizard';
import {WizardHeader} from './WizardHeader';
import {WizardStack} from './WizardStack';

declare module '../platform/navigation' {
  interface Routes {
    TestWizard: {hasEntries: boolean} | undefined;
    TestAbove: undefined;
    TestStepA: undefined;
    TestStepB: undefined;
    TestStepSending: undefined;
  }
}

const onExit = jest.fn();
const ExitContext = createContext(() => {});
const Step = () => <WizardHeader title="Trip" step={1} totalSteps={2} onExit={use(ExitContext)} />;
function Sending() {
  usePreventBack(true);
  return <Step />;
}
function Wizard({route: {params}}: ScreenProps<'TestWizard'>) {
  useUnsavedWork(!!params?.hasEntries, onExit);
  const {confirmAndLeave} = useLeaveWizard();
  return (
    <ExitContext value={() => confirmAndLeave({question: 'Discard?', onExit})}>
      <WizardStack steps={{TestStepA: Step, TestStepB: Step, TestStepSending: Sending}} />
    </ExitContext>
  );
}

const Stack = createNativeStackNavigator<ParamListBase>();
const Empty = () => null;

const run = (step: () => unknown) =>
  act(async () => {
    await step();
    await jest.advanceTimersByTimeAsync(600);
  });
async function press(element: Parameters<typeof fireEvent.press>[0]) {
  await fireEvent.press(element);
  await run(() => {});
}
const backKeyHandlers: Parameters<typeof BackHandler.addEventListener>[1][] = [];
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
  backKeyHandlers.unshift(handler);
  return {remove: () => void backKeyHandlers.splice(backKeyHandlers.indexOf(handler), 1)};
});
const pressBackKey = () => run(() => backKeyHandlers.some((handle) => handle({} as never)) || goBack());
const pressLast = (testID: string) => press(screen.getAllByTestId(testID).at(-1)!);
const routes = () => navigationRef.getRootState()!.routes;
const where = () => routes().map(({name, state}) => state?.routes.map((step) => step.name) ?? name);

beforeEach(async () => {
  onExit.mockClear();
  await render(
    <NavigationContainer ref={navigationRef}>
      <OverlayProvider>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Empty} />
          <Stack.Screen name="TestWizard" component={Wizard as ComponentType} />
          <Stack.Screen name="TestAbove" component={Empty} />
        </Stack.Navigator>
      </OverlayProvider>
    </NavigationContainer>,
  );
  await run(() => navigate('TestWizard'));
  await run(() => navigate('TestStepB'));
});

test('the cross asks, and "Exit" closes all steps but not a screen that opened above them', async () => {
  await pressLast('ActionHeaderCross');
  await press(screen.getByText('Cancel'));
  expect(where()).toEqual(['Home', ['TestStepA', 'TestStepB']]);
  expect(onExit).not.toHaveBeenCalled();

  await pressLast('ActionHeaderCross');
  await run(() => navigate('TestAbove'));
  await press(screen.getByText('Exit'));
  expect(where()).toEqual(['Home', 'TestAbove']);
  expect(onExit).toHaveBeenCalledTimes(1);
});

test('arrow and cross wait while a request runs', async () => {
  await run(() => replace('TestStepSending'));
  await pressLast('ActionHeaderBack');
  await pressLast('ActionHeaderCross');
  expect(screen.queryByText('Discard?')).toBeNull();
  expect(where()).toEqual(['Home', ['TestStepA', 'TestStepSending']]);
});

test('a jump keeps the steps that are in place, and popToTop leaves the wizard', async () => {
  const firstKey = () => routes()[1].state!.routes[0].key;
  const before = firstKey();
  await run(() => resetStack([{name: 'TestStepA'}, {name: 'TestStepSending'}, {name: 'TestStepB'}]));
  expect(where()).toEqual(['Home', ['TestStepA', 'TestStepSending', 'TestStepB']]);
  expect(firstKey()).toBe(before);
  await run(popToTop);
  expect(where()).toEqual(['Home']);
});

test('only a wizard with entries asks before back key and arrow leave its first step', async () => {
  const ask = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await run(() => navigate('TestWizard', {hasEntries: true}));
  await pressBackKey();
  expect(where()).toEqual(['Home', ['TestStepA']]);

  await pressBackKey();
  await pressLast('ActionHeaderBack');
  expect(where()).toEqual(['Home', ['TestStepA']]);
  expect(ask).toHaveBeenCalledTimes(1);
  await run(() => ask.mock.lastCall![2]!.find(({text}) => text === 'Discard')!.onPress!());
  expect(where()).toEqual(['Home']);
  expect(onExit).toHaveBeenCalledTimes(1);

  await run(() => navigate('TestWizard'));
  await pressLast('ActionHeaderBack');
  expect(where()).toEqual(['Home']);
  expect(ask).toHaveBeenCalledTimes(1);
});
