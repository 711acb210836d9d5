/** A row of the employer's list. */
export interface EmpWorkRoomItem {
  ProjectId: number;
  ProjectTitle: string | null;
  FormattedVaultraBalance: string | null;
  /** The server's spelling. */
  Freealancers: {ActivityCount: number; ThumbnailSmallUrl: string | null}[] | null;
  WorkRoomTaskAlertsCount: number;
  WorkRoomFileAlertsCount: number;
}

export enum HireAcceptance {
  /** Without `DateAccepted` the hire waits for the freelancer's answer; with it, it was declined. */
  NotAccepted,
  Accepted,
}

export enum HiredJobStatus {
  Completed = 1,
}

/** A row of the freelancer's list, which also holds hires that wait for an answer. */
export interface FLWorkRoomItem {
  ProjectID: number;
  Title: string | null;
  /** The freelancer's quote on the job. */
  ResponseID: number;
  CompanyID: number;
  CompanyScreenName: string | null;
  /** The employer's picture. */
  JobThumbnail: string | null;
  VaultraBalance: number | null;
  /** Vaultra funds that the freelancer has asked for. */
  RequestAmount: number | null;
  CompanyCanceled?: boolean | null;
  ProAccepted?: HireAcceptance | null;
  DateAccepted?: number | string | null;
  Deleted?: boolean | null;
  /** See `HiredJobStatus`. */
  JobStatus?: number | null;
  Dispute?: boolean | null;
  IsCompanyDeleted?: boolean | null;
  /** See `hasEndedInArbitration`. */
  RefundStatus?: number | null;
  CompanyAlerts: number;
  PendingAgreementCount: number;
  /** New task activity. */
  WorkRoomAlertsCount: number;
  WorkRoomFileAlertsCount: number;
}

export interface EmpWorkRoomQuery {
  /** 0 active, 2 archived. */
  state: 0 | 2;
  /** A value of `JobsSortOptions`. */
  sortOrder: number;
  pageNumber: number;
  /** Also finds a job by its id. */
  searchText: string;
  onlyMyWorkrooms?: boolean;
  onlyWithVaultra?: boolean;
}

export enum FLJobType {
  All,
  Archived,
  WithFunds,
  ArchivedWithFunds,
  Completed,
}

export interface FLWorkRoomQuery {
  pageNumber: number;
  pageSize: number;
  /** 0 recent activity, 1 and 2 hired date (newest, oldest first), 3 and 4 title (A to Z, Z to A). */
  sortType: number;
  /** Also finds a job by its id. */
  searchTerm: string;
  jobType: FLJobType;
}
