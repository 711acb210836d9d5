import {readdirSync} from 'node:fs';
import settingsInEnvironment from '../buildSettings.cjs';
import {buildConfig, expo, filesIn, run, runIfChanged} from './setUp.mjs';

const ignoredSettings = Object.fromEntries(
  [...Object.keys(settingsInEnvironment), 'EMPLOYER_PORT', 'FREELANCER_PORT'].map((name) => [name, undefined]),
);

/**
 * Builds a release bundle for the local marketplace, unless it is up to date, and returns its file. It is the
 * JavaScript that a release build hands to Hermes' compiler. `entry` replaces the app by another one.
 */
export async function buildPhoneBundle({platform, edition, entry}) {
  const folder = `dist/phones/${platform}-${entry ? 'floor' : edition}`;
  const sources = ['src', 'assets', 'phones/shims', 'bench/floor'].flatMap(filesIn);
  const flags = ['-p', platform, '--no-bytecode', '--no-minify', '--source-maps', '--output-dir', folder];
  await runIfChanged(`${folder}/.built`, [...buildConfig, ...sources], () => {
    console.log(`Building ${folder} …`);
    return expo(['export', ...flags], {
      ...ignoredSettings,
      EXPO_NO_DOTENV: '1',
      LOCAL_MARKETPLACE: '1',
      USER_TYPE: edition === 'employer' ? '1' : '2',
      ENTRY: entry,
    });
  });
  const scripts = `${folder}/_expo/static/js/${platform}`;
  return `${scripts}/${readdirSync(scripts).find((file) => file.endsWith('.js'))}`;
}

/** Compiles a bundle with Hermes' compiler, which rejects syntax that V8 accepts. Returns the bytecode's file. */
export async function compileBytecode(bundle, flags) {
  const hermesc = {darwin: 'osx-bin/hermesc', linux: 'linux64-bin/hermesc', win32: 'win64-bin/hermesc.exe'};
  const command = `node_modules/hermes-compiler/hermesc/${hermesc[process.platform]}`;
  const file = bundle.replace(/\.js$/, '.hbc');
  await run(command, ['-emit-binary', '-w', ...flags, '-out', file, bundle]);
  return file;
}
