import {registerRootComponent} from 'expo';
import {listenToBackButton} from '../src/foundation/platform/useBackKey';
import {App} from './App';

listenToBackButton();
registerRootComponent(App);
