import type {JobInfo} from './shared/jobInfo';
import type {QuoteInfo} from './shared/quoteInfo';

type Id = number | string;

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /**
     * What changed about a received quote. Without a payload the list reloads; `isOutdated` drops its rows first, since
     * they may be wrong.
     */
    fetchQuoteList:
      | {forArchive: true; isArchived: boolean; quoteId?: Id}
      | {isReplace: true; quoteId?: Id; replaceObj: Partial<QuoteInfo>}
      | {isOutdated: true}
      | undefined;
    /** What changed about a posted job. Without a payload the list reloads. */
    LoadHireJobs:
      {forArchive: true; isArchive: boolean} | {isReplace: true; jobId: Id; replaceObj: Partial<JobInfo>} | undefined;
    /** The freelancer's quote for this job changed, so its details reload. */
    OnQuoteUpdate: {JobId: Id};
  }
}
