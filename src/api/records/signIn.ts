/** As the marketplace calls the networks when somebody signs in. */
export type SocialProvider = 'facebook' | 'GooglePlus' | 'Apple' | 'LinkedIn';

export interface SocialProfile {
  /** 0 no account yet, 1 an account with this address is to be linked by its password, 2 linked: sign in. */
  SocialProfileType: 0 | 1 | 2;
  Email?: string;
  FullName?: string;
  SocialLoginID?: string;
  PictureURL?: string;
  UserName?: string;
  /** Signs in, in place of a password, as an `encrypted` one. */
  Value?: string;
  SocialLoginProfileId?: string | number;
  /** Added by the app. */
  provider?: SocialProvider;
}

/** A sign-up on its way through the screens, and at last the body of the request. */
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

export interface AccountSecurityDetails {
  /** 0 none, 1 security questions, 2 authenticator. */
  SecurityType: 0 | 1 | 2;
  IsUserHasVerifiedPhoneNumber: boolean;
  /** The set-up of account security may be skipped once more. */
  IsSkipAttemptsLeft: boolean;
  /** The question to ask now. */
  SecurityQuestionDetails?: {Question: string; SequenceOrder: number};
  PhoneDetails?: PhoneDetails;
}

/** The account behind an address whose owner forgot the password. */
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

/** Group n offers the questions for place n. */
export interface SecurityQuestionGroups {
  SecurityQuestionsGroup1: SecurityQuestion[];
  SecurityQuestionsGroup2: SecurityQuestion[];
  SecurityQuestionsGroup3: SecurityQuestion[];
}

export interface UserSecurityQuestion {
  SequenceOrder: number;
  /** 0, and absent when sent, for a question in the user's own words. */
  QuestionID?: number;
  /** Sent empty for a listed question. */
  Question: string;
  Answer: string;
}
