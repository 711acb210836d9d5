// What the app still lacks. Whoever builds a screen moves its name from here into the route table (`routes.tsx`);
// whoever builds a function deletes it here and imports the real one. The type check says when one was forgotten.

/** These routes show the name of the screen that is to come. */
export const unbuilt = {
  signedOut: [
    'AccountSecurity',
    'ForgotPassword',
    'GetOTPMode',
    'IncorrectVerification',
    'OtpScreen',
    'ResetPassword',
    'Setup2FA',
    'SetupSecurityQuestions',
    'VerifyPhoneLogin',
    'VerifyPhoneLoginOTP',
  ],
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
    'QuoteDetails',
    'ReportIssue',
    'SendQuote',
    'Setup2FA',
    'SetupSecurityQuestions',
    'SocialNetworks',
    'UnqualifiedEmployer',
    'UsernamePassword',
    'VerifyPhone',
    'VerifyPhoneOTP',
    'ViewAllPayMethods',
    'ViewJobDetails',
    'WireTransferResultScreen',
    'WorkRoom',
  ],
  tabs: ['Find Talent', 'FindWork', 'Jobs', 'Manage', 'Messages', 'Payment', 'Quotes'],
} as const;

// These functions do nothing yet.

/** Asks the marketplace to send the freelancer's WhatsApp contact. */
export const RuvoWhatsappIcon = (_: {
  icon?: 'whatsapp' | 'whatsapp-filled';
  color?: string;
  freelancerId: number;
  freelancerScreenName: string;
  connectFrom: 0 | 1;
  jobId?: number;
}) => null;
