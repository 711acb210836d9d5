/** The signed-in account as the marketplace shows it. In the employer edition this is the record of the company. */
export interface User {
  /** The freelancer's id at the marketplace. */
  RuvoID?: number;
  CompanyID?: number;
  ScreenName?: string;
  /** Address of the person's picture. */
  ScreenIcon?: string;
  /** Truthy when the identity is verified. */
  IDVStatus?: number | boolean;
  IsAccountLocked?: boolean;
  /** Payments are locked until a payment method is verified. */
  IsVerifyPayment?: boolean;
  /** The country's name. */
  Country?: string;
}

interface KeyValue {
  Key: number;
  Value: string;
}

/** Contact facts of the signed-in person. */
export interface UserDetail {
  Name?: string;
  FirstName?: string;
  LastName?: string;
  CompanyName?: string;
  Email?: string;
  IsEmailVerified?: boolean;
  /** The number on file, verified or not. */
  PhoneNumber?: string;
  /** The verified number, "" when there is none. */
  Phone?: string;
  Skype?: string;
  Street?: string;
  City?: {Value: string};
  State?: KeyValue;
  Country?: KeyValue;
  Postalcode?: string;
  Timezone?: KeyValue;
  IsTaxService1099Enable?: boolean;
  ProfilePictureURL?: string;
  ScreenName?: string;
  IsProfilePhotoUploaded?: boolean;
  IsContactInformationUpdated?: boolean;

  // The app's own marks; the server neither sends nor gets them.
  idvRejected?: boolean;
  idvPendingReview?: boolean;
  /** The person came in through a code sent by e-mail and must choose new security questions. */
  IsFromIncorrectSecurityAnswers?: boolean;
}

/** How the account proves itself after the password. */
export interface AccountSecurityDetails {
  /** 0 nothing yet, 1 a security question, 2 an authenticator app. */
  SecurityType?: number;
  IsUserHasVerifiedPhoneNumber?: boolean;
  IsSkipAttemptsLeft?: boolean;
  SecurityQuestionDetails?: {Question: string; SequenceOrder: number};
  PhoneDetails?: {MaskedPhoneNumber: string; IsSMSBlocked: boolean; CountryAbbreviation: string};
}

export interface DashboardAlert {
  Key: number;
  [field: string]: unknown;
}

export interface TimezoneItem {
  TimezoneID: number;
  DisplayName: string;
}
