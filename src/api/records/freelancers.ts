import type {Nullable} from './answers';
import type {BudgetType} from './jobs';

export interface Tag {
  /** The name. */
  Key: string;
  /** The id. */
  Value: number;
}

/** A location to filter by. */
export interface Place {
  Id: number;
  /** "City, State, Country" */
  Key: string;
  /** Its segment in the search path. */
  Value: string;
  Count?: number;
}

/** A sub-category with its result count. The first row of a list is the whole category and has no `Value`. */
export interface CategoryCount {
  Id: number;
  Key: string;
  Value: string | null;
  Count: number;
}

/** A freelancer in the search results, with their best-matching service. */
export interface FreelancerSearchRow extends Nullable<{
  Thumbnail: string;
  City: string;
  Country: string;
  MembershipType: string;
  /** Earnings of the last 12 months, in dollars. */
  Revenue12: number;
  /** Positive feedback of the last 12 months, in percent. */
  AvgFeedback12: number;
  objMyRuvo: Nullable<{Tags: Tag[]}>;
  /** True when there is no service, and the fields below are empty. */
  IsDummyService: boolean;
  ServiceName: string;
  ServiceRate: number;
  ServiceMinBudget: number;
  ServiceDescriptionShort: string;
  Category: Nullable<{Key: string}>;
  SubCategory: Nullable<{Key: string}>;
  Skills: string[];
}> {
  RuvoId: number;
  ScreenName: string;
}

/** Every page but the last has 20 rows. */
export type FreelancerPage = Nullable<{
  Results: FreelancerSearchRow[];
  /** `CategoryCounts` come in the order of the category table; one of them can be `null`. */
  PageData: Nullable<{TopLocations: Place[]; CategoryCounts: (number | null)[]}>;
}>;

/** A job in the search. */
export interface JobHit {
  ProjectID: number;
  CompanyID: number;
  Title: string | null;
  DescriptionShort: string | null;
  Skills: string[] | null;
  JobType: 0 | 1 | 2;
  DatePosted: number;
  TotalApplied: number;
  CategoryName: string | null;
  SubCategory: {Key: string} | null;
  BudgetType: BudgetType;
  BudgetAmountShortDescription: string | null;
  Minrate: number | null;
  Maxrate: number | null;
  HoursPerWeek: number | null;
  Duration: string | null;
  IsFreelancerInvited: boolean;
  TopMatch: boolean;
  JobMatch: boolean;
  /** On the watch list. */
  IsFavorite: boolean;

  // The employer.
  DisplayName: string;
  EmployerCountryName: string | null;
  ThumbnailMedium: string | null;
  /** The employer's total spending, in dollars. */
  Payment: number;
  /** Percent. */
  Feedbackscore: number;
  IDVStatus: boolean | number;
  IsVerifiedPayMethod: boolean;
}

export interface JobHitPage {
  Results: JobHit[] | null;
  /** More pages follow while `LastResult`, the position of the last row, is below `TotalResults`. */
  PageData?: {
    TopLocations: Place[] | null;
    CategoryCounts: (number | null)[] | null;
    LastResult: number;
    TotalResults: number;
  } | null;
}

export interface FreelancerProfileDetails extends Nullable<{
  FreelancerScreenName: string;
  FreelancerLocation: string;
  /** A path on the site. */
  FreelancerSeoURL: string;
  /** "Basic", "Basic+" or the name of a paid one. */
  MembershipType: string;
  ProfileVideoURL: string;
  LinkedInLink: string;
  FacebookLink: string;
  WebsiteURL: string;
  /** The signed-in employer's tags on this freelancer. */
  Tags: Tag[];
  /** Empty unless the signed-in employer has hired this freelancer before. */
  LastHiredJobName: string;
}> {
  MembershipTypeId: number;
  YearlyEarning: number;
  /** Percent. */
  YearlyRating: number;
  OverAllEarning: number;
  IDVStatus: boolean;
  IsIDVNotRequired: boolean;
  IsWhatsAppConnectAllowed: boolean;

  // The signed-in employer's relation to the freelancer.
  IsFavorite: boolean;
  CanReport: boolean;
  LastHiredJobId: number;
}

export type ProfileTeamMember = Nullable<{ID: number; Name: string; Title: string; ImagePath: string}>;

export interface AboutAttachment {
  FileName: string | null;
  /** The download address. */
  FileAccessDetails: string;
}

export type AboutRecord = Nullable<{
  NumServices: number;
  Tagline: string;
  /** Line breaks are "<br />", also in `WorkTerms`. */
  BioOrAboutCompany: string;
  WorkTerms: string;
  IsCompany: boolean;
  OperatingSince: number | string;
  LstTeams: ProfileTeamMember[];
  LstAttachedFiles: AboutAttachment[];
  /** A link or markup. */
  EmbeddedVideo: string;
}>;

export interface PortfolioSummary {
  PortfolioId: number;
  PortfolioName: string;
  CoverImage?: string | null;
}

export interface PortfolioFile extends Nullable<{
  /** For the types "text" and "music" this holds the markup itself, not a URL. */
  FileURL: string;
  FileName: string;
  /** For example "pdf". */
  FileType: string;
}> {
  /** "excel" stands for any document. */
  type: 'image' | 'text' | 'music' | 'excel';
  DisplayIndex: number;
}

export type PortfolioRecord = Nullable<{
  Files: PortfolioFile[];
  /** Comma-separated. */
  Skills: string;
  Services: Nullable<{ServiceName: string}>[];
}>;

export interface FreelancerServiceItem extends Nullable<{
  ServiceName: string;
  ServiceRate: number;
  ServiceMinBudget: number;
  CoverImage: string;
  /** Comma-separated. */
  LstSkills: string;
}> {
  ServiceId: number;
}

export type FreelancerServiceDescription = Nullable<{
  ServiceName: string;
  ServiceDescription: string;
  ServiceDescriptionHtml: string;
  ServiceCategory: string;
  ServiceSubCategory: string;
  /** Comma-separated. */
  LstSkills: string;
  LstPortfolios: PortfolioSummary[];
}>;

export type ProfileFeedback = Nullable<{
  EmployerImage: string;
  EmployerScreenName: string;
  /** Preformatted for display. */
  FeedbackDate: string;
  FeedbackComments: string;
  JobTitle: string;
}>;

export type PerformanceRecord = Nullable<{
  /** Preformatted for display. */
  MemberSince: string;
  Earning12Month: number;
  EarningAllTime: number;
  NoOfEmployerWorkedFor: number;
  NoOfPaidInvoices: number;
  HighestEarningFromEmployer: number;
  IDVStatus: boolean;
  Reviews: {ImageUrl: string; EmployerName: string; DatePosted: number; ReviewComment: string; JobName: string}[];
}>;

export interface ProfileTestimonial {
  TestimonialId: number;
  ReviewerName: string | null;
  TestimonialMessage: string | null;
}

export interface ReportReason {
  ID: number;
  Name: string;
  /** Null hides the reason. */
  Details: string | null;
  MoreDetails?: string;
}
