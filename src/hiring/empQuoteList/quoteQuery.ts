import type {SearchFilters} from '@/widgets/filters/searchFilters';

/** What the employer looks for among the quotes of a job. The values are codes that the server knows. */
export interface QuoteListQuery extends Pick<SearchFilters, 'locationFilters' | 'statsFilters' | 'moreFilters'> {
  searchTerm: string;
  skills: (number | string)[];
  quoteTypes: string[];
  paymentTerms: string[];
  hiringStates: string[];
}

export const anyQuote: QuoteListQuery = {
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

/** The query of the address. Only the search text needs to be encoded: the server wants its codes as they are. */
export function queryText(query: QuoteListQuery, isArchive = false, sortIndex = 0) {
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

/** Whether the search text or a filter leaves quotes out. */
export const isNarrowed = (query: QuoteListQuery) => queryText(query) !== '';
