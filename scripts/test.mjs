// Runs every check. `npm test -- --phones` also runs the phone bundles and checks the native projects.
import {Buffer} from 'node:buffer';
import {spawn} from 'node:child_process';
import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import {findChromium} from './chromium.mjs';
import {buildBrowserEdition, buildGallery, install} from './setUp.mjs';

const phones = process.argv.includes('--phones');
const bin = (name) => `node_modules/.bin/${name}`;
const results = [];

/** Runs a command, prints its output only if it fails, and counts it as one check, or as the tests that it ran. */
async function check(name, [command, ...args], {env, count} = {}) {
  const started = Date.now();
  const child = spawn(command, args, {env: {...process.env, ...env}, stdio: ['ignore', 'pipe', 'pipe']});
  const output = [];
  // Both streams go into one list in order of arrival, so a failure prints errors next to the
  // output around them.
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => output.push(text));
  // A command that cannot be started emits `error`; it then counts as exit code 1 instead of
  // rejecting and ending the whole run.
  const code = await new Promise((done) => child.on('close', done).on('error', () => done(1)));
  const seconds = Math.round((Date.now() - started) / 1000);
  // Without a `count`, the command is a single check that the exit code decides.
  let {passed, failed} = {passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1};
  try {
    if (count) ({passed, failed} = count());
  } catch {
    // The run crashed before writing its report; go by the exit code.
  }
  // A command can fail although its report lists no failed test. With 40 passed, 0 failed and exit
  // code 1, this records 1 failure, so the total cannot look green.
  if (code !== 0 && !failed) failed = 1;
  if (failed) console.log(`\n── ${name}: FAILED after ${seconds} s\n${Buffer.concat(output).toString().trimEnd()}\n`);
  else console.log(`── ${name}: ${count ? `${passed} ` : ''}passed in ${seconds} s`);
  results.push({passed, failed});
  return code === 0;
}

/**
 * Throws if the file is missing or is not JSON; `check` catches that and keeps the result from the
 * exit code.
 */
const report = (file) => JSON.parse(readFileSync(`dist/${file}`, 'utf8'));
/**
 * A suite that cannot even load has no failed tests of its own. With 0 failed tests and 2 failed
 * suites this reports 2.
 */
const countJest = () => {
  const {numPassedTests, numFailedTests, numFailedTestSuites} = report('jest.json');
  return {passed: numPassedTests, failed: numFailedTests || numFailedTestSuites};
};
const countPlaywright = () => {
  const {expected, unexpected} = report('e2e.json').stats;
  return {passed: expected, failed: unexpected};
};

await install();
findChromium();
mkdirSync('dist', {recursive: true});
// Overwrites the reports of an earlier run, so that a tool that crashes before writing its own is
// not credited with old numbers.
for (const file of ['jest.json', 'e2e.json', 'phone-employer.json', 'phone-freelancer.json'])
  writeFileSync(`dist/${file}`, '');

// `check` resolves on failure too, so one broken check does not keep the others from running. The
// gallery is built only after the browser edition.
await Promise.all([
  buildBrowserEdition().then(buildGallery),
  check('Code style', [bin('eslint'), '.']),
  check('Format', [bin('prettier'), '--check', '.']),
  check('Types', [bin('tsc')]),
  check('Unused code', [bin('knip')]),
  check('Dependency rules', [bin('depcruise'), 'src', 'sandbox', 'e2e', 'gallery', 'index.ts']),
]);
// A fixed time zone keeps date results the same on every machine.
await check('Unit tests', [bin('jest'), '--json', '--outputFile=dist/jest.json'], {
  env: {TZ: 'America/New_York'},
  count: countJest,
});
const endToEnd = () =>
  check('End-to-end tests', [bin('playwright'), 'test', '--reporter=dot,json'], {
    env: {PLAYWRIGHT_JSON_OUTPUT_NAME: 'dist/e2e.json'},
    count: countPlaywright,
  });
/**
 * The editions run one after the other, each reading the report that scripts/testPhone.mjs writes
 * under its name.
 */
async function phoneChecks() {
  for (const edition of ['employer', 'freelancer'])
    await check(`Phone bundle, ${edition}`, [process.execPath, 'scripts/testPhone.mjs', edition], {
      count: () => report(`phone-${edition}.json`),
    });
  await check('Native projects', ['npm', 'run', '--silent', 'test:native']);
}
// Without `--phones` the second entry is just `false`, which `Promise.all` accepts as already
// done.
await Promise.all([endToEnd(), phones && phoneChecks()]);

const sum = (key) => results.reduce((total, result) => total + result[key], 0);
const line = `${sum('passed')} passed, ${sum('failed')} failed`;
writeFileSync('dist/result.txt', `${line}\n`);
console.log(`\n${line}`);
// One failure anywhere makes the exit code 1, after the summary has been written to file and
// console.
process.exit(sum('failed') ? 1 : 0);
