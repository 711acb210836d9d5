// Screenshots every screen of both editions into dist/screens. `npm run screens -- Hire QuoteDetails` takes only those.
import {mkdirSync} from 'node:fs';
import {findChromium} from './chromium.mjs';
import setUp from './setUp.mjs';

await setUp();
const {chromium} = await import('@playwright/test');
const {tsImport} = await import('tsx/esm/api');
const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
const {startSignedIn} = await tsImport('../e2e/startSignedIn.ts', import.meta.url);
const {openRoute, routeNames} = await tsImport('../e2e/routes.ts', import.meta.url);
const {belongsTo, parametersFor} = await tsImport('../e2e/routeParameters.ts', import.meta.url);

const wanted = process.argv.slice(2);
const marketplace = await serve({employer: 0, freelancer: 0});
const browser = await chromium.launch({executablePath: findChromium(), args: ['--no-sandbox']});
const folder = 'dist/screens';
mkdirSync(folder, {recursive: true});

async function open(edition, user, isIn) {
  const address = marketplace[edition];
  const context = await browser.newContext({viewport: {width: 390, height: 844}, deviceScaleFactor: 2});
  const page = await context.newPage();
  page.on('pageerror', (error) => console.log(`${edition}: ${error.message}`));
  await startSignedIn(page, address, user, isIn);
  await page.goto(address);
  await page
    .getByTestId(isIn ? 'ActionHeaderMenu' : 'ActionLogin')
    .first()
    .waitFor();
  return page;
}

async function takeAll(edition, user, isIn) {
  const first = await open(edition, user, isIn);
  const names = (await routeNames(first)).filter(
    (name) => belongsTo(name, edition) && (!wanted.length || wanted.includes(name)),
  );
  await first.context().close();
  for (const name of names) {
    const page = await open(edition, user, isIn);
    await openRoute(page, name, parametersFor(name, edition, marketplace[edition]));
    await page.waitForTimeout(2500);
    if (!(await page.getByText('This screen is not built yet.').locator('visible=true').count())) {
      // Some routes exist both signed out and signed in.
      const file = `${edition}-${name.replace(/\W/g, '')}${isIn ? '' : '-signedOut'}.png`;
      await page.screenshot({path: `${folder}/${file}`});
      console.log(`${edition}: ${name}`);
    }
    await page.context().close();
  }
}

for (const isIn of [true, false]) {
  await Promise.all([takeAll('employer', 'helena', isIn), takeAll('freelancer', 'tomas', isIn)]);
}
await browser.close();
await marketplace.close();
