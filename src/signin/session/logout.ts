import {isAxiosError} from 'axios';
import {fireEvent} from '@/foundation/platform/appEvents';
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

/** Whatever goes wrong, signing out goes on. */
const guarded = <Value>(step: Promise<Value>) => step.catch(() => undefined);

let clearing: Promise<Remains> | undefined;

/** Until then a new log-in would be cleared away with the old one. */
export const localSessionIsCleared = async () => void (await clearing);

/** The store is empty already: it forgets everything when it sees the action. */
export const logout: Workflow<'LOGOUT'> = async ({fromLogin}, {dispatch}) => {
  startNewSession();
  dispatch(setSignOut());
  dispatch(setIsLoggedIn(false));
  if (fromLogin) showLogIn();

  if (clearing) return;
  clearing = clearLocalSession();
  const remains = await clearing;
  clearing = undefined;

  // Nobody waits for these: the next log-in may be under way.
  guarded(clearWebData());
  if (isAndroid) guarded(RuvoAndroidGoogleSignin.signOut());
  guarded(LocalNotifications.cancelAllNotifications());
  guarded(FirebasePushNotification.removeFirebaseToken());
  guarded(deregister(remains));
};

type Remains = Record<'pushToken' | 'accessToken' | 'refreshToken' | 'clientId', string | null | undefined>;

async function clearLocalSession(): Promise<Remains> {
  await tokensAreWritten();
  const [pushToken, accessToken, refreshToken, clientId] = await Promise.all([
    guarded(getItem('LastFirebaseToken')),
    guarded(TokenKeychain.getInternetCredentials('_accessToken')),
    guarded(TokenKeychain.getInternetCredentials('_refreshToken')),
    guarded(TokenKeychain.getInternetCredentials('_clientId')),
  ]);

  // First of all, so that the next start is signed out even if the app is closed now.
  await guarded(removeItem('isLoggedIn'));
  await guarded(TokenKeychain.resetInternetCredentials());
  const keys = ['FirebaseToken', 'LastFirebaseToken', 'LocalNotification', 'UserInfoJson', 'CashAccountBalance'];
  await Promise.all([...keys, 'HiddenAlerts'].map((key) => guarded(removeItem(key))));
  return {pushToken, accessToken, refreshToken, clientId};
}

/** This phone gets no more messages for the account. */
async function deregister({pushToken, accessToken, refreshToken, clientId}: Remains) {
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

/** The marketplace takes neither the token nor gives a new one. */
export function endSession({dispatch, getState}: {dispatch: AppDispatch; getState: () => State}) {
  // Between the password and the second step: without an account there is no question to answer.
  dispatch({type: workflowActions.LOGOUT, fromLogin: !selectIsLoggedIn(getState())});
  fireEvent('ShowSnackBar', '', 'Session expired');
}
