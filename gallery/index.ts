import {registerRootComponent} from 'expo';
import {listenToBackButton} from '../src/foundation/platform/useBackKey';
import {loadFonts} from '../src/foundation/platform/fonts';
import {App} from './App';
import {signIn} from './signIn';

listenToBackButton();
loadFonts();
signIn()
  .catch((error) => console.warn('The marketplace did not answer:', error))
  .finally(() => registerRootComponent(App));
