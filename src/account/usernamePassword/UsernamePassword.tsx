import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {Loader} from '@/foundation/controls/status/Loader';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {Sentry} from '@/foundation/platform/crashReports';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed, wasCanceled, type CancelToken} from '@/api/http/clients';
import {setUserName} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {removeBiometricLogIn} from '@/signin/session/removeBiometricLogIn';
import {textStyles} from '../shared/textStyles';
import {ValueBox} from '../shared/ValueBox';
import {UpdatePasswordComponent} from './UpdatePasswordComponent';
import {UpdateUsernameComponent} from './UpdateUsernameComponent';

async function loadUsername(cancelToken: CancelToken) {
  const answer = await AccountService.getUsername(cancelToken);
  const responseData = hasFailed(answer) ? undefined : answer.data;
  if (responseData?.Username) return {data: responseData.Username};
  if (!wasCanceled(answer))
    Sentry.captureEvent({message: 'Username is returned as undefined/null', extra: {responseData}});
  return hasFailed(answer) ? answer : {data: ''};
}

/** The log-in credentials. The password can be changed even when the user name could not be loaded. */
export function UsernamePassword() {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const request = useRequest(loadUsername, {onLoaded: noticeChange});
  const showMessage = (message: string) => snackBar.show({message});

  function updateCurrentUsername(name: string) {
    // It would go on sending the old name.
    void removeBiometricLogIn();
    request.changeData(() => name);
    // The authenticator set-up labels the account with the stored user name.
    dispatch(setUserName(name));
  }

  /** After a change whose answer was lost. */
  function noticeChange(name: string) {
    if (name && request.data !== undefined && name !== request.data) updateCurrentUsername(name);
  }

  const editUsername = (currentUsername: string) =>
    sheet.open({
      content: (
        <UpdateUsernameComponent {...{currentUsername, showMessage, updateCurrentUsername, reload: request.reload}} />
      ),
      height: 479,
      avoidKeyboard: true,
    });
  const editPassword = () =>
    sheet.open({content: <UpdatePasswordComponent showMessage={showMessage} />, height: 567, avoidKeyboard: true});

  return (
    <FormFrame header={<BackButtonHeader title="Username & Password" increaseMiddleSpace />}>
      {request.isLoading ? (
        <Loader size="large" style={LoaderStyle} />
      ) : (
        <View>
          <Text role="heading" style={TextStyle.BOLD_LARGE}>
            Username
          </Text>
          <WhenLoaded request={request}>
            {(name) => (
              <>
                <Text style={textStyles.label}>Current Username</Text>
                <ValueBox
                  value={name}
                  action={{
                    title: 'Edit',
                    label: 'Edit Username',
                    name: 'ChangeUser',
                    onPress: () => editUsername(name),
                  }}
                />
              </>
            )}
          </WhenLoaded>

          <Text role="heading" style={textStyles.heading}>
            Password
          </Text>
          <View style={styles.status}>
            <RuvoIcon name="check-circle" size={20} color={RuvoColor.TILE_GREEN} />
            <Text style={TextStyle.REGULAR_MEDIUM}>Your password is set</Text>
          </View>
          <Text style={textStyles.label}>Password</Text>
          <ValueBox
            value="••••••••"
            action={{title: 'Edit', label: 'Edit Password', name: 'ChangePwd', onPress: editPassword}}
          />
        </View>
      )}
    </FormFrame>
  );
}

const styles = StyleSheet.create({status: {flexDirection: 'row', gap: 8, marginTop: 12}});
