import {useCallback, useEffect, useEffectEvent, useState} from 'react';
import {errorText, unexpectedAnswer, wasCanceled, type ApiErrorResult, type CancelToken} from '../http/clients';
import {failOnMalformed} from './requests';
import {useShowError} from './useShowError';

/** A service's answer as it is, or `{data}` made from it. */
type Result<Data> = {data: Data; Error?: undefined} | ApiErrorResult;

interface Options<Data> {
  /** What the request depends on. A change drops the data and loads again. */
  deps?: readonly unknown[];
  /** False: nothing is requested yet. */
  enabled?: boolean;
  /** For counts, badges and other reads that the user did not ask for: a failed reload shows no snack bar. */
  silent?: boolean;
  /** Runs for the newest answer only, and never after unmount. So does `onFailed`. */
  onLoaded?: (data: Data) => void;
  /** Replaces the snack bar. `error` is set all the same. */
  onFailed?: (failure: ApiErrorResult) => void;
}

interface State<Data> {
  deps: readonly unknown[];
  /** A new object for every request; absent when none is running. */
  pending?: object;
  data?: Data;
  error?: string;
}

/**
 * Loads one record on mount. Only the newest answer counts, and unmounting cancels the request. `WhenLoaded` renders
 * the result:
 *
 *     const terms = useRequest(async (cancelToken) => unwrap(await QuotesService.getTerms(id, cancelToken)), {deps: [id]});
 *     return <WhenLoaded request={terms}>{(data) => <Terms terms={data} />}</WhenLoaded>;
 */
export function useRequest<Data>(
  load: (cancelToken: CancelToken) => Promise<Result<Data>>,
  {deps = [], enabled = true, silent, onLoaded, onFailed}: Options<NonNullable<Data>> = {},
) {
  type Value = NonNullable<Data>;
  const showError = useShowError();
  const [stored, setState] = useState<State<Value>>({deps, pending: {}});
  // Worked out while rendering, so that no render pairs the new deps with the old data.
  const isOutdated = deps.some((value, i) => !Object.is(value, stored.deps[i]));
  const state: State<Value> = isOutdated ? {deps, pending: {}} : stored;
  if (isOutdated) setState(state);
  const {pending, data, error} = state;

  const send = useEffectEvent(async (cancelToken: CancelToken): Promise<Result<Value>> => {
    const result = await load(cancelToken);
    if (result.Error) return result;
    return result.data === undefined || result.data === null ? unexpectedAnswer() : {data: result.data};
  });
  const settle = useEffectEvent((result: Result<Value>) => {
    if (!result.Error) {
      setState((now) => ({deps: now.deps, data: result.data}));
      return onLoaded?.(result.data);
    }
    if (wasCanceled(result)) return;
    setState((now) => ({
      deps: now.deps,
      data: now.data,
      error: now.data === undefined ? errorText(result) : undefined,
    }));
    if (onFailed) onFailed(result);
    else if (data !== undefined && !silent) showError(result);
  });
  useEffect(() => {
    if (!pending || !enabled) return;
    const controller = new AbortController();
    send(controller.signal)
      .catch(failOnMalformed)
      .then((result) => !controller.signal.aborted && settle(result));
    return () => controller.abort();
  }, [pending, enabled]);

  const reload = useCallback(() => setState((now) => ({deps: now.deps, data: now.data, pending: {}})), []);
  const isPending = enabled && !!pending;

  return {
    data,
    /** There is nothing to show yet. */
    isLoading: isPending && data === undefined,
    /** `data` is being replaced. */
    isReloading: isPending && data !== undefined,
    /** Why there is no data. A reload that fails keeps the data and shows a snack bar instead. */
    error,
    /** Loads again; the data stays until the answer has come. */
    reload,
    /** Changes the loaded record in place, for instance after a write that the server accepted. */
    changeData: (change: (data: Value) => Value) =>
      setState((now) => (now.data === undefined ? now : {...now, data: change(now.data)})),
  };
}
