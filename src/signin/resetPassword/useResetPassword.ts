import {useForm} from '@/foundation/controls/forms/useForm';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {setCheckOTPError} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {showLogIn} from '@/shell/showLogIn';
import {validateNewPassword} from '../shared/newPassword';

export function useResetPassword(email: string) {
  const dispatch = useAppDispatch();
  const snackBar = useSnackBar();
  const getUnmountSignal = useCancelOnClose();

  return useForm({
    values: {password: '', repeated: ''},
    async submit({password, repeated}) {
      const error = validateNewPassword(password, repeated);
      if (error) return error;

      const signal = getUnmountSignal();
      const answer = await AuthService.resetPassword(email, password);
      if (hasFailed(answer)) {
        const message = errorText(answer);
        // The code may have expired, so the code screen below shows the message too.
        dispatch(setCheckOTPError(message));
        snackBar.show({message});
      } else {
        snackBar.show({message: 'Your password has been successfully reset.'});
        if (!signal.aborted) showLogIn();
      }
    },
  });
}
