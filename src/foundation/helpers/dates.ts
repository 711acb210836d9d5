import dayjs from 'dayjs';
import {parseDate} from './parseDate';

type Moment = number | string | Date | null | undefined;
type DateFormat = 'shortDate' | 'timeAgo' | 'dateQueryFormat' | 'dateSeparatedBySlash' | 'dateWithSingleDigitMonthYear';

const patterns = {
  shortDate: 'MMM DD, YYYY',
  dateQueryFormat: 'YYYY-M-D',
  dateSeparatedBySlash: 'YYYY/MM/DD',
  dateWithSingleDigitMonthYear: 'YYYY/M/D',
};

export const isValidDate = (value: unknown): value is Date => value instanceof Date && !isNaN(value.getTime());

/** The UTC calendar day as a local date, so that midnight UTC shows as the same day in every time zone. */
export const utcDay = (moment: Date) => new Date(moment.getUTCFullYear(), moment.getUTCMonth(), moment.getUTCDate());

/** Formats a date. Returns "" if it is missing or invalid. */
export function date(value: Moment, format: DateFormat, locales?: string | string[], utc = false): string {
  const moment = parseDate(value);
  if (!isValidDate(moment)) return '';
  if (format === 'timeAgo') return timeAgo(moment);
  if (format !== 'shortDate') return dayjs(moment).format(patterns[format]);
  const day = utc ? utcDay(moment) : moment;
  if (!locales) return dayjs(day).format(patterns.shortDate);
  return day.toLocaleDateString(locales, {month: 'short', day: '2-digit', year: 'numeric'});
}

/**
 * "5 mins ago", or the date once it is a day old. `offsetMinutes` is for dates built from UTC parts. `olderFormatter`
 * gets the current time, so that it can omit the current year.
 */
export function timeAgo(moment: Date, offsetMinutes = 0, olderFormatter?: (now: Date) => string): string {
  if (!isValidDate(moment)) return '';
  const time = moment.getTime() - offsetMinutes * 60_000;
  const seconds = (Date.now() - time) / 1000;
  if (seconds < 10) return 'Just now';
  if (seconds < 60) return `${Math.floor(seconds)} sec ago`;
  if (seconds < 3600) return `${Math.floor(seconds / 60)} ${seconds < 120 ? 'min' : 'mins'} ago`;
  if (seconds < 86_400) return `${Math.floor(seconds / 3600)} ${seconds < 7200 ? 'hr' : 'hrs'} ago`;
  return olderFormatter ? olderFormatter(new Date()) : date(time, 'shortDate');
}

/** Mutates `day`. */
export function addDaysToDate(day: Date, days: number) {
  day.setDate(day.getDate() + days);
  return day;
}

// Making a formatter is too slow for every row of a list. It keeps its time zone, and the user may travel.
let clock: {offset: number; formatter: Intl.DateTimeFormat} | undefined;

/** The time in the device's format: "03:07 PM" or "15:07". */
export function getTimeOnlyFromDate(value: number | string | Date) {
  const moment = parseDate(value);
  if (!isValidDate(moment)) return '';
  const offset = new Date().getTimezoneOffset();
  if (clock?.offset !== offset)
    clock = {offset, formatter: new Intl.DateTimeFormat([], {hour: '2-digit', minute: '2-digit'})};
  return clock.formatter.format(moment);
}

/** Formats with a pattern such as "ddd, MMM D YYYY" or "h:mm A", in local time and English. */
export function getFormattedDate(value: number | string | Date, pattern: string) {
  const moment = parseDate(value);
  return isValidDate(moment) ? dayjs(moment).format(pattern) : '';
}

/** The local midnight of a day written like "Jan 05, 2024". */
export const getDateFromString = (text: string) => parseDate(text);
