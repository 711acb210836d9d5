import {anyCategory, type SearchFilters} from '@/widgets/filters/searchFilters';
import {categoryAndPlaceSegments, textPageAndSortSegments} from '@/widgets/filters/searchPath';
import type {SortChoice} from '@/widgets/filters/SortFloatingButton';

/** The job lists, in the order of their tabs. */
export enum JobList {
  All,
  Invitations,
  Watchlist,
  Matches,
}

export interface JobSearchFilters extends Pick<SearchFilters, 'categoryFilters' | 'locationFilters'> {
  paymentTermFilters: {filter?: 'hrly' | 'fixed'};
  moreFilters: {minspend?: string; maxquotes?: string; show?: string[]};
  searchText: string;
  /** Absent: newest first. */
  sort?: string;
}

export const getDefaultFilter = (): JobSearchFilters => ({
  categoryFilters: anyCategory(),
  locationFilters: {locations: []},
  paymentTermFilters: {},
  moreFilters: {},
  searchText: '',
});

const paymentSorts = {
  hrly: [
    {Key: 'Hourly Rate - Highest First', Value: 'ratehigh'},
    {Key: 'Hourly Rate - Lowest First', Value: 'ratelow'},
  ],
  fixed: [
    {Key: 'Budget - Highest First', Value: 'budhigh'},
    {Key: 'Budget - Lowest First', Value: 'budlow'},
  ],
};
const invitationSort = {Key: 'Invited Jobs - Latest First', Label: 'Invited Jobs Latest', Value: 'invitation'};

export const getSortChoices = (list: JobList, {paymentTermFilters}: JobSearchFilters): SortChoice<string>[] => [
  {Key: 'Newest'},
  {Key: 'Oldest', Value: 'oldest'},
  {Key: 'Closing Soon', Value: 'expiry'},
  ...(list === JobList.Invitations ? [invitationSort] : []),
  ...(paymentTermFilters.filter ? paymentSorts[paymentTermFilters.filter] : []),
];

/** Choosing a category clears the search text, and a sort order that is no longer offered is dropped. */
export function changeFilters(list: JobList, filters: JobSearchFilters, change: Partial<JobSearchFilters>) {
  const next = {...filters, ...change};
  if (change.categoryFilters) next.searchText = '';
  if (!getSortChoices(list, next).some(({Value}) => Value === next.sort)) next.sort = undefined;
  return next;
}

/** What the chips add to the path; empty when none is set. */
export function filterSegments(filters: JobSearchFilters) {
  const {filter} = filters.paymentTermFilters;
  const {minspend, maxquotes, show = []} = filters.moreFilters;
  return [
    categoryAndPlaceSegments(filters),
    filter && `/bud/${filter}`,
    minspend && `/minspend/${minspend}`,
    maxquotes && `/maxquotes/${maxquotes}`,
    ...show.map((flag) => `/show/${flag}`),
  ].join('');
}

const leadSegments = {
  [JobList.All]: '',
  [JobList.Invitations]: '/leadType/invited',
  [JobList.Watchlist]: '/leadType/watchlist',
  [JobList.Matches]: '/leadType/matches',
};

export function getSearchPath(list: JobList, filters: JobSearchFilters, page: number) {
  const rest = textPageAndSortSegments(filters.searchText, page, filters.sort);
  return `/d/jobs${filterSegments(filters)}${rest}${leadSegments[list]}/`;
}
