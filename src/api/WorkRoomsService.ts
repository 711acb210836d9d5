import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import type {EmpWorkRoomItem, EmpWorkRoomQuery, FLWorkRoomItem, FLWorkRoomQuery} from './records/workRooms';

const api = settings.BASE_API_URL;

/** The lists of hired jobs. The work room itself is a page of the web site. */
export const WorkRoomsService = {
  fetchWorkRoomList(query: EmpWorkRoomQuery, cancelToken?: CancelToken) {
    const {state, sortOrder, pageNumber, searchText, onlyMyWorkrooms, onlyWithVaultra} = query;
    const filters = [
      onlyMyWorkrooms ? 'onlyMyWorkrooms=true' : onlyWithVaultra && 'onlyWithVaultra=true',
      searchText && `searchText=${encodeURIComponent(searchText)}`,
    ].filter(Boolean);
    const path = `manage/workrooms/getworkroomslist/${state}/${sortOrder}/${pageNumber}/20`;
    return authClient.get<{Projects?: EmpWorkRoomItem[] | null; TotalProjects?: number | null}>(
      api + path + (filters.length ? `?${filters.join('&')}` : ''),
      {cancelToken},
    );
  },

  fetchFLWorkRoomList: (
    {pageNumber, pageSize, sortType, jobType, searchTerm}: FLWorkRoomQuery,
    cancelToken?: CancelToken,
  ) =>
    authClient.get<{JobsList?: FLWorkRoomItem[] | null; TotalPages?: number}>(
      `${api}freelancer/jobs/search?pageNumber=${pageNumber}&pageSize=${pageSize}&sortType=${sortType}&jobType=${jobType}` +
        (searchTerm && `&searchTerm=${encodeURIComponent(searchTerm)}`),
      {cancelToken},
    ),

  /** `responseId` is the freelancer's quote on the job. */
  archiveUnarchiveWorkRoom: (responseId: number, archive: boolean) =>
    authClient.put(`${api}freelancer/jobs/${responseId}/archive/${archive}`),
};
