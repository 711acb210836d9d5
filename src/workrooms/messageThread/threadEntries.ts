import type {Message} from '@/api/records/messages';
import {getDayLabel} from '../shared/timeLabels';

/** A row of the thread's list. */
export type ThreadEntry =
  | {kind: 'message'; key: string; message: Message}
  | {kind: 'day'; key: string; mDate: string}
  | {kind: 'fold'; key: string; remainingMessages: string};

/** The first two messages and the last one. */
const SHOWN_WHEN_FOLDED = 3;

/** The messages in their order, each day under its label. */
export function buildEntries(messages: readonly Message[], now: number) {
  const entries: ThreadEntry[] = [];
  const keys = new Set<string>();

  for (const message of messages) {
    const time = Number(message.FormattedDatePosted);
    const day = new Date(time).toDateString();
    if (!keys.has(day)) {
      keys.add(day);
      entries.push({kind: 'day', key: day, mDate: getDayLabel(time, now)});
    }
    let key = String(time);
    while (keys.has(key)) key += '+';
    keys.add(key);
    entries.push({kind: 'message', key, message});
  }
  return entries;
}

/** Hides the middle of a long conversation. */
export function foldEntries(entries: ThreadEntry[]): ThreadEntry[] {
  const messages = entries.filter(({kind}) => kind === 'message');
  if (messages.length <= SHOWN_WHEN_FOLDED) return entries;
  const start = entries.slice(0, entries.indexOf(messages[1]) + 1);
  const lastDay = entries.findLast(({kind}) => kind === 'day')!;
  return [
    ...start,
    {kind: 'fold', key: 'fold', remainingMessages: `+ ${messages.length - SHOWN_WHEN_FOLDED} Messages`},
    ...(start.includes(lastDay) ? [] : [lastDay]),
    messages[messages.length - 1],
  ];
}
