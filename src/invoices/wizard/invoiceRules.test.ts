/*
 * Pins down the arithmetic and the texts that the wizard's helpers share. Most cases build a draft
 * with `newDraft` from lines made by `line`, then compare what the figures, the discount check or
 * the line check give. The others take a milestone, typed hours or a hired job through its
 * conversion.
 */
import {AgreementType} from '@/api/records/invoices';
import {hiredJob, jobMilestone} from '@/testing/createInvoice';
import {acceptTypedHours, exceedsAWeek, normalizeHours, toDecimalHours} from './hours/hoursText';
import {milestoneStart, newDraft} from './invoiceDraft';
import {discountError, invoiceFigures} from './invoiceFigures';
import {prepareAwardedProject} from './jobs/prepareAwardedProject';
import {checkBillItems, editBillItem, getEmptyInvoiceBillItem, totalError} from './lines/billItems';

/**
 * The rate is set last, through `editBillItem`, as typing it would do.
 */
const line = (Quantity: string, Rate: string, Description = 'Work') =>
  editBillItem({...getEmptyInvoiceBillItem(), Description, Quantity}, 'Rate', Rate);

// With the discount, 200 - 20 is 180, 2.5 % of that is 4.5, and the total is 184.5: the fee is
// taken after the discount.
test.each([
  {lines: [line('1.25', '1.01')], fee: 0, total: 1.26},
  {lines: [line('1.25', '1.01'), line('1.25', '1.01')], fee: 0, total: 2.52},
  // Only the sum is rounded: three rounded lines would make 3.78.
  {lines: [line('1.25', '1.01'), line('1.25', '1.01'), line('1.25', '1.01')], fee: 0, total: 3.79},
  {lines: [line('2', '100')], discount: '20', fee: 2.5, total: 184.5},
  {lines: [line('2', '100')], fee: 2.9, total: 205.8},
  {lines: [line('2', '100'), getEmptyInvoiceBillItem()], fee: 5, total: 210},
])('with a fee of $fee % the total is $total', ({lines, discount = '', fee, total}) => {
  const draft = newDraft({miscellaneousBillItems: lines, selectedInvoice: {EmpJobFeePercent: fee}});
  expect(invoiceFigures({...draft, discount}).total).toBe(total);
});

// 2.30 - 1.30 is slightly below 1 in floating point, so the first case passes only because the net
// is rounded before it is compared. "." becomes NaN, which fails every comparison and so gives the
// error.
test.each([
  [AgreementType.None, '2.30', '1.30', ''],
  [AgreementType.None, '50', '50', 'The minimum amount is $1.00.'],
  [AgreementType.CustomContractBased, '50', '.', 'The minimum amount is $1.00.'],
  [AgreementType.MilestoneBased, '50', '50', ''],
  [AgreementType.TimeBased, '150.50', '150.51', "Discount can't be greater than 150.5"],
])('kind %d: $%s less "%s" gives "%s"', (agreementType, rate, discount, error) => {
  const draft = newDraft({agreementType, miscellaneousBillItems: [line('1', rate)]});
  expect(discountError({...draft, discount})).toBe(error);
});

// A blank line beside a filled one is ignored, unless it has an `ItemID` or is the only line.
test.each([
  {lines: [line('10', '9999999'), line('1', '9.98')], error: ''},
  {lines: [line('10', '9999999'), line('1', '9.99')], error: 'should not be more than $99999999.99'},
  {lines: [line('1', '5'), getEmptyInvoiceBillItem()], error: ''},
  {lines: [line('1', '5'), {...getEmptyInvoiceBillItem(), ItemID: 71}], error: 'complete all of the fields'},
  {lines: [getEmptyInvoiceBillItem()], error: 'complete all of the fields'},
  {lines: [line('1', '5'), line('1.0', '', 'Only a description')], error: 'complete all of the fields'},
  {lines: [line('0.5', '40')], error: 'a minimum of 1'},
  {lines: [line('.', '40')], error: 'a minimum of 1'},
])('lines %#: "$error"', ({lines, error}) => {
  const {total, errorMsg} = checkBillItems(lines, true);
  // An empty `error` is compared as it is, since `stringContaining('')` would accept any message.
  expect(totalError(total, errorMsg)).toEqual(error && expect.stringContaining(error));
});

// 102.5 / 1.025 is 100; 2.9 has no factor, so that amount stays whole.
test.each([
  [102.5, 2.5, '100'],
  [105, 5, '100'],
  [102.9, 2.9, '102.9'],
])('a milestone of $%d with a fee of %d %% is billed as $%s', (TotalAmount, EmpJobFeePercent, Rate) => {
  const {miscellaneousBillItems} = milestoneStart(jobMilestone({TotalAmount, EmpJobFeePercent}));
  expect(miscellaneousBillItems).toMatchObject([{Rate, Total: Number(Rate)}]);
});

// Five minutes are 8.33 hundredths of an hour, so "007:5" gives 7.08.
test.each([
  ['2:03', '02:03', 2.05],
  ['7', '07:00', 7],
  [':45', '00:45', 0.75],
  ['007:5', '07:05', 7.08],
  ['1:75', '02:15', 2.25],
])('the hours "%s" are billed as %s', (typed, shown, decimal) => {
  const hours = normalizeHours(acceptTypedHours(typed)!);
  expect([hours, toDecimalHours(hours)]).toEqual([shown, decimal]);
});

// 168:01 becomes 168.02, just over the limit.
test('hours are digits with one colon, and at most a week', () => {
  expect(['1:2:', '1.5', 'a'].map(acceptTypedHours)).toEqual([undefined, undefined, undefined]);
  expect(['168:00', '168:01', '169'].map(exceedsAWeek)).toEqual([false, true, true]);
});

test.each([
  ['2024-03-05T14:32:30Z', 'Hired 2 mins ago'],
  ['2024-06-01T00:00:00Z', 'Hired Mar, 5'],
  ['2025-06-01T00:00:00Z', 'Hired Mar 5, 2024'],
])('on %s a job reads "%s"', (now, text) => {
  // The clock must be set before the call, which reads it to choose the wording. This works only
  // under Jest's fake timers.
  jest.setSystemTime(new Date(now));
  expect(prepareAwardedProject(hiredJob()).AwardedDate).toBe(text);
});
