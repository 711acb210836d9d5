import {navigate} from '@/foundation/platform/navigation';
import {hasFailed, wasCanceled} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';

let isAsking = false;

/** "Post a Job": opens the wizard if the employer may post, otherwise the screen that explains what is missing. */
export async function onPressPostAJob() {
  if (isAsking) return;
  isAsking = true;
  const answer = await JobsService.isQualifiedEmployer();
  isAsking = false;
  if (wasCanceled(answer)) return;
  navigate(!hasFailed(answer) && answer.data ? 'PostJob' : 'UnqualifiedEmployer');
}
