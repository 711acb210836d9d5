import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act} from 'react';
import {RuvoRadioButton} from '../controls/fields/RuvoRadioButton';
import {AttachmentOptionsComponent} from '../media/AttachmentOptions';
import {useActionSheet} from './ActionSheet';
import {OverlayProvider, useBottomSheet} from './OverlayProvider';

jest.unmock('../controls/buttons/secondTap');

const useMenus = () => ({menu: useActionSheet(), sheet: useBottomSheet()});
type Menus = ReturnType<typeof useMenus>;

test.each<[string, (menus: Menus, chosen: () => void) => void]>([
  ['menu', ({menu}, chosen) => menu.open({options: ['Archive'], onPress: chosen})],
  [
    'sheet of options',
    ({sheet}, chosen) =>
      sheet.open({content: <AttachmentOptionsComponent title="Job" options={[{label: 'Archive', onPress: chosen}]} />}),
  ],
  [
    'sheet where a choice applies at once',
    ({sheet}, chosen) => sheet.open({content: <RuvoRadioButton title="Archive" onPress={chosen} />}),
  ],
])('the tap that opens a %s chooses nothing in it if it is doubled', async (_, open) => {
  const {result} = await renderHook(useMenus, {wrapper: OverlayProvider});
  const chosen = jest.fn();
  await act(async () => open(result.current, chosen));
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

  await wait(200);
  await fireEvent.press(screen.getByText('Archive'));
  await wait(250);
  expect(chosen).not.toHaveBeenCalled();
  await wait(50);
  await fireEvent.press(screen.getByText('Archive'));
  await wait(250);
  expect(chosen).toHaveBeenCalledTimes(1);
});
