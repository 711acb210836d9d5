// Dates are milliseconds since 1970 unless a field says otherwise.

export interface EmployerFeedback {
  ID: number;
  BillID: number;
  ProjectTitle: string;
  FreelancerScreenName: string;
  ScreenIcon: string;
  Comments: string;
  InvoiceAmountReceived: number;
  FeedbackDate: number;
}

/** What a freelancer sees of an employer, and the employer's own account record. */
export interface EmployerDetails {
  CompanyID: number;
  ScreenName: string;
  DisplayName: string;
  ScreenIcon: string;
  City: string;
  State: string;
  Country: string;
  MemberSinceDate: number;
  /** Total spent, in dollars. */
  Payment: number;
  /** Percent. */
  AverageFeedback: number;
  /** The identity is verified. */
  IDVStatus: boolean;
  HasVerifiedPaymentMethod: boolean;
  JobsPosted: number;
  JobsPaid: number | null;
  InvoicesPaid: number | null;
  TotalInvoices: number;
  InvoicesOutstanding: number;
  /** Preformatted for display. */
  AveragePaytimeLag: string | number;
  /** The total; `Feedbacks` is one page. */
  TotPublishedFeedBacks: number;
  Feedbacks: EmployerFeedback[] | null;
  /** Either of these locks payments. */
  IsAccountLocked: boolean;
  IsVerifyPayment: boolean;
}

export interface FreelancerAccount {
  RuvoID: number;
  CompanyID: number;
  ScreenName: string;
  ScreenIcon: string;
  IDVStatus: boolean;
  /** A locked freelancer can't send quotes either. */
  IsAccountLocked: boolean;
  IsVerifyPayment: boolean;
  Country: string;
}

/** The signed-in account; each edition fills its own fields. */
export type User = Partial<EmployerDetails & FreelancerAccount>;

interface KeyAndName {
  Key: number;
  Value: string;
}

/** The user's contact record. */
export interface UserDetail {
  Name: string;
  FirstName: string;
  LastName: string;
  CompanyName: string;
  Email: string;
  IsEmailVerified: boolean;
  /** The number on file, verified or not. */
  PhoneNumber: string;
  /** The verified number; empty while there is none. */
  Phone: string;
  Skype: string;
  Street: string;
  City: {Value: string};
  State: KeyAndName;
  /** Key 1 is the United States. */
  Country: KeyAndName;
  Postalcode: string;
  /** The `TimezoneID` and `DisplayName` of the zone. */
  Timezone: KeyAndName;
  IsTaxService1099Enable: boolean;
  ProfilePictureURL: string | null;
  ScreenName: string | null;
  IsProfilePhotoUploaded: boolean;
  IsContactInformationUpdated: boolean;
  /** Set by the app, not the server: the drawer then leads to new security questions. */
  IsFromIncorrectSecurityAnswers?: boolean;
}

/** What `saveProfileInfo` can change. Some names differ from those of `UserDetail`. */
export type ProfileChanges = Partial<{
  FirstName: string;
  LastName: string;
  CompanyName: string;
  Skype: string;
  CountryID: number;
  Street: string;
  CityName: string;
  StateID: number;
  PostalCode: string;
  TimeZoneID: number | string;
  IsTaxService1099Enable: boolean;
  Screenname: string;
}>;

/** An uploaded image to be saved as the user's picture. */
export interface PictureRecord {
  UserID: string;
  ProfilePicturePage: '1';
  FilePath: string;
  FileName: string;
  Size: number;
  /** The crop rectangle as "x,y,height,width", or empty. */
  CustomCoordinates: string;
  LocalPath?: string;
  UploadedBy?: 1;
  /** The freelancer edition's spelling of `UploadedBy`. */
  UploadBy?: 1;
}

/** What a dashboard alert is about, or where its link leads. */
export enum AlertKey {
  ContactInformation = 0,
  SecondaryEmail = 1,
  Team = 2,
  Membership = 3,
  VerifyPhone = 4,
  VerifyIdentity = 5,
  CancellableVerifyIdentity = 6,
  Success = 8,
  Services = 9,
  NegativeBalance = 12,
}

/** Every alert that leads to identity verification. The app has no need to tell the last two apart. */
export const identityAlertKeys = [AlertKey.VerifyIdentity, AlertKey.CancellableVerifyIdentity, 7, 11];

