import {Platform} from 'react-native';
import {AndroidSoftInputModes, KeyboardController} from 'react-native-keyboard-controller';

const {SOFT_INPUT_ADJUST_PAN, SOFT_INPUT_ADJUST_RESIZE} = AndroidSoftInputModes;

/** Whether Android pushes the window up to show the focused field, or leaves making room to us. */
export function setSoftInputMode(mode: 'pan' | 'resize') {
  if (Platform.OS !== 'android') return;
  KeyboardController.setInputMode(mode === 'pan' ? SOFT_INPUT_ADJUST_PAN : SOFT_INPUT_ADJUST_RESIZE);
}
