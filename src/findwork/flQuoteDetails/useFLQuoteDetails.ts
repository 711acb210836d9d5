import {useEffect, useRef, useState} from 'react';
import {AccountService} from '@/api/AccountService';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap, unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {QuotesService} from '@/api/QuotesService';
import {QuoteStatus, type QuoteNote} from '@/api/records/quotes';
import {isSameId} from '@/foundation/helpers/ids';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import type {Routes} from '@/foundation/platform/navigation';
import {decorateEmployerSummary} from '@/hiring/employerSummary/employerSummary';
import {getDefaultFilter, getJobQuery, QuoteTab, StatusFilter} from '../quoteList/quoteQuery';
import {getQuoteStatusDescription} from '../quoteStatus';
import type {QuoteInfo} from '../shared/quoteInfo';
import {usePriorityToggle} from '../shared/usePriorityToggle';
import {withTerms} from './quoteRules';

type Params = Routes['FLQuoteDetails'];

/** The quote and what its three tabs show. All load on mount, so that switching tabs is instant. */
export function useFLQuoteDetails({quoteInfo, priorityQuoteFilterApplied}: Params) {
  const {QuoteId, CompanyID, ProjectID, IsArchived} = quoteInfo;
  const getUnmountSignal = useCancelOnClose();
  /** What the user changed here. It wins over terms that were requested earlier, and over the opener's status. */
  const [changes, setChanges] = useState<Partial<QuoteInfo>>({});
  const change = (more: Partial<QuoteInfo>) => setChanges((now) => ({...now, ...more}));

  const terms = useRequest((cancelToken) => JobsService.getQuoteInfo(QuoteId, cancelToken), {
    onLoaded(loaded) {
      const {QuotesCount, QuotesText} = withTerms(quoteInfo, loaded);
      fireEvent('updateQuoteItem', undefined, {quoteId: QuoteId, QuotesCount, QuotesText});
    },
  });
  useAppEvent('OnQuoteUpdate', 'FLQuoteDetails', terms.reload);

  const employer = useRequest(async (cancelToken) => {
    if (!CompanyID) return {Error: {ErrorMessage: 'This employer is not available.'}};
    const answer = await AccountService.getUserInfo(CompanyID, 1, 5, cancelToken);
    return hasFailed(answer) ? answer : {data: decorateEmployerSummary(answer.data)};
  });

  const notes = useNotes(QuoteId);
  const quote = {...(terms.data ? withTerms(quoteInfo, terms.data) : quoteInfo), ...changes};

  // After a hire its notification opens the job above this screen.
  useAppEvent('QuoteStatusLoaded', 'FLQuoteDetails', (loaded) => {
    if (!isSameId(loaded.QuoteId, QuoteId) || loaded.QuoteStatus === quote.QuoteStatus) return;
    const {QuoteStatus, QuoteStatusDescription, IsMessagingAvailable} = loaded;
    change({QuoteStatus, QuoteStatusDescription, IsMessagingAvailable});
  });

  const setPriority = usePriorityToggle({
    apply: (IsPriority) => change({IsPriority}),
    onSuccess: usePriorityReport(QuoteId, priorityQuoteFilterApplied),
  });

  return {
    quote,
    terms,
    employer,
    notes,
    notesCount: notes.data?.length ?? quoteInfo.NotesCount ?? 0,
    togglePriority: () => setPriority(!quote.IsPriority, QuoteId),
    markAccepted() {
      const accepted = {QuoteStatus: QuoteStatus.Accepted, DateAccepted: Date.now()};
      change({...accepted, QuoteStatusDescription: getQuoteStatusDescription(accepted)});
    },
    /** For an answer to a hire that may have arrived. The terms don't tell how the quote stands, its list does. */
    async reloadStatus() {
      const filters = {...getDefaultFilter(), QuoteStatus: IsArchived ? StatusFilter.Archived : undefined};
      const query = getJobQuery(QuoteTab.All, filters, ProjectID);
      const answer = unwrap(await QuotesService.getQuoteList(query, getUnmountSignal()));
      const found = !hasFailed(answer) && answer.data.Results?.find((one) => isSameId(one.QuoteId, QuoteId));
      if (!found) return;
      const loaded = {QuoteStatus: found.QuoteStatus, QuoteStatusDescription: getQuoteStatusDescription(found)};
      // A second try may have succeeded meanwhile.
      setChanges((now) => (now.QuoteStatus === changes.QuoteStatus ? {...now, ...loaded} : now));
    },
  };
}

function useNotes(quoteId: number) {
  const notes = useRequest(async (token) => unwrapList(await QuotesService.getNotesByQuoteId(quoteId, token)));
  const NotesCount = notes.data?.length;
  useEffect(() => {
    if (NotesCount !== undefined) fireEvent('updateQuoteItem', undefined, {quoteId, NotesCount});
  }, [quoteId, NotesCount]);

  return {
    ...notes,
    add: (note?: QuoteNote | null) => (note ? notes.changeData((all) => [...all, note]) : notes.reload()),
  };
}

/**
 * Tells the quote list of a changed flag. A list of priority quotes drops the row only when this screen has closed:
 * until then the user may set the flag again.
 */
function usePriorityReport(quoteId: number, priorityQuoteFilterApplied = false) {
  const state = useRef({isOpen: true, isRemoved: false});
  useEffect(() => {
    const screen = state.current;
    screen.isOpen = true;
    return () => {
      screen.isOpen = false;
      if (screen.isRemoved) dropRow(quoteId);
    };
  }, [quoteId]);

  return function report(isPriority: boolean) {
    if (!priorityQuoteFilterApplied) fireEvent('updatePriorityQuote', undefined, {quoteId, isPriority});
    else if (state.current.isOpen) state.current.isRemoved = !isPriority;
    else if (!isPriority) dropRow(quoteId);
  };
}

const dropRow = (quoteId: number) =>
  fireEvent('updatePriorityQuote', undefined, {quoteId, priorityQuoteFilterApplied: true});
