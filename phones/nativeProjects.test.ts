// Checks what Gradle and Xcode would be given. `npm run test:native` runs it with Node's test runner.
import assert from 'node:assert/strict';
import {execFileSync, spawnSync} from 'node:child_process';
import {cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, resolve} from 'node:path';
import {after, before, describe, test} from 'node:test';
import plist from '@expo/plist';
import {AndroidConfig} from 'expo/config-plugins';

/** What the app and its linked libraries declare. Gradle adds those of their Maven dependencies, such as FCM's. */
const androidPermissions = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'AD_ID',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

const iosUsageTexts = [
  'NSCameraUsageDescription',
  'NSFaceIDUsageDescription',
  'NSLocationWhenInUseUsageDescription',
  'NSMotionUsageDescription',
  'NSPhotoLibraryUsageDescription',
  'NSUserTrackingUsageDescription',
];

/** Firebase crashes the app at launch if its API key has any other format. */
const firebaseKey = /^A[\w-]{38}$/;

const temporary = mkdtempSync(join(tmpdir(), 'ruvo-native-'));
after(() => rmSync(temporary, {recursive: true}));

const expo = resolve('node_modules/expo/bin/cli');
/** Keeps the developer's own environment variables and .env files out of the build. */
const cleanEnv = {PATH: process.env.PATH, HOME: process.env.HOME, NODE_ENV: 'production', EXPO_NO_DOTENV: '1'} as const;

/** Runs `expo prebuild` in a copy of the project, so that the developer's `android` and `ios` stay as they are. */
function generate(folder: string, env: Record<string, string>) {
  for (const input of ['app.config.ts', 'package.json', 'assets', 'config'])
    cpSync(input, `${folder}/${input}`, {recursive: true});
  symlinkSync(resolve('node_modules'), `${folder}/node_modules`, 'junction');
  execFileSync(process.execPath, [expo, 'prebuild', '--no-install'], {
    cwd: folder,
    stdio: 'pipe',
    env: {...cleanEnv, CI: '1', ...env},
  });
}

function autolinking(command: string, platform: string) {
  const output = execFileSync('node_modules/.bin/expo-modules-autolinking', [command, '-p', platform, '--json']);
  return JSON.parse(output.toString());
}

function linkedAndroidProjects(): string[] {
  const expoModules: {projects: {sourceDir: string}[]}[] = autolinking('resolve', 'android').modules;
  const others = Object.values<{platforms: {android: {sourceDir: string}}}>(
    autolinking('react-native-config', 'android').dependencies,
  );
  const projects = [...expoModules.flatMap((one) => one.projects), ...others.map((one) => one.platforms.android)];
  return projects.map(({sourceDir}) => sourceDir);
}

/** Merges the manifests' permissions as Gradle does. */
async function mergedPermissions(projects: string[]) {
  const files = projects.map((project) => `${project}/src/main/AndroidManifest.xml`).filter((file) => existsSync(file));
  const manifests = await Promise.all(files.map(AndroidConfig.Manifest.readAndroidManifestAsync));
  const entries = manifests.flatMap(({manifest}) => manifest['uses-permission'] ?? []).map(({$}) => $);
  const removed = entries.filter((entry) => entry['tools:node'] === 'remove').map((entry) => entry['android:name']);
  const names = entries.map((entry) => entry['android:name']).filter((name) => !removed.includes(name));
  return [...new Set(names.map((name) => name.split('.').at(-1)))].sort();
}

