import type {QuoteInfo as SentQuoteInfo} from '@/findwork/shared/quoteInfo';
import type {JobInfo} from '@/hiring/shared/jobInfo';
import type {QuoteInfo} from '@/hiring/shared/quoteInfo';
import type {CreateInvoiceParams} from '@/invoices/wizard/invoiceDraft';
import type {WireTransferParams} from '@/payments/checkout/sendPayment';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import type {VerifyIdentityOption} from '@/signin/shared/VerifyIdentity';
import type {CommonPages, SignedInPages} from '@/foundation/platform/navigation';
import type {ProfileOverviewParams} from '@/talent/editProfileOverview/overviewDraft';
import type {ConversationType} from '@/api/records/messages';
import type {ForgottenAccount, NewAccount, SocialProfile, PhoneCodeRequest} from '@/api/records/signIn';
import type {LoginPayload} from '../store/workflows';

interface SignUp<Known extends keyof NewAccount> {
  /** No more codes are sent to this address. */
  IsExceededInSignup: boolean;
  unRegisteredUserDetails: Pick<NewAccount, Known>;
}

/** A wizard declares its own routes in its area, with a `declare module` like the one below. */
interface SharedRoutes extends CommonPages {
  AuthComponent: undefined;
  ContactUs: undefined;
  Setup2FA: {IsEditAccount: boolean; RefreshOnUpdate?: boolean} | undefined;
  SetupSecurityQuestions:
    | {
        IsEditAccount: boolean;
        RefreshOnUpdate?: boolean;
        SwitchSecurityQuestions?: boolean;
        IsFromIncorrectSecurityAnswers?: boolean;
      }
    | undefined;
}

/** The signed-out stack. */
export interface SignedOutRoutes extends SharedRoutes {
  AccountSecurity: undefined;
  AnswerSecurityQues: LoginPayload;
  BackupCode: {type: number; isBackupCode?: boolean; isSMS?: boolean};
  ContactInfo: {screenName?: string} | undefined;
  CreatePassword: SignUp<'EmailAddress' | 'FullName'>;
  ForgotPassword: undefined;
  GetApp: undefined;
  GetOTPMode: {email: string; phoneDetails: ForgottenAccount};
  IncorrectCode: {descriptionText: string; isAccountLocked?: boolean};
  IncorrectSecurityAnswers: LoginPayload;
  IncorrectVerification: undefined;
  LinkByPassword: {socialData: SocialProfile};
  Login: undefined;
  LoginWithCred: undefined;
  OtpScreen: {email: string; verificationMode: number; verifyIdentityOptions: VerifyIdentityOption[]};
  PersonalInfo: undefined;
  PostTwoFactorAuth: undefined;
  Registration: undefined;
  ResetPassword: {email: string};
  TwoFactorAuth: undefined;
  VerifyByMail: undefined;
  VerifyEmail: SignUp<'EmailAddress' | 'FullName' | 'EmailConsent' | 'Password' | 'UserType'>;
  VerifyPhoneLogin: LoginPayload;
  /** `payload` is the request that sent the code, `params` what the person signed in with. */
  VerifyPhoneLoginOTP: {payload: PhoneCodeRequest; params: LoginPayload};
}

/** The screens pushed on top of the tabs. */
export interface SignedInRoutes extends SharedRoutes, SignedInPages {
  // Hiring
  EmpQuoteList: {jobInfo: JobInfo; NoOfQuotes?: number};
  QuoteDetails: {jobTitle?: string; jobInfo: JobInfo; quoteInfo: QuoteInfo; jobType?: number};
  ViewJobDetails: {
    ProjectID: number;
    jobInfo?: JobInfo;
    CompanyID?: number;
    editJob?: boolean;
    showRemoveLead?: boolean;
    CompanyDeleted?: boolean;
    ViewOnly?: boolean;
  };

  // Posting a job
  PostJob:
    | {
        editJob?: boolean;
        repost?: boolean;
        jobId?: number;
        jobType?: number;
        fromGetAQuote?: boolean;
        isRehire?: boolean;
        RuvoId?: number;
        fromFavorite?: boolean;
        freelancerScreenName?: string;
      }
    | undefined;
  PostJobSubmission: {isEditJob?: boolean; jobId?: number} | undefined;
  UnqualifiedEmployer: {RuvoId?: number} | undefined;

