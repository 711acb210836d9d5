import {setTimeout as sleep} from 'node:timers/promises';
import type {Bundle} from './Bundle';
import {expoGlobal} from './expoModules';
import {Hermes} from './hermes';
import {nativeGlobals, type Platform} from './nativeModules';
import {Network, type PortForward} from './network';
import type {Callback, Members} from './stub';
import {ViewTree} from './viewTree';

interface Options {
  platform: Platform;
  /** Routes requests to the local marketplace; without it they reach no server. */
  forward?: PortForward;
  /** What the keychain holds at the start. */
  secureItems?: Record<string, string>;
}

interface MetroModule {
  exports?: Members;
}
type Factory = (...values: unknown[]) => void;

/** Only a busy machine or a failing run ever waits this long. */
const TIMEOUT = 30_000;

/** Runs a real phone bundle in Node, with plain JavaScript in place of the native side. */
export class FakePhone {
  /** The modules of the bundle that have run so far. */
  readonly modules: MetroModule[] = [];
  readonly views: ViewTree;
  private readonly hermes: Hermes;
  private readonly network: Network;
  private readonly problems = new Set<string>();

  constructor(
    private readonly bundle: Bundle,
    {platform, forward, secureItems = {}}: Options,
  ) {
    this.hermes = new Hermes(this.report);
    this.views = new ViewTree(this.report);
    this.network = new Network(forward, this.emit);
    Object.assign(this.hermes.global, nativeGlobals({platform, network: this.network, report: this.report}), {
      expo: expoGlobal(secureItems),
      nativeFabricUIManager: this.views.uiManager,
    });
    this.watchModules();
  }

  /** Loads the bundle and renders the app. Run one phone at a time: uncaught errors are charged to it. */
  start() {
    process.on('uncaughtException', this.report).on('unhandledRejection', this.report);
    this.hermes.run(this.bundle.script);
    const registry = this.hermes.global.RN$AppRegistry as {runApplication: Callback};
    registry.runApplication('main', {rootTag: 1, initialProps: {}, fabric: true});
  }

  async stop() {
    await this.settle();
    this.hermes.stop();
    process.off('uncaughtException', this.report).off('unhandledRejection', this.report);
  }

  /** Exceptions, warnings and the like since the last call. */
  takeProblems() {
    const problems = [...this.problems];
    this.problems.clear();
    return problems;
  }

  readonly report = (problem: unknown) => {
    const text = String((problem as Error | undefined)?.stack ?? problem);
    this.problems.add(this.bundle.symbolicate(text.split('\n').slice(0, 8).join('\n')));
  };

  /** Sends an event of a native module. */
  readonly emit = (event: string, payload: unknown) =>
    (this.hermes.global.__rctDeviceEventEmitter as {emit: Callback}).emit(event, payload);

  /** The exports of the app's module that has an export of this name. It must have run already. */
  moduleWith<Exports>(name: keyof Exports & string) {
    const found = this.modules.find(({exports}) => exports && Object.hasOwn(exports, name));
    if (!found) throw new Error(`No module that has run exports "${name}"`);
    return found.exports as Exports;
  }

  /** Waits until no request is pending and rendering has paused, or for 3 seconds at most. */
  async settle() {
    for (let quietTurns = 0, turns = 0; quietTurns < 3 && turns < 200; turns++) {
      const {commits} = this.views;
      await sleep(15);
      quietTurns = this.network.pending || this.views.commits !== commits ? 0 : quietTurns + 1;
    }
  }

  /** In this and the following methods, `name` is a test id or a view's whole text. */
  waitFor(name: string) {
    return this.waitUntil(() => this.views.find(name), `"${name}" did not appear`);
  }

  async waitUntilGone(name: string) {
    await this.waitUntil(() => !this.views.find(name), `"${name}" did not go`);
  }

  /** Waits until the view takes touches. */
  async tap(name: string) {
    const view = await this.waitUntil(() => {
      const found = this.views.find(name);
      return found && this.views.takesTouches(found) && found;
    }, `"${name}" could not be tapped`);
    const touch = {identifier: 0, target: view.tag, pageX: 5, pageY: 5, timestamp: Date.now()};
    this.views.fire(view, 'topTouchStart', {...touch, touches: [touch], changedTouches: [touch]});
    this.views.fire(view, 'topTouchEnd', {...touch, touches: [], changedTouches: [touch]});
    await this.settle();
  }

  async type(testID: string, text: string) {
    this.views.fire(await this.waitFor(testID), 'topChange', {text, eventCount: 1});
    await this.settle();
  }

  private async waitUntil<Value>(read: () => Value | false | undefined, failure: string) {
    for (const deadline = Date.now() + TIMEOUT; Date.now() < deadline; await sleep(15)) {
      const value = read();
      if (value) return value;
    }
    throw new Error(`${failure}. The screen reads: ${this.views.texts().join(' | ')}`);
  }

  /** Wraps Metro's `__d(factory, id, dependencies)`, which the bundle installs and then calls for each module. */
  private watchModules() {
    let define: Callback;
    const watched =
      (factory: Factory): Factory =>
      (...values) => {
        this.modules.push(values[4] as MetroModule);
        try {
          factory(...values);
        } catch (error) {
          // A screen's dynamic import would turn this into a failure view without a word.
          this.report(error);
          throw error;
        }
      };
    const defineWatched = (factory: Factory, ...rest: unknown[]) => define(watched(factory), ...rest);
    Object.defineProperty(this.hermes.global, '__d', {get: () => defineWatched, set: (given) => (define = given)});
  }
}
