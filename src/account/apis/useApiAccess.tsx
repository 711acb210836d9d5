/*
 * Loads the user's API access and connects the sheets around it. The form reports back through
 * `onSent`, which announces the success and reloads, so the screen moves on to the new status.
 */
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed, unexpectedAnswer, type CancelToken} from '@/api/http/clients';
import {getAccessState} from './accessState';
import {RequestAccess} from './RequestAccess';
import {RequestAgain} from './RequestAgain';

async function loadAccess(cancelToken: CancelToken) {
  const answer = await AccountService.getAPIAccessStatus(cancelToken);
  // Failures pass through untouched, for `useRequest` to handle.
  if (hasFailed(answer)) return answer;
  const state = answer.data && getAccessState(answer.data);
  // An empty answer or an unknown status becomes an error, so the screen never has to draw a
  // record without a state.
  return state ? {data: {...answer.data, state}} : unexpectedAnswer();
}

export function useApiAccess() {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  // A failed reload must not replace the message that the request was sent.
  const request = useRequest(loadAccess, {silent: true});

  function onSent() {
    snackBar.show({message: 'API Access Request is sent'});
    request.reload();
  }
  const openForm = () => sheet.open({content: <RequestAccess onSent={onSent} />, height: 530, avoidKeyboard: true});

  // Data is withheld during a reload; otherwise "Request Denied" would still stand there just
  // after a new request was sent.
  return {
    request: {...request, data: request.isReloading ? undefined : request.data},
    openForm,
    // Continuing opens the form from the same `sheet` object.
    askBeforeOpeningForm: () =>
      sheet.open({content: <RequestAgain onCancel={sheet.close} onContinue={openForm} />, height: 280}),
  };
}
