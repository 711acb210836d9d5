import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

type Handler = (payload?: any) => any;
interface Listener {
  tag: string;
  callBack: Handler;
}

const registry = new Map<string, Listener[]>();
const find = (event: string, tag: string) => registry.get(event)?.find((listener) => listener.tag === tag);

/** The first listener of a tag stays; a second one is ignored until the first is removed. */
export function registerEvent(event: string, tag: string, callBack: Handler) {
  if (find(event, tag)) return;
  registry.set(event, [...(registry.get(event) ?? []), {tag, callBack}]);
}

export function removeEvent(event: string, tag: string) {
  const left = (registry.get(event) ?? []).filter((listener) => listener.tag !== tag);
  if (left.length) registry.set(event, left);
  else registry.delete(event);
}

/** With a tag: asks that one listener and gives its answer. Without: tells all of them. */
export function fireEvent(event: string, tag?: string, payload?: unknown) {
  if (tag) return find(event, tag)?.callBack(payload);
  // A listener may remove itself or others meanwhile; `registry` then holds a new list and this one stays whole.
  registry.get(event)?.forEach((listener) => listener.callBack(payload));
}

/** With a tag: that listener's function. Without: the event's listeners, as a test whether anybody listens. */
export function getEventRegistered(event: string, tag: string): Handler | undefined;
export function getEventRegistered(event: string): readonly Listener[] | undefined;
export function getEventRegistered(event: string, tag?: string): Handler | readonly Listener[] | undefined {
  return tag ? find(event, tag)?.callBack : registry.get(event);
}

/** Listens while the component is mounted; `handle` always sees the latest properties and state. */
export function useAppEvent(event: string, tag: string, handle: Handler) {
  const latest = useEffectEvent(handle);
  useEffect(() => {
    const callBack: Handler = (payload) => latest(payload);
    registerEvent(event, tag, callBack);
    return () => {
      if (find(event, tag)?.callBack === callBack) removeEvent(event, tag);
    };
  }, [event, tag]);
}

/**
 * For a screen that can be on the stack twice: the copy that came to the front last answers under the tag, also while
 * another screen covers it.
 */
export function useScreenEvent(event: string, tag: string, handle: Handler) {
  const latest = useRef(handle);
  useEffect(() => {
    latest.current = handle;
  });
  const [callBack] = useState<Handler>(() => (payload?: unknown) => latest.current(payload));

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
