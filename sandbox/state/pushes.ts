import {now} from './clock';
import type {Marketplace} from './marketplace';

export interface SentPush {
  accountId: number;
  date: number;
  /** `Route`, `title`, `body` and the route's parameters, all as strings. */
  data: Record<string, string>;
}

/** A device that listens for push messages under its registered token. */
export interface PushListener {
  token: string;
  receive: (message: string) => void;
}

/** Sends to every device on which the account is signed in, and records the message. */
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
