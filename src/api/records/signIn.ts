/** The providers' names as the sign-in endpoints spell them. */
export type SocialProvider = 'facebook' | 'GooglePlus' | 'Apple' | 'LinkedIn';

export enum SocialProfileType {
  NoAccount,
  /** An account with this address exists, and is to be linked by its password. */
  NotLinked,
  Linked,
}

export interface SocialProfile {
  SocialProfileType: SocialProfileType;
  Email?: string | null;
  FullName?: string | null;
  SocialLoginID?: string | null;
  PictureURL?: string | null;
  UserName?: string;
  /** A temporary password, to be sent with `encrypted`. */
  Value?: string;
  SocialLoginProfileId?: string | number;
  /** Added by the app. */
  provider?: SocialProvider;
}

/** The sign-up data collected across the screens, and finally the request's body. */
export interface NewAccount {
  EmailAddress: string;
  FullName: string;
  EmailConsent: boolean;
  Password: string;
  UserType: string;
  VerificationCode: string;
  returnURL: '';
  IsRegisteredWithProject: false;
  deviceInfo: string;
}

export interface PhoneDetails {
  /** "******1234" */
  MaskedPhoneNumber: string;
  IsSMSBlocked: boolean;
  /** "US" */
  CountryAbbreviation: string;
}

/** The second step of a log-in. */
export enum SecurityType {
  None,
  Questions,
  Authenticator,
}

/** Where the code for resetting a password was sent. */
export enum RecoveryOption {
  Email = 1,
  Phone = 2,
}

export interface AccountSecurityDetails {
  SecurityType: SecurityType;
  IsUserHasVerifiedPhoneNumber: boolean;
  /** The set-up of account security may be skipped once more. */
  IsSkipAttemptsLeft: boolean;
  /** The question to ask now. */
  SecurityQuestionDetails?: {Question: string; SequenceOrder: number} | null;
  PhoneDetails?: PhoneDetails | null;
}

/** The account found by the forgot-password look-up. */
export interface ForgottenAccount {
  UserType: 'Employer' | 'Freelancer';
  IsUserHasVerifiedPhone: boolean;
  MaskedPhoneNumber: string;
  IsSMSBlocked: boolean;
  /** The dial code: "+1". */
  CountryCode: string;
}

export interface SecurityQuestion {
  QuestionID: number;
  Question: string;
}

/** Group n has the choices for the n-th question. */
export interface SecurityQuestionGroups {
  SecurityQuestionsGroup1: SecurityQuestion[] | null;
  SecurityQuestionsGroup2: SecurityQuestion[] | null;
  SecurityQuestionsGroup3: SecurityQuestion[] | null;
}

export interface UserSecurityQuestion {
  SequenceOrder: number;
  /** For a custom question: 0 in responses, absent in requests. */
  QuestionID?: number;
  /** Sent empty for a listed question. */
  Question: string;
  Answer: string;
}

/** The body of the send-code request, also used for resends. */
export interface PhoneCodeRequest {
  /** Lower case. */
  countryAbbreviation: string;
  /** 2 by SMS, 4 by WhatsApp. */
  verificationMode: number;
  /** "+", dial code and number. */
  phone: string;
  /** 1 for the first code to this number, 2 for the next … */
  resend: number;
  /** The dial code without "+". */
  phoneCode: string;
  processType: number;
  whatsappConnectAllowed: boolean;
}
