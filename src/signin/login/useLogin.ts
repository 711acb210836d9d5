/*
 * Holds the state of the log-in form and starts the LOGIN workflow, from typed or from stored
 * credentials. Both ways meet in signIn(), which raises the loader, empties the old error and
 * dispatches; the outcome returns through the store. A message that equals the locked-account text
 * also opens the IncorrectCode screen.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {navigate} from '@/foundation/platform/navigation';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {selectLoginErrorMsg, selectShowLoader, setLoginErrorMsg, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {useDiscardAbandonedLogIn} from '../shared/useDiscardAbandonedLogIn';
import {useBiometricSignIn} from './useBiometricSignIn';

const required = 'This field is required';

export function useLogin() {
  const dispatch = useAppDispatch();
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isBusy = useSelector(selectShowLoader);
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [missing, setMissing] = useState({username: false, password: false});

  // The stored credentials also fill the fields, so after a failure the user can correct them.
  const biometry = useBiometricSignIn((stored) => {
    setUsername(stored.username);
    setPassword(stored.password);
    signIn({...stored, enableDeviceAuth: true}, {fromKeychain: true});
  });

  async function signIn(
    logIn: {username: string; password: string; enableDeviceAuth: boolean},
    {fromKeychain = false} = {},
  ) {
    dispatch(setShowLoader(true));
    // Emptying the message also lets the same error count as a change next time, so a second
    // "account locked" answer runs the effect below again.
    dispatch(setLoginErrorMsg(''));
    const deviceInfo = await getDeviceInfo();
    dispatch({type: workflowActions.LOGIN, payload: {...logIn, deviceInfo}, fromKeychain});
  }

  function submit() {
    // Just the username is trimmed: " tomas " is sent as "tomas" and "  " counts as missing, while
    // a password of blanks is passed on as typed.
    const name = username.trim();
    setMissing({username: !name, password: !password});
    if (name && password) signIn({username: name, password, enableDeviceAuth: biometry.isOn});
  }

  useDiscardAbandonedLogIn();

  // As an effect event it stays out of the dependencies, so navigation follows a changed message
  // and not a render.
  const showLock = useEffectEvent(() =>
    navigate('IncorrectCode', {descriptionText: errorMsgs.descriptionForLockedAccount, isAccountLocked: true}),
  );
  useEffect(() => {
    if (loginErrorMsg === errorMsgs.accountLocked) showLock();
  }, [loginErrorMsg]);

  useEffect(() => () => void dispatch(setLoginErrorMsg('')), [dispatch]);

  /** A running log-in continues, but the button is enabled again so that the user can replace it. */
  function edited(field: keyof typeof missing) {
    // Clears the mark of the edited field alone; the other keeps its error until it is edited or
    // submitted.
    setMissing({...missing, [field]: false});
    dispatch(setLoginErrorMsg(''));
    dispatch(setShowLoader(false));
  }

  return {
    username,
    password,
    usernameError: missing.username ? required : '',
    passwordError: missing.password ? required : '',
    loginErrorMsg,
    isBusy,
    biometry,
    submit,
    typeUsername(text: string) {
      setUsername(text);
      edited('username');
    },
    typePassword(text: string) {
      setPassword(text);
      edited('password');
    },
    clearError: () => dispatch(setLoginErrorMsg('')),
  };
}
