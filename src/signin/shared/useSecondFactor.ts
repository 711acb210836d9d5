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

/** Checks a second-factor code and enters the app when it is accepted. */
export function useSecondFactor(type: number) {
  const dispatch = useAppDispatch();
  const store = useStore<State>();
  const {enterApp} = useChallenge();
  const isAccepted = useSelector(selectValidatedGoogleAuth);
  const isBusy = useSelector(selectShowLoader);

  // The result is shared through the store: drop one that belongs to another screen's code.
  useFocusEffect(useCallback(() => void dispatch({type: workflowActions.RESET_GOOGLE_AUTH_VALIDATION}), [dispatch]));

  const enter = useEffectEvent(() => {
    // `TwoFactorAuth` stays mounted under `BackupCode` and sees the same result; only the first acts on it.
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

    /** Clears the result when the user edits the code. */
    clearResult() {
      dispatch(setValidatedGoogleAuth(null));
      dispatch(setShowLoader(false));
    },
  };
}
