export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** Funds were set aside for a job: the employer's list and an open work room reload. */
    AddFundsVaultra: undefined;
    /** A filter of the work-room list; 2 shows the jobs with Vaultra funds, in both editions. */
    FilterWorkRoomList: number;
    /** A thread has loaded its messages, so they count as read. */
    MarkConversationRead: {JobId: number; SenderId: number};
    /** An invoice was sent: an open work room reloads. */
    ReloadWorkRoom: undefined;
    /** The user has left this job's work room, so its counts of new activity are out of date. */
    ResetWorkRoomActivity: {JobId: number};
    /** Offers an upload's failure to the sheet that covers the composer. */
    ShowAttachmentError: string;
  }

  interface AppEventResults {
    ShowAttachmentError: boolean;
  }
}
