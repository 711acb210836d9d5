import {useRequest} from '@/api/hooks/useRequest';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import type {JobInfo} from './jobInfo';

export type TitledJob = JobInfo & {Title: string};

const hasTitle = (job: JobInfo): job is TitledJob => !!job.Title;

/** A new-quote notification carries only the job's id. This adds the title, from the job's details. */
export function useJobTitle(known: JobInfo) {
  const modal = useModal();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();

  async function load(cancelToken: CancelToken) {
    const answer = unwrap(await JobsService.viewJobDetails(known.ProjectID!, cancelToken));
    if (hasFailed(answer)) return answer;
    return {data: {...known, Title: answer.data.JobTitle ?? '', JobType: answer.data.JobType}};
  }
  const {data: loaded} = useRequest(load, {deps: [known.ProjectID], enabled: !hasTitle(known), silent: true});
  const titled = hasTitle(known) ? known : loaded;

  return {
    jobInfo: titled ?? known,

    /** For actions that must name the job. If the title is late or failed to load, it is requested first. */
    async withTitle(action: (job: TitledJob) => void) {
      if (titled) return action(titled);
      const answer = await withProgress(modal, load(getUnmountSignal()));
      if ('data' in answer) action(answer.data);
      else showError(answer);
    },
  };
}
