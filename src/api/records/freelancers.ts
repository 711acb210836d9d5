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
export interface FreelancerRow {
  RuvoId: number;
  ScreenName: string;
  Thumbnail: string;
  City: string;
  Country: string;
  MembershipType: string;
  /** Earnings of the last 12 months, in dollars. */
  Revenue12: number;
  /** Positive feedback of the last 12 months, in percent. */
  AvgFeedback12: number;
  objMyRuvo?: {Tags: Tag[]};
  /** True when there is no service, and the fields below are empty. */
  IsDummyService: boolean;
  ServiceName: string;
  ServiceRate: number;
  ServiceMinBudget: number;
  ServiceDescriptionShort: string;
  Category?: {Key: string};
  SubCategory?: {Key: string};
  Skills: string[];
}

/** Every page but the last has 20 rows. */
export interface FreelancerPage {
  Results: FreelancerRow[];
  /** `CategoryCounts` come in the order of the category table. */
  PageData: {TopLocations: Place[]; CategoryCounts: number[]};
}

/** A job in the search. */
export interface JobHit {
  ProjectID: number;
  CompanyID: number;
  Title: string;
  DescriptionShort: string;
  Skills: string[];
  JobType: 0 | 1 | 2;
  DatePosted: number;
  TotalApplied: number;
  CategoryName: string;
  SubCategory: {Key: string};
  /** 0 not sure, 1 fixed price, 2 hourly. */
  BudgetType: 0 | 1 | 2;
  BudgetAmountShortDescription: string;
  Minrate: number;
  Maxrate: number;
  HoursPerWeek: number;
  Duration: string;
  IsFreelancerInvited: boolean;
  TopMatch: boolean;
  JobMatch: boolean;
  /** On the watch list. */
  IsFavorite: boolean;

  // The employer.
  DisplayName: string;
  EmployerCountryName: string;
  ThumbnailMedium: string;
  /** The employer's total spending, in dollars. */
  Payment: number;
  /** Percent. */
  Feedbackscore: number;
  IDVStatus: boolean;
  IsVerifiedPayMethod: boolean;
}

export interface JobHitPage {
  Results: JobHit[];
  /** More pages follow while `LastResult`, the position of the last row, is below `TotalResults`. */
  PageData: {TopLocations: Place[]; CategoryCounts: number[]; LastResult: number; TotalResults: number};
}

export interface FreelancerProfile {
  FreelancerScreenName: string;
  FreelancerLocation: string;
  /** A path on the site. */
  FreelancerSeoURL: string;
  /** "Basic", "Basic+" or the name of a paid one. */
  MembershipType: string;
  MembershipTypeId: number;
  YearlyEarning: number;
  /** Percent. */
  YearlyRating: number;
  OverAllEarning: number;
  IDVStatus: boolean;
  IsIDVNotRequired: boolean;
  IsWhatsAppConnectAllowed: boolean;
  ProfileVideoURL: string;
  LinkedInLink: string;
  FacebookLink: string;
  WebsiteURL: string;

  // The signed-in employer's relation to the freelancer.
  IsFavorite: boolean;
  Tags: Tag[];
  CanReport: boolean;
  LastHiredJobId: number;
  LastHiredJobName: string;
}

export interface ProfileOverview {
  NumServices: number;
  Tagline: string;
  BioOrAboutCompany: string;
  /** Its line breaks are "<br />". */
  WorkTerms: string;
  IsCompany: boolean;
  OperatingSince: number | string;
  LstTeams: {ID: number; Name: string; Title: string; ImagePath: string}[];
  LstAttachedFiles: {FileName: string; FileAccessDetails: string}[];
  /** A link or markup. */
  EmbeddedVideo: string;
}

export interface PortfolioCard {
  PortfolioId: number;
  PortfolioName: string;
  CoverImage: string;
}

export interface PortfolioDetails {
  Files: {
    type: 'image' | 'text' | 'music' | 'excel';
    /** For text and music the markup itself. */
    FileURL: string;
    FileName: string;
    /** "pdf" … */
    FileType: string;
    DisplayIndex: number;
  }[];
  /** Comma-separated. */
  Skills: string;
  Services: {ServiceName: string}[];
}

export interface ServiceCard {
  ServiceId: number;
  ServiceName: string;
  ServiceRate: number;
  ServiceMinBudget: number;
  CoverImage: string;
  /** Comma-separated. */
  LstSkills: string;
}

export interface ServiceDetails {
  ServiceName: string;
  ServiceDescription: string;
  ServiceDescriptionHtml: string;
  ServiceCategory: string;
  ServiceSubCategory: string;
  /** Comma-separated. */
  LstSkills: string;
  LstPortfolios: PortfolioCard[];
}

export interface ProfileFeedback {
  EmployerImage: string;
  EmployerScreenName: string;
  /** Preformatted for display. */
  FeedbackDate: string;
  FeedbackComments: string;
  JobTitle: string;
}

export interface FreelancerReviews {
  /** Preformatted for display. */
  MemberSince: string;
  Earning12Month: number;
  EarningAllTime: number;
  NoOfEmployerWorkedFor: number;
  NoOfPaidInvoices: number;
  HighestEarningFromEmployer: number;
  IDVStatus: boolean;
  Reviews: {ImageUrl: string; EmployerName: string; DatePosted: number; ReviewComment: string; JobName: string}[];
}

export interface Testimonial {
  TestimonialId: number;
  ReviewerName: string;
  TestimonialMessage: string;
}

export interface ReportReason {
  ID: number;
  Name: string;
  /** Null hides the reason. */
  Details: string | null;
  MoreDetails?: string;
}
