// What phones need around the app for gestures and for the height of the keyboard.
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
export {KeyboardProvider} from 'react-native-keyboard-controller';
