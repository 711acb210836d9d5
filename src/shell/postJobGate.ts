import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';

let isChecking = false;

/** "Post a Job": opens the wizard if the employer may post, otherwise the screen that explains what is missing. */
export async function onPressPostAJob() {
  if (isChecking) return;
  isChecking = true;
  const answer = await JobsService.isQualifiedEmployer();
  isChecking = false;
  if (wasCanceled(answer)) return;
  if (hasFailed(answer)) fireEvent('ShowSnackBar', undefined, errorText(answer));
  else navigate(answer.data ? 'PostJob' : 'UnqualifiedEmployer');
}
