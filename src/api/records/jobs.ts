import type {Nullable} from './answers';
import type {Attachment} from './files';
import type {QuoteStatus} from './quotes';

// Dates are milliseconds since 1970 unless a field says otherwise.

export enum BudgetType {
  NotSure,
  FixedPrice,
  Hourly,
}

export enum LocationType {
  Anywhere,
  ByLocation,
  ByTimezone,
}

/** Why a job was not approved: its `JobRejectionID`. */
export enum JobRejection {
  CommissionOnly = 1,
  UnpaidWork = 2,
  DirectHire = 4,
  Homework = 8,
  Advertisement = 10,
  TooLittleInformation = 14,
  UnsupportedKindOfJob = 16,
  PostedByFreelancer = 19,
  ViolatesTerms = 20,
  CompensationOutsideTerms = 21,
  IdentityNotVerified = 22,
  UnclearScope = 23,
  NotInEnglish = 24,
}

/** A job in the employer's own list. */
export interface JobRow {
  ProjectID: number;
  Title: string;
  /** 0 standard, 1 featured, 2 advantage. */
  JobType: 0 | 1 | 2;
  TotalQuotes: number;
  /** 1 if any quote is unread; not a count. */
  NewQuotes: number;
  DatePosted: number | string;
  /** Only its UTC day counts. */
  DateExpiry: number;
  IsOpen: boolean;
  IsJobRejected: boolean;
  JobRejectionID: number;
  /** "Under Review", "Not Approved" or another text. */
  Status: string;
  /** Older than 90 days; its quotes are gone. */
  IsSystemArchived: boolean;
}

export interface JobBudget {
  BudgetType?: BudgetType;
  /** The range of a fixed price. */
  BudgetAmountShortDescription?: string | null;
  /** Dollars per hour; 0 is no limit. */
  MinRate?: number;
  MaxRate?: number;
  HoursPerWeek?: number;
  projectDuration?: string | null;
}

/** How a job was posted. */
export enum ProjectAction {
  PostNewProject,
  ProjectToInvite,
  PostProjectToRehire,
  PostNewFeaturedProject,
  PostNewAdvantageProject,
  PostUsingBillingCode,
  ProjectInvitedByFreelancer,
}

export interface JobDetailsRecord {
  JobId: number;
  JobTitle: string;
  JobDescriptionHtml: string | null;
  JobCategory: string;
  ProjectSubCategory?: string | null;
  /** Some rows have `Key` instead of `Name`. */
  Skills: {Name?: string; Key?: string}[] | null;
  Attachments: Attachment[] | null;
  /** 0 standard, 1 featured, 2 advantage. */
  JobType: 0 | 1 | 2;
  DatePosted: number | string;
  /** Only its UTC day counts. */
  DateExpires: number;
  /** The short link to share. */
  JobTinyUrl: string;
  /** A condition of payment, shown beside the budget. */
  W9RequiredText?: string | null;
  CompanyId: number;
  EmployerScreenName: string;
  NumQuotes: number;
  SimilarProjects?: {ProjectID: number; ProjectName: string; DatePosted: number | string; Budget: JobBudget}[] | null;
  Budget: JobBudget | null;

  BiddingType: 'PublicOpenToAll' | 'OnlyRuvoFreelancers' | 'PrivateInvitationOnly';
  /** See `LocationType`; an unknown value counts as by time zone. */
  LocationOption: number;
  Locations: {Key: string}[] | null;
  TimeZones: string[] | null;

  IsOpen: boolean;
  IsApproved: boolean;
  IsJobRejected: boolean;
  JobRejectionID: number;
  JobRejectionReason: string;
  JobRejectionDetail: string;
  IsArchived: boolean;
  IsSystemArchived: boolean;
  IsProjectUnderDispute: boolean;
  IsJobPostedUsingBillingCode: boolean;
  /** The id to send when archiving the job. */
  FollowedID: number;
  ProjectAction: ProjectAction;
  NewQuotes: number;
  NewQuestions: number;
  CanSendProjectMessage: boolean;

