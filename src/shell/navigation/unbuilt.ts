import {sheetToCome} from '../screens/sheetToCome';

// What the app still lacks. Whoever builds a screen moves its name from here into the route table (`routes.tsx`);
// whoever builds a function deletes it here and imports the real one. The type check says when one was forgotten.

/** These routes show the name of the screen that is to come. */
export const unbuilt = {
  signedOut: [],
  signedIn: [
    'APIs',
    'About',
    'AddBankAccount',
    'AddCreditCard',
    'AddEditService',
    'AddFundsInCashAccount',
    'AddFundsInVaultra',
    'AddPaypalAccount',
    'CashAccountHistory',
    'CashAccountTxnDetails',
    'ContactInformation',
    'CreateInvoice',
    'DeleteAccountReasons',
    'DeviceLogs',
    // Once it is built, the menu opens it 500 ms after a sign-in whose `IsFromIncorrectSecurityAnswers` is set.
    'EditAccountSecurity',
    'EditProfileOverview',
    'EmailPreferences',
    'EmpScreenIdentity',
    'FLQuoteDetails',
    'IDV',
    'InvoiceDetails',
    'ManageAccount',
    'ManageFeedback',
    'ManageTeam',
    'Membership',
    'MessageThread',
    'PayInvoices',
    'PayPalWebViewScreen',
    'PaymentMethodVerification',
    'PaymentMethodVerificationFailed',
    'PostDeletion',
    'PostJob',
    'PostJobSubmission',
    'QnAMessages',
    'ReportIssue',
    'SendQuote',
    'SocialNetworks',
    'UnqualifiedEmployer',
    'UsernamePassword',
    'ViewAllPayMethods',
    'WireTransferResultScreen',
    'WorkRoom',
  ],
  tabs: ['Find Talent', 'FindWork', 'Jobs', 'Manage', 'Messages', 'Payment', 'Quotes'],
} as const;

// These sheets and parts of sheets show their name.

interface FreelancerSummary {
  RuvoId: number;
  ScreenName: string;
  Thumbnail: string;
  Location: string;
  MembershipType: string;
  Revenue12: number;
  AvgFeedback12: number;
}
export const FreelancerProfileProvider = sheetToCome<{Freelancer: FreelancerSummary}>('FreelancerProfileProvider');

export const FreelancerPortfolioDetails = sheetToCome<{
  selectedPortfolio: {PortfolioId: number; PortfolioName: string};
  selectedFreelancerProfile: {ScreenName: string; RuvoId?: number};
  /** False: without what only the profile's own sheet offers. */
  fromFLProfileProvider: boolean;
}>('FreelancerPortfolioDetails');
