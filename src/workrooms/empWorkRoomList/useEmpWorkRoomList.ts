import {useState} from 'react';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {Sentry} from '@/foundation/platform/crashReports';
import {JobsSortOptions} from '@/foundation/tables/codes';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed, unexpectedAnswer, wasCanceled, type CancelToken} from '@/api/http/clients';
import type {EmpWorkRoomItem, EmpWorkRoomQuery} from '@/api/records/workRooms';
import {WorkRoomsService} from '@/api/WorkRoomsService';
import {useRowRefresh} from '../shared/useRowRefresh';
import {clearSearchBox, WorkRoomTab} from '../shared/WorkRoomListFrame';

/** In the order of the filter sheet; the route and `FilterWorkRoomList` use the same numbers. */
enum RoomFilter {
  All,
  OnlyMine,
  WithVaultra,
}

const wholeArchive: EmpWorkRoomQuery = {state: 2, sortOrder: 0, pageNumber: 1, searchText: ''};

async function fetchRooms(query: EmpWorkRoomQuery, cancelToken: CancelToken) {
  const answer = await WorkRoomsService.fetchWorkRoomList(query, cancelToken);
  if (hasFailed(answer)) return answer;
  const {Projects, TotalProjects} = answer.data;
  return Projects === undefined ? unexpectedAnswer() : {items: Projects ?? [], total: TotalProjects ?? 0};
}

export function useEmpWorkRoomList(initialFilter: number = RoomFilter.All) {
  const [tab, setTab] = useState(WorkRoomTab.Active);
  const [filter, setFilter] = useState(initialFilter);
  const [sortIndex, setSortIndex] = useState(0);
  const [searchText, setSearchText] = useState('');
  const [archiveTotal, setArchiveTotal] = useState(0);
  /** How many archived rooms the search or filter finds. */
  const [archiveMatches, setArchiveMatches] = useState<number>();
  const isArchive = tab === WorkRoomTab.Archive;
  const isNarrowed = !!searchText || filter !== RoomFilter.All;

  const query: EmpWorkRoomQuery = {
    state: isArchive ? 2 : 0,
    sortOrder: JobsSortOptions[sortIndex].Value,
    pageNumber: 1,
    searchText,
    onlyMyWorkrooms: filter === RoomFilter.OnlyMine,
    onlyWithVaultra: filter === RoomFilter.WithVaultra,
  };

  const {listProps, reload, changeItems} = usePagedList<EmpWorkRoomItem>(
    async (pageNumber, cancelToken) => {
      const page = await fetchRooms({...query, pageNumber}, cancelToken);
      if ('items' in page) {
        if (isArchive) (isNarrowed ? setArchiveMatches : setArchiveTotal)(page.total);
      } else if (!wasCanceled(page)) {
        Sentry.captureEvent({message: 'Field "Projects" is not returned in response', extra: {err: page.Error}});
      }
      return page;
    },
    {keyOf: (room) => room.ProjectId, deps: [tab, filter, sortIndex, searchText]},
  );

  useRequest((cancelToken) => WorkRoomsService.fetchWorkRoomList(wholeArchive, cancelToken), {
    silent: true,
    onLoaded: ({TotalProjects}) => TotalProjects && setArchiveTotal(TotalProjects),
  });

  useRowRefresh('EmpWorkRoomList', {
    search: (text, cancelToken) => fetchRooms({...query, searchText: text}, cancelToken),
    jobIdOf: (room) => room.ProjectId,
    changeItems,
  });

  function chooseTab(next: WorkRoomTab) {
    setTab(next);
    setFilter(RoomFilter.All);
    setSortIndex(0);
    setSearchText('');
    setArchiveMatches(undefined);
    clearSearchBox();
  }

  useAppEvent('AddFundsVaultra', 'EmpWorkRoomList', reload);
  useAppEvent('FilterWorkRoomList', 'EmpWorkRoomList', (wanted) => {
    chooseTab(WorkRoomTab.Active);
    setFilter(wanted);
  });

  const archiveCount = isArchive && isNarrowed ? (archiveMatches ?? archiveTotal) : archiveTotal;
  return {
    listProps,
    tabs: {active: tab, archiveCount, onSelect: chooseTab},
    search: {text: searchText, onSearch: setSearchText},
    sort: {sortArray: JobsSortOptions, selectedIndex: sortIndex, onSelect: setSortIndex},
    filter: {
      options: [
        isArchive ? 'Archived WorkRooms' : 'Active WorkRooms',
        'WorkRooms I’m In',
        'WorkRooms With Vaultra Funds',
      ],
      selectedIndex: filter,
      onSelect: setFilter,
    },
  };
}
