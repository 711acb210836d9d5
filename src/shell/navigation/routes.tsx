import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {createDrawerNavigator} from '@react-navigation/drawer';
import {useNavigationState, useRoute, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {Suspense, type ComponentType, type ReactElement} from 'react';
import {Start} from '../screens/Start';

declare module '../../foundation/platform/navigation' {
  interface Routes {
    Feed: undefined;
  }
}

type Screens = Record<string, ComponentType>;

const signedOut: Screens = {Start};
const signedIn: Screens = {};
const tabs: Screens = {Start};

const Stack = createNativeStackNavigator<ParamListBase>();
const Drawer = createDrawerNavigator<ParamListBase>();
const Tabs = createBottomTabNavigator<ParamListBase>();

const stackScreens = (screens: Screens) =>
  Object.entries(screens).map(([name, component]) => <Stack.Screen key={name} name={name} component={component} />);

/** A screen whose file is still on its way stays empty. */
const waiting = ({children}: {children: ReactElement}) => <Suspense fallback={null}>{children}</Suspense>;

/** A tab is thrown away when another one is chosen, but not when a screen covers all tabs. */
function UnmountWhenLeft({children}: {children: ReactElement}) {
  const {key} = useRoute();
  return useNavigationState((state) => state.routes[state.index].key === key) ? children : null;
}

const Feed = () => (
  <Tabs.Navigator
    screenOptions={{headerShown: false}}
    screenLayout={({children}) => <UnmountWhenLeft>{waiting({children})}</UnmountWhenLeft>}
  >
    {Object.entries(tabs).map(([name, component]) => (
      <Tabs.Screen key={name} name={name} component={component} />
    ))}
  </Tabs.Navigator>
);

const AppStack = () => (
  <Stack.Navigator screenOptions={{headerShown: false}} screenLayout={waiting}>
    {stackScreens({Feed, ...signedIn})}
  </Stack.Navigator>
);

export const SignedOut = () => <Stack.Navigator screenLayout={waiting}>{stackScreens(signedOut)}</Stack.Navigator>;

export const SignedIn = () => (
  <Drawer.Navigator screenOptions={{headerShown: false, swipeEnabled: false}}>
    <Drawer.Screen name="Home" component={AppStack} />
  </Drawer.Navigator>
);