  // The signed-in freelancer's relation to the job.
  /** 8 an invitation that can be declined, 7 hire declined, 1 hides "Report Job", 3 hides "Share Job". */
  JobStatus: number;
  IsFreelancerInvited: boolean;
  /** Set while an invitation is open, empty once it is declined. */
  InvitationDeclinedKey: string | null;
  /** Empty while there is no quote. */
  AppliedDate: number | string;
  /** Milliseconds as a string, or empty. */
  HiredDate: string | null;
  /** The hire is accepted. */
  IsHired: boolean;
  QuoteId: number;
  QuoteStatus: number;
  IsQuoteArchived: boolean;
  IsMessagingAvailable: boolean;
  /** Below 1 only those who are invited can quote. */
  FreelancerAvailableBids: number;
  IsProjectOnWatchList: boolean;
  HasFreelancerReportedJob: boolean;
  TopMatch: boolean;
  JobMatch: boolean;
}

/** A quote as the employer sees it in the list of a job. */
export interface ReceivedQuote {
  QuoteId: number;
  RuvoId: number;
  ScreenName: string;
  Thumbnail: string | null;
  City: string | null;
  Country: string | null;
  /** "Basic" or another name. */
  MembershipType: string;
  EarningsLastYear: number;
  /** Percent. */
  FeedbackLastYear: number;
  EarningsAllTime: number;
  NoOfPaidInvoices: number;
  NoOfEmployerWorkedFor: number;
  HighestEarningFromEmployer: number;
  IDVStatus: boolean;
  IsWhatsAppConnectAllowed: boolean;
  PhoneNumber: string | null;
  Email: string | null;
  WebsiteURL: string | null;
  ProfileVideoURL: string | null;
  MatchedSkills: string[] | null;
  /** The skills that did not match. */
  Skills: string[] | null;
  /** "CustomContract" is task based. */
  ProposalType: 'FixedCost' | 'Hourly' | 'PlaceHolder' | 'CustomContract' | 'RecurringPayment';
  QuoteAmount: number;
  QuoteRate: number;
  VaultraMinimumAmount: number;
  QuoteStatus: QuoteStatus;
  HiredDate: number;
  SelectedDate: number;
  AwardCanceledDate: number;
  AwardDeclinedDate: number;
  IsNew: boolean;
  IsPremium: boolean;
  /** Shortlisted. */
  IsCompanyFavorite: boolean;
  IsArchived: boolean;
}

export interface QuoteFilterOptions {
  TopSkills: {Key: string; Value: number | string}[];
  TopLocations: {Id: number; Key: string; Count: number}[];
}

export type ReceivedQuotes = Nullable<{Results: ReceivedQuote[]; PageData: Nullable<QuoteFilterOptions>}>;

/** What a freelancer says about themselves, shown beside their quote. */
export type AboutContent = Nullable<{Screenname: string; Tagline: string; BioOrHistory: string; WorkTerms: string}>;

/** "Ongoing" or "M/D/YYYY …". */
type BillingDate = string | null;

/** What a quote offers and asks for. */
export interface QuoteTerms {
  AgreementType: 'fixed_price' | 'hrly' | 'task_based' | 'recurring_price' | 'placeholder_bid';
  /** "fairSplit": each side pays 2.5 %. "empAll": the employer pays 5 %. */
  SelectedFeeStructure: 'fairSplit' | 'empAll';
  VaultraRequired: boolean;
  /** Per week, for hourly and task-based quotes. */
  MinimumVaultraBalanceAmount: number;
  /** The minimum Vaultra balance of a fixed-price quote. */
  VaultraMinimumAmount: number;
  /** Days. */
  AutopayDuration: number;
  Milestones: {MilestoneName: string; Amount: number; DueDate: BillingDate; BillingEndDate: BillingDate}[] | null;
  TeamMembers:
    | {
        TeamMemberName: string;
        HoursPerWeek: number | null;
        RatePerHour: number;
        DueDate: BillingDate;
        BillingEndDate: BillingDate;
      }[]
    | null;
  RecurringPayments:
    | {
        Description: string;
        Frequency: 'Weekly' | 'BiWeekly' | 'Monthly' | 'Quarterly';
        Amount: number;
        DueDate: BillingDate;
        BillingEndDate: BillingDate;
      }[]
    | null;
  QuoteSentDate: number;
  /** HTML. */
  ScopeOfWork: string | null;
  WorkCollections: {PortfolioID: number; PortfolioName: string; PortfolioCoverImage: string}[] | null;
  Attachments: Pick<Attachment, 'FileURL' | 'FileName'>[] | null;
  PrivateTransactions: boolean;

