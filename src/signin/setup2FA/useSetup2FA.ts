import {useEffect, useEffectEvent, useState} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useCancelOnClose} from '@/api/hooks/requests';
import {fireEvent} from '@/foundation/platform/appEvents';
import {copy} from '@/foundation/platform/clipboard';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed, wasCanceled, type Answer} from '@/api/http/clients';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {selectUserName} from '@/shell/store/slices';
import {errorMsgs, PIN_TYPE} from '../session/signInRules';
import {useChallenge} from '../shared/useChallenge';

export function useSetup2FA({
  IsEditAccount,
  RefreshOnUpdate,
}: Partial<ScreenProps<'Setup2FA'>['route']['params']> = {}) {
  const typedName = useSelector(selectUserName);
  const {enterApp, isOpen} = useChallenge();
  const snackBar = useSnackBar();
  const screen = useCancelOnClose();
  const [accountName, setAccountName] = useState(typedName ?? '');
  const [key, setKey] = useState('');
  const [isLoading, setIsLoading] = useState(true);
  const [code, setCode] = useState('');
  const [codeError, setCodeError] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  const showKey = useEffectEvent((answer: Answer<{ManualKey: string}>) => {
    if (wasCanceled(answer)) return;
    setIsLoading(false);
    if (hasFailed(answer)) snackBar.show({message: errorText(answer)});
    else setKey(answer.data.ManualKey);
  });
  useEffect(() => void AuthService.get2FADetails(screen()).then(showKey), [screen]);

  // A restored session does not know it.
  useEffect(() => {
    if (accountName) return;
    AccountService.getUsername(screen()).then((answer) => {
      if (!hasFailed(answer)) setAccountName(answer.data.Username);
    });
  }, [accountName, screen]);

  async function validate() {
    if (isBusy) return;
    if (code.length < 6) {
      setCodeError('Enter 6 digit code');
      return;
    }
    setIsBusy(true);
    const deviceInfo = await getDeviceInfo();
    const answer = await AuthService.validateGoogleAuth({pin: code, type: PIN_TYPE.GOOGLE_AUTH, deviceInfo});
    if (!isOpen()) return;
    setIsBusy(false);
    if (hasFailed(answer)) {
      const isWrong = errorText(answer).toLowerCase() === errorMsgs.wrongPin;
      const message = isWrong ? 'Sorry, the authentication code you provided is incorrect.' : errorText(answer);
      snackBar.show({message});
    } else if (!IsEditAccount) await enterApp();
    else {
      goBack();
      if (RefreshOnUpdate) fireEvent('RefreshEditAccountSecurity');
    }
  }

  return {
    accountName,
    key,
    isLoading,
    code,
    codeError,
    isBusy,
    validate,
    copyKey() {
      copy(key);
      snackBar.show({message: 'Copied to clipboard'});
    },
    typeCode(text: string) {
      // Authenticators show codes as "123 456", and so they are pasted.
      setCode(text.replace(/\D/g, '').slice(0, 6));
      setCodeError('');
      // It lies over the button.
      snackBar.dismiss();
    },
  };
}
