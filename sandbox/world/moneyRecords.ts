// What the marketplace keeps about money: plain JSON, in US dollars.

/** 16 invoices, 22 funds for the cash account, 30 funds for Vaultra, 120 a job upgrade, 126 the identity fee. */
export type PayReason = 14 | 15 | 16 | 22 | 30 | 120 | 126;

export interface Receipt {
  /** Money that came in from outside, as opposed to the confirmation of a checkout. */
  isExternal: boolean;
  /** Amounts by item id, handling fee included. */
  items: Record<string, number>;
  handlingPercent: number;
  vaultra: number;
  cash: number;
  cashback: number;
  method?: {name: string; lastFour: string; amount: number};
  /** The work room whose Vaultra was funded. */
  room?: {jobId: number; ruvoId: number};
}

/** One row of a cash account's history. */
export interface Booking {
  id: number;
  /** The id of the first row of its payment. A row without it is a batch of its own. */
  batchId?: number;
  accountId: number;
  date: number;
  kind: 'payment' | 'deposit' | 'withdrawal' | 'cancelled' | 'hold';
  /** Negative for a debit. */
  amount: number;
  balance: number;
  /** May hold markup. "Invoice ID: 123" makes the row a link to that invoice. */
  description: string;
  otherParty: string;
  reason?: PayReason;
  receipt?: Receipt;
}

/** A wire transfer that was announced in a checkout and has not arrived yet. */
export interface WireTransfer {
  referenceId: string;
  accountId: number;
  reason: 16 | 22 | 30;
  amount: number;
  items: Record<string, number>;
}

interface Card {
  /** 1 Amex, 2 Master Card, 3 Visa. */
  brand: 1 | 2 | 3;
  /** The full number is never kept. */
  lastFour: string;
  month: number;
  year: number;
  name: string;
  street: string;
  city: string;
  stateId: number;
  countryId: number;
  postalCode: string;
  phone: string;
  /** "" for a private card. */
  company: string;
  currency: string;
  isFailed: boolean;
}

export interface PayMethod {
  id: number;
  accountId: number;
  /** 1 card, 10 bank account, 22 PayPal, 23 Payoneer. */
  type: 1 | 10 | 22 | 23;
  /** 4 processing, 5 to be verified, 6 verified, 7 failed, 9 one wrong try, 10 disabled, 11 deactivated, 13 deposits to come. */
  status: 4 | 5 | 6 | 7 | 9 | 10 | 11 | 13;
  isPrimary: boolean;
  added: number;
  attempts: number;
  /** What the owner must enter to verify: a card's test charge and authorization code, or a bank's two deposits. */
  proof: {date: number; amounts: number[]; code: string};
  verified?: number;
  isFraud?: boolean;
  card?: Card;
  bank?: {name: string; lastFour: string; holder: string; routingNumber: string; isVirtual: boolean};
  payPalAccount?: string;
}

export interface Money {
  bookings: Booking[];
  wireTransfers: WireTransfer[];
  payMethods: PayMethod[];
  /** When each account added a method, removed ones included: there is a limit for each day. */
  addedMethods: {accountId: number; date: number}[];
  /** Accounts whose next charge the bank declines. */
  declines: number[];
  /** Automatic Vaultra funding that waits for a payment method. */
  autoFunds: {jobId: number; ruvoId: number; amount: number; date: number}[];
  /** One for each account that has begun to add PayPal. */
  payPalAgreements: {accountId: number; token?: string; returnUrl?: string; cancelUrl?: string; isAgreed?: boolean}[];
}
