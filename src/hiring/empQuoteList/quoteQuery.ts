import type {SearchFilters} from '@/widgets/filters/searchFilters';

/** Search text and filters of the quote list. Filter values are the server's codes. */
export interface QuoteListQuery extends Pick<SearchFilters, 'locationFilters' | 'statsFilters' | 'moreFilters'> {
  searchTerm: string;
  skills: (number | string)[];
  quoteTypes: string[];
  paymentTerms: string[];
  hiringStates: string[];
}

export const emptyQuery: QuoteListQuery = {
  searchTerm: '',
  skills: [],
  locationFilters: {locations: []},
  quoteTypes: [],
  paymentTerms: [],
  statsFilters: {},
  hiringStates: [],
  moreFilters: [],
};

export const quoteSorts = [
  {Key: 'Newest', Value: 0},
  {Key: 'Oldest', Value: 1},
  {Key: 'Best Match', Value: 4},
  {Key: 'Best Feedback', Value: 5},
  {Key: 'Earnings (highest)', Value: 6},
];

/** Only the search text is URL-encoded: the server expects its codes verbatim ("25k+"). */
export function toQueryString(query: QuoteListQuery, isArchive = false, sortIndex = 0) {
  const quoteTypes = isArchive ? [...query.quoteTypes, 'Archived'] : query.quoteTypes;
  const pairs = {
    searchTerm: encodeURIComponent(query.searchTerm),
    skillIds: query.skills.join(),
    locationIds: query.locationFilters.locations.map(({Id}) => Id).join(),
    QuoteType: quoteTypes.join(),
    agreementType: query.paymentTerms.join(),
    ...query.statsFilters,
    freelancerType: query.hiringStates.join(),
  };
  return [
    ...Object.entries(pairs).flatMap(([key, value]) => (value ? `${key}=${value}` : [])),
    ...query.moreFilters,
    ...(sortIndex ? [`sortType=${quoteSorts[sortIndex].Value}`] : []),
  ].join('&');
}

export const isFiltered = (query: QuoteListQuery) => toQueryString(query) !== '';
