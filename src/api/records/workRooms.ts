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
  /** 0 without `DateAccepted` waits for the freelancer's answer; 0 with it was declined. */
  ProAccepted?: 0 | 1 | null;
  DateAccepted?: number | string | null;
  Deleted?: boolean | null;
  /** 1: the work is completed. */
  JobStatus?: number | null;
  Dispute?: boolean | null;
  IsCompanyDeleted?: boolean | null;
  /** 7 and 8: the job ended in arbitration. */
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
