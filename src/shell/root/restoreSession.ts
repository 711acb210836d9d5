import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {getItem, removeItem} from '@/foundation/platform/storage';
import {setIsLoggedIn} from '../store/slices';
import {store} from '../store/store';
import {workflowActions} from '../store/workflows';

/** Restores the previous session, unless its second sign-in step was never completed. */
export async function restoreSession() {
  if ((await getItem('isLoggedIn')) === 'true') {
    const token = await TokenKeychain.getInternetCredentials('_accessToken');
    if (token) store.dispatch({type: workflowActions.PROCEED_TO_AUTHSTACK, payload: {token}});
    return;
  }
  // A notification tapped while signed out is not for the next person who signs in.
  await Promise.all([removeItem('LocalNotification'), removeItem('isLoggedIn')]);
  store.dispatch(setIsLoggedIn(false));
}
