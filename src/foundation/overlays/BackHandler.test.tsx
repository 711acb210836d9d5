import {renderHook} from '@testing-library/react-native';
import {act} from 'react';
import {useBackHandler} from './BackHandler';

test('the back key is unblocked when the last blocker releases it or unmounts', async () => {
  const screen = await renderHook(useBackHandler);
  const first = await renderHook(useBackHandler);
  const second = await renderHook(useBackHandler);

  await act(async () => first.result.current.setPreventingBack(true));
  await act(async () => second.result.current.setPreventingBack(true));
  await act(async () => first.result.current.setPreventingBack(false));
  expect(screen.result.current.isPreventingBack).toBe(true);

  await second.unmount();
  expect(screen.result.current.isPreventingBack).toBe(false);
});
