import type {TeamMemberTime} from '@/api/records/invoices';
import {getRoundOffValue} from '@/foundation/helpers/money';

/** One line of the invoice that is being written. An hourly line also holds its team member's entry. */
export interface InvoiceBillItem extends Partial<TeamMemberTime> {
  /** Only on a line that the edited invoice already had. */
  ItemID?: number;
  Description: string;
  /** As typed. On an hourly line the hours: "12:05". */
  Quantity: string;
  /** As typed. */
  Rate: string;
  /** Not rounded: only the sum of the lines is. NaN while a field holds only a point. */
  Total: number;
  DeleteAllowed?: boolean;
  DescriptionError?: boolean;
  QuantityError?: boolean;
  RateError?: boolean;
}

export type BillItemField = 'Description' | 'Quantity' | 'Rate';

const UNTOUCHED_QUANTITY = '1.0';

export const getEmptyInvoiceBillItem = (DeleteAllowed = false): InvoiceBillItem => ({
  Description: '',
  Quantity: UNTOUCHED_QUANTITY,
  Rate: '',
  Total: 0,
  DeleteAllowed,
});

/** The line of a milestone or a recurring payment. */
export const fixedBillItem = (description: string | null | undefined, amount: number): InvoiceBillItem => ({
  Description: description ?? '',
  Quantity: '1',
  Rate: String(amount),
  Total: amount,
  DeleteAllowed: false,
});

export function editBillItem(line: InvoiceBillItem, field: BillItemField, text: string): InvoiceBillItem {
  const edited = {...line, [field]: text, [`${field}Error`]: false};
  return {...edited, Total: Number(edited.Quantity) * Number(edited.Rate)};
}

export const subtotalOf = (lines: readonly InvoiceBillItem[]) =>
  getRoundOffValue(lines.reduce((sum, {Total}) => sum + Total, 0));

/** A stored line always counts: emptied, it would leave the preview and the sum, but stay on the invoice. */
const isTouched = ({ItemID, Description, Quantity, Rate}: InvoiceBillItem) =>
  !!ItemID || !!Description || Quantity !== UNTOUCHED_QUANTITY || !!Rate;

/** Hours such as "0:30" are no number, and so are not below 1. */
const isEmptyOrBelowOne = (text: string) => Number(text) < 1;

/**
 * Marks the invalid fields; an added line that was left untouched is not checked. `total` is -1 when a field is marked.
 * `errorMsg` is always set: show it only then, or when the other fields are incomplete.
 */
export function checkBillItems(
  lines: readonly InvoiceBillItem[],
  firstLineRequired: boolean,
  otherFieldsComplete = true,
) {
  const isChecked = (line: InvoiceBillItem, index: number) => (firstLineRequired && index === 0) || isTouched(line);
  const marked = lines.map((line, index) => ({
    ...line,
    DescriptionError: isChecked(line, index) && !line.Description,
    QuantityError: isChecked(line, index) && isEmptyOrBelowOne(line.Quantity),
    RateError: isChecked(line, index) && isEmptyOrBelowOne(line.Rate),
  }));
  const hasMarks = marked.some((line) => line.DescriptionError || line.QuantityError || line.RateError);
  const isComplete =
    otherFieldsComplete && lines.filter(isChecked).every((line) => line.Description && line.Quantity && line.Rate);

  return {
    marked,
    total: hasMarks ? -1 : subtotalOf(lines),
    errorMsg: isComplete
      ? 'Please ensure that the quantity or the rate provided is a minimum of 1.'
      : 'Make sure you complete all of the fields.',
  };
}

const TOTAL_LIMIT = 99999999.99;

/** Why an invoice with this total cannot be sent; empty when it can. */
export function totalError(total: number, whenTooLow: string) {
  if (total >= TOTAL_LIMIT) return `Make sure your total should not be more than $${TOTAL_LIMIT}`;
  return total >= 1 ? '' : whenTooLow;
}
