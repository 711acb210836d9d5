import {renderHook} from '@testing-library/react-native';
import {fireEvent, getEventRegistered, registerEvent, removeEvent, useAppEvent} from './appEvents';

test('the first listener of a tag stays until it is removed', () => {
  const [first, second] = [jest.fn(() => 'first'), jest.fn(() => 'second')];
  registerEvent('Asked', 'Screen', first);
  registerEvent('Asked', 'Screen', second);
  expect(fireEvent('Asked', 'Screen', 7)).toBe('first');
  expect(first).toHaveBeenCalledWith(7);
  expect(fireEvent('Asked', 'Other', 7)).toBeUndefined();
  removeEvent('Asked', 'Other');
  removeEvent('Asked', 'Screen');
  expect(getEventRegistered('Asked')).toBeUndefined();
  registerEvent('Asked', 'Screen', second);
  expect(getEventRegistered('Asked', 'Screen')?.()).toBe('second');
});

test('all listeners hear an event, in order, also when one of them leaves meanwhile', () => {
  const heard: string[] = [];
  const listen = (tag: string) =>
    registerEvent('Changed', tag, () => {
      heard.push(tag);
      removeEvent('Changed', tag);
    });
  ['a', 'b', 'c'].forEach(listen);
  expect(fireEvent('Changed')).toBeUndefined();
  expect(heard).toEqual(['a', 'b', 'c']);
  expect(getEventRegistered('Changed')).toBeUndefined();
});

test('a component listens with its latest state, and leaves the listener of others alone', async () => {
  const heard: number[] = [];
  const useList = ({id}: {id: number}) => useAppEvent('Reload', 'List', () => heard.push(id));
  const first = await renderHook(useList, {initialProps: {id: 1}});
  const second = await renderHook(useList, {initialProps: {id: 9}});
  await first.rerender({id: 2});
  fireEvent('Reload');
  await second.unmount();
  fireEvent('Reload');
  await first.unmount();
  fireEvent('Reload');
  expect(heard).toEqual([2, 2]);
});
