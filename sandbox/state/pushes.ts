import {now} from './clock';
import type {Marketplace} from './marketplace';

export interface SentPush {
  accountId: number;
  date: number;
  /** `Route`, `title`, `body` and what the route needs: texts only. */
  data: Record<string, string>;
}

/** Somebody's phone or browser that waits for push messages under the token it has registered. */
export interface PushListener {
  token: string;
  receive: (message: string) => void;
}

/** Goes to every device on which the account is signed in, and stays on the list of what was sent. */
export function deliverPush({state, listeners}: Marketplace, accountId: number, data: SentPush['data']) {
  state.pushes.push({accountId, date: now(state), data});
  const tokens = state.accounts.find(({id}) => id === accountId)?.pushTokens.map(({token}) => token);
  for (const {token, receive} of listeners) if (tokens?.includes(token)) receive(JSON.stringify(data));
}

export function sendPush(
  market: Marketplace,
  accountId: number,
  Route: string,
  title: string,
  body: string,
  fields: Record<string, string | number | boolean>,
) {
  const texts = Object.entries(fields).map(([name, value]) => [name, String(value)]);
  deliverPush(market, accountId, {Route, title, body, ...Object.fromEntries(texts)});
}
