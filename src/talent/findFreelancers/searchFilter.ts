import {anyCategory, type SearchFilters} from '@/widgets/filters/searchFilters';
import {categoryAndPlaceSegments, textPageAndSortSegments} from '@/widgets/filters/searchPath';
import type {SortChoice} from '@/widgets/filters/SortFloatingButton';

export enum TalentTab {
  All,
  Favorites,
}

/** Everything that a search depends on, except for the page. */
export interface SearchFilter extends SearchFilters {
  activeTabIndex: TalentTab;
  /** The submitted text, trimmed. */
  searchText: string;
  /** An index into the tab's `sortChoices`. */
  sortIndex: number;
}

export const getDefaultFilter = (activeTabIndex = TalentTab.All): SearchFilter => ({
  categoryFilters: anyCategory(),
  locationFilters: {locations: []},
  statsFilters: {},
  moreFilters: [],
  tagsFilters: [],
  statusFilters: {index: 0},
  searchText: '',
  sortIndex: 0,
  activeTabIndex,
});

export const showOnlyFilters = [
  {Key: 'Hide Freelancers without WhatsApp', Value: 'withwhatsapp'},
  {Key: 'Hide Freelancers without Portfolio', Value: 'withportfolio'},
  {Key: 'Hide Freelancers without Membership', Value: 'withmembership'},
];

/** The first of each list is the server's default, whose code is never sent. */
export const sortChoices: Record<TalentTab, SortChoice<string>[]> = {
  [TalentTab.All]: [
    {Key: 'Relevance', Value: 'relevance'},
    {Key: 'Earnings in the last 12 months', Value: 'earn', Label: 'Earnings'},
    {Key: 'Reviews - Highest First', Value: 'rv-h', Label: 'Reviews'},
    {Key: 'Rate - Highest First', Value: 'rph-h', Label: 'Rate - Highest'},
    {Key: 'Rate - Lowest First', Value: 'rph-l', Label: 'Rate - Lowest'},
    {Key: 'Budget - Highest First', Value: 'bud-h', Label: 'Budget - Highest'},
    {Key: 'Budget - Lowest First', Value: 'bud-l', Label: 'Budget - Lowest'},
  ],
  [TalentTab.Favorites]: [
    {Key: 'Recent Activity', Value: 'r-act', Label: 'Recent'},
    {Key: 'Date Added', Value: 'd-add'},
    {Key: 'Screen name A-Z', Value: 'sn-az'},
    {Key: 'Screen name Z-A', Value: 'sn-za'},
  ],
};

/** What the chips add to the path; empty if none is set. */
const filterSegments = (filter: SearchFilter) =>
  [
    categoryAndPlaceSegments(filter),
    ...Object.entries(filter.statsFilters).map(([key, code]) => `/${key}/${code}`),
    ...filter.moreFilters.map((code) => `/show/${code}`),
    filter.statusFilters.filter && `/hiredstatus/${filter.statusFilters.filter}`,
    // The server expects tag names unencoded.
    ...filter.tagsFilters.map((name) => `/tags/${name}`),
  ].join('');

export const hasFilters = (filter: SearchFilter) => !!filterSegments(filter);

/** "/d/freelancers/c/design-art/earnings/25k+/skill/logo-design/pg/2/srt/earn/" */
export function getSearchPath(filter: SearchFilter, page: number) {
  const {activeTabIndex, searchText, sortIndex} = filter;
  const sort = sortIndex ? sortChoices[activeTabIndex][sortIndex].Value : undefined;
  return `/d/freelancers${filterSegments(filter)}${textPageAndSortSegments(searchText, page, sort)}/`;
}

/** The fields of the analytics event "search". */
export function getSearchEvent({searchText, categoryFilters, locationFilters}: SearchFilter) {
  const category = categoryFilters.category.Value || null;
  const subCategory = (category && categoryFilters.subCategory?.Value) || null;
  // Places read "City, State, Country", and wider ones lack the first parts.
  const placeParts = (position: number) =>
    locationFilters.locations.map(({Key}) => Key.split(',').at(position)?.trim() ?? '').join(',');
  return {
    search_term: searchText || null,
    searchMainCategory: category,
    searchSubCategory: subCategory,
    searchSubSubCategory: (subCategory && categoryFilters.subSubCategory?.Value) || null,
    searchCountry: placeParts(-1),
    searchStateRegion: placeParts(-2),
    searchCity: placeParts(-3),
  };
}
