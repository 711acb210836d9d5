// The native providers for gestures and the keyboard's height.
import {LogBox} from 'react-native';

export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
export {KeyboardProvider} from 'react-native-keyboard-controller';

// The drawer's GestureDetector finds its view in a way that StrictMode objects to; `Wrap` is a class of that library.
if (__DEV__) LogBox.ignoreLogs([/is deprecated in StrictMode\. \w+ was passed an instance of Wrap /]);
