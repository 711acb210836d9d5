const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

const milliseconds = /^-?\d+(\.\d+)?$/;
const iso = /^\d{4}-\d\d-\d\d(T.+)?$/;
const rfc = /^[A-Z][a-z]{2},? (\d\d [A-Z][a-z]{2}|[A-Z][a-z]{2} \d\d) \d{4} \d\d:\d\d:\d\d GMT/;

/** Each captures its three fields in the order given, and then the rest of the text. */
const dayFormats = [
  {order: 'MDY', pattern: /^([a-z]{3})[a-z]*\.? +(\d\d?),? +(\d{4})(.*)$/i}, // Jan 05, 2024
  {order: 'MDY', pattern: /^(\d\d?)\/(\d\d?)\/(\d{4})(.*)$/}, // 1/5/2024
  {order: 'YMD', pattern: /^(\d{4})[/-](\d\d?)[/-](\d\d?)(.*)$/}, // 2024/1/5
  {order: 'DMY', pattern: /^(\d\d?)[ -]([a-z]{3})[a-z]*[ -](\d{4})(.*)$/i}, // 05-Jan-2024
];
const timeOfDay = /^,?\s+(\d\d?):([0-5]\d)(?::([0-5]\d)(?:\.\d+)?)?\s*(am|pm)?$/i;

const invalidDate = () => new Date(NaN);

/**
 * Use this instead of `new Date(text)`: Hermes parses only ISO and RFC dates, while Node and browsers accept far more.
 *
 * Epoch milliseconds, ISO and RFC dates mean what they mean to `Date`, so "2024-01-05" is midnight UTC. Written days
 * ("Jan 05, 2024", "1/5/2024 3:07:00 PM", "2024/1/5", "05-Jan-2024") are local time. Anything else is an invalid date.
 */
export function parseDate(value: number | string | Date | null | undefined): Date {
  if (typeof value !== 'string') return new Date(value ?? NaN);
  const text = value.trim();
  if (milliseconds.test(text)) return new Date(Number(text));
  if (iso.test(text) || rfc.test(text)) return new Date(text);

  for (const {order, pattern} of dayFormats) {
    const match = pattern.exec(text);
    if (!match) continue;
    const [year, month, day] = [...'YMD'].map((field) => match[order.indexOf(field) + 1]);
    const monthIndex = /^\d/.test(month) ? Number(month) - 1 : months.indexOf(month.toLowerCase());
    const result = new Date(Number(year), monthIndex, Number(day));
    // `Date` rolls February 30 over into March.
    return result.getMonth() === monthIndex ? withTime(result, match[4]) : invalidDate();
  }
  return invalidDate();
}

function withTime(day: Date, text: string) {
  if (!text) return day;
  const match = timeOfDay.exec(text);
  if (!match) return invalidDate();
  const [, hour, minute, second = '0', meridiem] = match;
  if (Number(hour) > (meridiem ? 12 : 23)) return invalidDate();
  const hours = meridiem ? (Number(hour) % 12) + (/pm/i.test(meridiem) ? 12 : 0) : Number(hour);
  day.setHours(hours, Number(minute), Number(second));
  return day;
}
