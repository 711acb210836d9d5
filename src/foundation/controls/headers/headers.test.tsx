import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {fireEvent as fireAppEvent} from '../../platform/appEvents';
import {BackButtonHeader} from './BackButtonHeader';
import {RightOptions} from './RightOptions';
import {RuvoLoadingButton} from '../buttons/RuvoLoadingButton';

test('a double tap on an option counts once', async () => {
  const onPress = jest.fn();
  await render(<RightOptions options={[null, {icon: 'more', testID: 'more', onPress}]} />);
  await fireEvent.press(screen.getByTestId('more'));
  await fireEvent.press(screen.getByTestId('more'));
  expect(onPress).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(600));
  await fireEvent.press(screen.getByTestId('more'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('the back button is ignored while an action is running', async () => {
  const onBackPress = jest.fn();
  const page = (isLoading: boolean) => (
    <>
      <BackButtonHeader onBackPress={onBackPress} />
      <RuvoLoadingButton isLoading={isLoading} />
    </>
  );
  await render(page(true));
  await fireEvent.press(screen.getByTestId('ActionHeaderBack'));
  expect(onBackPress).not.toHaveBeenCalled();
  await screen.rerender(page(false));
  await fireEvent.press(screen.getByTestId('ActionHeaderBack'));
  expect(onBackPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['its cross', () => fireEvent.press(screen.getByTestId('ActionHeaderCloseSearch')), 1],
  ['an event', () => act(async () => fireAppEvent('clearBackSearch', 'Quotes')), 0],
])('a search closed by %s is empty, also when it is opened again', async (_, close, closed) => {
  const onSearchTextChange = jest.fn();
  const onCloseSearch = jest.fn();
  await render(<BackButtonHeader searchEnabled eventTag="Quotes" {...{onSearchTextChange, onCloseSearch}} />);
  await fireEvent.press(screen.getByTestId('ActionHeaderSearch'));
  await fireEvent.changeText(screen.getByTestId('InputHeaderSearch'), 'logo');
  await close();
  expect(screen.queryByTestId('InputHeaderSearch')).toBeNull();
  expect(onSearchTextChange.mock.calls.flat()).toEqual(['logo', '']);
  expect(onCloseSearch).toHaveBeenCalledTimes(closed);
  await fireEvent.press(screen.getByTestId('ActionHeaderSearch'));
  expect(screen.getByTestId('InputHeaderSearch')).toHaveDisplayValue('');
});
