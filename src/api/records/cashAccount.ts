/** Any other category is a credit. */
export enum TransactionCategory {
  Debit,
}

export interface CashHistoryItem {
  /** Shared by the entries of one payment; can be 0. */
  BatchID: number;
  /** With markup. "Invoice ID: 123" in it names an invoice. */
  Description: string | null;
  /** The other party's name. */
  NameAccount: string | null;
  Date: number;
  /** See `TransactionCategory`. */
  TransactionCategory: number;
  Amount: number;
  /** The balance after this transaction. */
  Balance: number;
  /** Money that came in from outside; it has a receipt. */
  IsExternalReceipt?: boolean;
  /** A payment made in a checkout; it has a confirmation. */
  IsPaymentConfirmation?: boolean;
  ReasonType: number;
}

export interface TransactionHistory {
  History: CashHistoryItem[] | null;
  /** Comes also when there are no transactions. */
  CashAccountID: number;
  TotalBalance: number;
  TotalItems: number;
}

export interface TransactionHistoryExport {
  /** The type of activity, as `getTransactionHistory` numbers it. */
  ActiveTab: number;
  /** Local midnight of the first and of the last day, in ISO 8601. */
  FromDate: string;
  ToDate: string;
  PageNumber: number;
  PageSize: 0;
}

export interface PaymentReceipt {
  ReceiptIDs?: string[] | null;
  AllTransactionIds?: string[] | null;
  TransactionDate: number;
  /** Amounts by item, the handling fee included. */
  ItemSummary?: Record<string, number> | null;
  AdditionalParams?: Record<string, string | number> | null;
  VaultraOverView?: {ProjectTitle: string | null; FreelancerScreenName: string | null} | null;
  EMPHandlingFeePercent: number;
  CashbackCredit: number;
  VaultraApplied: number;
  CashAccountApplied: number;
  PayMethodAmount: number;
  /** The payment method's name. */
  DisplayName?: string | null;
  LastFour?: string | null;
  FreelancerScreenName?: string | null;
  PrivateTransactions?: boolean;
  /** The invoice on which feedback can be left; 0 for none. */
  FeedbackInvoiceID?: number | null;
  HasProjectFeedback?: boolean;
}

export interface TxnDetails {
  PayeeName: string | null;
  PayeeEmail: string | null;
  PayeeThumbnail: string | null;
  PaymentReceipts?: PaymentReceipt[] | null;
}
