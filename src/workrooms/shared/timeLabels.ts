import {getFormattedDate} from '@/foundation/helpers/dates';
import {parseDate} from '@/foundation/helpers/parseDate';

type Moment = number | string | null | undefined;

/** Date patterns; square brackets hold plain text. */
type Patterns = Record<'otherYear' | 'today' | 'thisYear', string>;

const DAY = 86_400_000;
const isSameDay = (one: Date, other: Date) => one.getDate() === other.getDate() && one.getMonth() === other.getMonth();

/** The year is tested first: on 1 January, 31 December is not "Yesterday". */
const label = (patterns: Patterns) => (moment: Moment, now: number) => {
  const date = parseDate(moment);
  const today = new Date(now);
  if (date.getFullYear() !== today.getFullYear()) return getFormattedDate(date, patterns.otherYear);
  if (isSameDay(date, today)) return getFormattedDate(date, patterns.today);
  return isSameDay(date, new Date(now - DAY)) ? 'Yesterday' : getFormattedDate(date, patterns.thisYear);
};

/** The time label in the list of conversations. */
export const getMessageTime = label({otherYear: 'D/MM/YYYY', today: 'h:mm A', thisYear: 'MMM DD'});

/** The label above a day's messages in a thread. */
export const getDayLabel = label({otherYear: 'ddd, MMM D YYYY', today: '[Today]', thisYear: 'ddd, MMM D'});

/** The time label on a question board. */
export const getQuestionTime = label({otherYear: 'ddd, MMM D YYYY', today: 'h:mm A', thisYear: 'ddd, MMM D'});
