import type {Route} from '../frame/route';
import {accountRoutes} from './account';
import {doors} from './doors';
import {securityRoutes} from './security';
import {tokenRoutes} from './tokens';

/** Every request that the marketplace answers. */
export const routes: Route[] = [...tokenRoutes, ...securityRoutes, ...accountRoutes, ...doors];
