// Hours are shown and typed as "12:05", and sent as decimal hours with two fraction digits: 12.08.
// `getFormattedTrackedHour` converts those back.

const MAX_HOURS = 168;

function split(text: string) {
  const [hours, minutes = 0] = text.split(':').map((part) => Number(part) || 0);
  return {hours, minutes};
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2:03" is 2.05. */
export function toDecimalHours(text: string) {
  const {hours, minutes} = split(text);
  return (hours * 100 + Math.round((minutes * 100) / 60)) / 100;
}

/** "7" becomes "07:00", ":45" becomes "00:45", "1:75" becomes "02:15". */
export function normalizeHours(text: string) {
  const {hours, minutes} = split(text);
  return `${twoDigits(hours + Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}

/** The server writes "12:5", and "0" for no time at all, which would pass for a quantity below 1. */
export function withFullMinutes(text?: string | null) {
  const [hours, minutes = ''] = (text || '0').split(':');
  return `${hours}:${minutes.padStart(2, '0')}`;
}

/** What the hours field holds after a keystroke; undefined when the keystroke is refused. */
export function acceptTypedHours(text: string) {
  if (!/^\d*(:\d*)?$/.test(text)) return undefined;
  return split(text).minutes >= 60 ? normalizeHours(text) : text;
}

export const exceedsAWeek = (text: string) => toDecimalHours(text) > MAX_HOURS;
