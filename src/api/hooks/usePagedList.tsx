import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, Text} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, wasCanceled, type ApiErrorResult, type CancelToken} from '../http/clients';
import {sentCount, withSentCount} from '../http/sentCount';
import {failOnMalformed} from './requests';
import {useShowError} from './useShowError';

/** One page of rows, with a row total, a page total or a flag to tell where the list ends. */
export type Page<Item> = {items: Item[]} & ({total: number} | {totalPages: number} | {hasMore: boolean});

/** `map` for the rows of a page. It keeps their `sentCount`, by which the next page is found. */
export const mapRows = <Row, Item>(
  rows: readonly Row[] | null | undefined,
  prepare: (row: Row, index: number) => Item,
) => withSentCount((rows ?? []).map(prepare), sentCount(rows ?? []));

/** A request for one page. */
interface Task {
  /** Decides which indicator shows while it runs. */
  kind: 'first' | 'refresh' | 'more' | 'silent';
  page: number;
  /** How many rows the server has sent on earlier pages. */
  offset: number;
  /** Its rows replace the list; otherwise those that are new are appended. */
  replaces?: boolean;
}

interface List<Item> {
  /** Counts the restarts. */
  generation: number;
  items: Item[];
  total: number;
  /** The last page that arrived. */
  last?: {page: number; offset: number; size: number; hasMore: boolean};
  task?: Task;
  failed?: {task: Task; error: string};
}

const firstPage = (kind: Task['kind']): Task => ({kind, page: 1, offset: 0, replaces: true});
const emptyList = (generation: number) => ({generation, items: [], total: 0, task: firstPage('first')});

function hasMoreAfter(answer: Page<unknown>, {page, offset}: Task) {
  // A page without rows is the end, whatever the server says.
  const size = sentCount(answer.items);
  if (!size) return false;
  if ('total' in answer) return offset + size < answer.total;
  return 'totalPages' in answer ? page < answer.totalPages : answer.hasMore;
}

interface Options<Item> {
  /** A row's id. Rows move between pages while the user scrolls; one that an earlier page brought is left out. */
  keyOf: (item: Item) => string | number;
  /** What the request depends on: search text, filters, tab. A change starts a new list. */
  deps?: readonly unknown[];
  /** False: nothing is requested yet. */
  enabled?: boolean;
  /** Replaces the snack bar for a later page or a refresh; it also runs when the first page fails. */
  onFailed?: (failure: ApiErrorResult) => void;
}

/**
 * The pages of a list, for `RuvoFlatList`:
 *
 *     const {listProps, reload} = usePagedList(
 *       async (page, cancelToken) => {
 *         const answer = await JobsService.fetchSavedSearches(page, cancelToken);
 *         return hasFailed(answer) ? answer : {items: answer.data.Results ?? [], total: answer.data.Total};
 *       },
 *       {keyOf: (search) => search.Id},
 *     );
 */
