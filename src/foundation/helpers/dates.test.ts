import {addDaysToDate, date, getDateFromString, getFormattedDate, timeAgo} from './dates';

const midnightUTC = Date.UTC(2024, 0, 5);

test.each([
  [midnightUTC, 'Jan 05, 2024'],
  [String(midnightUTC), 'Jan 05, 2024'],
  ['2024-01-05', 'Jan 05, 2024'],
  ['no date', ''],
  [null, ''],
  [undefined, ''],
])('%s, stored as a UTC day, shows as "%s" in every time zone', (value, text) => {
  expect(date(value, 'shortDate', undefined, true)).toBe(text);
});

test('the other formats show the local day', () => {
  const day = new Date(2024, 0, 5);
  expect(date(day, 'shortDate')).toBe('Jan 05, 2024');
  expect(date(day, 'shortDate', 'en-GB')).toBe('05 Jan 2024');
  expect(date(day, 'dateQueryFormat')).toBe('2024-1-5');
  expect(date(day, 'dateSeparatedBySlash')).toBe('2024/01/05');
  expect(date(day, 'dateWithSingleDigitMonthYear')).toBe('2024/1/5');
});

test.each([
  [-60, 'Just now'],
  [9.9, 'Just now'],
  [59.9, '59 sec ago'],
  [119, '1 min ago'],
  [120, '2 mins ago'],
  [7199, '1 hr ago'],
  [86_399, '23 hrs ago'],
  [86_400, 'Jan 04, 2024'],
])('%s seconds later a job was posted "%s"', (seconds, text) => {
  jest.setSystemTime(new Date(2024, 0, 5, 12));
  const posted = new Date(Date.now() - seconds * 1000);
  expect(timeAgo(posted)).toBe(text);
  expect(date(posted, 'timeAgo')).toBe(text);
  const inParis = new Date(posted.getTime() - 60 * 60_000);
  expect(timeAgo(inParis, -60)).toBe(text);
});

test("an older date goes to the caller's formatter, with the current time", () => {
  jest.setSystemTime(new Date(2024, 0, 5));
  expect(timeAgo(new Date(2020, 0, 1), 0, (now) => String(now.getFullYear()))).toBe('2024');
});

test('days are added by the calendar, also across a daylight saving change', () => {
  const day = new Date(2024, 2, 9, 12);
  expect(addDaysToDate(day, 2)).toBe(day);
  expect(day).toEqual(new Date(2024, 2, 11, 12));
});

test('dates are formatted by pattern and parsed back', () => {
  expect(getFormattedDate(new Date(2024, 0, 5, 0, 7), 'ddd, MMM D YYYY h:mm A')).toBe('Fri, Jan 5 2024 12:07 AM');
  expect(getFormattedDate('no date', 'MMM DD')).toBe('');
  expect(getDateFromString(' Jan 05, 2024 ')).toEqual(new Date(2024, 0, 5));
  expect(getDateFromString('soon').getTime()).toBeNaN();
});
