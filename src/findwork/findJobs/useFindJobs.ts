import {useState} from 'react';
import {FreelancersService} from '@/api/FreelancersService';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {canceled, hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {Place} from '@/api/records/freelancers';
import {isSameId} from '@/foundation/helpers/ids';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {setCategoryCounts} from '@/foundation/tables/categories';
import {redirectedCategory} from '@/widgets/filters/searchPath';
import {useSkillSearch} from '@/widgets/filters/useSkillSearch';
import {hasMorePages} from '../shared/lists';
import {prepareJobListing, type JobListing} from './jobListing';
import {changeFilters, getDefaultFilter, getSearchPath, JobList, type JobSearchFilters} from './jobSearch';

export function useFindJobs(initialList = JobList.All) {
  const sheet = useBottomSheet();
  const [list, setList] = useState(initialList);
  const [filters, setFilters] = useState(getDefaultFilter);
  const [topLocations, setTopLocations] = useState<Place[]>([]);

  const search = useSkillSearch({
    eventTag: 'FindJob',
    searchBy: 'Value',
    onSearch: (searchText) => searchText !== filters.searchText && applyFilter({searchText}),
  });

  function applyFilter(change: Partial<JobSearchFilters>) {
    setFilters((now) => changeFilters(list, now, change));
    if (change.categoryFilters) search.clear();
    else search.dismiss();
  }

  function chooseList(next: JobList) {
    if (next === list) return;
    setList(next);
    setFilters(getDefaultFilter());
    search.clear();
    // A notification can change the list under an open filter sheet.
    sheet.close();
  }

  async function fetchPage(page: number, cancelToken: CancelToken) {
    const send = list === JobList.All ? FreelancersService.getFindJobs : FreelancersService.getJobLeads;
    const answer = unwrap(await send(getSearchPath(list, filters, page), cancelToken));
    if (cancelToken.aborted) return canceled();
    const categoryFilters = redirectedCategory(answer, filters);
    if (categoryFilters) {
      applyFilter({categoryFilters});
      return canceled();
    }
    if (hasFailed(answer)) return answer;

    const {Results, PageData} = answer.data;
    if (PageData) {
      setTopLocations(PageData.TopLocations ?? []);
      setCategoryCounts(PageData.CategoryCounts ?? []);
    }
    const items = mapRows(Results, prepareJobListing);
    return {items, hasMore: hasMorePages(items, PageData)};
  }

  const {items, listProps, reload, changeItems, removeItem} = usePagedList<JobListing>(fetchPage, {
    keyOf: (job) => job.ProjectID,
    deps: [list, filters],
  });

  useAppEvent('OnFoundMatchedJobs', 'FindJobs', () =>
    list === JobList.Matches ? reload() : chooseList(JobList.Matches),
  );
  useAppEvent('OnInvited', 'FindJobs', () => list === JobList.Invitations && reload());

  useAppEvent('updateJobItem', 'findJobs', ({jobId, quoteText, isAddedToWatchList, removeFromLead}) => {
    const isThatJob = ({ProjectID}: JobListing) => isSameId(ProjectID, jobId);
    const job = items.find(isThatJob);
    if (!job) return;
    const patch = (change: Partial<JobListing>) =>
      changeItems((jobs) => jobs.map((one) => (isThatJob(one) ? {...one, ...change} : one)));

    if (quoteText) patch({quotesText: quoteText});
    else if (isAddedToWatchList === false && list === JobList.Watchlist) removeItem(job);
    else if (isAddedToWatchList !== undefined) patch({IsFavorite: isAddedToWatchList});
    else if (removeFromLead && list !== JobList.All) removeItem(job);
  });

  return {
    list,
    filters,
    topLocations,
    search,
    listProps,
    applyFilter,
    chooseList,
    openJob: ({ProjectID, CompanyID}: JobListing) =>
      navigate('ViewJobDetails', {ProjectID, CompanyID, showRemoveLead: list !== JobList.All}),
  };
}
