import {registerRootComponent} from 'expo';
import {listenToBackButton} from '@/foundation/platform/useBackKey';
import {loadFonts} from '@/foundation/platform/fonts';
import {fetchSharedCodeLater} from '@/foundation/platform/sharedChunk';
import {App} from './App';
import {signIn} from './signIn';

fetchSharedCodeLater();
listenToBackButton();
loadFonts();
const draw = () => registerRootComponent(App);
// The benchmark counts the time until its list is there.
if (location.hash.startsWith('#bench/')) draw();
else
  signIn()
    .catch((error) => console.warn('The marketplace did not answer:', error))
    .finally(draw);
