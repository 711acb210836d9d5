import {now} from './clock';
import type {Marketplace} from './marketplace';

export interface SentPush {
  accountId: number;
  date: number;
  /** `Route`, `title`, `body` and what the route needs: texts only. */
  data: Record<string, string>;
}

export function sendPush(
  {state}: Marketplace,
  accountId: number,
  Route: string,
  title: string,
  body: string,
  fields: Record<string, string | number | boolean>,
) {
  const texts = Object.entries(fields).map(([name, value]) => [name, String(value)]);
  state.pushes.push({accountId, date: now(state), data: {Route, title, body, ...Object.fromEntries(texts)}});
}
