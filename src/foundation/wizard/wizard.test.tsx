import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createContext, use} from 'react';
import {usePreventBack} from '../overlays/BackHandler';
import {OverlayProvider} from '../overlays/OverlayProvider';
import {navigate, navigationRef, popToTop, replace, resetStack} from '../platform/navigation';
import {useLeaveWizard} from './useLeaveWizard';
import {WizardHeader} from './WizardHeader';
import {WizardStack} from './WizardStack';

declare module '../platform/navigation' {
  interface Routes {
    TestWizard: undefined;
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
function Wizard() {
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
          <Stack.Screen name="TestWizard" component={Wizard} />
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
