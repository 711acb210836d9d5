import {useEffect, useRef} from 'react';
import {useStore} from 'react-redux';
import {TokenKeychain} from '../../foundation/platform/secureSlots';
import {selectUserDetail, type State} from '../../shell/store/slices';
import {useAppDispatch} from '../../shell/store/store';
import {workflowActions} from '../../shell/store/workflows';
import {proceedTo} from '../session/proceedTo';

/** The two ways out of every challenge that follows the password. */
export function useChallenge() {
  const dispatch = useAppDispatch();
  const store = useStore<State>();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return {
    /** False once the user has left: an answer that comes later must not take them anywhere. */
    isOpen: () => isOpen.current,

    /** Into the app, or to what a freelancer still has to fill in. */
    async enterApp() {
      const token = await TokenKeychain.getInternetCredentials('_accessToken');
      if (token && isOpen.current) proceedTo(dispatch, selectUserDetail(store.getState()), token);
    },

    /** Gives the sign-in up and shows the log-in form again. */
    startOver: () => dispatch({type: workflowActions.LOGOUT, fromLogin: true}),
  };
}
