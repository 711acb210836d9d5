import type {Account} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import type {State} from '../state/state';

/** Somebody signed in looks at a page of the site. */
export interface Visit {
  market: Marketplace;
  state: State;
  account: Account;
}
