import type {
  CheckoutRecord,
  CreditCardDetails,
  PaymentMethodRecord,
  VaultraAccountSummary,
} from '@/api/records/payments';

/** A verified Visa whose number ends in its id: "Visa - 0001". */
export const card = (
  PayMethodID: number,
  method: Partial<PaymentMethodRecord> = {},
  details: Partial<CreditCardDetails> = {},
): PaymentMethodRecord => ({
  PayMethodID,
  PayMethodType: 1,
  Status: 6,
  IsHealthy: true,
  HasPendingWithdrawl: 'FALSE',
  CreditCardDetails: {
    CardType: 3,
    CardNo: `****000${PayMethodID}`,
    CardExpireMonth: 8,
    CardExpireYear: 2090,
    ...details,
  },
  ...method,
});

export const bankAccount = (PayMethodID: number, method: Partial<PaymentMethodRecord> = {}): PaymentMethodRecord => ({
  PayMethodID,
  PayMethodType: 10,
  Status: 6,
  IsHealthy: true,
  BankAccountDetails: {BankName: ' Aspen Savings ', AccountNumber: '****7730'},
  ...method,
});

export const payPal = (PayMethodID: number, method: Partial<PaymentMethodRecord> = {}): PaymentMethodRecord => ({
  PayMethodID,
  PayMethodType: 22,
  Status: 6,
  PayPalDetails: {Account: 'mia@mail.test'},
  ...method,
});

export const vaultraAccount = (VaultraBalance: number, more: Partial<VaultraAccountSummary> = {}) => ({
  VaultraId: 90,
  VaultraBalance,
  InvoiceAmountPayable: VaultraBalance,
  IsAutoApplyVaultra: true,
  IsVaultraAllowed: true,
  ...more,
});

export interface CheckoutOptions {
  items?: Record<string, number>;
  cash?: number;
  vaultra?: Record<string, VaultraAccountSummary>;
  /** Whether the Vaultra summaries are those of one account or of several jobs. */
  accounts?: 'same' | 'several';
  feePercent?: number;
  methods?: PaymentMethodRecord[];
}

/** By default one invoice of $100.00, no funds, and a primary card. */
export const checkoutRecord = (options: CheckoutOptions = {}): CheckoutRecord => ({
  ItemSummary: options.items ?? {7: 100},
  EMPHandlingFeePercent: options.feePercent ?? 0,
  CashbackPercent: 3,
  PayMethodList: options.methods ?? [card(1, {IsPrimaryMethod: true})],
  PayMethodSummaryInfo: {
    VaultraAccountSummaries: options.vaultra ?? null,
    IsSameVaultra: options.accounts === 'same',
    HasMoreThanOneVaultraAccount: options.accounts === 'several',
    JobVaultraSummaries: null,
    CashAccountSummary: {CashAccountID: 55, CashAccountBalance: options.cash},
  },
});
