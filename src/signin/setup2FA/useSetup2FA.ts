import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useShowError} from '@/api/hooks/useShowError';
import {fireEvent} from '@/foundation/platform/appEvents';
import {copy} from '@/foundation/platform/clipboard';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {requireBody} from '@/api/http/guards';
import {useRequest} from '@/api/hooks/useRequest';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {selectUserName} from '@/shell/store/slices';
import {PIN_TYPE} from '../session/signInRules';
import {hasMessage} from '../shared/refusals';
import {useChallenge} from '../shared/useChallenge';

export function useSetup2FA({
  IsEditAccount,
  RefreshOnUpdate,
}: Partial<ScreenProps<'Setup2FA'>['route']['params']> = {}) {
  const {key} = useRoute();
  const typedName = useSelector(selectUserName);
  const {enterApp, isOpen} = useChallenge();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const details = useRequest(AuthService.get2FADetails);
  // A restored session does not know the user name.
  const account = useRequest(AccountService.getUsername, {enabled: !typedName});
  const [code, setCode] = useState('');
  const [codeError, setCodeError] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  async function validate() {
    if (isBusy) return;
    if (code.length < 6) {
      setCodeError('Enter 6 digit code');
      return;
    }
    setIsBusy(true);
    const deviceInfo = await getDeviceInfo();
    const answer = await requireBody(
      AuthService.validateGoogleAuth({pin: code, type: PIN_TYPE.GOOGLE_AUTH, deviceInfo}),
    );
    if (!isOpen()) return;
    setIsBusy(false);
    if (hasFailed(answer)) {
      // Without an answer it may be active all the same.
      if (RefreshOnUpdate && !isRefusal(answer)) fireEvent('RefreshEditAccountSecurity');
      if (!hasMessage(answer, errorMsgs.wrongPin)) return showError(answer);
      snackBar.show({message: 'Sorry, the authentication code you provided is incorrect.'});
    } else if (!IsEditAccount) await enterApp();
    else {
      closeScreen(key);
      if (RefreshOnUpdate) fireEvent('RefreshEditAccountSecurity');
    }
  }

  return {
    details,
    accountName: typedName || account.data?.Username,
    code,
    codeError,
    isBusy,
    validate,
    copyKey(key: string) {
      copy(key);
      snackBar.show({message: 'Copied to clipboard'});
    },
    typeCode(text: string) {
      // Authenticator apps show, and copy, codes as "123 456".
      setCode(text.replace(/\D/g, '').slice(0, 6));
      setCodeError('');
      // The snack bar covers the button.
      snackBar.dismiss();
    },
  };
}
