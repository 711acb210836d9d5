// Presses and types at random, starting from each route in turn, while some answers are lost, late, refused or misshapen.
// `SEED=7 STEPS=40 MINUTES=3 FAULTS=late,nulls node scripts/monkey.mjs Hire PostJob`. A seed repeats the choices, but not
// the timing, so each finding comes with its steps and a screenshot in dist/monkey.
import {createHash} from 'node:crypto';
import {setTimeout as sleep} from 'node:timers/promises';
import {findChromium} from './chromium.mjs';
import setUp from './setUp.mjs';

await setUp();
const {chromium} = await import('@playwright/test');
const {tsImport} = await import('tsx/esm/api');
const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
const {findBreakage, onPageError, withNulls} = await tsImport('../e2e/breakage.ts', import.meta.url);
const {belongsTo, parametersFor} = await tsImport('../e2e/routeParameters.ts', import.meta.url);
const {openRoute, openRoutes, routeNames} = await tsImport('../e2e/routes.ts', import.meta.url);
const {watchPage} = await tsImport('../e2e/settle.ts', import.meta.url);
const {startSignedIn} = await tsImport('../e2e/startSignedIn.ts', import.meta.url);

const SEED = process.env.SEED ?? '1';
const STEPS = Number(process.env.STEPS ?? 25);
const MINUTES = Number(process.env.MINUTES ?? 10);
const wanted = process.argv.slice(2);
const stopAt = Date.now() + MINUTES * 60_000;

/** Random numbers that depend only on the seed and the name. */
function randomFor(name) {
  let count = 0;
  const next = () => createHash('sha256').update(`${SEED} ${name} ${count++}`).digest().readUInt32BE() / 2 ** 32;
  return {next, chance: (share) => next() < share, pick: (list) => list[Math.floor(next() * list.length)]};
}