export interface DashboardAlert {
  /** See `AlertKey`. */
  Key: number;
  Alert: string;
  /** The text of the alert's link, or empty. */
  Action: string;
}

export interface EmailPreferences {
  IsNewServiceContentEnabled: boolean;
  IsFeaturedContentEnabled: boolean;
  IsSubscribedToRuvoAnnouncements: boolean;
  IsSubscribedToMatchNotifications: boolean;
  PrimaryEmail: string;
  SecondaryEmail?: string | null;
  /** True: mail goes to both addresses. False: only to the secondary one. */
  IsOptedToCC: boolean;
}

/** The first three are read back under the names of `EmailPreferences`. */
export interface EmailPreferenceChanges {
  IsOptedToCC: boolean;
  EmailNewServiceContent: boolean;
  EmailFeaturedContent: boolean;
  IsSubscribedToNews: boolean;
  IsSubscribedToMatchNotifications: boolean;
}

export interface TwoFactorBackupCode {
  Code: string;
  /** True once it is used. */
  Status: boolean;
  /** "YYYY-MM-DDT…" */
  DateCreated: string;
}

export enum ApiAccessStatus {
  Received,
  Granted,
  Denied,
  None,
}

export interface ApiAccess {
  IsUserAccountLocked: boolean;
  CanAccessApiTab: boolean;
  Status: ApiAccessStatus;
  ReasonDenied: string | null;
  ClientKey: string | null;
  ClientSecret: string | null;
  DateRegistered: number | string | null;
}

/** What keeps an account from being deleted. Only freelancers get the codes with transactions. */
export enum DeletionBlocker {
  None,
  CashAndVaultra,
  Vaultra,
  Cash,
  Transactions,
  All,
  VaultraAndTransactions,
  CashAndTransactions,
}

export interface DeletionReason {
  Key: number;
  Value: string;
}

/** Feedback that the user received, as employer or freelancer. */
export interface ReceivedFeedback {
  ID: number;
  /** 1 pending (published automatically after 7 days), 2 published. */
  FeedbackStatusID: 1 | 2;
  IsHidden: boolean;
  IsJobInArbitration: boolean;
  FeedbackDate: number | string | null;
  Comments: string | null;
  /** The other party's picture. */
  ScreenIcon: string | null;
  FreelancerScreenName: string | null;
  FreelancerID: number;
  EmployerScreenName: string | null;
  CompanyID: number;
  ProjectID: number;
  ProjectTitle: string | null;
  InvoiceAmountReceived: number | null;
  InvoicePaidDate: number | string | null;
  BillID: number;
}

export interface FeedbackPage {
  /** Percent, of the last 12 months. */
  AvgFeedback12: number | null;
  FeedbackCountPositive: number | null;
  FeedbackCountNegative: number | null;
  /** The total for the requested filter. */
  TotalFeedbackCount: number;
  ListTemplate: ReceivedFeedback[] | null;
}

/** The providers' names when linking and unlinking. */
export type SocialNetworkName = 'Facebook' | 'LinkedIn' | 'GooglePlus' | 'Apple';

export interface LinkedProfile {
  /** 1 Facebook, 3 Google, 8 LinkedIn, 18 Apple. */
  ProviderType: 1 | 3 | 8 | 18;
  FirstName: string | null;
  LastName: string | null;
  Email: string | null;
}

/** The response to linking a profile names two fields differently. */
export interface NewlyLinkedProfile {
  SocialIDProvider: LinkedProfile['ProviderType'];
  PrimaryEmail: string | null;
  FirstName: string | null;
  LastName: string | null;
}

/** Any other status is a failed log-in. */
export enum LoginStatus {
  Attempted = 0,
  Successful = 2,
}

export interface DeviceLogin {
  DeviceLoginID: number;
  /** "Desktop" or "Mobile", or a text with "Android" or "IOS". */
  Device: string | null;
  OS: string | null;
  Browser: string | null;
  /** See `LoginStatus`. */
  Status: number;
  IP: string | null;
  /** Milliseconds, sometimes as a text of digits. */
  LoginTimestamp: number | string;
  IsCurrentDevice: boolean;
  CanLoggedOut: boolean;
  IsTFADevice: boolean;
  /** The server's spelling. */
  IsRemeberedDeveice: boolean;
}
