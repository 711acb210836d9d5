import {serve} from '../../sandbox/server';
import {test as base} from '../test';

/** Serves the gallery instead of the app. */
export const test = base.extend<object, {marketplace: Awaited<ReturnType<typeof serve>>}>({
  marketplace: [
    async ({}, provide) => {
      const marketplace = await serve({employer: 0, freelancer: 0}, {app: 'dist/gallery'});
      await provide(marketplace);
      await marketplace.close();
    },
    {scope: 'worker'},
  ],
});
export {expect, type Locator, type Page} from '../test';
