import {useRoute} from '@react-navigation/native';
import {useStore} from 'react-redux';
import {isScreenOpen} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {selectUserDetail, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {proceedTo} from '../session/proceedTo';

/** The two ways out of every challenge that follows the password. */
export function useChallenge() {
  const dispatch = useAppDispatch();
  const store = useStore<State>();
  const {key} = useRoute();
  const isOpen = () => isScreenOpen(key);

  return {
    /** False once the user has left: an answer that comes later must not take them anywhere. */
    isOpen,

    /** Into the app, or to what a freelancer still has to fill in. */
    async enterApp() {
      const token = await TokenKeychain.getInternetCredentials('_accessToken');
      if (token && isOpen()) proceedTo(dispatch, selectUserDetail(store.getState()), token);
    },

    /** Gives the sign-in up and shows the log-in form again. */
    startOver: () => dispatch({type: workflowActions.LOGOUT, fromLogin: true}),
  };
}
