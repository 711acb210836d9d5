import assert from 'node:assert/strict';
import type {NavigationState, PartialState} from '@react-navigation/native';
import {belongsTo, parametersFor} from '../e2e/routeParameters';
import {serve} from '../sandbox/server';
import {Bundle} from './fakePhone/Bundle';
import {FakePhone} from './fakePhone/FakePhone';
import type {Platform} from './fakePhone/nativeModules';
import {signOut, walks} from './walks';

const editions = {
  employer: {user: 'helena', builtFor: 'http://localhost:4101'},
  freelancer: {user: 'tomas', builtFor: 'http://localhost:4102'},
};

interface Options {
  file: string;
  platform: Platform;
  edition: keyof typeof editions;
  /** The routes to open; empty for all. */
  routes: string[];
}

/** What the test needs of src/foundation/platform/navigation.ts. */
interface Navigation {
  navigationRef: {getRootState: () => NavigationState; resetRoot: (state: NavigationState) => void};
  navigate: (name: string, params?: object) => void;
}

const routeNames = (state?: NavigationState | PartialState<NavigationState>): string[] =>
  state ? [...(state.routeNames ?? []), ...state.routes.flatMap((route) => routeNames(route.state))] : [];

/** Runs a release bundle against the local marketplace. Prints the steps that fail, and counts all. */
export async function testBundle({file, platform, edition, routes}: Options) {
  const bundle = new Bundle(file);
  const marketplace = await serve({employer: 0, freelancer: 0});
  const {user, builtFor} = editions[edition];
  const forward = {from: builtFor, to: marketplace[edition]};
  const result = {passed: 0, failed: 0};
  const opened = new Set<string>();
  const isWanted = (route: string) => belongsTo(route, edition) && (!routes.length || routes.includes(route));

  async function step(phone: FakePhone, name: string, action: () => unknown) {
    try {
      await action();
      await phone.settle();
    } catch (error) {
      phone.report(error);
    }
    const problems = phone.takeProblems();
    result[problems.length ? 'failed' : 'passed']++;
    if (problems.length) console.log(`\n✗ ${name}\n${problems.join('\n')}`);
    return !problems.length;
  }

  const start = (phone: FakePhone) =>
    step(phone, 'Start', () => {
      phone.start();
      return phone.waitFor('ActionLogin');
    });

  /** The navigators are built from the route table, so every screen is among their route names. */
  async function openEveryRoute(phone: FakePhone) {
    const {navigationRef, navigate} = phone.moduleWith<Navigation>('navigationRef');
    const home = navigationRef.getRootState();
    const names = [...new Set(routeNames(home))];
    // These forms discard the pending second step's tokens, which other signed-out routes need.
    const isForm = (name: string) => ['ForgotPassword', 'LoginWithCred', 'Registration'].includes(name);
    for (const name of [...names.filter((one) => !isForm(one)), ...names.filter(isForm)]) {
      if (!isWanted(name)) continue;
      opened.add(name);
      await step(phone, name, async () => {
        assert(routeNames(navigationRef.getRootState()).includes(name), 'Its navigator is gone');
        navigate(name, parametersFor(name, edition, builtFor));
        await phone.settle();
        assert(phone.views.all().length, 'The app renders nothing');
        navigationRef.resetRoot(home);
      });
    }
  }

  async function walk(phone: FakePhone) {
    const {navigationRef, navigate} = phone.moduleWith<Navigation>('navigationRef');
    const home = navigationRef.getRootState();
    for (const {name, route, taps} of walks) {
      if (!routeNames(home).includes(route) || !isWanted(route)) continue;
      const hasPassed = await step(phone, name, async () => {
        navigate(route, parametersFor(route, edition, builtFor));
        await taps(phone);
        await phone.waitUntilGone('Overlays');
        navigationRef.resetRoot(home);
      });
      // An overlay that was left open would fail all that follows.
      if (!hasPassed && phone.views.find('Overlays')) return;
    }
    await step(phone, 'Sign out', () => signOut(phone));
  }

  // The screens between the password and the app need a session.
  const signedOut = new FakePhone(bundle, {platform, forward, secureItems: await startSession(forward.to, user)});
  if (await start(signedOut)) {
    await step(signedOut, 'A snack bar above the keyboard', () => showSnackBarWhileTyping(signedOut));
    await openEveryRoute(signedOut);
  }
  await signedOut.stop();

  const phone = new FakePhone(bundle, {platform, forward});
  const account = marketplace.accounts.find((one) => one.user === user)!;
  if ((await start(phone)) && (await step(phone, 'Sign in', () => signIn(phone, account)))) {
    await openEveryRoute(phone);
    await walk(phone);
  }
  await phone.stop();

  for (const name of routes.filter((one) => !opened.has(one))) {
    console.log(`\n✗ ${name}\nNot opened. Is it a route of the ${edition} edition?`);
    result.failed++;
  }
  await marketplace.close();
  return result;
}

async function startSession(origin: string, user: string) {
  const headers = {'content-type': 'application/json'};
  const response = await fetch(`${origin}/__test/signin`, {method: 'POST', headers, body: JSON.stringify({user})});
  const tokens = await response.json();
  return {_accessToken: tokens.access_token, _refreshToken: tokens.refresh_token, _clientId: tokens.client_id};
}

async function signIn(phone: FakePhone, {user, password, answer}: {user: string; password: string; answer?: string}) {
  await phone.tap('ActionLogin');
  await phone.type('InputEmail', user);
  await phone.type('InputPassword', password);
  await phone.tap('ActionLogIn');
  await phone.type('InputMain', answer ?? '');
  await phone.tap('ActionSubmit');
  await phone.waitFor('TabMessages');
}

async function showSnackBarWhileTyping(phone: FakePhone) {
  phone.emit('KeyboardController::keyboardWillShow', {height: 300});
  await phone.settle();
  const {fireEvent} = phone.moduleWith<{fireEvent: (...values: string[]) => void}>('fireEvent');
  fireEvent('ShowSnackBar', '', 'Refused');
  assert.equal((await phone.waitFor('ViewSnackBar')).props.bottom, 300);
  phone.emit('KeyboardController::keyboardDidHide', {height: 0});
}

/** How many of a bundle's modules run until its first screen shows a view with this test id. */
export async function countStartModules(file: string, platform: Platform, testID: string) {
  const phone = new FakePhone(new Bundle(file), {platform});
  phone.start();
  await phone.waitFor(testID);
  await phone.stop();
  return phone.modules.length;
}
