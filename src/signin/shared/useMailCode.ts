import {useState} from 'react';
import {useSelector} from 'react-redux';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {navigate} from '@/foundation/platform/navigation';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {useShowError} from '@/api/hooks/useShowError';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectUserName} from '@/shell/store/slices';
import {hasMessage, isRejected} from './refusals';
import {useChallenge} from './useChallenge';

/** State, check and resend of the e-mailed security code. */
export function useMailCode({wrongCode, onAccepted}: {wrongCode: string; onAccepted: () => Promise<void>}) {
  const {isOpen} = useChallenge();
  const userName = useSelector(selectUserName) ?? '';
  const snackBar = useSnackBar();
  const showError = useShowError();
  const modal = useModal();
  const [value, setValue] = useState('');
  const [error, setError] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  async function submit() {
    if (!value) return;
    setIsBusy(true);
    const answer = await AuthService.validateMailCode({
      UserNameorEmail: userName,
      SecurityCode: value,
      DeviceInfo: await getDeviceInfo(),
    });
    if (!isOpen()) return;
    if (!hasFailed(answer)) await onAccepted();
    else if (hasMessage(answer, errorMsgs.descriptionForLockedAccount))
      navigate('IncorrectCode', {descriptionText: errorMsgs.descriptionForLockedAccount});
    else setError(isRejected(answer) ? wrongCode : errorText(answer));
    setIsBusy(false);
  }

  async function resend() {
    const answer = await withProgress(modal, AuthService.resendMailCode(userName));
    if (hasFailed(answer)) return showError(answer);
    // The new code invalidates the old one.
    setValue('');
    setError('');
    snackBar.show({message: 'Success! Your Security Code has been sent.'});
  }

  return {
    value,
    error,
    isBusy,
    submit,
    resend,
    type(text: string) {
      setValue(text);
      setError('');
    },
  };
}