export function usePagedList<Item>(
  fetchPage: (page: number, cancelToken: CancelToken) => Promise<Page<Item> | ApiErrorResult>,
  {keyOf, deps = [], enabled = true, onFailed}: Options<Item>,
) {
  const showError = useShowError();
  const idOf = (item: Item) => String(keyOf(item));

  const [start, setStart] = useState<{deps: readonly unknown[]; list: List<Item>}>(() => ({deps, list: emptyList(0)}));
  const restart = (next?: readonly unknown[]) =>
    setStart((now) => ({deps: next ?? now.deps, list: emptyList(now.list.generation + 1)}));
  if (deps.some((value, i) => !Object.is(value, start.deps[i]))) restart(deps);

  // An older generation is ignored rather than reset: React would replay a queued low-priority update of the old list
  // on top of the reset and bring its rows back.
  const [stored, setStored] = useState(start.list);
  const current = (list: List<Item>) => (list.generation < start.list.generation ? start.list : list);
  const setList = (change: (now: List<Item>) => List<Item>) => setStored((now) => change(current(now)));
  const {items, total, last, task: nextTask, failed} = current(stored);
  const task = enabled ? nextTask : undefined;

  // Rows of one page can share an id, but a list needs distinct keys.
  const ids = items.map(idOf);
  function keyExtractor(item: Item, index: number) {
    const id = idOf(item);
    return ids.indexOf(id) < index ? `${id}#${index}` : id;
  }

  const latest = useRef(items);
  useEffect(() => {
    latest.current = items;
  }, [items]);

  function addPage(task: Task, answer: Page<Item>) {
    const {page, offset} = task;
    const last = {page, offset, size: sentCount(answer.items), hasMore: hasMoreAfter(answer, task)};
    const arrivedIds = answer.items.map(idOf);
    setList((now) => {
      const earlier = task.replaces ? [] : now.items;
      const known = new Set(earlier.map(idOf));
      const rows = [...earlier, ...answer.items.filter((_, i) => !known.has(arrivedIds[i]))];
      const total = 'total' in answer && last.size ? answer.total : rows.length;
      return {generation: now.generation, items: rows, total, last};
    });
  }

  function fail(task: Task, failure: ApiErrorResult) {
    if (wasCanceled(failure)) return;
    // After a failed pull the list goes on from where it was.
    const failed = task.kind === 'refresh' ? undefined : {task, error: errorText(failure)};
    setList((now) => ({...now, task: undefined, failed}));
    if (onFailed) onFailed(failure);
    else if (items.length) showError(failure);
  }

  const send = useEffectEvent(fetchPage);
  const settle = useEffectEvent((task: Task, answer: Page<Item> | ApiErrorResult) => {
    try {
      if ('Error' in answer) fail(task, answer);
      else addPage(task, answer);
    } catch (error) {
      fail(task, failOnMalformed(error));
    }
  });
  useEffect(() => {
    if (!task) return;
    const controller = new AbortController();
    send(task.page, controller.signal)
      .catch(failOnMalformed)
      .then((answer) => !controller.signal.aborted && settle(task, answer));
    return () => controller.abort();
  }, [task]);

  const loadMore = () =>
    setList((now) => {
      if (now.task || !now.items.length) return now;
      if (now.failed) return {...now, task: {...now.failed.task, kind: 'more'}, failed: undefined};
      if (!now.last?.hasMore) return now;
      return {...now, task: {kind: 'more', page: now.last.page + 1, offset: now.last.offset + now.last.size}};
    });

  const loadFirst = (kind: 'refresh' | 'silent') =>
    setList((now) => ({...now, task: firstPage(now.items.length ? kind : 'first'), failed: undefined}));

  return {
    items,
    /** The server's count of all rows; without one, the rows loaded so far. */
    total,
    hasMore: !!last?.hasMore,
    isLoadingMore: task?.kind === 'more',

    /** Requests the first page again; the rows stay until it has come. */
    reload: () => loadFirst('silent'),

    /** Starts over with an empty list, for when the rows on screen are no longer true. */
    restart: () => restart(),

    /** The current version of a row, for callbacks of memoised cards. */
    findItem: (isWanted: (item: Item) => boolean) => latest.current.find(isWanted),

    /** Changes rows in place, for instance after a star was pressed. */
    changeItems: (change: (items: Item[]) => Item[]) => setList((now) => ({...now, items: change(now.items)})),

    /** For a row that left the server's list too: later rows have moved up, so the last page is requested again. */
    removeItem: (gone: Item) =>
      setList((now) => {
        // A reload or a change may have replaced the row by a newer version.
        const row = now.items.includes(gone) ? gone : now.items.find((item) => idOf(item) === idOf(gone));
        if (row === undefined || !now.last) return now;
        const rest = now.items.filter((item) => item !== row);
        const {page, offset} = now.last;
        const running = now.task ?? now.failed?.task;
        const again: Task = running?.replaces ? {...running} : {kind: 'silent', page, offset};
        return {...now, items: rest, total: now.total - 1, task: again, failed: undefined};
      }),

    listProps: {
      data: items,
      keyExtractor,
      isLoading: task?.kind === 'first',
      error: items.length ? undefined : failed?.error,
      onRetry: () => loadFirst('silent'),
      refreshing: task?.kind === 'refresh',
      onRefresh: () => loadFirst('refresh'),
      onLoadMore: loadMore,
      ListFooterComponent:
        task?.kind === 'more' ? (
          <ActivityIndicator color={RuvoColor.PRIMARY} style={styles.footer} testID={TestIDType.View + 'LoadMore'} />
        ) : failed && items.length ? (
          <Text role="button" onPress={loadMore} style={[styles.footer, styles.retry]}>
            Try again
          </Text>
        ) : null,
    },
  };
}

const styles = StyleSheet.create({
  footer: {padding: 16},
  retry: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY, textAlign: 'center'},
});
