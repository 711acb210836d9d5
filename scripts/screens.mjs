// Screenshots every screen of both editions into dist/screens. `npm run screens -- Hire QuoteDetails` takes only those.
import {mkdirSync} from 'node:fs';
import {findChromium} from './chromium.mjs';
import setUp from './setUp.mjs';

// The packages below are imported dynamically, after the set-up has finished. Static imports would
// be resolved before any line of this script ran.
await setUp();
const {chromium} = await import('@playwright/test');
const {tsImport} = await import('tsx/esm/api');
/**
 * Plain Node runs this script, so the TypeScript helpers go through tsx, resolved relative to this
 * file.
 */
const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
const {startSignedIn} = await tsImport('../e2e/startSignedIn.ts', import.meta.url);
const {openRoute, routeNames} = await tsImport('../e2e/routes.ts', import.meta.url);
const {watchPage} = await tsImport('../e2e/settle.ts', import.meta.url);
const {belongsTo, parametersFor} = await tsImport('../e2e/routeParameters.ts', import.meta.url);

const PAGES_AT_ONCE = 4;

const wanted = process.argv.slice(2);
const marketplace = await serve({employer: 0, freelancer: 0});
const browser = await chromium.launch({executablePath: findChromium(), args: ['--no-sandbox']});
const folder = 'dist/screens';
mkdirSync(folder, {recursive: true});

/** Starts the app on a page of its own and hands it to `work`. */
async function withPage({edition, user, isIn}, work) {
  const address = marketplace[edition];
  const page = await browser.newPage({viewport: {width: 390, height: 844}, deviceScaleFactor: 2});
  // Attached before the first navigation, so that the watcher is in place when the app starts
  // loading.
  const settle = watchPage(page);
  page.on('pageerror', (error) => console.log(`${edition}: ${error.message}`));
  await startSignedIn(page, address, user, isIn);
  await page.goto(address);
  // The menu button proves that the app started signed in, the login button that it started signed
  // out. `work` begins only after the expected one is visible.
  await page
    .getByTestId(isIn ? 'ActionHeaderMenu' : 'ActionLogin')
    .first()
    .waitFor();
  // The page closes whether `work` succeeds or fails, and a failure still reaches the caller.
  return work(page, settle).finally(() => page.close());
}

/**
 * Asks the running app for its routes, because they differ between signed-in and signed-out
 * sessions. Without names on the command line, the routes that belong to the edition are all kept.
 */
const listScreens = (session) =>
  withPage(session, async (page) =>
    (await routeNames(page))
      .filter((name) => belongsTo(name, session.edition) && (!wanted.length || wanted.includes(name)))
      .map((name) => ({...session, name})),
  );

/**
 * Each screen gets a freshly started app, so nothing that one screen leaves open shows up in the
 * next picture.
 */
const takeScreenshot = (screen) =>
  withPage(screen, async (page, settle) => {
    const {edition, isIn, name} = screen;
    await openRoute(page, name, parametersFor(name, edition, marketplace[edition]));
    await settle();
    // Some routes exist both signed out and signed in.
    const path = `${folder}/${edition}-${name.replace(/\W/g, '')}${isIn ? '' : '-signedOut'}.png`;
    await page.screenshot({path});
    console.log(path);
  });

/**
 * Gives four sessions: both editions signed in, then both signed out.
 */
const sessions = [true, false].flatMap((isIn) => [
  {edition: 'employer', user: 'helena', isIn},
  {edition: 'freelancer', user: 'tomas', isIn},
]);
const queue = (await Promise.all(sessions.map(listScreens))).flat();
for (const name of wanted) if (!queue.some((screen) => screen.name === name)) console.log(`No route "${name}"`);

// The workers share one queue. No `await` stands between the length check and `shift`, so two
// workers cannot take the same screen, and a slow screen holds up only its own worker.
await Promise.all(
  Array.from({length: PAGES_AT_ONCE}, async () => {
    while (queue.length) await takeScreenshot(queue.shift());
  }),
);
await browser.close();
await marketplace.close();
