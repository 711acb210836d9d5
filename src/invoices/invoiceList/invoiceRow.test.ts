import type {InvoiceSummary} from '@/api/records/invoices';
import {invoiceSummary, march} from '@/testing/invoices';
import {prepareInvoiceRow, type InvoiceRow} from './invoiceRow';

const paid = {Status: 1, PaidAmount: 100, DatePaid: march(8)};
const refunded = {...paid, IsRefunded: true};

test.each<[string, Partial<InvoiceSummary>, Partial<InvoiceRow>]>([
  ['open', {}, {dateText: 'Received Mar 05, 2024', IsPayable: true, screenName: 'Tomás', RefundText: undefined}],
  ['paid', paid, {dateText: 'Paid Mar 08, 2024', paidText: undefined, isFullyPaid: true, IsPayable: false}],
  [
    'paid in part',
    {...paid, PaidAmount: 40},
    {paidText: '$40.00 Paid ', dateText: 'on Mar 08, 2024', isFullyPaid: false},
  ],
  ['refunded', {...refunded, RefundStatusID: 5}, {RefundText: 'Refunded', InvoiceTypeText: 'Misc. Invoice'}],
  [
    'released by arbitration',
    {...refunded, RefundStatusID: 8, RefundAmount: 1250},
    {RefundText: '$1,250.00 Refunded', InvoiceTypeText: 'Arbitration Release'},
  ],
  ['blocked by arbitration', {RefundStatusID: 3}, {IsPayable: false}],
  ['rejected, but still open', {DeletedBy: 1}, {EmpRejectedText: 'Rejected by employer', IsPayable: false}],
  ["the employer's own, deleted", {DeletedBy: 1, CreatedBy: 1}, {EmpRejectedText: 'Deleted by employer'}],
  ['a deleted task', {DeletedBy: 1, InvoiceType: 'CustomContractBased'}, {EmpRejectedText: 'Deleted by employer'}],
  ['rejected and disputed', {DeletedBy: 1, IsDisputed: true}, {EmpRejectedText: undefined}],
  ['disputed', {IsDisputed: true}, {IsPayable: false}],
  ['due this very moment', {AutoPayDate: march(10)}, {AutoPayDateText: 'Mar 10', isLate: true}],
  ['due tomorrow', {AutoPayDate: march(11)}, {isLate: false}],
  [
    'being paid',
    {IsPendingPayment: true, PendingAmount: 60, AutoPayDate: march(11)},
    {PendingPaymentText: 'Payment Pending $60.00', AutoPayDateText: undefined, IsPayable: false},
  ],
])('an invoice that is %s', (_, changes, expected) => {
  expect(prepareInvoiceRow(invoiceSummary(1, changes), {isEmployer: true, now: march(10)})).toMatchObject(expected);
});
