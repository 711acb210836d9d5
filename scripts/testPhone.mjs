// Runs an edition's release bundle on a fake phone (see phones/README.md):
//   npm run test:phone -- employer [Hire QuoteDetails …] [--platform ios]
import {writeFileSync} from 'node:fs';
import {parseArgs} from 'node:util';
import {buildPhoneBundle, compileBytecode} from './phoneBundle.mjs';
import {fail, install} from './setUp.mjs';

/**
 * The keys double as the list of valid editions. By default each edition is tried on a different
 * platform.
 */
const defaultPlatforms = {employer: 'android', freelancer: 'ios'};

const {positionals, values} = parseArgs({allowPositionals: true, options: {platform: {type: 'string'}}});
const [edition, ...routes] = positionals;
const platform = values.platform ?? defaultPlatforms[edition];
// Looks at own keys only, so a missing edition or an inherited name such as `toString` ends in the
// usage message.
if (!Object.hasOwn(defaultPlatforms, edition) || !['android', 'ios'].includes(platform))
  fail('Usage: npm run test:phone -- employer|freelancer [route …] [--platform android|ios]');

await install();
const file = await buildPhoneBundle({platform, edition});
await compileBytecode(file, ['-O0']);

/**
 * Loaded only after `install`, and through tsx because the test code is TypeScript.
 */
const tsx = await import('tsx/cjs/api');
const {testBundle} = tsx.require('../phones/testBundle.ts', import.meta.url);
const result = await testBundle({file, platform, edition, routes});
// scripts/test.mjs takes its `passed` and `failed` counts from this file.
writeFileSync(`dist/phone-${edition}.json`, JSON.stringify(result));
console.log(`\nThe ${edition} edition on ${platform}: ${result.passed} passed, ${result.failed} failed`);
process.exit(result.failed ? 1 : 0);
