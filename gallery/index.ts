import {registerRootComponent} from 'expo';
import {listenToBackButton} from '@/foundation/platform/useBackKey';
import {loadFonts} from '@/foundation/platform/fonts';
import {fetchSharedCodeLater} from '@/foundation/platform/sharedChunk';
import {App} from './App';
import {signIn} from './signIn';

fetchSharedCodeLater();
listenToBackButton();
loadFonts();
const start = () => registerRootComponent(App);
// The benchmark times the first render of its list, so don't wait for anything.
if (location.hash.startsWith('#bench/')) start();
else
  signIn()
    .catch((error) => console.warn('The marketplace did not answer:', error))
    .finally(start);
