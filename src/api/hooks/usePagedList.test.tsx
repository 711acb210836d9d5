import {act, renderHook} from '@testing-library/react-native';
import {startTransition} from 'react';
import {withSentCount} from '../http/sentCount';
import {mapRows, usePagedList} from './usePagedList';

jest.mock('@/foundation/overlays/SnackBar', () => ({useSnackBar: () => ({show: mockShow})}));
const mockShow = jest.fn();

/** A server with rows "a1", "a2" … in pages of two, whose answers the test releases one by one. */
async function open(rows: string[]) {
  const server = {rows};
  const asked: string[] = [];
  const answers: ((refusal?: string) => void)[] = [];
  const {result, rerender, unmount} = await renderHook(
    ({search}: {search: string}) =>
      usePagedList<string>(
        async (page) => {
          asked.push(search + page);
          const refusal = await new Promise<string | undefined>((done) => answers.push(done));
          if (refusal) return {Error: {ErrorCode: 400, ErrorMessage: refusal}};
          const found = server.rows.filter((row) => row.startsWith(search));
          return {items: found.slice(page * 2 - 2, page * 2), total: found.length};
        },
        {keyOf: (row) => row, deps: [search]},
      ),
    {initialProps: {search: 'a'}},
  );
  const answer = (refusal?: string) => act(async () => answers.shift()!(refusal));
  const list = () => result.current;
  const more = () => act(async () => (list().listProps.onLoadMore(), list().listProps.onLoadMore()));
  return {server, asked, answer, list, more, search: (search: string) => rerender({search}), rerender, unmount};
}

const rows = ['a1', 'a2', 'a3', 'a4', 'a5', 'b1'];

test('pages follow one another to the end, and never two are asked for at once', async () => {
  const {asked, answer, list, more} = await open(rows);
  expect(list().listProps).toMatchObject({isLoading: true, data: []});
  await more();
  await answer();
  expect(list().listProps).toMatchObject({isLoading: false, data: ['a1', 'a2']});
  for (let i = 0; i < 2; i++) {
    await more();
    await answer();
  }
  await more();
  expect(list().items).toEqual(['a1', 'a2', 'a3', 'a4', 'a5']);
  expect(asked).toEqual(['a1', 'a2', 'a3']);
});

test('a page that failed is asked for again', async () => {
  const {asked, answer, list, more} = await open(rows);
  await answer();
  await more();
  await answer('No connection');
  expect(mockShow).toHaveBeenCalledWith({message: 'No connection'});
  expect(list().items).toEqual(['a1', 'a2']);
  await more();
  await answer();
  expect(list().items).toEqual(['a1', 'a2', 'a3', 'a4']);
  expect(asked).toEqual(['a1', 'a2', 'a2']);
});

test('a change of deps empties the list, and the answer to the old one changes nothing', async () => {
  const {answer, list, search} = await open(rows);
  await search('b');
  await answer();
  expect(list().listProps).toMatchObject({isLoading: true, data: []});
  await answer();
  expect(list().items).toEqual(['b1']);
});

test.each(['answers', 'fails once'])(
  'no row is skipped after one has left the list, and the server %s',
  async (how) => {
    const {server, answer, list, more} = await open(rows);
    await answer();
    await more();
    await answer();

    server.rows = rows.filter((row) => row !== 'a1');
    await act(async () => list().removeItem('a1'));
    expect(list().items).toEqual(['a2', 'a3', 'a4']);
    if (how === 'fails once') {
      await answer('No connection');
      await more();
    }
    await answer();
    expect(list().items).toEqual(['a2', 'a3', 'a4', 'a5']);
  },
);

test('refreshing keeps the rows until the first page has come', async () => {
  const {server, answer, list, more} = await open(rows);
  await answer();
  await more();
  await answer();
  server.rows = ['a0', ...rows];
  await act(async () => list().listProps.onRefresh());
  expect(list().listProps).toMatchObject({refreshing: true, isLoading: false, data: ['a1', 'a2', 'a3', 'a4']});
  await answer();
  expect(list().listProps).toMatchObject({refreshing: false, data: ['a0', 'a1']});
});

