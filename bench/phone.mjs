import {statSync} from 'node:fs';
import {buildPhoneBundle, compileBytecode} from '../scripts/phoneBundle.mjs';

async function measure({entry, ready}) {
  const tsx = await import('tsx/cjs/api');
  const {countStartModules} = tsx.require('../phones/testBundle.ts', import.meta.url);
  const bundle = await buildPhoneBundle({platform: 'android', edition: 'employer', entry});
  // Gradle's flags for a release; with a source map the debug information stays out of the bytecode.
  const bytecode = await compileBytecode(bundle, ['-O', '-output-source-map']);
  return {
    startModules: await countStartModules(bundle, 'android', ready),
    bytecode: Math.round(statSync(bytecode).size / 1000),
  };
}

export const measurePhoneBundles = async () => ({
  blankApp: await measure({entry: 'bench/floor/index.tsx', ready: 'row'}),
  app: await measure({ready: 'ActionLogin'}),
});
