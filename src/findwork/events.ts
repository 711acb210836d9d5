export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** A sent quote changed: the lists of quotes and of hired jobs reload. True: it was archived or unarchived. */
    fetchFLQuotes: boolean | undefined;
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
