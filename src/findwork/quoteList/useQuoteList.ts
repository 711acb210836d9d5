import {useRef, useState} from 'react';
import {useCancelOnClose} from '@/api/hooks/requests';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {canceled, hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {QuotesService} from '@/api/QuotesService';
import type {Submitter} from '@/api/records/quotes';
import {isSameId} from '@/foundation/helpers/ids';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {useSearchSubmit} from '@/widgets/filters/useSearchSubmit';
import {hasMorePages} from '../shared/lists';
import {prepareQuoteItem, type QuoteInfo} from '../shared/quoteInfo';
import {usePriorityToggle} from '../shared/usePriorityToggle';
import {
  getDefaultFilter,
  getJobQuery,
  getListQuery,
  getSorting,
  QuoteTab,
  StatusFilter,
  type QuoteListFilters,
} from './quoteQuery';

/** `isLeaving`: its flag was cleared in the list of priority quotes. It is hidden, and returns if the server refuses. */
type Row = QuoteInfo & {isLeaving?: boolean};

const fetchQuotes = async (query: string, cancelToken: CancelToken) =>
  unwrap(await QuotesService.getQuoteList(query, cancelToken));

export function useQuoteList() {
  const getUnmountSignal = useCancelOnClose();
  const [filters, setFilters] = useState(getDefaultFilter);
  const {tab, setTab, submitters, pages} = useQuotePages(filters);
  const {items, listProps, changeItems, removeItem, restart} = pages;
  const showsPriorityOnly = filters.QuoteStatus === StatusFilter.Priority;

  const patch = (quoteId: number, change: Partial<Row>) =>
    changeItems((rows) => rows.map((row) => (isSameId(row.QuoteId, quoteId) ? {...row, ...change} : row)));

  function remove(quoteId: number) {
    const row = pages.findItem(({QuoteId}) => isSameId(QuoteId, quoteId));
    if (row) removeItem(row);
  }

  const setPriority = usePriorityToggle({
    apply: (IsPriority, quoteId) => patch(quoteId, {IsPriority, isLeaving: showsPriorityOnly && !IsPriority}),
    onSuccess(_, quoteId) {
      // The user may have moved on to another list, where the quote belongs.
      if (pages.findItem(({QuoteId}) => QuoteId === quoteId)?.isLeaving) remove(quoteId);
    },
  });

  useAppEvent('fetchFLQuotes', 'Quotes', restart);
  useAppEvent('updateQuoteItem', 'Quotes', ({quoteId, ...change}) => patch(quoteId, change));
  useAppEvent('updatePriorityQuote', 'Quotes', (change) =>
    'isPriority' in change ? patch(change.quoteId, {IsPriority: change.isPriority}) : remove(change.quoteId),
  );
  useAppEvent('OnQuoteUpdate', 'Quotes', async ({JobId}) => {
    const answer = await fetchQuotes(getJobQuery(tab, filters, JobId), getUnmountSignal());
    if (hasFailed(answer)) return;
    // The id is searched as a text, so other jobs can match too.
    const quote = answer.data.Results?.find(({ProjectID}) => isSameId(ProjectID, JobId));
    if (quote) patch(quote.QuoteId, prepareQuoteItem(quote));
  });

  function applyFilter(change: Partial<QuoteListFilters>) {
    setTab(tab);
    setFilters((now) => ({...now, ...change}));
  }

  return {
    tab,
    filters,
    submitters,
    listProps: {...listProps, data: items.some(isLeaving) ? items.filter((row) => !isLeaving(row)) : items},
    applyFilter,
    search: useSearchSubmit((searchText) => searchText !== filters.searchText && applyFilter({searchText})),
    chooseTab(next: QuoteTab) {
      setTab(next);
      setFilters(getDefaultFilter());
      fireEvent('setSearchString', 'QuoteList', '');
    },
    toggleQuotePriority: ({QuoteId, IsPriority}: QuoteInfo) => setPriority(!IsPriority, QuoteId),
    openQuote: (quoteInfo: QuoteInfo) =>
      navigate('FLQuoteDetails', {quoteInfo, priorityQuoteFilterApplied: showsPriorityOnly}),
  };
}

const isLeaving = (row: Row) => row.isLeaving;

/** The pages of the list. The tab is not in `deps`: the server may switch it to match the rows it has just sent. */
function useQuotePages(filters: QuoteListFilters) {
  /** Undefined until the server or the user has chosen. */
  const [chosenTab, setTab] = useState<QuoteTab>();
  const tab = chosenTab ?? QuoteTab.UnderNegotiation;
  const [submitters, setSubmitters] = useState<Submitter[]>([]);
  const isFirstPageInOtherOrder = useRef(false);

  async function fetchPage(page: number, cancelToken: CancelToken) {
    const fetch = (number: number) => fetchQuotes(getListQuery(chosenTab, filters, number), cancelToken);
    // When the server has switched to "All Quotes", the later pages come in that tab's order. Quotes that belong on
    // page 1 in this order, but were not on the page 1 that we have, would never show.
    const [first, answer] = await Promise.all([page === 2 && isFirstPageInOtherOrder.current && fetch(1), fetch(page)]);
    if (cancelToken.aborted) return canceled();
    if (hasFailed(answer)) return answer;
    if (first && hasFailed(first)) return first;

    const {Results, PageData, Query} = answer.data;
    const answeredTab = Query?.QuotesFilterType === 'all' ? QuoteTab.All : tab;
    setTab(answeredTab);
    setSubmitters(PageData?.SubmittedBys ?? []);
    isFirstPageInOtherOrder.current =
      getSorting(answeredTab, filters.sort).sortType !== getSorting(tab, filters.sort).sortType;

    const missed = (first && first.data.Results) || [];
    return {
      items: mapRows([...missed, ...(Results ?? [])], prepareQuoteItem),
      hasMore: hasMorePages(Results ?? [], PageData),
    };
  }

  const pages = usePagedList<Row>(fetchPage, {keyOf: (quote) => quote.QuoteId, deps: [filters]});
  return {tab, setTab, submitters, pages};
}