const changeBody = (change) => async (route) => {
  const response = await route.fetch();
  const body = await response.text();
  await route.fulfill({response, body: response.ok() && /^[[{]/.test(body) ? change(body) : body});
};

const failures = {
  dropped: (route) => route.abort(),
  refused: (route) => route.fulfill({status: 400, json: {Message: 'Refused by the monkey.'}}),
  'refused by field': (route) => route.fulfill({status: 400, json: {Error: {Field: 'Refused by the monkey.'}}}),
  HTML: (route) => route.fulfill({contentType: 'text/html', body: '<html><body>Hotel Wi-Fi</body></html>'}),
};
const faults = {
  ...failures,
  late: (route) => sleep(1500).then(() => route.continue()),
  'answer lost': (route) => route.fetch().then(() => route.abort()),
  false: (route) => route.fulfill({json: false}),
  'without Data': changeBody((body) => JSON.stringify({...JSON.parse(body), Data: undefined})),
  nulls: changeBody(withNulls),
};
const faultNames = process.env.FAULTS?.split(',') ?? Object.keys(faults);

/** Valid input by field name, so that a walk gets past forms. The first matching pattern wins. */
const fittingTexts = [
  [/mail/i, 'monkey@mail.example'],
  [/password/i, 'Ruvo#2026'],
  [/card ?number/i, '4111111111111111'],
  [/routing/i, '021000021'],
  [/phone/i, '5125550123'],
  [/zip|postal/i, '78701'],
  [/code|otp|account ?number/i, '123456'],
  [/numeric|decimal/, '120'],
  [
    /textarea/i,
    'A monkey wrote this long text about logos, menus and signs for a small café by the sea. '.repeat(2).trim(),
  ],
  [/search|skill/i, 'design'],
  [/./, 'Monkey Business'],
];
const oddTexts = ['', ' ', '0', '-1.005', '99999999999999', '<b>"&%s\\ (', '🙈'.repeat(150)];

/** Runs in the page: the controls that a finger would hit. */
function findControls() {
  const selector = '[tabindex="0"], [role="button"], [role="link"], [role="tab"], input, textarea';
  return [...document.querySelectorAll(selector)].flatMap((element) => {
    const {left, top, width, height} = element.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    if (!element.contains(document.elementFromPoint(x, y)) || element.ariaDisabled === 'true') return [];
    const isField = element.matches('textarea, input:not([type="checkbox"], [type="range"])') && !element.readOnly;
    const label = element.ariaLabel ?? element.placeholder ?? element.textContent.slice(0, 30);
    const name = [element.dataset.testid, label, isField && (element.inputMode || element.type)]
      .filter(Boolean)
      .join(' ');
    return [{x, y, name, isField, isEmpty: isField && !element.value}];
  });
}

/** Runs in the page. */
const isOnPage = (text) =>
  document.body.textContent.includes(text) ||
  [...document.querySelectorAll('input, textarea')].some(({value}) => value.includes(text));

/** One action. Controls that have not been tried come first, so that the walk gets past the first few. */
async function act(page, {chance, pick, next}, {steps, tried, typed}) {
  const controls = await page.evaluate(findControls);
  const fresh = controls.filter(({name}) => !tried.has(name) && !/back|close|cancel|cross/i.test(name));
  const emptyField = fresh.find(({isEmpty}) => isEmpty);
  const control = emptyField ?? pick(fresh.length && chance(0.8) ? fresh : controls);

  if (!control || chance(0.05)) {
    steps.push('back key');
    return page.keyboard.press('Escape');
  }
  if (!emptyField && chance(fresh.length ? 0.08 : 0.4)) {
    steps.push('scroll');
    await page.mouse.move(195, 560);
    return page.mouse.wheel(0, next() * 1200 - 300);
  }
  tried.add(control.name);
  const clickCount = chance(0.2) ? 2 : 1;
  if (!control.isField) steps.push(`press ${control.name}${clickCount > 1 ? ' twice' : ''}`);
  await page.mouse.click(control.x, control.y, {clickCount});
  if (!control.isField) return;

  const text = chance(0.15) ? pick(oddTexts) : fittingTexts.find(([pattern]) => pattern.test(control.name))[1];
  steps.push(`type "${text.slice(0, 20)}" into ${control.name}`);
  if (/monkey/i.test(text)) typed.add(text);
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.insertText(text);
}

const browser = await chromium.launch({executablePath: findChromium(), args: ['--no-sandbox']});
const picture = 'assets/employer.png';

/** Starts the app on a page of its own, with the marketplace as it is seeded. */
async function withPage({marketplace, edition, user, isIn}, work) {
  const address = marketplace[edition];
  await fetch(`${address}/__test/reset`, {method: 'POST'});
  const context = await browser.newContext({viewport: {width: 390, height: 844}});
  await context.route(
    ({origin}) => origin !== address,
    (route) => route.abort(),
  );
  const page = await context.newPage();
  const settle = watchPage(page);
  page.on('popup', (popup) => popup.close());
  page.on('filechooser', (chooser) => chooser.setFiles(picture).catch(() => {}));
  await startSignedIn(page, address, user, isIn);
  await page.goto(address);
  await page
    .getByTestId(isIn ? 'ActionHeaderMenu' : 'ActionLogin')
    .first()
    .waitFor();
  return work(page, settle, address).finally(() => context.close());
}

/** Walks from one route until its steps are used up or something breaks. Returns what broke. */
async function walk(page, settle, address, {edition, name, title}) {
  const [random, faultRandom] = [randomFor(title), randomFor(`${title} faults`)];
  const history = {steps: [], tried: new Set(), typed: new Set()};
  const problems = [];
  const unsentTexts = [];
  // A low failure rate lets a walk get far; a high one with only two kinds of fault finds what breaks on those.
  let faultyShare = faultRandom.pick([0.15, 0.35, 0.6]);
  const kinds = [faultRandom.pick(faultNames), faultRandom.pick(faultNames)];

  onPageError(page, (text) => problems.push(text));
  await page.route(
    ({origin, pathname}) => origin === address && /^\/(api|ms)\//.test(pathname),
    (route) => {
      if (!faultRandom.chance(faultyShare)) return route.continue();
      const request = route.request();
      const fault = faultRandom.pick(kinds);
      history.steps.push(`  ${fault}: ${request.method()} ${new URL(request.url()).pathname}`);
      if (fault in failures)
        unsentTexts.push(...[...history.typed].filter((text) => request.postData()?.includes(text)));
      // A screen that closes cancels its requests.
      return faults[fault](route).catch(() => {});
    },
  );

  for (let step = 0; step < STEPS && !problems.length && Date.now() < stopAt; step++) {
    if (!(await routeNames(page)).includes(name)) break;
    if (!step || (!(await openRoutes(page)).includes(name) && random.chance(0.6))) {
      history.steps.push(`open ${name}`);
      await openRoute(page, name, parametersFor(name, edition, address));
      await settle(1000);
    }
    await act(page, random, history);
    // Half of the actions come while the app is still busy with the one before.
    await (random.chance(0.5) ? settle(500) : sleep(80));

    for (const text of unsentTexts.splice(0)) {
      await settle(2000);
      if (!(await page.evaluate(isOnPage, text)))
        problems.push(`"${text.slice(0, 20)}" is gone after its request failed`);
    }
  }

  faultyShare = 0;
  await settle(3000);
  // The progress sheet of a photo upload rightly waits under the cropper.
  if (await page.getByTestId('cropper').count()) await page.keyboard.press('Escape');
  await settle();
  problems.push(...(await findBreakage(page)));
  if (!problems.length) return [];

  await page.screenshot({path: `dist/monkey/${title.replace(/\W+/g, '-')}.png`});
  console.log(`\n${title}: ${[...new Set(problems)].join('; ')}\n    ${history.steps.join('\n    ')}`);
  return problems;
}

/** Each edition has a marketplace of its own, so that a reset does not disturb the other. */
async function testEdition(edition, user) {
  const marketplace = await serve({employer: 0, freelancer: 0});
  const random = randomFor(edition);
  const starts = [];
  for (const isIn of [true, false]) {
    const session = {marketplace, edition, user, isIn};
    for (const name of await withPage(session, routeNames)) {
      if (!belongsTo(name, edition) || (wanted.length && !wanted.includes(name))) continue;
      const title = `${edition} ${name}${isIn ? '' : ' signed out'} seed ${SEED}`;
      starts.push({...session, name, title, order: random.next()});
    }
  }

  let [walks, broken] = [0, 0];
  for (const start of starts.sort((a, b) => a.order - b.order)) {
    if (Date.now() > stopAt) break;
    const problems = await withPage(start, (...tools) => walk(...tools, start)).catch((error) => {
      console.log(`\n${start.title}: the walk stopped: ${error.message.split('\n')[0]}`);
      return [error];
    });
    walks++;
    if (problems.length) broken++;
  }
  console.log(`\n${edition}: walked from ${walks} of ${starts.length} routes; ${broken} broke.`);
  if (broken) process.exitCode = 1;
  await marketplace.close();
}

await Promise.all([testEdition('employer', 'helena'), testEdition('freelancer', 'tomas')]);
await browser.close();
