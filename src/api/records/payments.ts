/** What a payment is for. Bids, "other" and job upgrades occur only in receipts. */
export const PayReasonType = {
  Bids: 14,
  Other: 15,
  Invoices: 16,
  CashAccount: 22,
  Vaultra: 30,
  JobUpgrade: 120,
  IdentityFee: 126,
} as const;

export const PayMethodType = {
  Card: 1,
  BankAccount: 10,
  CashAccount: 20,
  Vaultra: 21,
  PayPal: 22,
  Payoneer: 23,
  IncomingACH: 26,
} as const;

/** Any code that is not listed counts as verified too. */
export const PayMethodStatus = {
  CardProcessing: 4,
  Pending: 5,
  Verified: 6,
  VerificationFailed: 7,
  PendingAfterMiss: 9,
  Disabled: 10,
  Deactivated: 11,
  AwaitingDeposits: 13,
  AlsoVerified: 16,
} as const;

export const CardType = {Unknown: 0, Amex: 1, MasterCard: 2, Visa: 3} as const;

export interface CreditCardDetails {
  /** See `CardType`. */
  CardType: number;
  /** Only its last four characters are ever shown. */
  CardNo: string | null;
  CardExpireMonth: number;
  CardExpireYear: number;
  IsFailedCC?: boolean;
  Name?: string | null;
  Street?: string | null;
  CityName?: string | null;
  ProvinceName?: string | null;
  ProvinceID?: number;
  CountryName?: string | null;
  CountryID?: number;
  PostalCode?: string | null;
  /** Includes the dial code. */
  UserAddedPhone?: string | null;
  IsCorporateCard?: boolean;
  CompanyCardName?: string | null;
  UserCurrency?: string | null;
  UserCurrencyCode?: string | null;
}

interface BankAccountDetails {
  BankName: string | null;
  AccountNumber: string | null;
  FullName?: string | null;
  RoutingNumber?: string | null;
  /** Seconds, milliseconds or a date text. */
  DateVerified?: number | string | null;
  /** Serves for withdrawals only. */
  IsPaymentRestricted?: boolean;
  IsVirtual?: boolean;
}

/** An employer's payment method or a freelancer's transfer method, as the server sends it. */
export interface PaymentMethodRecord {
  PayMethodID: number;
  PayMethodType: number;
  Status: number;
  IsPrimaryMethod?: boolean;
  /** Only a healthy method may become the primary one. */
  IsHealthy?: boolean;
  DateCreated?: number;
  DisableReason?: string | null;
  /** The server's spelling. The method may be removed only when this is the text "FALSE". */
  HasPendingWithdrawl?: string | null;
  /** Refused attempts to verify it. */
  VerifyAttempts?: number;
  /** When the test charge or the two deposits were made. */
  DateDeposits?: number | string | null;
  Fraud?: boolean;
  CreditCardDetails?: CreditCardDetails | null;
  BankAccountDetails?: BankAccountDetails | null;
  PayPalDetails?: {Account: string | null} | null;
}

export interface PendingAutoFundItem {
  WorkroomID: number;
  FreelancerName: string | null;
  JobTitle: string | null;
  /** Ready to be shown. */
  DateCreated: string | null;
  Amount: number;
}

export interface PaymentMethodAddLimit {
  IsExceededTodaysPayMethodAddLimit?: boolean;
  /** 0 means yes. */
  IsAddingCCPermitted?: number;
  IsExceededBankAccountAddLimit?: boolean;
}

export interface Currency {
  /** "EUR" */
  Key: string;
  /** "Euro" */
  Value: string;
}

export interface CardBody {
  CardNo: string;
  CardExpireMonth: number;
  CardExpireYear: number;
  Name: string;
  Street: string;
  CityName: string;
  ProvinceID: number;
  CountryID: number;
  PostalCode: string;
  IsPrimaryMethod: boolean;
  IsCorporateCard: boolean;
  CompanyCardName: string;
  UserAddedPhone: string;
}

export type NewCardBody = CardBody & {CardType: number; CardCVVCode: string; UserCurrencyCode: string};

export interface VerificationAttempt {
  /** Ends in "Id" here, not in "ID". */
  PayMethodId: number;
  PayMethodType: number;
  /** As typed; 0 for an empty field. */
  Amount1: string | 0;
  Amount2: string | 0;
  AuthCode: string | null;
  /** The amount is in the card's own currency. */
  IsCCUserCurrency: boolean;
}

export interface RoutingSuggestion {
  RoutingNumber: string;
  BankName: string | null;
}

export interface BankAccountBody {
  AccountNumber: string;
  AccountType: number;
  AttachmentGroupId: number;
  BankName: string;
  FullName: string;
  /** The id of the account to replace; 0 when adding. */
  PayMethodID: number;
  Phone: string;
  RoutingNumber: string;
}

/** The server sends these as a map in some responses and as a list of pairs in others. */
export type Keyed<Value> = Record<string, Value> | {Key: string | number; Value: Value}[] | null;

export interface VaultraAccountSummary {
  VaultraId: number;
  VaultraBalance: number;
  IsAutoApplyVaultra: boolean;
  IsVaultraAllowed: boolean;
  InvoiceAmountPayable: number;
}

/** What is owed, and what it can be paid with. */
export interface CheckoutRecord {
  PayMethodList?: PaymentMethodRecord[] | null;
  /** Amounts keyed by invoice, cash account or funding request; the handling fee is included. */
  ItemSummary?: Keyed<number>;
  EMPHandlingFeePercent?: number;
  /** Credited on what is paid by bank account or wire transfer. */
  CashbackPercent?: number;
  PayMethodSummaryInfo?: {
    /** Keyed by the item that the account can pay. */
    VaultraAccountSummaries?: Keyed<VaultraAccountSummary>;
    /** One account covers every item. */
    IsSameVaultra?: boolean;
    HasMoreThanOneVaultraAccount?: boolean;
    JobVaultraSummaries?:
      | {
          JobId: number;
          JobTitle: string | null;
          FreelancerScreenName: string | null;
          VaultraBalance: number;
          InvoiceAmountById?: Keyed<number>;
        }[]
      | null;
    CashAccountSummary?: {CashAccountID: number; CashAccountBalance?: number | null} | null;
  } | null;
}

/** One source of a payment. */
export interface PaymentMode {
  PayReasonType: number;
  PayMethodType: number;
  /** The id of the cash account, the Vaultra account or the payment method. */
  PayMethodID: number;
  PayAmount: number;
}

export interface PaymentRequest {
  ReasonType: number;
  PaymentModes: PaymentMode[];
  /** What will come by wire transfer. */
  AdditionalDetails: {ReferenceTransactionAmount?: string};
  ChargeItems: Record<string, number | string>;
}

/** How the server spreads an amount over the Vaultra accounts, by item. */
export type VaultraShares = Record<string, Pick<VaultraAccountSummary, 'InvoiceAmountPayable' | 'VaultraId'>>;

export interface PaymentResult {
  /** The payment was refused, although the status is 200. */
  ErrorMessage?: string | null;
  /** To be quoted with a wire transfer. */
  ReferenceID?: string | number | null;
  BatchIds?: number[] | null;
}
