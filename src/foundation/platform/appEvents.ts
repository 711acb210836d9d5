import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

/**
 * Every event with its payload, `undefined` for none. An area declares those it listens to in its own `events.ts`;
 * what a lower layer fires is declared in that layer's.
 */
export interface AppEvents {
  clearBackSearch: undefined;
  /** True scrolls to the top. */
  ruvoFlatListScrollTo: boolean;
  setSearchString: string;
}

/** What the listener returns, for the few events whose sender reads it. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface AppEventResults {}

export type EventName = keyof AppEvents;
type Result<Name extends EventName> = Name extends keyof AppEventResults ? AppEventResults[Name] | undefined : unknown;
type Handler<Name extends EventName> = (payload: AppEvents[Name]) => Result<Name>;
type TagAndPayload<Name extends EventName> = undefined extends AppEvents[Name]
  ? [tag?: string, payload?: AppEvents[Name]]
  : [tag: string | undefined, payload: AppEvents[Name]];

interface Listener {
  tag: string;
  callBack: (payload: never) => unknown;
}

const registry = new Map<string, Listener[]>();
const find = (event: string, tag: string) => registry.get(event)?.find((listener) => listener.tag === tag);

/** The first listener for a tag wins; later ones are ignored until it is removed. */
export function registerEvent<Name extends EventName>(event: Name, tag: string, callBack: Handler<Name>) {
  if (find(event, tag)) return;
  registry.set(event, [...(registry.get(event) ?? []), {tag, callBack}]);
}

export function removeEvent(event: EventName, tag: string) {
  const left = (registry.get(event) ?? []).filter((listener) => listener.tag !== tag);
  if (left.length) registry.set(event, left);
  else registry.delete(event);
}

/** With a tag: calls that one listener and returns its result. Without: calls all of them. */
export function fireEvent<Name extends EventName>(event: Name, ...[tag, payload]: TagAndPayload<Name>): Result<Name>;
export function fireEvent(event: EventName, tag?: string, payload?: unknown): unknown {
  if (tag) return find(event, tag)?.callBack(payload as never);
  // Safe if a listener is removed meanwhile: removal replaces the array instead of mutating it.
  registry.get(event)?.forEach((listener) => listener.callBack(payload as never));
}

/** With a tag, returns that listener. Without one, returns all listeners, to check whether there are any. */
export function getEventRegistered<Name extends EventName>(event: Name, tag: string): Handler<Name> | undefined;
export function getEventRegistered(event: EventName): readonly Listener[] | undefined;
export function getEventRegistered(event: EventName, tag?: string): unknown {
  return tag ? find(event, tag)?.callBack : registry.get(event);
}

/** Listens while the component is mounted; `handle` always sees the latest props and state. */
export function useAppEvent<Name extends EventName>(event: Name, tag: string, handle: Handler<Name>) {
  const latest = useEffectEvent(handle);
  useEffect(() => {
    const callBack: Handler<Name> = (payload) => latest(payload);
    registerEvent(event, tag, callBack);
    return () => {
      if (find(event, tag)?.callBack === callBack) removeEvent(event, tag);
    };
  }, [event, tag]);
}

/**
 * For a screen that can be on the stack twice: the most recently focused instance owns the tag, even while another
 * screen covers it.
 */
export function useScreenEvent<Name extends EventName>(event: Name, tag: string, handle: Handler<Name>) {
  const latest = useRef(handle);
  useEffect(() => {
    latest.current = handle;
  });
  const [callBack] = useState<Handler<Name>>(() => (payload: AppEvents[Name]) => latest.current(payload));

  useFocusEffect(
    useCallback(() => {
      removeEvent(event, tag);
      registerEvent(event, tag, callBack);
    }, [event, tag, callBack]),
  );
  useEffect(
    () => () => {
      if (find(event, tag)?.callBack === callBack) removeEvent(event, tag);
    },
    [event, tag, callBack],
  );
}