  // Finding work
  FLQuoteDetails: {quoteInfo: SentQuoteInfo; priorityQuoteFilterApplied?: boolean};
  SendQuote: {sendQuoteWebUrl: string; projectTitle: string; JobId: number};

  // Messages and work rooms
  MessageThread: {
    JobId: number;
    /** The other side: the freelancer's `RuvoID` for an employer, the employer's `CompanyID` for a freelancer. */
    SenderId: number;
    SenderName?: string;
    SenderImageUrl?: string;
    JobTitle: string;
    conversionType: ConversationType.Job;
    activeTabIndex?: number;
    /** Without it the menu offers no archiving. */
    isArchived?: boolean;
  };
  QnAMessages: {
    JobId: number;
    JobTitle: string;
    conversionType: ConversationType.QuestionBoard;
    isArchived?: boolean;
    QuestionBlockedReason?: string;
  };
  /** The capitalisation of `workRoomURl` is intended. */
  WorkRoom: {workRoomURl: string; projectTitle: string; JobId: number; nextUrl?: string};

  // Invoices
  /** Links bring the id as a text of digits. */
  InvoiceDetails: {invoiceId: number | string};

  // Creating an invoice
  CreateInvoice: CreateInvoiceParams | undefined;

  // Paying and funds
  AddFundsInCashAccount: {cashAccountId: string | number};
  AddFundsInVaultra: {encryptedData: string};
  CashAccountHistory: undefined;
  CashAccountTxnDetails: {BatchID: number; ReasonType: number; IsExternalReceipt?: boolean};
  PayInvoices: {invoiceIds: number[]; partialAmount?: string} | {encryptedData: string};
  /** `BatchID` identifies the part that was paid from funds straight away. */
  WireTransferResultScreen: WireTransferParams & {ReasonType: number; BatchID?: number};

  // Payment methods
  AddBankAccount: {PayMethodID?: number; isReplace?: boolean} | undefined;
  AddCreditCard: {item?: PaymentMethod} | undefined;
  AddPaypalAccount: {PayMethodID?: number; isReplace?: boolean} | undefined;
  PayPalWebViewScreen: {url: string; returnUrl: string; title: string};
  PaymentMethodVerification: {item: PaymentMethod};
  PaymentMethodVerificationFailed: {item: PaymentMethod};
  ViewAllPayMethods: undefined;

  // The freelancer's profile
  About: undefined;
  AddEditService: {forService?: boolean; serviceID?: number} | undefined;
  EditProfileOverview: ProfileOverviewParams;
  ManageFeedback: undefined;

  // Identity verification
  /** `routeName` is the route to return to. */
  IDV: {routeName?: string} | undefined;

  // Account
  APIs: undefined;
  ContactInformation: undefined;
  DeleteAccountReasons: undefined;
  DeviceLogs: undefined;
  EditAccountSecurity: undefined;
  EmailPreferences: undefined;
  EmpScreenIdentity: undefined;
  ManageAccount: undefined;
  ManageTeam: undefined;
  Membership: undefined;
  PostDeletion: undefined;
  ReportIssue: undefined;
  SocialNetworks: undefined;
  UsernamePassword: undefined;

  // Sign-in and security
  VerifyPhone: {title?: string} | undefined;
  /** `payload` is the request that sent the code, `numberScreen` the key of the screen that asked for the number. */
  VerifyPhoneOTP: {payload: PhoneCodeRequest; title?: string; numberScreen?: string};

  // Shell
  EnableNotification: {askAgain?: boolean} | undefined;
  Feed: undefined;
}

export interface TabRoutes {
  // Employer edition
  'Find Talent': {isFavorite?: boolean} | undefined;
  Hire: undefined;
  Manage: {jobType?: number} | undefined;
  // Freelancer edition
  FindWork: {tabIndex?: number} | undefined;
  Jobs: {jobType?: number} | undefined;
  Quotes: undefined;
  // Both
  Messages: undefined;
  Payment: undefined;
}

declare module '@/foundation/platform/navigation' {
  interface Routes extends SignedOutRoutes, SignedInRoutes, TabRoutes {}
}
