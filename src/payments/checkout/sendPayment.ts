import {errorText, hasFailed, isRefusal, unexpectedAnswer, type ApiErrorResult} from '@/api/http/clients';
import {refusedInBody} from '@/api/http/guards';
import {PaymentsService} from '@/api/PaymentsService';
import {PayMethodType, PayReasonType, type PaymentRequest, type VaultraShares} from '@/api/records/payments';
import {asSentence} from '@/foundation/helpers/displayText';
import {sum, toAmount} from '../shared/amounts';
import type {CheckoutData} from './checkoutData';
import {wireTransfer, type CheckoutMethod} from './checkoutMethods';
import type {AppliedFunds} from './funds';

export interface Payment extends AppliedFunds {
  reason: number;
  data: CheckoutData;
  /** Absent when the funds cover everything. */
  method?: CheckoutMethod;
  payMethodAmount: string;
}

export interface WireTransferParams {
  referenceId: string;
  /** Taken from the cash account and Vaultra at once. */
  partiallyPaidAmount: number;
  amountToPay: number;
  /** By when the transfer must arrive, in milliseconds. */
  payDate: number;
}

export interface PaymentSuccess {
  BatchID?: number;
  wireTransferParams?: WireTransferParams;
  Error?: undefined;
}

export type PaymentFailure = ApiErrorResult & {
  /** "unknown": the money may have moved. */
  outcome: 'failed' | 'unknown';
};

function buildRequest(payment: Payment, shares: VaultraShares): PaymentRequest {
  const {reason, data, method, payMethodAmount} = payment;
  const mode = (PayMethodType: number, PayMethodID: number, PayAmount: number) => ({
    PayReasonType: reason,
    PayMethodType,
    PayMethodID,
    PayAmount,
  });
  const funds = [
    mode(PayMethodType.CashAccount, data.CashAccountID, toAmount(payment.cashAccountValue)),
    ...Object.values(shares).map((share) => mode(PayMethodType.Vaultra, share.VaultraId, share.InvoiceAmountPayable)),
  ].filter(({PayAmount}) => PayAmount > 0);
  const isCharged = method && method !== wireTransfer;
  return {
    ReasonType: reason,
    PaymentModes: isCharged
      ? [...funds, mode(method.PayMethodType, method.PayMethodID, toAmount(payMethodAmount))]
      : funds,
    AdditionalDetails: method === wireTransfer ? {ReferenceTransactionAmount: payMethodAmount} : {},
    ChargeItems:
      reason === PayReasonType.CashAccount
        ? {[data.CashAccountID]: payMethodAmount}
        : Object.fromEntries(data.ItemSummary.map(({Key, Value}) => [Key, Value])),
  };
}

/** The server counts its 30 days from the UTC date. */
function getPayDate() {
  const now = new Date();
  const day = [now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate() + 30] as const;
  return new Date(...day, now.getUTCHours(), now.getUTCMinutes()).getTime();
}

export function describeFailure(failure: PaymentFailure) {
  const text = errorText(failure);
  if (failure.outcome !== 'unknown') return text;
  return `${asSentence(text)} The payment may have gone through. Please check your cash account before paying again.`;
}

/** Sends the payment once, and never again by itself. */
export async function sendPayment(payment: Payment): Promise<PaymentSuccess | PaymentFailure> {
  const vaultra = toAmount(payment.vaultraValue);
  let shares: VaultraShares = {};
  if (vaultra > 0) {
    const spread = await PaymentsService.recalculateVaultra({
      VaultraApplied: vaultra,
      VaultraAccountSummaries: Object.fromEntries(
        payment.data.VaultraAccountSummaries.map(({Key, Value}) => [Key, Value]),
      ),
    });
    if (hasFailed(spread)) return {...spread, outcome: 'failed'};
    shares = spread.data;
    // The sources in the request must be the ones that the user agreed to.
    const spreadTotal = sum(Object.values(shares).map((share) => share?.InvoiceAmountPayable ?? NaN));
    if (spreadTotal !== vaultra) return {...unexpectedAnswer(), outcome: 'failed'};
  }

  const answer = await PaymentsService.processPayment(buildRequest(payment, shares));
  if (hasFailed(answer)) return {...answer, outcome: isRefusal(answer) ? 'failed' : 'unknown'};
  const {ErrorMessage, ReferenceID, BatchIds} = answer.data;
  if (ErrorMessage) return {...refusedInBody(answer.status, ErrorMessage), outcome: 'failed'};

  const BatchID = BatchIds?.[0];
  if (payment.method !== wireTransfer) return {BatchID};
  const wireTransferParams = {
    referenceId: String(ReferenceID ?? ''),
    partiallyPaidAmount: sum([vaultra, toAmount(payment.cashAccountValue)]),
    amountToPay: toAmount(payment.payMethodAmount),
    payDate: getPayDate(),
  };
  return {BatchID, wireTransferParams};
}