test('a refresh that fails leaves the list as it was, and the next page follows', async () => {
  const {asked, answer, list, more} = await open(rows);
  await answer();
  await more();
  await answer();
  await act(async () => list().listProps.onRefresh());
  await answer('No connection');
  expect(list().listProps).toMatchObject({refreshing: false, data: ['a1', 'a2', 'a3', 'a4']});
  await more();
  await answer();
  expect(list().items).toEqual(['a1', 'a2', 'a3', 'a4', 'a5']);
  expect(asked).toEqual(['a1', 'a2', 'a1', 'a3']);
});

test('a change of deps wins over a change of the old list that React still holds back', async () => {
  const {answer, list, rerender} = await open(rows);
  await answer();
  await act(async () => {
    startTransition(() => list().changeItems((items) => items));
    rerender({search: 'b'});
  });
  await answer();
  expect(list().items).toEqual(['b1']);
});

test('a first page that failed is reported as an error, not as an empty list, and can be retried', async () => {
  const {asked, answer, list, more} = await open(rows);
  await answer('Not now');
  await more();
  expect(list().listProps).toMatchObject({isLoading: false, error: 'Not now', ListFooterComponent: null});
  expect(asked).toEqual(['a1']);
  await act(async () => list().listProps.onRetry());
  expect(list().listProps).toMatchObject({isLoading: true, error: undefined});
  await answer();
  expect(list().items).toEqual(['a1', 'a2']);
});

test('a row that moved to the next page appears once, and the list still ends', async () => {
  const {server, asked, answer, list, more} = await open(rows);
  await answer();
  server.rows = ['a0', ...rows];
  for (let i = 0; i < 2; i++) {
    await more();
    await answer();
  }
  await more();
  expect(list().items).toEqual(['a1', 'a2', 'a3', 'a4', 'a5']);
  expect(asked).toEqual(['a1', 'a2', 'a3']);
});

test('rows of one page with the same id all show, under distinct keys, and leave one by one', async () => {
  const [first, twin, other] = [{id: 1}, {id: 1}, {id: 2}];
  const pages = [
    [first, twin],
    [{id: 1}, other],
  ];
  const {result} = await renderHook(() =>
    usePagedList(async (page) => ({items: pages[page - 1], totalPages: 2}), {keyOf: ({id}) => id}),
  );
  await act(async () => result.current.listProps.onLoadMore());
  const {data, keyExtractor} = result.current.listProps;
  expect(data).toEqual([first, twin, other]);
  expect(new Set(data.map(keyExtractor)).size).toBe(3);
  await act(async () => result.current.removeItem(twin));
  expect(result.current.items).toEqual([first, other]);
});

test('the nulls that the client has left out count towards the total', async () => {
  const pages = [withSentCount([1], 2), withSentCount([], 2), withSentCount([2], 2)];
  const {result} = await renderHook(() =>
    usePagedList(async (page) => ({items: mapRows(pages[page - 1], (id) => ({id})), total: 6}), {keyOf: ({id}) => id}),
  );
  for (let i = 0; i < 2; i++) await act(async () => result.current.listProps.onLoadMore());
  expect(result.current).toMatchObject({items: [{id: 1}, {id: 2}], hasMore: false});
});

test.each([
  {end: () => ({totalPages: 2}), told: 'a count of pages'},
  {end: (page: number) => ({hasMore: page < 2}), told: 'a flag'},
])('the end can be told by $told', async ({end}) => {
  const {result} = await renderHook(() =>
    usePagedList(async (page) => ({items: [page], ...end(page)}), {keyOf: String}),
  );
  for (let i = 0; i < 3; i++) await act(async () => result.current.listProps.onLoadMore());
  expect(result.current.items).toEqual([1, 2]);
});

test('an answer that cannot be read is a failed load', async () => {
  const {result} = await renderHook(() => usePagedList(async () => JSON.parse('null').Results, {keyOf: String}));
  expect(result.current.listProps).toMatchObject({isLoading: false, error: 'Something went wrong'});
});
