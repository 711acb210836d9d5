import {brotliCompressSync} from 'node:zlib';
import {chromium} from '@playwright/test';
import {tsImport} from 'tsx/esm/api';
import {findChromium} from '../scripts/chromium.mjs';
import {buildBrowserEdition, buildFloor, buildGallery} from '../scripts/setUp.mjs';
import {findLongestList, fling, observeUntil, scrollOn} from './inPage.mjs';

const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
const {startSignedIn} = await tsImport('../e2e/startSignedIn.ts', import.meta.url);
const {closeAllScreens, openRoute, routeNames} = await tsImport('../e2e/routes.ts', import.meta.url);
const {belongsTo, parametersFor} = await tsImport('../e2e/routeParameters.ts', import.meta.url);
const {watchPage} = await tsImport('../e2e/settle.ts', import.meta.url);

const CPU_SLOWDOWN = 4;
const builds = {web: buildBrowserEdition, floor: buildFloor, gallery: buildGallery};

const compressedSizes = new Map();
async function kilobytesOf(scripts) {
  for (const url of scripts)
    if (!compressedSizes.has(url))
      compressedSizes.set(url, brotliCompressSync(await (await fetch(url)).arrayBuffer()).length);
  return scripts.reduce((sum, url) => sum + compressedSizes.get(url), 0) / 1000;
}

async function openPage(browser) {
  const page = await browser.newPage({viewport: {width: 390, height: 844}, isMobile: true, hasTouch: true});
  const devTools = await page.context().newCDPSession(page);
  const slowDown = (rate) => devTools.send('Emulation.setCPUThrottlingRate', {rate});
  async function heap() {
    await devTools.send('HeapProfiler.collectGarbage');
    return (await devTools.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
  }
  return {page, slowDown, heap};
}

async function measureStart({page, slowDown}, {url, ready}) {
  await slowDown(CPU_SLOWDOWN);
  await page.addInitScript(observeUntil, ready);
  await page.goto(url);
  const {time, longTasks, scripts} = await readObserved(page);
  return {code: await kilobytesOf(scripts), time, longTasks};
}

async function measureTap({page, slowDown}, {url, way = [], tap, ready}) {
  await page.goto(url);
  for (const step of way) await page.locator(step).click();
  await page.locator(tap).scrollIntoViewIfNeeded();
  await page.waitForTimeout(3000);
  await slowDown(CPU_SLOWDOWN);
  await page.evaluate(observeUntil, ready);
  await page.locator(tap).click();
  const {time, longTasks, scripts} = await readObserved(page);
  return {codeAfterTap: await kilobytesOf(scripts), timeAfterTap: time, longTasksAfterTap: longTasks};
}

const readObserved = async (page) =>
  (await page.waitForFunction(() => window.seen, null, {timeout: 60_000, polling: 500})).jsonValue();

async function measureScrolling({page, slowDown, heap}, {scrollTo}) {
  const list = await page.evaluateHandle(findLongestList);
  const figures = await list.evaluate(fling);
  await slowDown(1);
  while (!(await page.locator(scrollTo).count()) && (await list.evaluate(scrollOn)));
  return {...figures, heapAfterScrolling: await heap()};
}

/** Measures leaks: the first round of screens loads code and fills caches, so only the third's growth counts. */
async function measureScreens({page, heap}, {url, edition, ready, screens}) {
  const settle = watchPage(page);
  await page.goto(url);
  await page.locator(ready).waitFor();
  const names = (await routeNames(page)).filter((name) => belongsTo(name, edition)).slice(0, screens);
  const heaps = [];
  while (heaps.length < 3) {
    for (const name of names) {
      await openRoute(page, name, parametersFor(name, edition, url));
      await settle(2000);
      await closeAllScreens(page, 'Feed');
    }
    await settle();
    heaps.push(await heap());
  }
  const [, second, third] = heaps;
  return {heapAfterSecond: second, heapAfterThird: third, heapGrowth: 100 * (third / second - 1)};
}

async function measure(browser, entry) {
  const tab = await openPage(browser);
  if (entry.user) await startSignedIn(tab.page, entry.url, entry.user);
  let figures;
  if (entry.screens) figures = await measureScreens(tab, entry);
  else if (entry.tap) figures = await measureTap(tab, entry);
  else figures = {...(await measureStart(tab, entry)), heapAtRest: await tab.heap()};
  if (entry.scrollTo) Object.assign(figures, await measureScrolling(tab, entry));
  await tab.page.close();
  return figures;
}

const median = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];
const medians = (runs) =>
  Object.fromEntries(Object.keys(runs[0]).map((figure) => [figure, median(runs.map((run) => run[figure]))]));

/** Resolves to each entry's figures, as the medians of `runCount` runs. */
export async function measureInBrowser(entries, runCount) {
  const servers = {};
  for (const {build = 'web'} of entries) {
    await builds[build]();
    servers[build] ??= await serve({employer: 0, freelancer: 0}, {app: `dist/${build}`});
  }
  const browser = await chromium.launch({executablePath: findChromium(), args: ['--no-sandbox']});
  const runs = entries.map(() => []);
  // Interleaved, so that other load on the machine affects all entries alike.
  for (let run = 0; run < runCount; run++)
    for (const [i, {build = 'web', edition = 'employer', path = '', ...entry}] of entries.entries())
      runs[i].push(await measure(browser, {...entry, edition, url: servers[build][edition] + path}));
  await browser.close();
  await Promise.all(Object.values(servers).map((server) => server.close()));
  return runs.map(medians);
}
