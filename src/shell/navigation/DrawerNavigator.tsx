import {createDrawerNavigator} from '@react-navigation/drawer';
import {DrawerActions, type ParamListBase} from '@react-navigation/native';
import {useSelector} from 'react-redux';
import {ErrorBoundary} from '@/foundation/controls/status/ErrorBoundary';
import {HeaderShellContext} from '@/foundation/controls/headers/headerShell';
import {navigationRef} from '@/foundation/platform/navigation';
import {onPressPostAJob} from '../postJobGate';
import {selectAlerts, selectUser} from '../store/slices';
import {AppNavigator} from './AppNavigator';
import {DrawerContent} from './DrawerContent';

const Drawer = createDrawerNavigator<ParamListBase>();
const openDrawer = () => navigationRef.dispatch(DrawerActions.openDrawer());

/** The signed-in app, with the drawer that the tab headers open. */
export function DrawerNavigator() {
  const userPicture = useSelector(selectUser).ScreenIcon;
  const hasAlerts = useSelector(selectAlerts).length > 0;

  return (
    <HeaderShellContext value={{userPicture, hasAlerts, openDrawer, onPressPostAJob}}>
      <Drawer.Navigator
        screenOptions={{headerShown: false, swipeEnabled: false}}
        drawerContent={() => (
          <ErrorBoundary>
            <DrawerContent />
          </ErrorBoundary>
        )}
      >
        <Drawer.Screen name="Home" component={AppNavigator} />
      </Drawer.Navigator>
    </HeaderShellContext>
  );
}
