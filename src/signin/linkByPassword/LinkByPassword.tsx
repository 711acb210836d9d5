/*
 * Asks for the password of an existing account and hands it, together with the social data, to the
 * LOGIN workflow. The component does not wait for the outcome: errors come back through the
 * store's log-in message, progress through the shared loader flag. Both are global, so the screen
 * empties the message when it opens, before each attempt, on each edit and when it closes.
 */
import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {useHiddenPassword} from '@/foundation/controls/fields/useHiddenPassword';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {goBack, navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {selectLoginErrorMsg, selectShowLoader, setLoginErrorMsg, setShowLoader} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {AuthComponent} from '../shared/AuthComponent';

/** The social profile's e-mail matches an existing account; the account's password links the two. */
export function LinkByPassword({
  route: {
    params: {socialData},
  },
}: ScreenProps<'LinkByPassword'>) {
  const dispatch = useAppDispatch();
  const snackBar = useSnackBar();
  // The banner needs more than one character, so an empty or one-character message stays hidden.
  const loginErrorMsg = useSelector(selectLoginErrorMsg);
  const isBusy = useSelector(selectShowLoader);
  const [password, setPassword] = useState('');
  const hiddenPassword = useHiddenPassword(password);

  // The log-in or sign-up form below this screen shows the same store message.
  useEffect(() => {
    // The void makes this return undefined, which lets the same function serve as the effect's
    // cleanup.
    const clearError = () => void dispatch(setLoginErrorMsg(''));
    clearError();
    return clearError;
  }, [dispatch]);
  // Failures reported as an app event do not pass through the store message, so they get a snack
  // bar.
  useAppEvent('SocialError', 'error', () => snackBar.show({message: 'Something went wrong, please try again.'}));

  async function submit() {
    // An empty password is dropped without a message.
    if (!password) return;
    dispatch(setLoginErrorMsg(''));
    // Switched on before the device info is awaited, so the button already shows progress during
    // that wait.
    dispatch(setShowLoader(true));
    // A profile without a UserName sends an empty username, not undefined.
    const {UserName = '', SocialLoginProfileId} = socialData;
    const deviceInfo = await getDeviceInfo();
    dispatch({
      type: workflowActions.LOGIN,
      payload: {username: UserName, password, socialData, deviceInfo, socialLoginProfileId: SocialLoginProfileId},
    });
  }

  return (
    <AuthComponent
      title="Link Accounts"
      descriptionText={`The user ${socialData.UserName} already exists in our system. Link this account by entering the password.`}
      showAPIErrorBanner={loginErrorMsg.length > 1}
      errorMsg={loginErrorMsg}
      showTextInput
      {...hiddenPassword}
      headerTitle="Password"
      leftIcon="password"
      autoFocus
      autoComplete="current-password"
      maxLength={32}
      value={password}
      setTextInput={(text) => {
        setPassword(text);
        // An error about the previous password must not stand beside the new one.
        dispatch(setLoginErrorMsg(''));
      }}
      showButton1
      button1Title="Forgot Password?"
      button1Style={styles.forgot}
      onPressLinkButton1={() => navigate('ForgotPassword')}
      showSubmitButton
      submitButtonText="Confirm"
      isLoading={isBusy}
      onPressSubmitButton={submit}
      showBottomView
      showSeparator
      showBottomViewButton1
      bottomViewButton1Title="Go Back"
      onPressBottomViewButton1={goBack}
    />
  );
}

const styles = StyleSheet.create({
  forgot: {alignSelf: 'flex-end'},
});
