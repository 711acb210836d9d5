// Benchmarks the web build and the Android bundle against a blank app. Times vary from run to run, so compare the ratios.
import {brotliCompressSync} from 'node:zlib';
import {findChromium} from '../scripts/chromium.mjs';
import {buildBrowserEdition, buildFloor, buildGallery, install} from '../scripts/setUp.mjs';
import {measurePhoneBundles} from './phone.mjs';

await install();
await buildFloor();
await buildGallery();
await buildBrowserEdition();

const {chromium} = await import('@playwright/test');
const {tsImport} = await import('tsx/esm/api');
const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
const {startSignedIn} = await tsImport('../e2e/startSignedIn.ts', import.meta.url);

const RUNS = Number(process.env.RUNS ?? 5);
const CPU_SLOWDOWN = 4;
const free = {employer: 0, freelancer: 0};
const floor = await serve(free, {app: 'dist/floor'});
const gallery = await serve(free, {app: 'dist/gallery'});
const app = await serve(free);

const row = '[data-testid=row]';
const longConversation = 'text=Then Bob goes to meals';
const pages = {
  'blank app': {url: floor.employer, ready: row, scrolls: true},
  'welcome screen': {url: app.employer, ready: '[data-testid=ActionLogin]'},
  'freelancers, from the tap on their tab': {
    url: app.employer,
    user: 'helena',
    way: ['[data-testid=TabHire]'],
    tap: '[data-testid=TabFindTalent]',
    ready: '[data-testid=ViewFL0]',
    scrolls: true,
  },
  "a freelancer's services, from the tap on their card": {
    url: app.employer,
    user: 'helena',
    tap: '[data-testid=ViewFL0]',
    ready: '[data-testid=ViewSRItem0]',
  },
  'posted jobs, from the tap on their tab': {
    url: app.employer,
    user: 'helena',
    tap: '[data-testid=TabHire]',
    ready: '[data-testid=ViewJob0]',
  },
  '200 quotes, from the tap on their job': {
    url: app.employer,
    user: 'helena',
    way: ['[data-testid=TabHire]'],
    tap: 'text=Menu and sign for Café Éloïse',
    ready: '[data-testid=ViewQuote0]',
    scrolls: true,
  },
  '500 messages, from the tap on their conversation to the newest': {
    url: app.freelancer,
    user: 'jack',
    way: ['[data-testid=TabMessages]'],
    tap: longConversation,
    ready: '[data-testid=ListThread] [data-group] > :last-child [data-testid=TextParagraph]',
  },
  '500 messages, unfolded': {
    url: app.freelancer,
    user: 'jack',
    way: ['[data-testid=TabMessages]', longConversation],
    tap: '[data-testid=ActionShowAllMessages]',
    // A folded thread has seven rows at most.
    ready: '[data-testid=ListThread] [data-group] > :nth-child(8)',
    scrolls: true,
  },
  'job search, from a signed-in start': {
    url: app.freelancer,
    user: 'tomas',
    ready: '[data-testid=ViewJob0]',
    scrolls: true,
  },
  'list of 1,000 cards': {url: `${gallery.employer}/#bench/List`, ready: row, scrolls: true},
};

/** Injected into the page before its own scripts. */
function observePage(ready) {
  const seen = {longTasks: 0, ready: 0};
  // Ignore what the page did before the tap.
  let startTime = document.readyState === 'complete' ? performance.now() : 0;
  addEventListener('pointerdown', () => (startTime = performance.now()), {once: true, capture: true});
  Object.assign(window, {seen});
  new PerformanceObserver((list) => {
    if (!seen.ready)
      for (const task of list.getEntries()) if (task.startTime >= startTime) seen.longTasks += task.duration;
  }).observe({type: 'longtask', buffered: true});
  const checkReady = () => {
    const box = document.querySelector(ready)?.getBoundingClientRect();
    if (box?.width && box.top < innerHeight) requestAnimationFrame(() => (seen.ready = performance.now() - startTime));
    else requestAnimationFrame(checkReady);
  };
  requestAnimationFrame(checkReady);
}