  // Only for the freelancer who sent it.
  IsPremium?: boolean;
  IsFeatured?: boolean;
  IsPriorityQuote?: boolean;
  ProjectPostedDate?: number;
  NumQuotes?: number;
}

/** A job as the wizard sends it. */
export interface JobPostRecord {
  AllowIndexing: boolean;
  AttachmentGroupID: number;
  CategoryID: number;
  /** Absent in the category "Other". */
  SubCategoryID?: number;
  /** "Y/M/D" without leading zeros. */
  CloseDate: string;
  Title: string;
  Description: string;
  DescriptionHtml: string;
  /** The upload group of the images in the description. */
  DescriptionGroupID: number;
  IsUnsignedUser: false;
  JobType: 0 | 1 | 2;
  /** 0 everyone, 1 the marketplace's freelancers, 2 invited ones. */
  PrivacySetting: 0 | 1 | 2;
  ProjectBudget: {
    BudgetID: number;
    BudgetType: number;
    DurationID: number;
    HourPerWeekID: number;
    /** Digits, or empty. */
    MaxRate: string;
    MinRate: string;
  };
  ProjectLocation: number[];
  /** Key -1 for a custom skill. */
  Skills: {key: number; value: string}[];
  TimeZones: number[];
  /** 1 iOS, 2 Android, null when an existing job is changed. */
  JobPostingSource: 1 | 2 | null;
}

export interface NewJobPost extends JobPostRecord {
  IsExistingUser: true;
  PPCID: 0;
  /** The one freelancer whom the job invites. */
  FreelancerIds?: string;
}

export interface ChangedJobPost extends JobPostRecord {
  ProjectID: number;
  /** `FileID` and name. */
  RemovedAttachments: {Key: number; Value: string}[];
}

/** A posted job as the wizard loads it for an edit or a repost. */
export interface EditableJobRecord {
  JobType: 0 | 1 | 2;
  JobTitle: string | null;
  JobDescription: string | null;
  JobDescriptionHtml: string | null;
  Attachments: Attachment[] | null;
  CategoryID: number;
  SubCategoryID: number | null;
  Budget: {
    BudgetType: number | string;
    /** The server's spelling. An id from the look-up list, like the next two. */
    BudegtID: number;
    projectDuration: number;
    HoursPerWeek: number;
    MinRate: number | null;
    MaxRate: number | null;
  } | null;
  /** As in `JobPostRecord`, but other values occur. */
  PrivacySetting: number;
  JobLocations: {ID: number; Name: string}[] | null;
  TimeZones: {ID: number}[] | null;
  DateExpires: number | string;
  /** Every typed skill can have the `ID` -1. */
  JobSkills: {ID: number; Name: string | null}[] | null;
}

/** A job that a freelancer can be invited to, or hired for. */
export interface OpenJob {
  Title: string;
  ProjectID: number;
  Approved: boolean;
}

export interface TimezoneItem {
  TimezoneID: number;
  DisplayName: string;
}

/** Where an employer asks for a freelancer's WhatsApp contact. */
export enum ConnectFrom {
  Quote,
  Profile,
}

export interface WhatsAppStatus {
  IsWhatsAppVerified: boolean;
  IsWhatsAppConnectAllowed: boolean;
}
