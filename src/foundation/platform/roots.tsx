// The native providers for gestures and the keyboard's height.
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
export {KeyboardProvider} from 'react-native-keyboard-controller';
