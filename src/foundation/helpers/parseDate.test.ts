import {parseDate} from './parseDate';

const localMidnight = new Date(2024, 0, 5).getTime();
const midnightUTC = Date.UTC(2024, 0, 5);
const minutes = 60_000;

test.each<readonly [string, number]>([
  ...['Jan 05, 2024', ' Jan  5 2024 ', 'January 5, 2024', '01/05/2024', '2024/1/5', '2024-1-5', '05-Jan-2024'].map(
    (text) => [text, localMidnight] as const,
  ),
  ['1/5/2024 12:00:00 AM', localMidnight],
  ['1/5/2024 12:07:00 PM', localMidnight + (12 * 60 + 7) * minutes],
  ['Jan 5 2024 3:07PM', localMidnight + (15 * 60 + 7) * minutes],
  ['2024-01-05 15:07:00', localMidnight + (15 * 60 + 7) * minutes],
  ['2024-01-05T00:00:00', localMidnight],
  ['2024-01-05', midnightUTC],
  ['Fri, 05 Jan 2024 00:00:00 GMT', midnightUTC],
  [String(midnightUTC), midnightUTC],
])('"%s" is parsed', (text, time) => {
  expect(parseDate(text).getTime()).toBe(time);
});

// V8 would make a date of "Task 1", and of February 30.
test.each(['', ' ', null, undefined, 'Ongoing', 'Task 1', 'Foo 5, 2024', '2/30/2024', '13/1/2024', '1/5/2024 25:00'])(
  '"%s" is an invalid date',
  (text) => {
    expect(parseDate(text).getTime()).toBeNaN();
  },
);
