import type {PaymentReceipt, TxnDetails} from '@/api/records/cashAccount';
import {PayReasonType} from '@/api/records/payments';
import {splitHandlingFee, toEntries} from '../shared/amounts';

export type PreparedTxnDetails = ReturnType<typeof prepareTxnDetails>;

export function getTxnTitle(reason: number) {
  if (reason === PayReasonType.Vaultra) return 'Thank you for adding funds to Vaultra';
  return reason === PayReasonType.Invoices ? 'Thank you for your payment!' : 'Thank you for using Ruvo';
}

function getItemTitle(reason: number, key: string, {AdditionalParams, VaultraOverView: job}: PaymentReceipt) {
  switch (reason) {
    case PayReasonType.Bids:
      return String(AdditionalParams?.BidPaxCount || ' Bids');
    case PayReasonType.Other:
      return key.split(':')[0];
    case PayReasonType.Vaultra:
      return `Vaultra Funded Job: ${job?.ProjectTitle ?? ''}\n${job?.FreelancerScreenName ?? ''}`;
    case PayReasonType.JobUpgrade:
      return `Advantage Job ID: ${key}`;
    default:
      return `Invoice ID: ${key}`;
  }
}

export function prepareTxnDetails(details: TxnDetails, reason: number) {
  const isInvoices = reason === PayReasonType.Invoices;
  const receipts = (details.PaymentReceipts ?? []).map((receipt) => {
    const hasFee = (isInvoices || reason === PayReasonType.Vaultra) && receipt.EMPHandlingFeePercent > 0;
    const entries = toEntries(receipt.ItemSummary).map((item) => ({
      ...item,
      Title: getItemTitle(reason, item.Key, receipt),
    }));
    return {...receipt, hasFee, ...splitHandlingFee(entries, hasFee ? receipt.EMPHandlingFeePercent : 0)};
  });
  return {
    ...details,
    ReasonType: reason,
    PaymentReceipts: receipts,
    FreelancerScreenName: receipts.at(-1)?.FreelancerScreenName || 'Ruvos',
    feedbackReceipt: receipts.findLast(
      ({PrivateTransactions, FeedbackInvoiceID}) => isInvoices && !PrivateTransactions && (FeedbackInvoiceID ?? 0) > 0,
    ),
  };
}
