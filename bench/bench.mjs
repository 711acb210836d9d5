// Benchmarks the web build and the Android bundle against a blank app. Times vary from run to run, so only the ratios
// count, and a missed goal fails nothing. `RUNS=1 npm run bench -- welcome quotes` measures only those entries, once.
import {fail, install} from '../scripts/setUp.mjs';
import {entries, phoneGoals} from './entries.mjs';
import {measurePhoneBundles} from './phone.mjs';
import {printFigures, printHeading} from './report.mjs';

const RUNS = Number(process.env.RUNS ?? 3);

const {blank, ...appEntries} = entries;
const allNames = [...Object.keys(appEntries), 'phone'];
const names = process.argv.length > 2 ? process.argv.slice(2) : allNames;
for (const name of names) if (!allNames.includes(name)) fail(`No entry "${name}". Choose from: ${allNames.join(', ')}`);

await install();
const results = [];

const browserNames = names.filter((name) => name !== 'phone');
if (browserNames.length) {
  const {measureInBrowser} = await import('./browser.mjs');
  const [blankApp, ...measured] = await measureInBrowser([blank, ...browserNames.map((name) => entries[name])], RUNS);
  for (const [i, name] of browserNames.entries()) results.push({name, ...entries[name], app: measured[i], blankApp});
}
if (names.includes('phone'))
  results.push({name: 'phone', title: 'Android release bundle', goals: phoneGoals, ...(await measurePhoneBundles())});

printHeading();
let misses = 0;
for (const {name, title, app, blankApp, goals} of results)
  misses += printFigures(`${name}: ${title}`, app, blankApp, goals);
console.log(`\nGoals missed: ${misses}`);
