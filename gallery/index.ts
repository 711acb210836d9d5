import {registerRootComponent} from 'expo';
import {listenToBackButton} from '../src/foundation/platform/useBackKey';
import {loadFonts} from '../src/foundation/platform/fonts';
import {App} from './App';

listenToBackButton();
loadFonts();
registerRootComponent(App);
