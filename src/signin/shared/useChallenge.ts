import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {useStore} from 'react-redux';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {isScreenOpen} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {isFreelancer} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {selectUserDetail, setUserDetail, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {getLogInSignal} from '../session/logInAttempt';
import {proceedTo} from '../session/proceedTo';

/** Ties a challenge or onboarding screen to the log-in attempt that opened it: it can finish no other. */
export function useChallenge() {
  const dispatch = useAppDispatch();
  const store = useStore<State>();
  const modal = useModal();
  const {key} = useRoute();
  const [logInSignal] = useState(getLogInSignal);
  const isOpen = () => !logInSignal.aborted && isScreenOpen(key);

  async function getToken() {
    const token = await TokenKeychain.getInternetCredentials('_accessToken');
    return isOpen() ? token : undefined;
  }

  /** The record decides about onboarding. If the log-in could not load it, this is the last chance to. */
  async function completeRecord() {
    if (!isFreelancer || selectUserDetail(store.getState()).Email !== undefined) return;
    const detail = unwrap(await withProgress(modal, AccountService.getUserDetail()));
    if (!hasFailed(detail) && isOpen()) dispatch(setUserDetail(detail.data));
  }

  return {
    logInSignal,
    /** False once the user has left or another log-in has begun: a late response must then do nothing. */
    isOpen,
    /** The access token of this screen's log-in, if it still has one. */
    getToken,

    /** Opens the app, or the onboarding step that a freelancer still has to complete. */
    async enterApp() {
      const token = await getToken();
      if (!token) return;
      await completeRecord();
      if (isOpen()) proceedTo(dispatch, selectUserDetail(store.getState()), token);
    },

    /** Abandons the log-in and shows the log-in form again. */
    startOver: () => dispatch({type: workflowActions.LOGOUT, fromLogin: true}),
  };
}
