import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, Text} from 'react-native';
import {errorText, wasCanceled, type ApiErrorResult} from '../http/clients';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Page<Item> {
  items: Item[];
  /** Of all pages together. */
  total: number;
}

/** One request: the rows of its answer take the place of all rows from `from` on. */
interface Task {
  kind: 'first' | 'refresh' | 'more' | 'silent';
  page: number;
  from: number;
}

interface List<Item> {
  /** Counts how often the list has begun anew. */
  generation: number;
  items: Item[];
  total: number;
  /** The last page that arrived, and where its rows begin. */
  page: number;
  from: number;
  task?: Task;
  failed?: Task;
}

const first = (): Task => ({kind: 'first', page: 1, from: 0});
const empty = (generation: number) => ({generation, items: [], total: 0, page: 0, from: 0, task: first()});

interface Options {
  /** What the list answers: search text, filters, tab. When one of them changes, a new list begins. */
  deps?: readonly unknown[];
  /** Without it the server's words appear in the snack bar. */
  onRefused?: (refusal: ApiErrorResult) => void;
}

/**
 * The pages of a list, for `RuvoFlatList`:
 *
 *     const {listProps, reload} = usePagedList(async (page, cancelToken) => {
 *       const answer = await JobsService.fetchSavedSearches(page, cancelToken);
 *       return hasFailed(answer) ? answer : {items: answer.data.Results, total: answer.data.PageData.TotalResults};
 *     });
 */
export function usePagedList<Item>(
  fetchPage: (page: number, cancelToken: AbortSignal) => Promise<Page<Item> | ApiErrorResult>,
  {deps = [], onRefused}: Options = {},
) {
  const snackBar = useSnackBar();
  const [start, setStart] = useState<{deps: readonly unknown[]; list: List<Item>}>(() => ({
    deps,
    list: empty(0),
  }));
  const beginAnew = (next?: readonly unknown[]) =>
    setStart((now) => ({deps: next ?? now.deps, list: empty(now.list.generation + 1)}));
  if (deps.some((value, i) => value !== start.deps[i])) beginAnew(deps);

  // An older list is passed over, not emptied: React would fill it again when an earlier change of it, such as its end
  // reached in the background, is still waiting its turn.
  const [grown, setGrown] = useState(start.list);
  const newest = (list: List<Item>) => (list.generation < start.list.generation ? start.list : list);
  const setList = (change: (now: List<Item>) => List<Item>) => setGrown((now) => change(newest(now)));

  const ask = useEffectEvent(fetchPage);
  const settle = useEffectEvent((task: Task, answer: Page<Item> | ApiErrorResult) => {
    if ('Error' in answer) {
      // After a refresh that failed, the rows go on where they were.
      setList((now) => ({...now, task: undefined, failed: task.kind === 'refresh' ? undefined : task}));
      if (onRefused) onRefused(answer);
      else if (!wasCanceled(answer)) snackBar.show({message: errorText(answer)});
      return;
    }
    const {page, from} = task;
    // A page without rows is the end, whatever the total says.
    const total = answer.items.length ? answer.total : from;
    setList(({generation, items}) => ({
      generation,
      items: [...items.slice(0, from), ...answer.items],
      total,
      page,
      from,
    }));
  });

  const {items, total, task, failed} = newest(grown);
  const latest = useRef(items);
  useEffect(() => {
    latest.current = items;
  }, [items]);
  useEffect(() => {
    if (!task) return;
    const controller = new AbortController();
    ask(task.page, controller.signal).then((answer) => !controller.signal.aborted && settle(task, answer));
    return () => controller.abort();
  }, [task]);

  const loadMore = () =>
    setList((now) => {
      if (now.task) return now;
      if (now.failed)
        return {...now, task: {...now.failed, kind: now.items.length ? 'more' : 'first'}, failed: undefined};
      if (now.items.length >= now.total) return now;
      return {...now, task: {kind: 'more', page: now.page + 1, from: now.items.length}};
    });

  const begin = (kind: 'refresh' | 'silent') =>
    setList((now) => ({...now, task: {...first(), kind: now.items.length ? kind : 'first'}, failed: undefined}));

  return {
    items,
    total,
    /** Asks for the first page anew; the rows stay until it has come. */
    reload: () => begin('silent'),

    /** Begins anew, with an empty list: what the rows show has been overtaken. */
    restart: () => beginAnew(),

    /** The row as it is now, for cards that keep an older one because they look the same. */
    findItem: (isWanted: (item: Item) => boolean) => latest.current.find(isWanted),

    /** Changes rows in place, for instance after a star was pressed. */
    changeItems: (change: (items: Item[]) => Item[]) => setList((now) => ({...now, items: change(now.items)})),

    /** A row has left the list. The server's rows behind it have moved up, so the last page is asked for again. */
    removeItem: (gone: Item) =>
      setList((now) => {
        if (!now.items.includes(gone)) return now;
        const last = now.task?.page === 1 ? now.task : {kind: 'silent' as const, page: now.page, from: now.from};
        return {
          ...now,
          items: now.items.filter((item) => item !== gone),
          total: now.total - 1,
          task: {...last},
          failed: undefined,
        };
      }),

    listProps: {
      data: items,
      isLoading: task?.kind === 'first',
      refreshing: task?.kind === 'refresh',
      onRefresh: () => begin('refresh'),
      onLoadMore: loadMore,
      ListFooterComponent:
        task?.kind === 'more' ? (
          <ActivityIndicator color={RuvoColor.PRIMARY} style={styles.footer} testID={TestIDType.View + 'LoadMore'} />
        ) : failed ? (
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
