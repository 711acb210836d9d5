import {useCallback} from 'react';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, wasCanceled, type ApiErrorResult} from '../http/clients';

/**
 * Shows a failure's text in the nearest snack bar; cancelled requests stay silent.
 *
 *     if (hasFailed(answer)) return showError(answer);
 */
export function useShowError() {
  const snackBar = useSnackBar();
  return useCallback(
    (failure: ApiErrorResult) => {
      if (!wasCanceled(failure)) snackBar.show({message: errorText(failure)});
    },
    [snackBar],
  );
}
