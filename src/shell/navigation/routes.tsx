import type {ComponentType, ReactNode} from 'react';
import {loadWhenNeeded} from '@/foundation/helpers/loadWhenNeeded';
import type {RouteName, ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {LoginScreen} from '@/signin/loginScreen/LoginScreen';
import {NotLoaded} from '../screens/NotLoaded';
import type {SignedInRoutes, SignedOutRoutes, TabRoutes} from './parameters';

// The route table. To add a screen, add a line under its area's heading, and declare its parameters in `parameters.ts`.

type Screen = ComponentType<any>;
/** Each route takes only a screen whose `ScreenProps` are its own. */
type ScreensOf<Routes> = {
  [Name in Exclude<keyof Routes & RouteName, 'Feed'>]: (props: ScreenProps<Name>) => ReactNode;
};

const screen = <File, Name extends keyof File>(load: () => Promise<File>, name: Name) =>
  loadWhenNeeded(async () => (await load())[name] as Screen, NotLoaded) as File[Name] & {prepare: () => void};

/** The challenge screens' template, which takes no route. Nothing navigates to it. */
const AuthComponent = screen(
  () => import('@/signin/shared/AuthComponent'),
  'AuthComponent',
) as Screen as () => ReactNode;

const signedOut: ScreensOf<SignedOutRoutes> = {
  AccountSecurity: screen(() => import('@/signin/accountSecurity/AccountSecurity'), 'AccountSecurity'),
  AnswerSecurityQues: screen(() => import('@/signin/answerSecurityQues/AnswerSecurityQues'), 'AnswerSecurityQues'),
  AuthComponent,
  BackupCode: screen(() => import('@/signin/backupCode/BackupCode'), 'BackupCode'),
  ContactInfo: screen(() => import('@/signin/contactInfo/ContactInfo'), 'ContactInfo'),
  ContactUs: screen(() => import('@/account/contactUs/ContactUs'), 'ContactUs'),
  CreatePassword: screen(() => import('@/signin/createPassword/CreatePassword'), 'CreatePassword'),
  ForgotPassword: screen(() => import('@/signin/forgotPassword/ForgotPassword'), 'ForgotPassword'),
  GetApp: screen(() => import('../screens/GetApp'), 'GetApp'),
  GetOTPMode: screen(() => import('@/signin/getOTPMode/GetOTPMode'), 'GetOTPMode'),
  IncorrectCode: screen(() => import('@/signin/incorrectCode/IncorrectCode'), 'IncorrectCode'),
  IncorrectSecurityAnswers: screen(
    () => import('@/signin/incorrectSecurityAnswers/IncorrectSecurityAnswers'),
    'IncorrectSecurityAnswers',
  ),
  IncorrectVerification: screen(
    () => import('@/signin/incorrectVerification/IncorrectVerification'),
    'IncorrectVerification',
  ),
  LinkByPassword: screen(() => import('@/signin/linkByPassword/LinkByPassword'), 'LinkByPassword'),
  // The first screen is in the main bundle.
  Login: LoginScreen,
  LoginWithCred: screen(() => import('@/signin/login/Login'), 'Login'),
  PersonalInfo: screen(() => import('@/signin/personalInfo/PersonalInfo'), 'PersonalInfo'),
  OtpScreen: screen(() => import('@/signin/otpScreen/OtpScreen'), 'OtpScreen'),
  PostTwoFactorAuth: screen(() => import('@/signin/postTwoFactorAuth/PostTwoFactorAuth'), 'PostTwoFactorAuth'),
  Registration: screen(() => import('@/signin/registerScreen/RegisterScreen'), 'RegisterScreen'),
  ResetPassword: screen(() => import('@/signin/resetPassword/ResetPassword'), 'ResetPassword'),
  Setup2FA: screen(() => import('@/signin/setup2FA/Setup2FA'), 'Setup2FA'),
  SetupSecurityQuestions: screen(
    () => import('@/signin/setupSecurityQuestions/SetupSecurityQuestions'),
    'SetupSecurityQuestions',
  ),
  TwoFactorAuth: screen(() => import('@/signin/twoFactorAuth/TwoFactorAuth'), 'TwoFactorAuth'),
  UnderMaintenance: screen(() => import('../screens/UnderMaintenance'), 'UnderMaintenance'),
  VerifyByMail: screen(() => import('@/signin/verifyByMail/VerifyByMail'), 'VerifyByMail'),
  VerifyEmail: screen(() => import('@/signin/verifyEmail/VerifyEmail'), 'VerifyEmail'),
  VerifyPhoneLogin: screen(() => import('@/signin/verifyPhoneLogin/VerifyPhoneLogin'), 'VerifyPhoneLogin'),
  VerifyPhoneLoginOTP: screen(() => import('@/signin/verifyPhoneLoginOTP/VerifyPhoneLoginOTP'), 'VerifyPhoneLoginOTP'),
  WebViewScreen: screen(() => import('@/foundation/media/WebViewScreen'), 'WebViewScreen'),
};

const signedIn: ScreensOf<SignedInRoutes> = {
  // Hiring
  EmpQuoteList: screen(() => import('@/hiring/empQuoteList/EmpQuoteList'), 'EmpQuoteList'),
  QuoteDetails: screen(() => import('@/hiring/quoteDetails/QuoteDetails'), 'QuoteDetails'),
  ViewJobDetails: screen(() => import('@/hiring/viewJobDetails/ViewJobDetails'), 'ViewJobDetails'),

  // Posting a job
  PostJob: screen(() => import('@/postjob/postJobNavigator/PostJobNavigator'), 'PostJobNavigator'),
  PostJobSubmission: screen(() => import('@/postjob/postJobSubmission/PostJobSubmission'), 'PostJobSubmission'),
  UnqualifiedEmployer: screen(() => import('@/postjob/unqualifiedEmployer/UnqualifiedEmployer'), 'UnqualifiedEmployer'),

  // Finding work
  FLQuoteDetails: screen(() => import('@/findwork/flQuoteDetails/FLQuoteDetails'), 'FLQuoteDetails'),
  SendQuote: screen(() => import('@/findwork/sendQuote/SendQuote'), 'SendQuote'),

  // Messages and work rooms
  MessageThread: screen(() => import('@/workrooms/messageThread/MessageThread'), 'MessageThread'),
  QnAMessages: screen(() => import('@/workrooms/qnAMessages/QnAMessages'), 'QnAMessages'),
  WorkRoom: screen(() => import('@/workrooms/workRoom/WorkRoom'), 'WorkRoom'),

  // Invoices
  InvoiceDetails: screen(() => import('@/invoices/invoiceDetails/InvoiceDetails'), 'InvoiceDetails'),

  // Creating an invoice
  CreateInvoice: screen(
    () => import('@/invoices/createInvoiceNavigator/CreateInvoiceNavigator'),
    'CreateInvoiceNavigator',
  ),

  // Paying and funds
  AddFundsInCashAccount: screen(
    () => import('@/payments/addFundsInCashAccount/AddFundsInCashAccount'),
    'AddFundsInCashAccount',
  ),
  AddFundsInVaultra: screen(() => import('@/payments/addFundsInVaultra/AddFundsInVaultra'), 'AddFundsInVaultra'),
  CashAccountHistory: screen(() => import('@/payments/cashAccountHistory/CashAccountHistory'), 'CashAccountHistory'),
  CashAccountTxnDetails: screen(
    () => import('@/payments/cashAccountTxnDetails/CashAccountTxnDetails'),
    'CashAccountTxnDetails',
  ),
  PayInvoices: screen(() => import('@/payments/payInvoiceNavigator/PayInvoiceNavigator'), 'PayInvoiceNavigator'),
  WireTransferResultScreen: screen(
    () => import('@/payments/wireTransferResultScreen/WireTransferResultScreen'),
    'WireTransferResultScreen',
  ),

  // Payment methods
  AddBankAccount: screen(() => import('@/payments/addBankAccount/AddBankAccount'), 'AddBankAccount'),
  AddPaypalAccount: screen(() => import('@/payments/addPaypalAccount/AddPaypalAccount'), 'AddPaypalAccount'),
  PayPalWebViewScreen: screen(
    () => import('@/payments/payPalWebViewScreen/PayPalWebViewScreen'),
    'PayPalWebViewScreen',
  ),
  ViewAllPayMethods: screen(() => import('@/payments/viewAllPayMethods/ViewAllPayMethods'), 'ViewAllPayMethods'),
  AddCreditCard: screen(() => import('@/payments/addCreditCard/AddCreditCard'), 'AddCreditCard'),
  PaymentMethodVerification: screen(
    () => import('@/payments/paymentMethodVerification/PaymentMethodVerification'),
    'PaymentMethodVerification',
  ),
  PaymentMethodVerificationFailed: screen(
    () => import('@/payments/paymentMethodVerificationFailed/PaymentMethodVerificationFailed'),
    'PaymentMethodVerificationFailed',
  ),

  // The freelancer's profile
  About: screen(() => import('@/talent/about/About'), 'About'),
  AddEditService: screen(
    () => import('@/talent/addEditServiceNavigator/AddEditServiceNavigator'),
    'AddEditServiceNavigator',
  ),
  EditProfileOverview: screen(() => import('@/talent/editProfileOverview/EditProfileOverview'), 'EditProfileOverview'),
  ManageFeedback: screen(() => import('@/talent/feedbackTestimonials/FeedbackTestimonials'), 'FeedbackTestimonials'),

  // Identity verification
  IDV: screen(() => import('@/idv/IDVNavigator'), 'IDVNavigator'),

  // Account
  APIs: screen(() => import('@/account/apis/APIs'), 'APIs'),
  ContactInformation: screen(() => import('@/account/contactInformation/ContactInformation'), 'ContactInformation'),
  ContactUs: screen(() => import('@/account/contactUs/ContactUs'), 'ContactUs'),
  DeleteAccountReasons: screen(
    () => import('@/account/deleteAccountReasons/DeleteAccountReasons'),
    'DeleteAccountReasons',
  ),
  DeviceLogs: screen(() => import('@/account/deviceLogs/DeviceLogs'), 'DeviceLogs'),
  EditAccountSecurity: screen(() => import('@/account/editAccountSecurity/EditAccountSecurity'), 'EditAccountSecurity'),
  EmailPreferences: screen(() => import('@/account/emailPreferences/EmailPreferences'), 'EmailPreferences'),
  EmpScreenIdentity: screen(() => import('@/account/empScreenIdentity/EmpScreenIdentity'), 'EmpScreenIdentity'),
  ManageAccount: screen(() => import('@/account/manageAccount/ManageAccount'), 'ManageAccount'),
  ManageTeam: screen(() => import('@/account/manageTeam/ManageTeam'), 'ManageTeam'),
  Membership: screen(() => import('@/account/membership/Membership'), 'Membership'),
  PostDeletion: screen(() => import('@/account/postDeletion/PostDeletion'), 'PostDeletion'),
  ReportIssue: screen(() => import('@/account/reportIssue/ReportIssue'), 'ReportIssue'),
  SocialNetworks: screen(() => import('@/account/socialNetworks/SocialNetworks'), 'SocialNetworks'),
  UsernamePassword: screen(() => import('@/account/usernamePassword/UsernamePassword'), 'UsernamePassword'),

  // Sign-in and security
  AuthComponent,
  Setup2FA: screen(() => import('@/signin/setup2FA/Setup2FA'), 'Setup2FA'),
  SetupSecurityQuestions: screen(
    () => import('@/signin/setupSecurityQuestions/SetupSecurityQuestions'),
    'SetupSecurityQuestions',
  ),
  VerifyPhone: screen(() => import('@/signin/verifyPhone/VerifyPhone'), 'VerifyPhone'),
  VerifyPhoneOTP: screen(() => import('@/signin/verifyPhoneOTP/VerifyPhoneOTP'), 'VerifyPhoneOTP'),

  // Shell
  AuthenticatedWebViewScreen: screen(
    () => import('../screens/AuthenticatedWebViewScreen'),
    'AuthenticatedWebViewScreen',
  ),
  EnableNotification: screen(() => import('../notifications/EnableNotification'), 'EnableNotification'),
  PdfViewer: screen(() => import('@/foundation/media/PdfViewer'), 'PdfViewer'),
  UnderMaintenance: screen(() => import('../screens/UnderMaintenance'), 'UnderMaintenance'),
  WebViewScreen: screen(() => import('@/foundation/media/WebViewScreen'), 'WebViewScreen'),
};

const FindFreelancers = screen(() => import('@/talent/findFreelancers/FindFreelancers'), 'FindFreelancers');
const FindJobs = screen(() => import('@/findwork/findJobs/FindJobs'), 'FindJobs');

/** Loads the first tab's code beside the navigators' instead of after it. */
export const prepareFirstTab = (isEmployer ? FindFreelancers : FindJobs).prepare;

const tabs: ScreensOf<TabRoutes> = {
  // Hiring
  Hire: screen(() => import('@/hiring/hire/Hire'), 'Hire'),

  // Finding talent
  'Find Talent': FindFreelancers,

  // Finding work
  FindWork: FindJobs,
  Quotes: screen(() => import('@/findwork/quoteList/QuoteList'), 'QuoteList'),

  // Messages and work rooms
  Jobs: screen(() => import('@/workrooms/flWorkRoomList/FLWorkRoomList'), 'FLWorkRoomList'),
  Manage: screen(() => import('@/workrooms/empWorkRoomList/EmpWorkRoomList'), 'EmpWorkRoomList'),
  Messages: screen(() => import('@/workrooms/messages/Messages'), 'Messages'),

  // Invoices
  Payment: screen(() => import('@/invoices/invoiceList/InvoiceList'), 'InvoiceList'),
};

export const screens: Record<'signedOut' | 'signedIn' | 'tabs', Record<string, Screen>> = {signedOut, signedIn, tabs};