/** Scrolls down at a constant speed for 5 seconds; a sample is blank where no row was rendered yet. */
function scroll() {
  const scrollRange = (element) => element.scrollHeight - element.clientHeight;
  const list = [...document.querySelectorAll('div')]
    .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY) && scrollRange(element) > 500)
    .sort((a, b) => scrollRange(b) - scrollRange(a))[0];
  const {top, height, width} = list.getBoundingClientRect();
  const GAP = 16; // Larger than the gap between two cards.
  const isBlank = (y) => !(document.elementFromPoint(width / 2, y)?.getBoundingClientRect().height <= height * 1.5);
  return new Promise((done) => {
    let [frames, samples, blank, startTime, last] = [0, 0, 0, 0, 0];
    const step = (now) => {
      startTime ||= last = now;
      list.scrollTop += 3 * (now - last);
      last = now;
      frames++;
      for (const part of [0.1, 0.5, 0.9]) {
        const y = top + height * part;
        samples++;
        if (isBlank(y) && isBlank(y + GAP)) blank++;
      }
      if (now - startTime < 5000) requestAnimationFrame(step);
      else done({frames: frames / 5, blank: (100 * blank) / samples});
    };
    requestAnimationFrame(step);
  });
}

const browser = await chromium.launch({executablePath: findChromium(), args: ['--no-sandbox']});

async function measure({url, user, way, tap, ready, scrolls}) {
  const context = await browser.newContext({viewport: {width: 390, height: 844}, isMobile: true, hasTouch: true});
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  const code = [];
  let isReady = false;
  page.on('response', (answer) => {
    if (!isReady && answer.request().resourceType() === 'script') code.push(answer.body().catch(() => ''));
  });
  const heap = async () => {
    await devTools.send('HeapProfiler.collectGarbage');
    return (await devTools.send('Runtime.getHeapUsage')).usedSize / 2 ** 20;
  };
  if (user) await startSignedIn(page, url, user);
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: CPU_SLOWDOWN});
  if (tap) {
    await page.goto(url);
    for (const step of way ?? []) await page.locator(step).click();
    await page.locator(tap).scrollIntoViewIfNeeded();
    await page.waitForTimeout(3000);
    await page.evaluate(observePage, ready);
    await page.locator(tap).click();
  } else {
    await page.addInitScript(observePage, ready);
    await page.goto(url);
  }
  await page.waitForFunction(() => window.seen.ready, null, {timeout: 60_000});
  isReady = true;
  const sizes = (await Promise.all(code)).map((text) => (text.length ? brotliCompressSync(text).length : 0));
  await page.waitForTimeout(2000);
  const {ready: time, longTasks} = await page.evaluate(() => window.seen);
  const metrics = {
    'code, KB': sizes.reduce((sum, size) => sum + size, 0) / 1000,
    'time to it, ms': time,
    'long tasks, ms': longTasks,
    'heap at rest, MB': await heap(),
  };
  if (scrolls) {
    const {frames, blank} = await page.evaluate(scroll);
    Object.assign(metrics, {'frames a second': frames, 'blank, %': blank, 'heap after scrolling, MB': await heap()});
  }
  await context.close();
  return metrics;
}

const runs = Object.fromEntries(Object.keys(pages).map((name) => [name, []]));
// Interleaved, so that other load on the machine affects all pages alike.
for (let run = 0; run < RUNS; run++)
  for (const [name, page] of Object.entries(pages)) runs[name].push(await measure(page));
await browser.close();
await Promise.all([floor, gallery, app].map((server) => server.close()));

const median = (values) => values.sort((a, b) => a - b)[values.length >> 1];
const middle = (name) =>
  Object.fromEntries(
    Object.keys(runs[name][0]).map((metric) => [metric, median(runs[name].map((run) => run[metric]))]),
  );
const base = middle('blank app');
for (const name of Object.keys(pages)) {
  console.log(`\n${name}`);
  for (const [metric, value] of Object.entries(middle(name))) {
    const ratio = base[metric] ? (value / base[metric]).toFixed(2) : '';
    console.log(`  ${metric.padEnd(26)}${value.toFixed(1).padStart(9)}   ${name === 'blank app' ? '' : `× ${ratio}`}`);
  }
}

const phone = await measurePhoneBundles();
console.log('\nAndroid release bundle');
for (const [figure, value] of Object.entries(phone.app)) {
  const blank = phone.blank[figure];
  const ratio = (value / blank).toFixed(2);
  console.log(`  ${figure.padEnd(26)}${String(value).padStart(9)}   × ${ratio} (blank app: ${blank})`);
}
