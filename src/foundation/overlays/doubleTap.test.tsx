import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act} from 'react';
import {AttachmentOptionsComponent} from '../media/AttachmentOptions';
import {useActionSheet} from './ActionSheet';
import {OverlayProvider, useBottomSheet} from './OverlayProvider';

jest.unmock('../controls/buttons/secondTap');

const useMenus = () => ({menu: useActionSheet(), sheet: useBottomSheet()});

test.each(['menu', 'sheet'] as const)(
  'the tap that opens a %s chooses nothing in it if it is doubled',
  async (kind) => {
    const {result} = await renderHook(useMenus, {wrapper: OverlayProvider});
    const chosen = jest.fn();
    const content = <AttachmentOptionsComponent title="Job" options={[{label: 'Archive', onPress: chosen}]} />;
    await act(async () =>
      kind === 'menu'
        ? result.current.menu.open({options: ['Archive'], onPress: chosen})
        : result.current.sheet.open({content}),
    );
    const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

    await wait(200);
    await fireEvent.press(screen.getByText('Archive'));
    await wait(250);
    expect(chosen).not.toHaveBeenCalled();
    await wait(50);
    await fireEvent.press(screen.getByText('Archive'));
    await wait(250);
    expect(chosen).toHaveBeenCalledTimes(1);
  },
);
