import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act, useEffect, type PropsWithChildren} from 'react';
import {Alert, Text} from 'react-native';
import {useBackHandler} from './BackHandler';
import type {ModalOptions, SheetOptions} from './layers';
import {OverlayProvider, useBottomSheet, useModal} from './OverlayProvider';
import {hasUnsavedWork, useUnsavedWork} from './unsavedWork';
import {useProgressModal} from './useProgressModal';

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

test("VoiceOver's gesture closes the innermost layer, even one without a close button", async () => {
  const app = await showServices();
  /** As iOS does, asks the views around the focused text, from the inside out. */
  function escape(text: string) {
    let view = screen.getByText(text);
    while (!view.props.onAccessibilityEscape) view = view.parent!;
    return fireEvent(view, 'accessibilityEscape');
  }
  function Outer() {
    const {open} = useModal();
    useEffect(() => open({content: <Text>Modal</Text>, showCloseButton: false}), [open]);
    return <Text>Sheet</Text>;
  }
  await act(async () => app.current.sheet.open({content: <Outer />, hideCrossButton: true}));
  await escape('Modal');
  await wait(250);
  expect([screen.queryByText('Modal'), screen.queryByText('Sheet')]).toEqual([null, expect.anything()]);
  await escape('Sheet');
  await wait(250);
  expect(screen.queryByText('Sheet')).toBeNull();
});

describe('a sheet with unsaved work', () => {
  const ask = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const answer = (title: string) =>
    act(async () => ask.mock.lastCall![2]!.find(({text}) => text === title)!.onPress!());
  const discard = jest.fn();
  function Note() {
    useUnsavedWork(true, discard);
    return <Text>Note</Text>;
  }
  beforeEach(() => jest.clearAllMocks());

  test('asks before backdrop, cross and back key close it, and not when it closes itself', async () => {
    const app = await showServices();
    await act(async () => app.current.sheet.open({content: <Note />}));
    await wait(600);
    await fireEvent.press(screen.getByTestId('Mask'));
    await answer('Cancel');
    await fireEvent.press(screen.getByTestId('ActionBSCross'));
    await answer('Cancel');
    await pressBackKey();
    expect(ask).toHaveBeenCalledTimes(3);

    await act(async () => app.current.sheet.close());
    expect(hasUnsavedWork()).toBe(false);
    await wait(250);
    await act(async () => app.current.sheet.open({content: <Text>The next sheet</Text>}));
    await answer('Discard');
    await wait(250);
    expect(screen.getByText('The next sheet')).toBeVisible();
    expect(discard).not.toHaveBeenCalled();

    await act(async () => app.current.sheet.open({content: <Note />}));
    await pressBackKey();
    await answer('Discard');
    await wait(250);
    expect(screen.queryByText('Note')).toBeNull();
    expect(discard).toHaveBeenCalledTimes(1);
  });

  test('a sheet above it closes unasked, also when the work below begins meanwhile', async () => {
    const useScreen = ({isUnsaved}: {isUnsaved: boolean}) => {
      useUnsavedWork(isUnsaved);
      return useBottomSheet();
    };
    const app = await renderHook(useScreen, {wrapper: OverlayProvider, initialProps: {isUnsaved: false}});
    await act(async () => app.result.current.open({content: <Text>Files</Text>}));
    await app.rerender({isUnsaved: true});
    await pressBackKey();
    await wait(250);
    expect(screen.queryByText('Files')).toBeNull();
    expect(ask).not.toHaveBeenCalled();
  });
});

/** Opens sheets above each other, as deep as it is told. */
function Sheets({depth}: {depth: number}) {
  const {open} = useBottomSheet();
  useEffect(() => {
    const content = (
      <OverlayProvider>
        <Sheets depth={depth - 1} />
      </OverlayProvider>
    );
    if (depth) open({content});
  }, [depth, open]);
  return null;
}

/** The distinct counts of native Modals that are shown during the next second. */
async function watchModals() {
  const counts = new Set<number>();
  for (let time = 0; time < 1000; time += 20) {
    counts.add(screen.queryAllByTestId('Overlays').length);
    await wait(20);
  }
  return [...counts];
}

test('nested native Modals go one after the other, because iOS would leave the outer one', async () => {
  const app = await showServices();
  const content = (
    <OverlayProvider>
      <Sheets depth={3} />
    </OverlayProvider>
  );
  await act(async () => app.current.sheet.open({content}));
  expect(await watchModals()).toEqual([4]);
  await act(async () => app.current.sheet.close());
  expect(await watchModals()).toEqual([3, 2, 1, 0]);
});

test("a screen's own provider, which can unmount at any time, nests no native Modals", async () => {
  function Progress() {
    useProgressModal(true);
    return null;
  }
  const wrapper = ({children}: PropsWithChildren) => <OverlayProvider isInScreen>{children}</OverlayProvider>;
  const {result} = await renderHook(useBottomSheet, {wrapper});
  await act(async () => result.current.open({content: <Progress />}));
  expect(screen.getAllByTestId('Mask')).toHaveLength(2);
  expect(await watchModals()).toEqual([1]);
});
