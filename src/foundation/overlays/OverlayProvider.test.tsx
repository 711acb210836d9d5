import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act} from 'react';
import {Text} from 'react-native';
import {useBackHandler} from './BackHandler';
import type {ModalOptions, SheetOptions} from './layers';
import {OverlayProvider, useBottomSheet, useModal} from './OverlayProvider';

const useServices = () => ({sheet: useBottomSheet(), modal: useModal(), backHandler: useBackHandler()});
const showServices = async () => (await renderHook(useServices, {wrapper: OverlayProvider})).result;

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const pressBackKey = () => fireEvent(screen.getByTestId('Overlays'), 'requestClose');

test('a sheet opened while the last one closes keeps its own content, and each opener gets its own result', async () => {
  const app = await showServices();
  const results: string[] = [];
  const open = (name: string) =>
    app.current.sheet.open({content: <Text>{name}</Text>, onClose: (value) => results.push(`${name}: ${value}`)});

  await act(async () => open('first'));
  await act(async () => app.current.sheet.close('Rome'));
  await act(async () => open('second'));
  await wait(250);
  expect(results).toEqual(['first: Rome']);
  expect(screen.queryByText('first')).toBeNull();
  expect(screen.getByText('second')).toBeVisible();

  await fireEvent.press(screen.getByTestId('ActionBSCross'));
  await wait(250);
  expect(results).toEqual(['first: Rome', 'second: undefined']);
  expect(app.current.sheet.isOpen).toBe(false);
});

test("a double tap on a sheet's opener leaves it open; pressing the backdrop closes it", async () => {
  const app = await showServices();
  await act(async () => app.current.sheet.open({content: <Text>Content</Text>}));
  await fireEvent.press(screen.getByTestId('Mask'));
  await wait(400);
  expect(screen.getByText('Content')).toBeVisible();
  await fireEvent.press(screen.getByTestId('Mask'));
  await wait(250);
  expect(screen.queryByText('Content')).toBeNull();
});

const onClickCrossIcon = jest.fn();
beforeEach(() => onClickCrossIcon.mockClear());

test.each<[string, SheetOptions & ModalOptions, 'sheet' | 'modal', boolean]>([
  ['an ordinary sheet', {content: 'text'}, 'sheet', true],
  ['a locked sheet', {content: 'text', closeOnPressMask: false}, 'sheet', false],
  ['a sheet that asks first', {content: 'text', onClickCrossIcon}, 'sheet', false],
  ['an ordinary modal', {content: 'text'}, 'modal', true],
  ['a modal over a running request', {content: 'text', dismissable: false}, 'modal', false],
])('the back key on %s', async (_, options, kind, closes) => {
  const app = await showServices();
  const host = kind === 'sheet' ? app.current.sheet : app.current.modal;
  await act(async () => host.open({...options, content: <Text>Content</Text>}));
  await pressBackKey();
  await wait(250);
  expect(!screen.queryByText('Content')).toBe(closes);
  expect(onClickCrossIcon).toHaveBeenCalledTimes(options.onClickCrossIcon ? 1 : 0);

  await act(async () => host.close());
  await wait(250);
  expect(screen.queryByText('Content')).toBeNull();
});

test('while back navigation is blocked, a sheet closes only programmatically', async () => {
  const app = await showServices();
  await act(async () => app.current.sheet.open({content: <Text>Content</Text>}));
  await act(async () => app.current.backHandler.setPreventingBack(true));
  await pressBackKey();
  await fireEvent.press(screen.getByTestId('ActionBSCross'));
  await wait(250);
  expect(screen.getByText('Content')).toBeVisible();
  await act(async () => app.current.backHandler.setPreventingBack(false));
  await pressBackKey();
  await wait(250);
  expect(screen.queryByText('Content')).toBeNull();
});
