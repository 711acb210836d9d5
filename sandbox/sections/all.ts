import type {Route} from '../frame/route';
import {accountRoutes} from './account';
import {doors} from './doors';
import {lookupRoutes} from './lookups';
import {phoneRoutes} from './phone';
import {hiringRoutes} from './hiring';
import {postedJobRoutes} from './postedJobs';
import {receivedQuoteRoutes} from './receivedQuotes';
import {securityRoutes} from './security';
import {signUpRoutes} from './signUp';
import {tokenRoutes} from './tokens';

/** Every request that the marketplace answers. */
export const routes: Route[] = [
  ...tokenRoutes,
  ...signUpRoutes,
  ...securityRoutes,
  ...phoneRoutes,
  ...accountRoutes,
  ...lookupRoutes,
  ...postedJobRoutes,
  ...receivedQuoteRoutes,
  ...hiringRoutes,
  ...doors,
];
