// What `npm run screens` gives to each route that needs something. The names and ids are the local marketplace's.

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
  AnswerSecurityQues: loginPayload,
  AuthenticatedWebViewScreen: {url: 'ADDRESS/site/help/employer', title: 'Help'},
  BackupCode: {type: 1},
  CreatePassword: {unRegisteredUserDetails: newUser},
  EmpQuoteList: {jobInfo: {ProjectID: 50002}},
  GetOTPMode: {
    email: 'helena@ruvo.test',
    phoneDetails: {IsUserHasVerifiedPhone: true, MaskedPhoneNumber: '******1001', CountryCode: '+1'},
  },
  IncorrectCode: {descriptionText: 'The code that you entered is wrong.'},
  IncorrectSecurityAnswers: loginPayload,
  LinkByPassword: {socialData: {UserName: 'mia'}},
  PdfViewer: {title: 'Price list.pdf', pdfUrl: 'ADDRESS/pictures/ruvo/image/upload/static/files/price-list.pdf'},
  QuoteDetails: {quoteInfo: receivedQuote, jobInfo: {ProjectID: 50001, Title: 'Menu and sign for Café Éloïse'}},
  OtpScreen: {email: 'helena@ruvo.test', verificationMode: 1, verifyIdentityOptions: []},
  ResetPassword: {email: 'helena@ruvo.test'},
  VerifyEmail: {unRegisteredUserDetails: newUser},
  VerifyPhoneLogin: loginPayload,
  VerifyPhoneLoginOTP: {payload: phoneCode, params: loginPayload},
  VerifyPhoneOTP: {payload: phoneCode, title: 'Change Phone Number'},
  ViewJobDetails: {ProjectID: 50002, CompanyID: 1001},
  WebViewScreen: {url: 'ADDRESS/site/terms-of-service/', title: 'Terms of Service'},
};

export const parametersFor = (name: string, marketplace: string): object | undefined =>
  name in parameters ? JSON.parse(JSON.stringify(parameters[name]).replaceAll('ADDRESS', marketplace)) : undefined;
