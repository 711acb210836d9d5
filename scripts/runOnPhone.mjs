// `npm run android` and `npm run ios`: from a clone to the app on a phone or emulator. Further arguments go to
// `expo run`, for example `npm run android -- --device`.
import {execFile, spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {homedir} from 'node:os';
import {join} from 'node:path';
import {promisify} from 'node:util';
import settings from '../buildSettings.cjs';
import {isMarketplaceRunning, ports, printAccounts, startMarketplace} from './marketplace.mjs';
import {buildConfig, expo, fail, filesIn, install, runIfChanged} from './setUp.mjs';

const [platform, ...args] = process.argv.slice(2);
const works = (command, ...flags) => spawnSync(command, flags, {stdio: 'ignore'}).status === 0;

function findAndroidSdk() {
  const configured = [process.env.ANDROID_HOME, process.env.ANDROID_SDK_ROOT];
  const defaults = ['Library/Android/sdk', 'Android/Sdk', 'AppData/Local/Android/Sdk'].map((to) => join(homedir(), to));
  const sdk = [...configured, ...defaults].find((at) => at && existsSync(join(at, 'platform-tools')));
  if (!sdk) fail('The Android SDK is missing: install Android Studio, or set ANDROID_HOME to the SDK’s folder.');
  const java = process.env.JAVA_HOME ? join(process.env.JAVA_HOME, 'bin/java') : 'java';
  if (!works(java, '-version')) fail('Java is missing: install JDK 17, or set JAVA_HOME to its folder.');
  return sdk;
}

function requireXcode() {
  if (!works('xcodebuild', '-version')) fail('Xcode is missing: the iPhone app can only be built on a Mac with Xcode.');
  if (!works('pod', '--version')) fail('CocoaPods is missing: install it with "brew install cocoapods".');
}

/**
 * Makes `localhost` on Android devices lead to the marketplace. It polls, because Expo may start the emulator only
 * later, and a device loses its rules when it is plugged in again.
 */
function forwardPorts(sdk) {
  const adb = (...flags) => promisify(execFile)(join(sdk, 'platform-tools/adb'), flags);
  async function forward() {
    const {stdout} = await adb('devices');
    for (const [, serial] of stdout.matchAll(/^(\S+)\s+device\s*$/gm))
      for (const port of Object.values(ports)) await adb('-s', serial, 'reverse', `tcp:${port}`, `tcp:${port}`);
  }
  // A device that is still booting refuses; the next round reaches it.
  const poll = () =>
    forward()
      .catch(() => {})
      .finally(() => setTimeout(poll, 3000));
  poll();
}

const sdk = platform === 'android' ? findAndroidSdk() : undefined;
if (platform === 'ios') requireXcode();
await install();

// A release build gets the local marketplace only when asked for it.
const isRelease = args.some((arg) => /release/i.test(arg));
const isLocal = process.env.LOCAL_MARKETPLACE === '1' || (!isRelease && !settings.BASE_API_URL);
const env = {
  ...(sdk && {ANDROID_HOME: sdk}),
  ...(isLocal && {LOCAL_MARKETPLACE: '1', SENTRY_DISABLE_AUTO_UPLOAD: 'true'}),
};

// `expo run` generates a missing project, but would keep building the other edition's.
await runIfChanged(
  `${platform}/.generated`,
  [...buildConfig, '.env', '.env.local', ...['assets', 'config'].flatMap(filesIn)],
  () => expo(['prebuild', '-p', platform, '--clean', '--no-install'], {...env, EXPO_NO_GIT_STATUS: '1'}),
  JSON.stringify([settings, isLocal]),
);

if (isLocal) {
  if (await isMarketplaceRunning()) console.log('Using the local marketplace that is running already.');
  else printAccounts(await startMarketplace({stateFile: process.env.SANDBOX_STATE, say: console.log}));
  if (sdk) forwardPorts(sdk);
}

await expo([`run:${platform}`, ...args], env, 'inherit');
// Expo returns while the app still needs the marketplace if another Metro serves it.
if (isLocal) console.log('Ctrl+C stops the local marketplace.');
