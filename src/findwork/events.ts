export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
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
