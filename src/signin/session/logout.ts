import {isAxiosError} from 'axios';
import {fireEvent} from '@/foundation/platform/appEvents';
import {deleteAllCopies} from '@/foundation/platform/pickedCopies';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {RuvoAndroidGoogleSignin} from '@/foundation/platform/social';
import {getItem, removeItem} from '@/foundation/platform/storage';
import {clearWebData} from '@/foundation/platform/webData';
import {isAndroid} from '@/foundation/theme/constants';
import {requestAccessToken, startNewSession} from '@/api/http/tokens';
import {FirebasePushNotification} from '@/shell/notifications/FirebasePushNotification';
import {LocalNotifications} from '@/shell/notifications/LocalNotifications';
import {PushTokenService} from '@/api/PushTokenService';
import {selectIsLoggedIn, setIsLoggedIn, setSignOut, type State} from '@/shell/store/slices';
import {workflowActions, type AppDispatch, type Workflow} from '@/shell/store/workflows';
import {tokensAreWritten} from './sessionTokens';
import {showLogIn} from '@/shell/showLogIn';

/** No failing step may stop the sign-out. */
const ignoreFailure = <Value>(step: Promise<Value>) => step.catch(() => undefined);

let clearing: Promise<StoredTokens> | undefined;

/** A new log-in waits for this, or its tokens would be cleared with the old ones. */
export const localSessionIsCleared = async () => void (await clearing);

/** The root reducer has already reset the store on this action. */
export const logout: Workflow<'LOGOUT'> = async ({fromLogin}, {dispatch}) => {
  startNewSession();
  dispatch(setSignOut());
  dispatch(setIsLoggedIn(false));
  if (fromLogin) showLogIn();

  if (clearing) return;
  clearing = clearLocalSession();
  const tokens = await clearing;
  clearing = undefined;

  // Not awaited: the next log-in may already be starting.
  ignoreFailure(clearWebData());
  ignoreFailure(deleteAllCopies());
  if (isAndroid) ignoreFailure(RuvoAndroidGoogleSignin.signOut());
  ignoreFailure(LocalNotifications.cancelAllNotifications());
  ignoreFailure(FirebasePushNotification.removeFirebaseToken());
  ignoreFailure(deregister(tokens));
};

type StoredTokens = Record<'pushToken' | 'accessToken' | 'refreshToken' | 'clientId', string | null | undefined>;

async function clearLocalSession(): Promise<StoredTokens> {
  await tokensAreWritten();
  const [pushToken, accessToken, refreshToken, clientId] = await Promise.all([
    ignoreFailure(getItem('LastFirebaseToken')),
    ignoreFailure(TokenKeychain.getInternetCredentials('_accessToken')),
    ignoreFailure(TokenKeychain.getInternetCredentials('_refreshToken')),
    ignoreFailure(TokenKeychain.getInternetCredentials('_clientId')),
  ]);

  // Removed first, so that the next start is signed out even if the app is killed now.
  await ignoreFailure(removeItem('isLoggedIn'));
  await ignoreFailure(TokenKeychain.resetInternetCredentials());
  const keys = ['FirebaseToken', 'LastFirebaseToken', 'LocalNotification', 'UserInfoJson', 'CashAccountBalance'];
  await Promise.all([...keys, 'HiddenAlerts'].map((key) => ignoreFailure(removeItem(key))));
  return {pushToken, accessToken, refreshToken, clientId};
}

/** Deregisters this device's push token from the account. */
async function deregister({pushToken, accessToken, refreshToken, clientId}: StoredTokens) {
  if (!pushToken || !accessToken) return;
  const send = (token: string) =>
    PushTokenService.deleteFirebaseToken(
      {'Content-Type': 'application/json', Authorization: `Bearer ${token}`, Pragma: 'no-cache'},
      pushToken,
    );
  try {
    await send(accessToken);
  } catch (error) {
    if (!isAxiosError(error) || error.response?.status !== 401) return;
    await send(await requestAccessToken(refreshToken ?? undefined, clientId ?? undefined));
  }
}

/** Called when the server rejects the access token and its renewal. */
export function endSession({dispatch, getState}: {dispatch: AppDispatch; getState: () => State}) {
  // During the second step, return to the log-in form: the challenge cannot be answered without a token.
  dispatch({type: workflowActions.LOGOUT, fromLogin: !selectIsLoggedIn(getState())});
  fireEvent('ShowSnackBar', '', 'Session expired');
}
