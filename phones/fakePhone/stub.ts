export type Members = Record<string, unknown>;
export type Callback = (...values: unknown[]) => void;

/** A native module with the given members. Any other method exists too, and resolves to null. */
export const stub = (members: object = {}): Members =>
  new Proxy(members as Members, {
    get(target, key) {
      if (typeof key !== 'string' || key in target || key === 'then') return Reflect.get(target, key);
      return key === 'getConstants' ? () => ({...target}) : async () => null;
    },
  });

/** An object whose properties are created when they are first read. */
export function onDemand(create: (name: string) => unknown) {
  return new Proxy({} as Members, {get: (made, name: string) => (made[name] ??= create(name))});
}

/** Native callbacks never run before the call has returned. */
export const callBack = (callback: Callback, ...values: unknown[]) => queueMicrotask(() => callback(...values));
