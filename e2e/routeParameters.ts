// The parameters with which `everyRoute.spec.ts` and `npm run screens` open each route, as Helena in the employer
// edition and as Tomás in the freelancer edition. Names and ids are the local marketplace's; ADDRESS stands for its URL.
// A route that takes no parameters and belongs to both editions needs no entry.

type Edition = 'employer' | 'freelancer';

class PerEdition {
  /** False: the route does not belong to that edition. */
  constructor(readonly editions: Record<Edition, object | undefined | false>) {}
}
const perEdition = (editions: PerEdition['editions']) => new PerEdition(editions);
const employerOnly = (params?: object) => perEdition({employer: params, freelancer: false});
const freelancerOnly = (params?: object) => perEdition({employer: false, freelancer: params});
/** For a route that nothing navigates to by name. */
const inNoEdition = perEdition({employer: false, freelancer: false});

const loginPayload = {username: 'helena', password: 'Ruvo#2026'};

const receivedQuote = {
  QuoteId: 600001,
  RuvoId: 2001,
  ScreenName: 'Tomás Rivera',
  City: 'Porto',
  Country: 'Portugal',
  QuoteStatus: 4,
  ProposalTypeText: 'Fixed Price',
  ProposalTypeValue: '$1,850.00',
  AllSkills: ['Logo Design', 'Menu Design'],
};

const pendingCard = {
  PayMethodID: 800006,
  PayMethodType: 1,
  Status: 5,
  DateDeposits: '2025-03-05',
  PayMethodTitle: 'Amex - 3008',
  PayMethodSubTitle: 'Pending Payment Verification',
  PayMethodSubTitleColor: '#DE7A1F',
  iconType: 1,
  CreditCardDetails: {Street: '60 Beacon Street', CityName: 'Boston', UserCurrency: 'Euro', UserCurrencyCode: 'EUR'},
};

const conversation = {JobId: 50009, JobTitle: 'New look for Brandt Interiors', conversionType: 2, isArchived: false};

const newUser = {EmailAddress: 'mia@mail.example', FullName: 'Mia van Dam'};

const phoneCode = {
  countryAbbreviation: 'us',
  verificationMode: 4,
  phone: '+15125551001',
  resend: 1,
  phoneCode: '1',
  processType: 2,
  whatsappConnectAllowed: true,
};

