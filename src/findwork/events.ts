import type {QuoteInfo} from './shared/quoteInfo';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** A sent quote changed: the lists of quotes and of hired jobs reload. True: it was archived or unarchived. */
    fetchFLQuotes: boolean | undefined;
    /** The status of the freelancer's quote, as the job's details have just loaded it. */
    QuoteStatusLoaded: Pick<QuoteInfo, 'QuoteId' | 'QuoteStatus' | 'QuoteStatusDescription' | 'IsMessagingAvailable'>;
    /** A quote's priority flag has changed; in the second form, the list of priority quotes has to drop it. */
    updatePriorityQuote: {quoteId: number; isPriority: boolean} | {quoteId: number; priorityQuoteFilterApplied: true};
    /** The counts that a quote's details have loaded, for its row in the list. */
    updateQuoteItem: {quoteId: number} & Pick<QuoteInfo, 'NotesCount' | 'QuotesCount' | 'QuotesText'>;
    /** What changed about a job while its details were open. */
    updateJobItem: {
      jobId: number;
      jobStatus?: number;
      quoteText?: string;
      totalApplied?: number;
      isAddedToWatchList?: boolean;
      removeFromLead?: true;
    };
  }
}
