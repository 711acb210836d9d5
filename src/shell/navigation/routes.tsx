import type {ComponentType} from 'react';
import {loadWhenNeeded} from '@/foundation/helpers/loadWhenNeeded';
import {LoginScreen} from '@/signin/loginScreen/LoginScreen';
import {NotLoaded} from '../screens/NotLoaded';
import type {SignedInRoutes, SignedOutRoutes, TabRoutes} from './parameters';
import {unbuilt} from './unbuilt';

// The one table of all screens. To add a screen: one line here, in the order of the alphabet, and its name off the
// list in `unbuilt.ts`. Its parameters stand in `parameters.ts`.

type Screen = ComponentType<any>;
type Built<Routes, Tree extends keyof typeof unbuilt> = Record<
  Exclude<keyof Routes, (typeof unbuilt)[Tree][number] | 'Feed'>,
  Screen
>;

const screen = <File, Name extends keyof File>(load: () => Promise<File>, name: Name) =>
  loadWhenNeeded(async () => (await load())[name] as Screen, NotLoaded);

const signedOut: Built<SignedOutRoutes, 'signedOut'> = {
  AccountSecurity: screen(() => import('@/signin/accountSecurity/AccountSecurity'), 'AccountSecurity'),
  AnswerSecurityQues: screen(() => import('@/signin/answerSecurityQues/AnswerSecurityQues'), 'AnswerSecurityQues'),
  AuthComponent: screen(() => import('@/signin/shared/AuthComponent'), 'AuthComponent'),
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
  // The first thing to be seen does not wait for a file of its own.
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

const signedIn: Built<SignedInRoutes, 'signedIn'> = {
  AuthComponent: screen(() => import('@/signin/shared/AuthComponent'), 'AuthComponent'),
  AuthenticatedWebViewScreen: screen(
    () => import('../screens/AuthenticatedWebViewScreen'),
    'AuthenticatedWebViewScreen',
  ),
  ContactUs: screen(() => import('@/account/contactUs/ContactUs'), 'ContactUs'),
  EmpQuoteList: screen(() => import('@/hiring/empQuoteList/EmpQuoteList'), 'EmpQuoteList'),
  EnableNotification: screen(() => import('../notifications/EnableNotification'), 'EnableNotification'),
  PdfViewer: screen(() => import('@/foundation/media/PdfViewer'), 'PdfViewer'),
  QuoteDetails: screen(() => import('@/hiring/quoteDetails/QuoteDetails'), 'QuoteDetails'),
  Setup2FA: screen(() => import('@/signin/setup2FA/Setup2FA'), 'Setup2FA'),
  SetupSecurityQuestions: screen(
    () => import('@/signin/setupSecurityQuestions/SetupSecurityQuestions'),
    'SetupSecurityQuestions',
  ),
  UnderMaintenance: screen(() => import('../screens/UnderMaintenance'), 'UnderMaintenance'),
  VerifyPhone: screen(() => import('@/signin/verifyPhone/VerifyPhone'), 'VerifyPhone'),
  VerifyPhoneOTP: screen(() => import('@/signin/verifyPhoneOTP/VerifyPhoneOTP'), 'VerifyPhoneOTP'),
  ViewJobDetails: screen(() => import('@/hiring/viewJobDetails/ViewJobDetails'), 'ViewJobDetails'),
  WebViewScreen: screen(() => import('@/foundation/media/WebViewScreen'), 'WebViewScreen'),
};

const tabs: Built<TabRoutes, 'tabs'> = {
  Hire: screen(() => import('@/hiring/hire/Hire'), 'Hire'),
};

const NotBuiltYet = screen(() => import('../screens/NotBuiltYet'), 'NotBuiltYet');
const withUnbuilt = (built: Record<string, Screen>, names: readonly string[]) => ({
  ...Object.fromEntries(names.map((name) => [name, NotBuiltYet])),
  ...built,
});

export const screens = {
  signedOut: withUnbuilt(signedOut, unbuilt.signedOut),
  signedIn: withUnbuilt(signedIn, unbuilt.signedIn),
  tabs: withUnbuilt(tabs, unbuilt.tabs),
};
