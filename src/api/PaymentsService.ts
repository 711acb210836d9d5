import {Base64} from 'js-base64';
import {settings} from '@/foundation/platform/settings';
import {authClient, type Answer, type CancelToken} from './http/clients';
import {failUnless, requireBody, sendOnce} from './http/guards';
import type {
  BankAccountBody,
  CardBody,
  CheckoutRecord,
  Currency,
  NewCardBody,
  PaymentMethodAddLimit,
  PaymentMethodRecord,
  PaymentRequest,
  PaymentResult,
  PendingAutoFundItem,
  RoutingSuggestion,
  VaultraAccountSummary,
  VaultraShares,
  VerificationAttempt,
} from './records/payments';

const api = settings.BASE_API_URL;

/** A token can come from a link on a web page and goes into a path as it is: it must not lead to another endpoint. */
export const isPaymentToken = (token: unknown): token is string =>
  typeof token === 'string' && !!token && !/\.\.|%2e|[?#\\\s]/i.test(token);

export const invalidPaymentToken = () => ({Error: {ErrorCode: 400, ErrorMessage: 'This payment link is not valid.'}});

const getByToken = async <Data>(path: string, token: string, cancelToken?: CancelToken): Promise<Answer<Data>> =>
  isPaymentToken(token) ? authClient.get<Data>(`${api}${path}/${token}`, {cancelToken}) : invalidPaymentToken();

/** What the return address tells the server to do with the PayPal account. */
export const PayPalAction = {Replace: '2', Add: '3'} as const;

/** Checkouts, and the methods that users pay with or are paid to. No answer has a `{Data}` envelope. */
export const PaymentsService = {
  /** Answers with the token that stands for what is to be paid. */
  getEncryptedData: (key: string, value: string | number, cancelToken?: CancelToken) =>
    authClient.get<string>(`${api}payment/getencryptdata?inputKey=${key}&inputValue=${value}`, {cancelToken}),

  getPaymentMethods: (reason: number, token: string, cancelToken?: CancelToken) =>
    getByToken<CheckoutRecord>(`payment/getvalidpaymethodsbyreason/${reason}`, token, cancelToken),

  getFreelancerScreenName: (token: string, cancelToken?: CancelToken) =>
    getByToken<{isMultipleInvoices: boolean; FreelancerScreenName: string | null} | null>(
      'payment/getfreelancerscreennamebyinvoicereasonids',
      token,
      cancelToken,
    ),

  /** A body of plain text comes from something in between, and confirms nothing. */
  processPayment: (request: PaymentRequest) =>
    failUnless(
      authClient.put<PaymentResult>(`${api}payment/processpayment`, request, {noRetry: true}),
      ({data}) => data && typeof data !== 'string',
    ),

  // `noRetry` although it moves no money: the payment follows its answer, and must not go out a minute late.
  recalculateVaultra: (body: {
    VaultraApplied: number;
    VaultraAccountSummaries: Record<string, VaultraAccountSummary>;
  }) => requireBody(authClient.post<VaultraShares>(`${api}payment/recalculatevaultrainfo`, body, {noRetry: true})),

  getAllAvailablePayMethods: (cancelToken?: CancelToken) =>
    authClient.get<PaymentMethodRecord[] | null>(`${api}payments/paymentmethods/getuserpaymethods`, {cancelToken}),

  getPendingAutoPayItems: (cancelToken?: CancelToken) =>
    authClient.get<PendingAutoFundItem[] | null>(`${api}payments/getpendingautopayitems`, {cancelToken}),

  disableAutoFund: (workRoomIds: number[]) =>
    requireBody(authClient.put(`${api}workrooms/updateAutoFundStatus/${workRoomIds.join(',')}/false`)),

  checkUserPaymentMethodAddLimit: () =>
    requireBody(authClient.get<PaymentMethodAddLimit>(`${api}paymethods/checkuserpaymentmethodaddlimit`)),

  getCreditCardCurrencyList: (cancelToken?: CancelToken) =>
    authClient.get<Currency[]>(`${api}paymethods/getcreditcardcurrency`, {cancelToken}),

  getCreditCardCurrencyByCountry: (countryName: string, cancelToken?: CancelToken) =>
    authClient.get<Currency>(`${api}paymethods/getcreditcardcurrencybycountry/${encodeURIComponent(countryName)}`, {
      cancelToken,
    }),

  /** `Value` is true for a failed card. The path holds the card number: `crashReports.ts` cuts it from reports. */
  checkCreditCardStatus: (cardNumber: string, cancelToken?: CancelToken) =>
    requireBody(
      authClient.get<{Value: boolean}>(`${api}paymethods/getcreditcardstatus/${Base64.encode(cardNumber)}`, {
        cancelToken,
      }),
    ),

  /** Makes a small test charge. */
  addCreditCard: (body: NewCardBody) =>
    sendOnce((once) =>
      requireBody(authClient.post<{PayMethodID: number}>(`${api}paymethods/addcreditcard`, body, once)),
    ),

  editCreditCard: (body: CardBody & {PayMethodID: number}) =>
    requireBody(authClient.put(`${api}paymethods/updatecreditcard`, body)),

  /** A refusal uses up one of two attempts. */
  verifyPaymentMethod: (body: VerificationAttempt) =>
    requireBody(authClient.put(`${api}paymethods/verifypaymethod`, body, {noRetry: true})),

  makePrimaryPaymentMethod: (id: number) =>
    requireBody(authClient.put(`${api}paymethods/markpaymethodasprimary/${id}`)),

  removePaymentMethod: (id: number) => requireBody(authClient.delete(`${api}paymethods/removepaymethod/${id}`)),

  /** Banks whose routing number begins with these digits, for users in the United States. */
  getRoutingNumber: (digits: string, cancelToken?: CancelToken) =>
    authClient.get<RoutingSuggestion[] | null>(`${api}paymethods/getbankroutingnumberdetails/${digits}`, {cancelToken}),

  /** The routing number look-up for users outside the United States. */
  getVirtualRoutingNumber: (digits: string, cancelToken?: CancelToken) =>
    authClient.get<RoutingSuggestion[] | null>(`${api}paymethods/getvirtualroutingnumberdetails/${digits}`, {
      cancelToken,
    }),

  addBankAccount: (body: BankAccountBody) =>
    sendOnce((once) => requireBody(authClient.post(`${api}paymethods/addbankaccount`, body, once))),

  replaceBankAccount: (body: BankAccountBody) =>
    sendOnce((once) => requireBody(authClient.post(`${api}paymethods/replacebankaccount`, body, once))),

  addPayPalInfo: (body: {Name: string; Phone: string; Country: string}) =>
    requireBody(authClient.post(`${api}paymethods/addpaypalinfo`, body)),

  /** Answers with the address of PayPal's approval page. */
  initializePayPalAgreement: (body: {ReturnUrl: string; CancelUrl: string}) =>
    requireBody(authClient.post<string>(`${api}paymethods/initializebillingagreementwithpaypal`, body)),

  checkAddPayPalStatus: (token: string, action?: string) =>
    sendOnce((once) =>
      requireBody(
        authClient.post(
          `${api}paymethods/addreplacepaypalaccount/${token}/${action === PayPalAction.Replace}`,
          undefined,
          once,
        ),
      ),
    ),
};
