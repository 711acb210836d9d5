import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {fireEvent as fireAppEvent} from '../../platform/appEvents';
import {Search} from './Search';

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const type = async (text: string) => {
  await fireEvent.changeText(screen.getByTestId('InputSearch'), text);
  await wait(100);
};

test.each<[string, () => unknown, string[]]>([
  ['a pause in typing', () => wait(250), ['abc']],
  ['the submit key, once', () => fireEvent(screen.getByTestId('InputSearch'), 'submitEditing'), ['abc']],
  ['clearing, without the text that was waiting', () => fireEvent.press(screen.getByTestId('ActionSearch')), ['']],
  ['nothing, when somebody else sets the text', () => act(async () => fireAppEvent('setSearchString', 'Jobs', '')), []],
  ['nothing, when the box goes away', () => screen.unmount(), []],
])('with dynamic search, %s triggers one search', async (_, finish, searches) => {
  const onEnter = jest.fn();
  await render(<Search dynamicSearchEnabled onEnter={onEnter} eventTag="Jobs" />);
  for (const text of ['a', 'ab', 'abc']) await type(text);
  await finish();
  await wait(1000);
  expect(onEnter.mock.calls.flat()).toEqual(searches);
});

test('text set through the event is shown without searching', async () => {
  const onEnter = jest.fn();
  const onChangeText = jest.fn();
  await render(<Search dynamicSearchEnabled onEnter={onEnter} onChangeText={onChangeText} eventTag="Jobs" />);
  fireAppEvent('setSearchString', 'Jobs', 'design');
  await wait(1000);
  expect(screen.getByDisplayValue('design')).toBeVisible();
  expect(onEnter).not.toHaveBeenCalled();
  expect(onChangeText).not.toHaveBeenCalled();
});
