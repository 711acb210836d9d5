import {isSameId} from '@/foundation/helpers/ids';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {failOnMalformed, useCancelOnClose} from '@/api/hooks/requests';
import type {Page} from '@/api/hooks/usePagedList';
import type {ApiErrorResult, CancelToken} from '@/api/http/clients';

interface List<Item> {
  /** The first page of the current query, with another search text. */
  search: (text: string, cancelToken: CancelToken) => Promise<Page<Item> | ApiErrorResult>;
  jobIdOf: (item: Item) => number;
  changeItems: (change: (items: Item[]) => Item[]) => void;
}

/** A visit to a work room clears its counts of new activity, so that job's row is fetched again. */
export function useRowRefresh<Item>(tag: string, {search, jobIdOf, changeItems}: List<Item>) {
  const getUnmountSignal = useCancelOnClose();

  useAppEvent('ResetWorkRoomActivity', tag, async ({JobId}) => {
    const isJob = (item: Item) => isSameId(jobIdOf(item), JobId);
    const answer = await search(String(JobId), getUnmountSignal()).catch(failOnMalformed);
    if ('Error' in answer) return;
    changeItems((items) => {
      // The search also finds jobs that have these digits in their title. One job can have several rows.
      const fresh = answer.items.filter(isJob);
      return items.map((item) => (isJob(item) && fresh.shift()) || item);
    });
  });
}
