import {useForm} from '@/foundation/controls/useForm';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {setCheckOTPError} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {showLogIn} from '@/shell/showLogIn';
import {findPasswordFault} from '../shared/newPassword';

export function useResetPassword(email: string) {
  const dispatch = useAppDispatch();
  const snackBar = useSnackBar();
  const screen = useCancelOnClose();

  return useForm({
    values: {password: '', repeated: ''},
    async submit({password, repeated}) {
      const fault = findPasswordFault(password, repeated);
      if (fault) return fault;

      const signal = screen();
      const answer = await AuthService.resetPassword(email, password);
      if (hasFailed(answer)) {
        const message = errorText(answer);
        // The code may have run out: its screen, one step back, then says so too.
        dispatch(setCheckOTPError(message));
        snackBar.show({message});
      } else {
        snackBar.show({message: 'Your password has been successfully reset.'});
        if (!signal.aborted) showLogIn();
      }
    },
  });
}
