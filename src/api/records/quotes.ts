export enum QuoteStatus {
  JobClosed = 1,
  JobDeleted = 2,
  Accepted = 3,
  /** No step towards hiring yet. */
  Sent = 4,
  /** The employer has hired, the freelancer has not answered yet. */
  AwaitingAcceptance = 5,
  Declined = 7,
  HireCancelled = 15,
  /** The freelancer declined the hire. */
  HireDeclined = 17,
  /** Unlike `JobClosed`, it allows neither editing nor messages. */
  JobEnded = 20,
  AutoAccepted = 21,
  EmployerGone = 22,
}

/** Any other type is premium. */
export enum ProposalType {
  Ordinary = 1,
}

/** A quote that the signed-in freelancer sent. Dates are empty until their event has happened. */
export interface SentQuote {
  QuoteId: number;
  ProjectID: number;
  CompanyID: number;
  ProjectTitle: string;
  ProjectPostedDate: number;
  TotalQuotesForProject: number;
  IsFeatured: boolean;
  EmployerScreenName: string;
  City: string | null;
  Province: string | null;
  Country: string | null;
  /** See `QuoteStatus`. */
  QuoteStatus: number;
  QuoteSentDate: number;
  DateAccepted: number | string;
  QuoteDeclinedDate: number | string;
  BidAmount: number;
  /** 1 fixed price, 2 hourly, 3 placeholder, 4 recurring, 5 task based. */
  BidType: number;
  /** The `RecurringFrequency` of a recurring bid. */
  Frequency: number;
  /** See `ProposalType`. */
  ProposalType: number;
  IsPriority: boolean;
  IsArchived: boolean;
  /** Screen name of the team member who sent it. */
  SubmittedBy: string;
  /** HTML. */
  ScopeOfWork: string | null;
  IsMessagingAvailable: boolean;
  NotesCount: number;
}

/** A member of the freelancer's team who has sent quotes. `Key` is the name, `Value` the code to filter by. */
export interface Submitter {
  Key: string;
  Value: number | string;
}

export interface SentQuotes {
  /** 20 on a full page. */
  Results: SentQuote[] | null;
  PageData?: {
    /** The position of this page's last quote in the whole list. */
    LastResult: number;
    TotalResults: number;
    SubmittedBys?: Submitter[] | null;
  } | null;
  /** Which of the two lists the server returned. */
  Query?: {QuotesFilterType: 'negotiation' | 'all'} | null;
}

export interface QuoteNote {
  DatePosted: number;
  ThumbnailUrl: string | null;
  /** The server's spelling. */
  ScreeName: string;
  Note: string;
}

/** Somebody who quoted on a job or was invited to it. */
export interface Applicant {
  ScreenIcon: string;
  ScreenName: string;
  /** Above 0: a paying member. */
  MemberType: number;
  CityName: string;
  ProvinceName: string;
  CountryName: string;
  /** The date of the quote or invitation. */
  DatePosted: number;
  /** Earnings of the last year. */
  Earnings: number;
  EarningsAllTime: number;
  IDVStatus: boolean | number;
  /** Percent. */
  FeedbackScore1Year: number;
  IsPremium: boolean;
  Invited: boolean;
  /** Hired for this job. */
  IsAwarded: boolean;
  InvitedNotApplied: boolean;
}
