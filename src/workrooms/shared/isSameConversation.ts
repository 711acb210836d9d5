import {isSameId} from '@/foundation/helpers/ids';
import {isEmployer} from '@/foundation/theme/constants';

type Ids = {JobId?: number | string; SenderId?: number | string};

/**
 * A freelancer has one conversation for each job, so the job decides. Their `SenderId` would mislead: a thread that was
 * opened from a system message's notification holds the freelancer's own id there.
 */
export const isSameConversation = (one: Ids, other: Ids) =>
  isSameId(one.JobId, other.JobId) && (!isEmployer || isSameId(one.SenderId, other.SenderId));
