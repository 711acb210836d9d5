import {serve} from '../../sandbox/server';
import {test as base} from '../test';

/** Pages open the controls in the app's place. */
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
