import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {useAppDispatch} from '@/shell/store/store';
import {discardAbandonedAttempt} from '../session/logInAttempt';

/** For the forms where a new person starts: on focus, drops the tokens and records of an unfinished log-in. */
export function useDiscardAbandonedLogIn() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => discardAbandonedAttempt(dispatch), [dispatch]));
}
