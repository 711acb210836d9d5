import {useState} from 'react';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer, type CancelToken} from '@/api/http/clients';
import {FLJobType, type FLWorkRoomItem, type FLWorkRoomQuery} from '@/api/records/workRooms';
import {WorkRoomsService} from '@/api/WorkRoomsService';
import {selectUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import type {WorkRoomPage} from '../shared/openWorkRoom';
import {useRowRefresh} from '../shared/useRowRefresh';
import {clearSearchBox, WorkRoomTab} from '../shared/WorkRoomListFrame';
import {openJob} from './hiredJob';

/** The index of each option is the server's sort code. */
const sortOptions = [
  {Key: 'Recent Activity', Label: 'Recent'},
  {Key: 'Hired Date - Descending'},
  {Key: 'Hired Date - Ascending'},
  {Key: 'Job Title - A to Z'},
  {Key: 'Job Title - Z to A'},
];

const filters = {
  [WorkRoomTab.Active]: [
    {type: FLJobType.All, title: 'All Jobs'},
    {type: FLJobType.Completed, title: 'Completed Jobs'},
    {type: FLJobType.WithFunds, title: 'Jobs with Vaultra Funds'},
  ],
  [WorkRoomTab.Archive]: [
    {type: FLJobType.Archived, title: 'Archived Jobs'},
    {type: FLJobType.ArchivedWithFunds, title: 'Archived Jobs with Vaultra Funds'},
  ],
};

async function fetchJobs(query: FLWorkRoomQuery, cancelToken: CancelToken) {
  const answer = await WorkRoomsService.fetchFLWorkRoomList(query, cancelToken);
  if (hasFailed(answer)) return answer;
  const {JobsList, TotalPages = 0} = answer.data;
  return JobsList === undefined ? unexpectedAnswer() : {items: JobsList ?? [], totalPages: TotalPages};
}

/** With one job on a page, the number of pages is the number of jobs. */
const useJobCount = (jobType: FLJobType, enabled = true) =>
  useRequest(
    async (cancelToken) => {
      const query = {pageNumber: 1, pageSize: 1, sortType: 0, searchTerm: '', jobType};
      const answer = await WorkRoomsService.fetchFLWorkRoomList(query, cancelToken);
      return hasFailed(answer) ? answer : {data: answer.data.TotalPages ?? 0};
    },
    {enabled, deps: [enabled], silent: true},
  );

export function useFLWorkRoomList(initialJobType = FLJobType.All) {
  const [jobType, setJobType] = useState(initialJobType);
  const [sortType, setSortType] = useState(0);
  const [searchTerm, setSearchTerm] = useState('');
  const openMenu = useActionMenu();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();

  const isArchive = jobType === FLJobType.Archived || jobType === FLJobType.ArchivedWithFunds;
  const tab = isArchive ? WorkRoomTab.Archive : WorkRoomTab.Active;
  const query = {pageNumber: 1, pageSize: 20, sortType, searchTerm, jobType};

  const {listProps, restart, changeItems, removeItem} = usePagedList<FLWorkRoomItem>(
    (pageNumber, cancelToken) => fetchJobs({...query, pageNumber}, cancelToken),
    {keyOf: (job) => job.ResponseID, deps: [jobType, sortType, searchTerm]},
  );
  const archived = useJobCount(FLJobType.Archived);
  const archivedWithFunds = useJobCount(FLJobType.ArchivedWithFunds, jobType === FLJobType.ArchivedWithFunds);

  useRowRefresh('FLWorkRoomList', {
    search: (text, cancelToken) => fetchJobs({...query, searchTerm: text}, cancelToken),
    jobIdOf: (job) => job.ProjectID,
    changeItems,
  });

  function startOver(next: FLJobType) {
    setJobType(next);
    setSortType(0);
    setSearchTerm('');
    clearSearchBox();
  }

  function chooseTab(next: WorkRoomTab) {
    if (next === tab) return;
    startOver(filters[next][0].type);
    if (next === WorkRoomTab.Archive) archived.reload();
  }

  useAppEvent('FilterWorkRoomList', 'FLWorkRoomList', startOver);
  useAppEvent('fetchFLQuotes', 'FLWorkRoomList', (hasArchiveChanged) => {
    restart();
    if (hasArchiveChanged) archived.reload();
  });

  async function moveToOtherTab(job: FLWorkRoomItem) {
    const answer = await withProgress(modal, WorkRoomsService.archiveUnarchiveWorkRoom(job.ResponseID, !isArchive));
    if (hasFailed(answer)) return showError(answer);
    removeItem(job);
    for (const count of [archived, archivedWithFunds])
      count.changeData((now) => Math.max(0, now + (isArchive ? -1 : 1)));
    snackBar.show({message: `${job.Title ?? ''} has been ${isArchive ? 'unarchived' : 'archived'}`});
  }

  return {
    listProps,
    jobType,
    open: (job: FLWorkRoomItem, page: WorkRoomPage) =>
      openJob(job, page, {
        screenName: selectUser(store.getState()).ScreenName,
        isArchived: jobType === FLJobType.Archived,
      }),
    showActions: (job: FLWorkRoomItem) =>
      openMenu([{title: isArchive ? 'Unarchive' : 'Archive', onPress: () => moveToOtherTab(job)}], {title: 'Actions'}),
    controls: {
      tabs: {active: tab, archiveCount: archivedWithFunds.data ?? archived.data ?? 0, onSelect: chooseTab},
      search: {text: searchTerm, onSearch: setSearchTerm},
      sort: {sortArray: sortOptions, selectedIndex: sortType, onSelect: setSortType},
      filter: {
        options: filters[tab].map(({title}) => title),
        selectedIndex: filters[tab].findIndex(({type}) => type === jobType),
        onSelect: (index: number) => setJobType(filters[tab][index].type),
      },
    },
  };
}
