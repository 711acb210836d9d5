import {useCallback, useEffect, useState} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import {isSameId} from '@/foundation/helpers/ids';
import {getUniqueListBy} from '@/foundation/helpers/text';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import type {Nullable} from '@/api/records/answers';
import type {QuoteFilterOptions} from '@/api/records/jobs';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {isQuoteFocused} from '../hireSheets/leaveQuote';
import type {JobInfo} from '../shared/jobInfo';
import {prepareQuote, type QuoteInfo} from '../shared/quoteInfo';
import {emptyQuery, isFiltered, toQueryString, type QuoteListQuery} from './quoteQuery';

function mergeFilterOptions(
  now: QuoteFilterOptions,
  {TopSkills, TopLocations}: Nullable<QuoteFilterOptions>,
  {skills}: QuoteListQuery,
): QuoteFilterOptions {
  // Keep selected skills among the options, or the next "Apply Filters" would drop them.
  const chosen = now.TopSkills.filter(({Value}) => skills.includes(Value));
  return {
    TopSkills: TopSkills?.length ? getUniqueListBy([...TopSkills, ...chosen], 'Value') : now.TopSkills,
    TopLocations: TopLocations?.length ? TopLocations : now.TopLocations,
  };
}

const showDetails = (jobInfo: JobInfo, quoteInfo: QuoteInfo) =>
  navigate('QuoteDetails', {jobTitle: jobInfo.Title, jobInfo, quoteInfo, jobType: jobInfo.JobType});

export function useEmpQuoteList(jobInfo: JobInfo) {
  const dispatch = useAppDispatch();
  const jobId = jobInfo.ProjectID!;
  const [isArchive, setIsArchive] = useState(false);
  const [query, setQuery] = useState(emptyQuery);
  const [sortIndex, setSortIndex] = useState(0);
  const [archivedCount, setArchivedCount] = useState(0);
  const [newQuotes, setNewQuotes] = useState(0);
  const [{TopSkills, TopLocations}, setFilterOptions] = useState<QuoteFilterOptions>({TopSkills: [], TopLocations: []});

  const fetchQuotes = async (queryString: string, cancelToken: CancelToken) =>
    unwrap(await JobsService.getEmpQuoteList(jobId, queryString, cancelToken));

  const {items, listProps, reload, restart, changeItems, findItem} = usePagedList<QuoteInfo>(
    async (_, cancelToken) => {
      const answer = await fetchQuotes(toQueryString(query, isArchive, sortIndex), cancelToken);
      if (hasFailed(answer)) return answer;
      const {Results, PageData} = answer.data;
      const quotes = mapRows(Results, prepareQuote);
      if (isArchive) setArchivedCount(quotes.length);
      if (PageData) setFilterOptions((now) => mergeFilterOptions(now, PageData, query));
      // The open details have their quote from this list, and would go on offering what is already done.
      const open = quotes.find((quote) => isQuoteFocused(quote.QuoteId));
      if (open) showDetails(jobInfo, open);
      return {items: quotes, total: quotes.length};
    },
    {keyOf: (quote) => quote.RuvoId, deps: [query, isArchive, sortIndex]},
  );

  const archive = useRequest((cancelToken) => fetchQuotes(toQueryString(emptyQuery, true), cancelToken), {
    silent: true,
    onLoaded: ({Results}) => setArchivedCount((now) => Results?.length || now),
  });

  useEffect(() => {
    dispatch({type: workflowActions.GET_WHATSAPP_VERIFICATION_STATUS});
    dispatch({type: workflowActions.GET_BANNED_COUNTRIES_LIST});
    FirebaseAnalytics.logTrackEvent('Hire-ViewQuotes');
  }, [dispatch]);

  useAppEvent('fetchQuoteList', 'QuoteList', (change) => {
    if (!change) {
      reload();
    } else if ('isOutdated' in change) {
      restart();
    } else if ('isReplace' in change) {
      changeItems((quotes) =>
        quotes.map((quote) => (isSameId(quote.QuoteId, change.quoteId) ? {...quote, ...change.replaceObj} : quote)),
      );
    } else {
      setArchivedCount((now) => Math.max(0, now + (change.isArchived ? 1 : -1)));
      changeItems((quotes) => quotes.filter(({QuoteId}) => !isSameId(QuoteId, change.quoteId)));
    }
  });

  /** Returning true suppresses the system notification. */
  useAppEvent('OnQuoteUpdates', 'QuoteList', ({JobId, NoOfQuotes}) => {
    if (!isSameId(JobId, jobId)) return undefined;
    setNewQuotes(Number(NoOfQuotes) || 0);
    reload();
    return true;
  });

  function openQuote({QuoteId}: QuoteInfo) {
    const quote = findItem((one) => one.QuoteId === QuoteId);
    if (!quote) return;
    if (quote.IsNew) {
      changeItems((quotes) => quotes.map((one) => (one.QuoteId === QuoteId ? {...one, IsNew: false} : one)));
      fireEvent('LoadHireJobs', undefined, {isReplace: true, jobId, replaceObj: {NewQuotes: 0}});
    }
    showDetails(jobInfo, quote);
  }

  const hasFilter = isFiltered(query);
  const hasQuotes = (jobInfo.TotalQuotes ?? 0) > 0 || TopLocations.length > 0;
  return {
    isArchive,
    query,
    hasFilter,
    sortIndex,
    archivedCount,
    newQuotes,
    topSkills: TopSkills,
    topLocations: TopLocations,
    quotes: items,
    listProps,
    reload,
    retry() {
      listProps.onRetry();
      if (archive.error) archive.reload();
    },
    openQuote,
    /** While loading, this is a guess from the job's quote count and the previous response. */
    canFilter: hasFilter || (listProps.isLoading ? !isArchive && hasQuotes : items.length > 0),
    sort: setSortIndex,
    clearNewQuotes: () => setNewQuotes(0),
    applyFilter: (change: Partial<QuoteListQuery>) => setQuery((now) => ({...now, ...change})),
    search: useCallback((text = '') => {
      const searchTerm = text.trim();
      setQuery((now) => (now.searchTerm === searchTerm ? now : {...now, searchTerm}));
    }, []),
    chooseTab(index: number) {
      if (isArchive === (index === 1)) return;
      setIsArchive(index === 1);
      setQuery(emptyQuery);
      setSortIndex(0);
      fireEvent('clearBackSearch', 'EmpQuoteList');
    },
  };
}
