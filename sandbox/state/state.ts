import {type Account, makeAccounts} from './accounts';
import type {SentCode} from './codes';
import type {Session} from './sessions';

/** All that the marketplace remembers: plain JSON, so that it can be kept in a file. */
export interface State {
  /** Milliseconds that the marketplace's clock is ahead of the real one. */
  clockAhead: number;
  accounts: Account[];
  sessions: Session[];
  codes: SentCode[];
  /** Numbers for new records. */
  nextId: number;
}

export const makeState = (): State => ({
  clockAhead: 0,
  accounts: makeAccounts(Date.now()),
  sessions: [],
  codes: [],
  nextId: 900001,
});
