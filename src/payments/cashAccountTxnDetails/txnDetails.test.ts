import type {PaymentReceipt, TxnDetails} from '@/api/records/cashAccount';
import {prepareTxnDetails} from './txnDetails';

const prepare = (reason: number, ...PaymentReceipts: Partial<PaymentReceipt>[]) =>
  prepareTxnDetails({PaymentReceipts} as TxnDetails, reason);

test.each([
  [16, '7', 'Invoice ID: 7', 100, 2.9],
  [30, '7', 'Vaultra Funded Job: \n', 100, 2.9],
  [15, 'Membership:3', 'Membership', 102.9, 0],
  [120, '7', 'Advantage Job ID: 7', 102.9, 0],
])('reason %d names the item %s %j, with %d and a fee of %d', (reason, key, Title, AmountToShow, fee) => {
  const receipt = {ItemSummary: {[key]: 102.9}, EMPHandlingFeePercent: 2.9, AdditionalParams: null};
  expect(prepare(reason, receipt).PaymentReceipts).toMatchObject([{items: [{Title, AmountToShow}], fee}]);
});

test('feedback is offered for the last invoice that is not private, and only after paying invoices', () => {
  const receipts = [{FeedbackInvoiceID: 1}, {FeedbackInvoiceID: 2}, {FeedbackInvoiceID: 3, PrivateTransactions: true}];
  expect(prepare(16, ...receipts)).toMatchObject({
    feedbackReceipt: {FeedbackInvoiceID: 2},
    FreelancerScreenName: 'Ruvos',
  });
  expect(prepare(30, ...receipts).feedbackReceipt).toBeUndefined();
});
