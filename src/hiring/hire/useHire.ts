import {useState} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {isSameId} from '@/foundation/helpers/ids';
import {usePagedList} from '@/api/hooks/usePagedList';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {processJobItem, type JobInfo} from '../shared/jobInfo';

/** The values are the `jobType` of the request. */
export enum JobTab {
  Active,
  Archive,
}

export function useHire(openRejection: (job: JobInfo) => void) {
  const [tab, setTab] = useState(JobTab.Active);
  const [sortIndex, setSortIndex] = useState(0);
  const [searchText, setSearchText] = useState('');
  const [archiveCount, setArchiveCount] = useState(0);

  const {items, listProps, restart, changeItems, findItem} = usePagedList<JobInfo>(
    async (page, cancelToken) => {
      const answer = await JobsService.fetchJobs(tab, sortIndex, searchText, page, cancelToken);
      if (hasFailed(answer)) return answer;
      const jobs: JobInfo[] = answer.data.Results ?? [];
      const total = answer.data.PageData?.TotalResults ?? 0;
      jobs.forEach(processJobItem);
      if (tab === JobTab.Archive) setArchiveCount(total);
      return {items: jobs, total};
    },
    {keyOf: (job) => job.ProjectID!, deps: [tab, sortIndex, searchText]},
  );

  const archive = useRequest((cancelToken) => JobsService.fetchJobs(JobTab.Archive, 0, '', 1, cancelToken), {
    silent: true,
    onLoaded: ({PageData}) => setArchiveCount((now) => PageData?.TotalResults || now),
  });

  useAppEvent('LoadHireJobs', 'Hire', (change) => {
    if (change && 'isReplace' in change) {
      changeItems((jobs) =>
        jobs.map((job) => {
          if (!isSameId(job.ProjectID, change.jobId)) return job;
          const changed = {...job, ...change.replaceObj};
          processJobItem(changed);
          return changed;
        }),
      );
      return;
    }
    // On the archive tab the reload brings the new count.
    if (change && tab === JobTab.Active) setArchiveCount((now) => Math.max(0, now + (change.isArchive ? 1 : -1)));
    restart();
  });

  function openJob({ProjectID}: JobInfo) {
    const job = findItem((one) => one.ProjectID === ProjectID);
    if (job?.IsJobRejected) openRejection(job);
    else if (job) navigate('EmpQuoteList', {jobInfo: job});
  }

  return {
    tab,
    sortIndex,
    searchText,
    archiveCount,
    jobs: items,
    listProps,
    retry() {
      listProps.onRetry();
      if (archive.error) archive.reload();
    },
    openJob,
    search: setSearchText,
    sort: setSortIndex,
    chooseTab(next: JobTab) {
      setTab(next);
      setSortIndex(0);
      setSearchText('');
      fireEvent('setSearchString', 'HireSearch', '');
    },
  };
}
