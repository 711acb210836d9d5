import vm from 'node:vm';
import type {Members} from './stub';

/** What V8 has and Hermes lacks. `eslint.phones.js` keeps it out of our code; this also covers libraries. */
const missing = `
  Array.fromAsync Array.prototype.toSorted Map.groupBy Object.groupBy Promise.try Promise.withResolvers
  Atomics FinalizationRegistry Iterator SharedArrayBuffer WebAssembly console
  Intl.DisplayNames Intl.ListFormat Intl.Locale Intl.PluralRules Intl.RelativeTimeFormat Intl.Segmenter
  Intl.supportedValuesOf`;

const isoDate = /^\d{4}(-\d\d(-\d\d)?)?([T ]\d\d:\d\d.*)?$/;
const rfcDate = /^[A-Z][a-z]{2},? (\d\d [A-Z][a-z]{2}|[A-Z][a-z]{2} \d\d) \d{4}/;

/** A JavaScript realm with nothing of Node or a browser in it, cut down to what Hermes offers. */
export class Hermes {
  readonly global = vm.createContext(vm.constants.DONT_CONTEXTIFY) as Members;
  private readonly timers = new Set<NodeJS.Timeout>();
  private isStopped = false;

  constructor(private readonly report: (problem: unknown) => void) {
    for (const path of missing.trim().split(/\s+/)) vm.runInContext(`delete globalThis.${path}`, this.global);
    this.reportWrittenDates(vm.runInContext('Date', this.global));
    Object.assign(this.global, {
      HermesInternal: {hasPromise: () => true, enablePromiseRejectionTracker() {}, getRuntimeProperties: () => ({})},
      TextEncoder,
      atob,
      btoa,
      setTimeout: this.timer(setTimeout),
      setInterval: this.timer(setInterval),
      clearTimeout,
      clearInterval,
      requestAnimationFrame: (job: (time: number) => void) => this.timer(setTimeout)(() => job(Date.now()), 16),
      cancelAnimationFrame: clearTimeout,
    });
  }

  run(script: vm.Script) {
    script.runInContext(this.global);
  }

  stop() {
    this.isStopped = true;
    this.timers.forEach((timer) => clearTimeout(timer));
  }

  /** On a phone a timer is a number. */
  private timer(start: (job: () => void, delay?: number) => NodeJS.Timeout) {
    return (job: (...values: unknown[]) => void, delay?: number, ...values: unknown[]) => {
      if (this.isStopped) return 0;
      const timer = start(() => job(...values), delay);
      this.timers.add(timer);
      return Number(timer);
    };
  }

  private reportWrittenDates(RealmDate: DateConstructor) {
    const check = (text: unknown) => {
      if (typeof text !== 'string' || isoDate.test(text) || rfcDate.test(text) || isNaN(Date.parse(text))) return;
      this.report(new Error(`Hermes cannot parse the date "${text}": use parseDate`));
    };
    RealmDate.parse = (text) => {
      check(text);
      return Date.parse(text);
    };
    this.global.Date = RealmDate.prototype.constructor = new Proxy(RealmDate, {
      construct(target, values, newTarget) {
        if (values.length === 1) check(values[0]);
        return Reflect.construct(target, values, newTarget);
      },
    });
  }
}
