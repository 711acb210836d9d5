/*
 * Runs a two-step wizard in a navigation tree of its own. The start page and the wizard are
 * screens of an outer stack, and the wizard gives its two steps to a stack inside it. The wizard
 * component shares two ways out by context: exit, which the header uses, puts a question first,
 * while leave is called by the last step when its simulated request ends.
 */
import {NavigationContainer, NavigationIndependentTree, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {createContext, use, useState} from 'react';
import {Text, View} from 'react-native';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {usePreventBack} from '@/foundation/overlays/BackHandler';
import {navigate, navigationRef} from '@/foundation/platform/navigation';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {useLeaveWizard} from '@/foundation/wizard/useLeaveWizard';
import {WizardHeader} from '@/foundation/wizard/WizardHeader';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import type {Entry} from '../../App';

/**
 * Merges these names into Routes for the type checker only; undefined means that a route takes no
 * params. The screens are registered separately below, so a renamed route has to change in both
 * places.
 */
declare module '@/foundation/platform/navigation' {
  interface Routes {
    TripWizard: undefined;
    TripPlace: undefined;
    TripSummary: undefined;
  }
}

/**
 * The empty defaults let the header and the steps render outside the provider, where leaving does
 * nothing.
 */
const WizardContext = createContext({leave: () => {}, exit: () => {}});

const TripHeader = ({step}: {step: number}) => (
  <WizardHeader title="Book a Trip" step={step} totalSteps={2} onExit={use(WizardContext).exit} />
);

const Place = () => (
  <FormFrame
    header={<TripHeader step={1} />}
    actions={<RuvoButton title="Continue" onPress={() => navigate('TripSummary')} />}
  >
    <Text style={TextStyle.REGULAR_LARGE}>The cross asks before it leaves.</Text>
  </FormFrame>
);

function Summary() {
  const {leave} = use(WizardContext);
  const [isSending, setIsSending] = useState(false);
  usePreventBack(isSending);
  // Sets the flag first, so the button loads and the back handling changes for the two seconds
  // that stand for a request. Then leave runs without a question.
  function book() {
    setIsSending(true);
    setTimeout(leave, 2000);
  }
  return (
    <FormFrame
      header={<TripHeader step={2} />}
      actions={<RuvoLoadingButton title="Book" isLoading={isSending} onPress={book} />}
    >
      <Text style={TextStyle.REGULAR_LARGE}>Arrow and cross wait while the request runs.</Text>
    </FormFrame>
  );
}

function TripWizard() {
  const {leave, confirmAndLeave} = useLeaveWizard();
  const exit = () => confirmAndLeave({question: 'All changes will be discarded.'});
  return (
    <WizardContext value={{leave, exit}}>
      <WizardStack steps={{TripPlace: Place, TripSummary: Summary}} />
    </WizardContext>
  );
}

const Start = () => (
  <View style={CommonStyles.row}>
    <RuvoButton title="Open the wizard" onPress={() => navigate('TripWizard')} />
  </View>
);

/**
 * ParamListBase accepts any screen name, so Start needs no entry in Routes.
 */
const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * The independent tree lets this container sit inside an app that already has one. The initial
 * state lists two routes and no index, so the stack opens on the last, the wizard, with Start
 * beneath it to return to. The shared navigationRef points at this container while it is mounted.
 */
const example = (
  <NavigationIndependentTree>
    <NavigationContainer ref={navigationRef} initialState={{routes: [{name: 'Start'}, {name: 'TripWizard'}]}}>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="Start" component={Start} />
        <Stack.Screen name="TripWizard" component={TripWizard} />
      </Stack.Navigator>
    </NavigationContainer>
  </NavigationIndependentTree>
);

export default [{name: 'WizardStack, WizardHeader', height: 400, states: {'two steps': example}}] satisfies Entry[];
