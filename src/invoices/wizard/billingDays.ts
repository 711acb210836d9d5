import {getDateFromString, getFormattedDate, isValidDate} from '@/foundation/helpers/dates';

/** A day of the calendar, never a moment: it is the same in every time zone. `month` is 1 to 12. */
export interface BillingDay {
  year: number;
  month: number;
  day: number;
}

export const toLocalDate = ({year, month, day}: BillingDay) => new Date(year, month - 1, day);

export const fromLocalDate = (local: Date): BillingDay => ({
  year: local.getFullYear(),
  month: local.getMonth() + 1,
  day: local.getDate(),
});

/** Reads the server's "Mar 5 2024". */
export function parseBillingDay(text?: string | null) {
  const local = getDateFromString(text ?? '');
  return isValidDate(local) ? fromLocalDate(local) : undefined;
}

const withPattern = (pattern: string) => (day: BillingDay) => getFormattedDate(toLocalDate(day), pattern);

export const formatDay = {
  /** "Mar 05, 2024" */
  shown: withPattern('MMM DD, YYYY'),
  /** "05-Mar-2024" */
  dayFirst: withPattern('DD-MMM-YYYY'),
  /** "2024-03-05" */
  yearFirst: withPattern('YYYY-MM-DD'),
  /** "2024-03-05T00:00:00.000Z" */
  utcMidnight: ({year, month, day}: BillingDay) => new Date(Date.UTC(year, month - 1, day)).toISOString(),
};

/** The words of the server's "Mar 5 2024". */
export const wordsOfDay = (text?: string | null) => text?.match(/[^\s,]+/g) ?? [];

/** The server's "Mar 5 2024" as "Mar 5, 2024". */
export function withCommaBeforeYear(text?: string | null) {
  const words = wordsOfDay(text);
  return [words.slice(0, 2).join(' '), words[2]].filter(Boolean).join(', ');
}