for (const {edition, USER_TYPE, xcodeProject} of [
  {edition: 'employer', USER_TYPE: '1', xcodeProject: 'Ruvo'},
  {edition: 'freelancer', USER_TYPE: '2', xcodeProject: 'RuvoFreelancer'},
])
  describe(`the ${edition} edition`, () => {
    const folder = join(temporary, edition);
    const read = (file: string) => readFileSync(`${folder}/${file}`, 'utf8');
    const readPlist = (name: string) => plist.parse(read(`ios/${xcodeProject}/${name}.plist`));
    const appDelegate = () => read(`ios/${xcodeProject}/AppDelegate.swift`);
    before(() =>
      generate(folder, {USER_TYPE, SOCIAL_FACEBOOK_APPID: '1234', SOCIAL_FACEBOOK_CLIENT_TOKEN: 'client-token'}),
    );

    test('the Android package has its Firebase client', () => {
      const id = /applicationId '(.+)'/.exec(read('android/app/build.gradle'))![1];
      const [{client_info, api_key}] = JSON.parse(read('android/app/google-services.json')).client.filter(
        (client: {client_info: {android_client_info: {package_name: string}}}) =>
          client.client_info.android_client_info.package_name === id,
      );
      assert.match(client_info.mobilesdk_app_id, /^1:\d+:android:[\da-f]+$/);
      assert.match(api_key[0].current_key, firebaseKey);
    });

    test('the iOS bundle has its Firebase client', () => {
      const project = read(`ios/${xcodeProject}.xcodeproj/project.pbxproj`);
      const firebase = readPlist('GoogleService-Info');
      assert.equal(firebase.BUNDLE_ID, /PRODUCT_BUNDLE_IDENTIFIER = "?([\w.]+)/.exec(project)![1]);
      assert.match(firebase.GOOGLE_APP_ID, /^1:\d+:ios:[\da-f]+$/);
      assert.match(firebase.API_KEY, firebaseKey);
    });

    test('on iOS it has the scene life cycle, and Firebase starts before the scene does', () => {
      const {UISceneConfigurations} = readPlist('Info').UIApplicationSceneManifest;
      const [scene] = UISceneConfigurations.UIWindowSceneSessionRoleApplication;
      assert.equal(scene.UISceneDelegateClassName, 'EXExpoAppSceneDelegate');
      // Expo's scene delegate ends the app without this protocol, and starts React Native itself.
      assert.match(appDelegate(), /class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider/);
      assert.doesNotMatch(appDelegate(), /startReactNative/);
      // Firebase's plugin anchors its line on the one that scene support removes.
      assert.match(appDelegate(), /FirebaseApp\.configure\(\)[^}]+super\.application\(application, didFinishLaunching/);
    });

    test("on iOS the sign-ins' callbacks reach the app", () => {
      const types: {CFBundleURLSchemes: string[]}[] = readPlist('Info').CFBundleURLTypes;
      const schemes = types.flatMap((type) => type.CFBundleURLSchemes);
      for (const scheme of [`ruvo-${edition}`, readPlist('GoogleService-Info').REVERSED_CLIENT_ID, 'fb1234'])
        assert(schemes.includes(scheme), `${scheme} is not among ${schemes}`);
      // The scene delegate hands URLs to the app delegate, whose superclass hands them to its subscribers.
      assert.match(appDelegate(), /super\.application\(app, open: url, options: options\)/);
    });

    test('it asks only for what it uses', async () => {
      const projects = [`${folder}/android/app`, ...linkedAndroidProjects()];
      assert.deepEqual(await mergedPermissions(projects), androidPermissions);
      const usageTexts = Object.keys(readPlist('Info')).filter((key) => key.endsWith('UsageDescription'));
      assert.deepEqual(usageTexts.sort(), iosUsageTexts);
    });

    test('no plugin undoes the theme, the privacy defaults or a setting', () => {
      assert.match(read('android/gradle.properties'), /^org.gradle.jvmargs=-Xmx4g -XX:MaxMetaspaceSize=1g$/m);
      assert.match(read('android/app/src/main/res/values/styles.xml'), /"AppTheme" parent="Theme.AppCompat.Light/);
      assert.doesNotMatch(read('android/app/src/main/AndroidManifest.xml'), /usesCleartextTraffic="true"/);
      assert.equal(readPlist('Info').FIREBASE_ANALYTICS_COLLECTION_ENABLED, false);
      assert.equal(readPlist('Info').ITSAppUsesNonExemptEncryption, false);
      assert.equal(readPlist('Info').FacebookClientToken, 'client-token');
    });
  });

test('our own native modules are linked', () => {
  const linked = (platform: string) => JSON.stringify(autolinking('resolve', platform));
  for (const platform of ['android', 'apple']) assert.match(linked(platform), /WebDataModule/);
  // Without it, OkHttp repeats payments.
  assert.match(linked('android'), /"packages":\["ruvo\.oneshotbodies\.OneShotBodiesPackage"\]/);
});

test("Facebook's SDK subscribes to the app delegate, which starts it and hands it its callback", () => {
  const modules: {appDelegateSubscribers?: string[]}[] = autolinking('resolve', 'apple').modules;
  assert(modules.some(({appDelegateSubscribers}) => appDelegateSubscribers?.includes('FacebookAppDelegate')));
});

test('a release build names the settings that are missing or not https', () => {
  const env = {...cleanEnv, BASE: 'https://ruvo.example', BASE_API_URL: 'http://ruvo.example/api/'};
  const args = [expo, 'export', '-p', 'android', '--output-dir', 'dist/phones/refused'];
  const {status, stderr} = spawnSync(process.execPath, args, {env, encoding: 'utf8'});
  assert.equal(status, 1);
  assert.match(stderr, /Missing: MS_API_URL, API_DOCS_URL, PUBLIC_USERNAME, PUBLIC_PASSWORD, /);
  assert.match(stderr, /Not https: BASE_API_URL\./);
});
