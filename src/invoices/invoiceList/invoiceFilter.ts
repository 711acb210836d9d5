import type {InvoiceListQuery} from '@/api/records/invoices';
import {date} from '@/foundation/helpers/dates';
import {isEmployer} from '@/foundation/theme/constants';
import type {DateRangeOption, InputOption, SingleOption} from '@/widgets/filters/filterOptions';

export enum InvoiceTab {
  All,
  Archive,
}

const types: [label: string, code?: InvoiceListQuery['invoiceType']][] = [
  ['All Types'],
  ['Fixed Price', 'fixed'],
  ['Recurring Invoices', 'recurring'],
  ['Hourly Invoices', 'hourly'],
  ['Miscellaneous Invoices', 'misc'],
  ['Task Invoices', 'task'],
];

const statuses: [label: string, code?: InvoiceListQuery['status']][] = [
  ['Any Status'],
  ['Paid', 'paid'],
  ['AutoPay Scheduled', 'auto-pay'],
  ['Not Paid', 'not-paid'],
  ['No Feedback Left', 'no-feedback-left'],
  ['Private Transactions', 'private-transactions'],
];

/** The filter's groups in the order of the sheet, which writes the user's choices into them. */
export interface FilterGroups {
  keyword: InputOption;
  dates: DateRangeOption;
  type: SingleOption;
  status: SingleOption;
}

export const emptyGroups = (): FilterGroups => ({
  keyword: {
    type: 'input',
    title: 'Keyword',
    placeholder: `Job Name, Invoice ID, Project ID${isEmployer ? ', Screen Name' : ''}`,
  },
  dates: {type: 'daterange', title: 'Date Paid', hide: !isEmployer},
  type: {type: 'single', title: 'Invoice Type', options: types.map(([label]) => label)},
  status: {type: 'single', title: 'Invoice Status', options: statuses.map(([label]) => label)},
});

/** The query that the groups stand for, and how many of them are set. */
export function readGroups({keyword, dates, type, status}: FilterGroups, tab: InvoiceTab) {
  const query: Omit<InvoiceListQuery, 'pageNumber'> = {
    searchTerm: keyword.text?.trim(),
    fromDate: date(dates.fromDate, 'shortDate'),
    toDate: date(dates.toDate, 'shortDate'),
    invoiceType: types[type.filterType ?? 0][1],
    status: tab === InvoiceTab.Archive ? 'archived' : statuses[status.filterType ?? 0][1],
  };
  const values = [keyword.text, dates.fromDate ?? dates.toDate, type.filterType, status.filterType];
  return {query, count: values.filter(Boolean).length};
}
