import {AgreementType} from '@/api/records/invoices';
import {getRoundOffValue} from '@/foundation/helpers/money';
import type {InvoiceDraft} from './invoiceDraft';
import {subtotalOf} from './lines/billItems';

/** The amounts of the invoice. The preview shows them and the request sends them, so that the two always agree. */
export function invoiceFigures(draft: InvoiceDraft) {
  const subtotalAmount = subtotalOf(draft.miscellaneousBillItems);
  const discount = Number(draft.discount);
  const net = getRoundOffValue(subtotalAmount - discount);
  const feePercent = draft.selectedInvoice.EmpJobFeePercent ?? 0;
  const fee = feePercent > 0 ? getRoundOffValue(net * feePercent * 0.01) : 0;
  return {
    /** A line without an amount is neither shown nor sent. */
    lines: draft.miscellaneousBillItems.filter(({Total}) => Total > 0),
    /** The sum of the lines. */
    subtotalAmount,
    discount,
    /** The subtotal after the discount. */
    net,
    feePercent,
    fee,
    total: getRoundOffValue(net + fee),
  };
}

/** Empty when the discount is in order. What an agreement fixes may be waived in full; other invoices keep $1. */
export function discountError(draft: InvoiceDraft) {
  const {subtotalAmount, net} = invoiceFigures(draft);
  if ([AgreementType.None, AgreementType.CustomContractBased].includes(draft.agreementType)) {
    return net >= 1 ? '' : 'The minimum amount is $1.00.';
  }
  return net >= 0 ? '' : `Discount can't be greater than ${subtotalAmount}`;
}
