import {renderHook} from '@testing-library/react-native';
import {act} from 'react';
import {useBackHandler} from './BackHandler';

test('the back key comes free when the last of those who hold it lets go or leaves', async () => {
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