const parameters: Record<string, object> = {
  // Hiring
  EmpQuoteList: employerOnly({jobInfo: {ProjectID: 50002}}),
  QuoteDetails: employerOnly({
    quoteInfo: receivedQuote,
    jobInfo: {ProjectID: 50001, Title: 'Menu and sign for Café Éloïse'},
  }),
  ViewJobDetails: {ProjectID: 50002, CompanyID: 1001},

  // Posting a job
  PostJob: employerOnly({editJob: true, jobId: 50001}),
  PostJobSubmission: employerOnly({jobId: 50002}),
  UnqualifiedEmployer: employerOnly(),

  // Finding work
  FLQuoteDetails: freelancerOnly({
    quoteInfo: {
      NotFromQuoteList: true,
      QuoteId: 600001,
      QuoteStatus: 4,
      ProjectID: 50001,
      CompanyID: 1001,
      ProjectTitle: 'Menu and sign for Café Éloïse',
      EmployerScreenName: 'Brandt Interiors',
      SubmittedBy: 'Tomás Rivera',
      IsMessagingAvailable: true,
    },
  }),
  SendQuote: freelancerOnly({
    sendQuoteWebUrl: 'ADDRESS/site/work/detail/50004?apply=true',
    projectTitle: 'Wallpaper pattern with Texas wildflowers',
    JobId: 50004,
  }),

  // Messages and work rooms
  MessageThread: perEdition({
    employer: {...conversation, SenderId: 2001, SenderName: 'Tomás Rivera'},
    freelancer: {...conversation, SenderId: 1001, SenderName: 'Brandt Interiors'},
  }),
  QnAMessages: {JobId: 50001, JobTitle: 'Menu and sign for Café Éloïse', conversionType: 3},
  WorkRoom: {workRoomURl: 'ADDRESS/site/workroom/50009', projectTitle: conversation.JobTitle, JobId: 50009},

  // Invoices
  InvoiceDetails: {invoiceId: 700002},

  // Creating an invoice
  CreateInvoice: freelancerOnly(),

  // Paying and funds
  AddFundsInCashAccount: employerOnly({cashAccountId: 501001}),
  AddFundsInVaultra: employerOnly({encryptedData: Buffer.from('Vaultra=50006-2003').toString('base64url')}),
  // The opening deposits of Helena's and Tomás's cash accounts.
  CashAccountTxnDetails: perEdition({
    employer: {BatchID: 600001, ReasonType: 22, IsExternalReceipt: true},
    freelancer: {BatchID: 600003, ReasonType: 22, IsExternalReceipt: true},
  }),
  PayInvoices: employerOnly({invoiceIds: [700002]}),
  WireTransferResultScreen: employerOnly({
    referenceId: 'RV900001',
    partiallyPaidAmount: 0,
    amountToPay: 1898.51,
    payDate: Date.UTC(2030, 2, 5, 12),
    ReasonType: 16,
  }),

  // Payment methods
  PayPalWebViewScreen: {url: 'ADDRESS/site/terms-of-service/', returnUrl: 'ADDRESS/site/paymethods', title: 'PayPal'},
  PaymentMethodVerification: {item: pendingCard},
  PaymentMethodVerificationFailed: {
    item: {...pendingCard, Status: 7, PayMethodSubTitle: 'Verification Failed', PayMethodSubTitleColor: '#F45757'},
  },

  // The freelancer's profile
  About: freelancerOnly(),
  AddEditService: freelancerOnly({serviceID: 60103}),
  EditProfileOverview: freelancerOnly({
    ScreenName: 'Tomás Rivera',
    Tagline: 'Brand designer for cafés, shops and small hotels',
    BioOrAboutCompany: 'I design the things people see before they have tried the coffee: the sign, the cup, the menu.',
  }),

  // Identity verification

  // Account
  EmpScreenIdentity: employerOnly(),

  // Sign-in and security
  AnswerSecurityQues: loginPayload,
  BackupCode: {type: 1},
  CreatePassword: {unRegisteredUserDetails: newUser},
  GetOTPMode: {
    email: 'helena@ruvo.test',
    phoneDetails: {IsUserHasVerifiedPhone: true, MaskedPhoneNumber: '******1001', CountryCode: '+1'},
  },
  IncorrectCode: {descriptionText: 'The code that you entered is wrong.'},
  IncorrectSecurityAnswers: loginPayload,
  LinkByPassword: {socialData: {UserName: 'mia'}},
  OtpScreen: {email: 'helena@ruvo.test', verificationMode: 1, verifyIdentityOptions: []},
  ResetPassword: {email: 'helena@ruvo.test'},
  VerifyEmail: {unRegisteredUserDetails: newUser},
  VerifyPhoneLogin: loginPayload,
  VerifyPhoneLoginOTP: {payload: phoneCode, params: loginPayload},
  VerifyPhoneOTP: {payload: phoneCode, title: 'Change Phone Number'},

  // Shell
  AuthComponent: inNoEdition,
  Feed: inNoEdition,
  AuthenticatedWebViewScreen: {url: 'ADDRESS/site/help/employer', title: 'Help'},
  PdfViewer: {title: 'Price list.pdf', pdfUrl: 'ADDRESS/pictures/ruvo/image/upload/static/files/price-list.pdf'},
  WebViewScreen: {url: 'ADDRESS/site/terms-of-service/', title: 'Terms of Service'},
};

/**
 * Routes that rightly show neither `LoadFailed` nor the server's text when all their requests are refused, each with the
 * reason: they only read in the background, or have a failure view of their own.
 */
export const withoutFailureView: Record<string, string> = {
  // Finding talent

  // Posting a job
  PostJobSubmission: 'the job is saved by then, so it returns to the posted jobs without a message',

  // Finding work

  // Messages and work rooms

  // Invoices

  // Paying, funds and payment methods
  AddBankAccount: 'its requests only choose the country of the phone number',
  AddPaypalAccount: 'its requests only choose the country of the phone number',
  AddCreditCard: 'its requests only prefill the form and fill its pickers',

  // The freelancer's profile

  // Identity verification

  // Account

  // Sign-in and security
  ContactInfo: 'the lists of countries and time zones are asked for again when a field needs them',
  PostTwoFactorAuth: 'the banned countries only decide whether WhatsApp is offered',
  VerifyPhone: 'the form works without its country lists; the server then validates',
  VerifyPhoneLogin: 'as VerifyPhone',
};

const forEdition = (name: string, edition: Edition) => {
  const entry = parameters[name];
  return entry instanceof PerEdition ? entry.editions[edition] : entry;
};

/** False for a route that nothing in this edition leads to. */
export const belongsTo = (name: string, edition: Edition) => forEdition(name, edition) !== false;

export function parametersFor(name: string, edition: Edition, marketplace: string): object | undefined {
  const params = forEdition(name, edition);
  return params ? JSON.parse(JSON.stringify(params).replaceAll('ADDRESS', marketplace)) : undefined;
}
