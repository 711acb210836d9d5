import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act} from 'react';
import {AccessibilityInfo} from 'react-native';
import {SnackBarProvider, useSnackBar} from './SnackBar';

const showSnackBar = async () => (await renderHook(useSnackBar, {wrapper: SnackBarProvider})).result.current;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const FADE = 300;

test('a bar is spoken once and stays for its full duration, even when it replaced another', async () => {
  const snackBar = await showSnackBar();
  await act(async () => snackBar.show({message: 'first', duration: 3000}));
  await wait(2900);
  await act(async () => snackBar.show({message: 'second'}));
  const spoken = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
  expect(spoken.map(([message]) => message)).toEqual(['first', 'second']);
  expect(screen.queryByText('first')).toBeNull();
  await wait(6900);
  expect(screen.getByText('second')).toBeVisible();
  await wait(100 + FADE);
  expect(screen.queryByText('second')).toBeNull();
});

test('a bar shown while the last one fades out stays', async () => {
  const snackBar = await showSnackBar();
  await act(async () => snackBar.show({message: 'first'}));
  await wait(FADE);
  await act(async () => snackBar.dismiss());
  await wait(100);
  await act(async () => snackBar.show({message: 'second'}));
  await wait(FADE);
  expect(screen.getByText('second')).toBeVisible();
});

test('"OK" or pressing the message dismisses the bar; a custom action does not', async () => {
  const snackBar = await showSnackBar();
  const onPress = jest.fn();
  await act(async () => snackBar.show({message: 'Job archived', action: {text: 'Undo', onPress}}));
  await fireEvent.press(screen.getByText('Undo'));
  await wait(FADE);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Job archived')).toBeVisible();

  for (const text of ['OK', 'Saved']) {
    await act(async () => snackBar.show({message: 'Saved'}));
    await fireEvent.press(screen.getByText(text));
    await wait(FADE);
    expect(screen.queryByText('Saved')).toBeNull();
  }
});
