import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent} from 'react';
import {useSelector, useStore} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {
  selectShowLoader,
  selectValidatedGoogleAuth,
  setShowLoader,
  setValidatedGoogleAuth,
  type State,
} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {useChallenge} from './useChallenge';

/** Has a code of the second factor checked, and enters the app when it was right. */
export function useSecondFactor(type: number) {
  const dispatch = useAppDispatch();
  const store = useStore<State>();
  const {enterApp} = useChallenge();
  const isAccepted = useSelector(selectValidatedGoogleAuth);
  const isBusy = useSelector(selectShowLoader);

  // A refusal belongs to the code that was typed on the other screen.
  useFocusEffect(useCallback(() => void dispatch({type: workflowActions.RESET_GOOGLE_AUTH_VALIDATION}), [dispatch]));

  const enter = useEffectEvent(() => {
    // The authenticator screen lies below the one for backup codes and waits for the same answer: the first takes it.
    if (!selectValidatedGoogleAuth(store.getState())) return;
    dispatch({type: workflowActions.RESET_GOOGLE_AUTH_VALIDATION});
    enterApp();
  });
  useEffect(() => {
    if (isAccepted) enter();
  }, [isAccepted]);

  return {
    isBusy,
    isRefused: isAccepted === false,

    async check(pin: string) {
      dispatch(setShowLoader(true));
      const deviceInfo = await getDeviceInfo();
      dispatch({type: workflowActions.VALIDATE_GOOGLE_AUTH, payload: {pin, type, deviceInfo}});
    },

    /** The user types another code. */
    forget() {
      dispatch(setValidatedGoogleAuth(null));
      dispatch(setShowLoader(false));
    },
  };
}
