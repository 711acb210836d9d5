import {fireEvent, render, renderHook, screen} from '@testing-library/react-native';
import {useBackHandler} from '../../overlays/BackHandler';
import {RuvoButton} from './RuvoButton';
import {RuvoLoadingButton} from './RuvoLoadingButton';
import {RuvoOutlineLoadingButton} from './RuvoOutlineLoadingButton';

test.each([RuvoLoadingButton, RuvoOutlineLoadingButton])(
  'while %p is loading, it ignores presses and blocks back navigation',
  async (Button) => {
    const send = jest.fn();
    const back = await renderHook(useBackHandler);
    const button = await render(<Button title="Send" onPress={send} isLoading />);
    const press = () => fireEvent.press(screen.getByRole('button', {name: 'Send'}));

    await press();
    expect(send).not.toHaveBeenCalled();
    expect(back.result.current.isPreventingBack).toBe(true);

    await button.rerender(<Button title="Send" onPress={send} />);
    await press();
    expect(send).toHaveBeenCalledTimes(1);
    expect(back.result.current.isPreventingBack).toBe(false);

    await button.rerender(<Button title="Send" isLoading />);
    await button.unmount();
    expect(back.result.current.isPreventingBack).toBe(false);
  },
);

test.each([
  {given: {flex: 2}, style: {flex: 2}},
  {given: {flex: 2, paddingStart: 0}, style: {flex: 2}},
  {given: {flex: 2, paddingStart: 16}, style: {flex: undefined, paddingStart: 16}},
])('a button with $given shares its row as $style', async ({given, style}) => {
  await render(<RuvoButton title="Send" testID="ActionSend" {...given} />);
  expect(screen.getByTestId('ActionSend')).toHaveStyle(style);
});
