import {act, renderHook} from '@testing-library/react-native';
import {settings} from '@/foundation/platform/settings';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {authClient} from '../http/clients';
import {unwrap} from '../http/guards';
import {useRequest} from './useRequest';

jest.mock('@/foundation/overlays/SnackBar', () => ({useSnackBar: () => mockSnackBar}));
const mockSnackBar = {show: jest.fn()};
beforeEach(() => mockSnackBar.show.mockClear());

const settle = (step: () => unknown = () => {}) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(0);
  });

async function open(onLoaded?: (title: string) => void) {
  const hook = await renderHook(
    ({id}: {id: number}) =>
      useRequest(
        async (cancelToken) =>
          unwrap(await authClient.get<{Data?: string}>(`${settings.BASE_API_URL}jobs/${id}`, {cancelToken})),
        {deps: [id], onLoaded},
      ),
    {initialProps: {id: 1}},
  );
  await settle();
  return hook;
}

test.each([
  {reply: refused('This job is gone'), error: 'This job is gone'},
  {reply: ok({Data: null}), error: 'Something went wrong'},
  {reply: ok(null), error: 'Something went wrong'},
  {reply: {status: 502, body: '<!DOCTYPE html><h1>Bad Gateway</h1>'}, error: 'Something went wrong'},
])('a first load answered with $reply.body fails, and can be retried', async ({reply, error}) => {
  fakeServer({'GET jobs/1': [reply, ok({Data: 'Logo'})]});
  const {result} = await open();
  expect(result.current).toMatchObject({data: undefined, isLoading: false, error});
  expect(mockSnackBar.show).not.toHaveBeenCalled();
  await settle(result.current.reload);
  expect(result.current).toMatchObject({data: 'Logo', isLoading: false, error: undefined});
});

test('a reload that fails keeps the data and says why', async () => {
  fakeServer({'GET jobs/1': [ok({Data: 'Logo'}), refused('Not now')]});
  const {result} = await open();
  await settle(result.current.reload);
  expect(result.current).toMatchObject({data: 'Logo', isReloading: false, error: undefined});
  expect(mockSnackBar.show).toHaveBeenCalledWith({message: 'Not now'});
});

test('other deps drop the data at once, and late answers change nothing', async () => {
  const [second, third] = [later(), later()];
  fakeServer({'GET jobs/1': ok({Data: 'Logo'}), 'GET jobs/2': second.promise, 'GET jobs/3': third.promise});
  const onLoaded = jest.fn();
  const {result, rerender} = await open(onLoaded);
  await rerender({id: 2});
  expect(result.current).toMatchObject({data: undefined, isLoading: true});
  await rerender({id: 3});
  await settle(() => third.answer(ok({Data: 'Menu'})));
  await settle(() => second.answer(ok({Data: 'Sign'})));
  expect(result.current.data).toBe('Menu');
  expect(onLoaded.mock.calls).toEqual([['Logo'], ['Menu']]);
});
