import dayjs from 'dayjs';

/** The activity labels; the index is the server's code for the type. */
export const activityTypes = ['All Activity', 'Payments', 'Deposits', 'Withdraws', 'Cancelled', 'On Hold'];

/** The dates are local midnights; both days are included. */
export interface HistoryFilter {
  type: number;
  fromDate: Date;
  toDate: Date;
}

/** All activity of the last month. */
export function getDefaultFilter(): HistoryFilter {
  const today = dayjs().startOf('day');
  return {type: 0, fromDate: today.subtract(1, 'month').toDate(), toDate: today.toDate()};
}

export function countChanges(filter: HistoryFilter, defaults: HistoryFilter) {
  const hasOtherDates = +filter.fromDate !== +defaults.fromDate || +filter.toDate !== +defaults.toDate;
  return Number(filter.type > 0) + Number(hasOtherDates);
}
