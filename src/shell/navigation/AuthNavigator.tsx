import type {ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {AuthHeader} from '@/foundation/controls/headers/AuthHeader';
import {withErrorBoundary} from '@/foundation/controls/status/ErrorBoundary';
import {useBackHandler} from '@/foundation/overlays/BackHandler';
import {screens} from './routes';

const Stack = createNativeStackNavigator<ParamListBase>();

/** All other screens get the logo header. */
const withoutHeader = [
  'AccountSecurity',
  'ContactUs',
  'GetApp',
  'Login',
  'Setup2FA',
  'SetupSecurityQuestions',
  'UnderMaintenance',
  'VerifyPhoneLogin',
  'VerifyPhoneLoginOTP',
  'WebViewScreen',
];

/** The signed-out stack. */
export function AuthNavigator() {
  const {isPreventingBack} = useBackHandler();
  return (
    <Stack.Navigator
      initialRouteName="Login"
      screenLayout={withErrorBoundary}
      screenOptions={({route}) => ({
        headerShown: !withoutHeader.includes(route.name),
        header: AuthHeader,
        gestureEnabled: !isPreventingBack,
      })}
    >
      {Object.entries(screens.signedOut).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}
