import type {Submitter} from '@/api/records/quotes';
import type {SortChoice} from '@/widgets/filters/SortFloatingButton';

/** The quote lists, in the order of their tabs. */
export enum QuoteTab {
  UnderNegotiation,
  All,
}

export enum StatusFilter {
  AwaitingAcceptance = 1,
  Accepted = 2,
  Priority = 9,
  Archived = 10,
}

/** Choices are stored by code, not by index: their positions differ between tabs and between responses. */
export interface QuoteListFilters {
  QuoteStatus?: StatusFilter;
  EmployerSpent?: number;
  AgreementTerms: number[];
  SubmittedBys: Submitter[];
  searchText: string;
  sort?: number;
}

export const getDefaultFilter = (): QuoteListFilters => ({AgreementTerms: [], SubmittedBys: [], searchText: ''});

export const hasFilters = ({QuoteStatus, EmployerSpent, AgreementTerms, SubmittedBys}: QuoteListFilters) =>
  !!(QuoteStatus || EmployerSpent || AgreementTerms.length || SubmittedBys.length);

const byQuoteDate = [
  {Key: 'Quote Date (Newest First)', Value: 2},
  {Key: 'Quote Date (Oldest First)', Value: 3},
];
const sortChoices: Record<QuoteTab, SortChoice<number>[]> = {
  [QuoteTab.UnderNegotiation]: [
    {Key: 'Response Date (Newest First)'},
    {Key: 'Response Date (Oldest First)', Value: 1},
    ...byQuoteDate,
  ],
  [QuoteTab.All]: byQuoteDate,
};

/** The tab's sort choices and the chosen one: the first, if the tab does not offer `sort`. */
export function getSorting(tab: QuoteTab, sort?: number) {
  const choices = sortChoices[tab];
  const found = choices.findIndex(({Value}) => Value === sort);
  const index = Math.max(0, found);
  return {choices, index, sortType: choices[index].Value};
}

const tabCodes = {[QuoteTab.UnderNegotiation]: 'negotiation', [QuoteTab.All]: 'all'};

const toQuery = (parameters: Record<string, string | number | false | undefined>) =>
  Object.entries(parameters)
    .flatMap(([name, value]) => (value ? `${name}=${value}` : []))
    .join('&');

/** Without a tab the server chooses the list. */
export const getListQuery = (tab: QuoteTab | undefined, filters: QuoteListFilters, page: number) =>
  toQuery({
    pagenumber: page > 1 && page,
    agreementTypes: filters.AgreementTerms.join(),
    employerSpends: filters.EmployerSpent,
    QuoteStatus: filters.QuoteStatus,
    submittedBys: filters.SubmittedBys.map(({Value}) => encodeURIComponent(Value)).join(),
    sortType: tab !== undefined && getSorting(tab, filters.sort).sortType,
    searchTerm: encodeURIComponent(filters.searchText),
    quotesFilter: tab !== undefined && tabCodes[tab],
  });

/** Finds the quote for one job. The status stays in: archived quotes are only found with it. */
export const getJobQuery = (tab: QuoteTab, {QuoteStatus}: QuoteListFilters, jobId: number | string) =>
  toQuery({QuoteStatus, searchTerm: encodeURIComponent(jobId), quotesFilter: tabCodes[tab]});
