import type {Account} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import type {State} from '../state/state';

/** A signed-in user's request for a page of the site. */
export interface Visit {
  market: Marketplace;
  state: State;
  account: Account;
}
