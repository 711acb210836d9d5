import {Platform} from 'react-native';
import {AndroidSoftInputModes, KeyboardController} from 'react-native-keyboard-controller';

const {SOFT_INPUT_ADJUST_PAN, SOFT_INPUT_ADJUST_RESIZE} = AndroidSoftInputModes;

/** "pan": Android shifts the window to show the focused input. "resize": the app makes room itself. */
export function setSoftInputMode(mode: 'pan' | 'resize') {
  if (Platform.OS !== 'android') return;
  KeyboardController.setInputMode(mode === 'pan' ? SOFT_INPUT_ADJUST_PAN : SOFT_INPUT_ADJUST_RESIZE);
}
