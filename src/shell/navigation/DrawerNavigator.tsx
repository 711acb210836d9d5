import {createDrawerNavigator} from '@react-navigation/drawer';
import type {ParamListBase} from '@react-navigation/native';
import {AppNavigator} from './AppNavigator';
import {DrawerContent} from './DrawerContent';

const Drawer = createDrawerNavigator<ParamListBase>();

/** The screens of somebody who is signed in, with the side menu that the tabs' header opens. */
export const DrawerNavigator = () => (
  <Drawer.Navigator screenOptions={{headerShown: false, swipeEnabled: false}} drawerContent={() => <DrawerContent />}>
    <Drawer.Screen name="Home" component={AppNavigator} />
  </Drawer.Navigator>
);
