import {fireEvent, screen} from '@testing-library/react-native';
import {setItem} from '@/foundation/platform/storage';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {fakeServer} from './fakeServer';
import {settle} from './showScreen';

/** For `beforeEach`: the store outlives a test. */
export async function signOut() {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  // A first launch would remove the biometric log-in.
  await setItem('_alreadyLaunched', 'true');
}

export const isSignedIn = () => store.getState().userInfo.isLoggedIn;

/** Presses the element with this test ID; if there are several, the last one, which is on top. */
export async function pressId(testID: string) {
  await fireEvent.press(screen.getAllByTestId(testID).at(-1)!);
  await settle();
}

/** The bodies that were sent to this route. */
export const bodiesOf = (requests: {route: string; body: unknown}[], route: string) =>
  requests.filter((request) => request.route === route).map(({body}) => body);
