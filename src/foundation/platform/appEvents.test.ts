import {renderHook} from '@testing-library/react-native';
import {fireEvent, getEventRegistered, registerEvent, removeEvent, useAppEvent} from './appEvents';

declare module './appEvents' {
  interface AppEvents {
    TestAsked: number;
    TestChanged: undefined;
  }
}

test('the first listener of a tag stays until it is removed', () => {
  const [first, second] = [jest.fn(() => 'first'), jest.fn(() => 'second')];
  registerEvent('TestAsked', 'Screen', first);
  registerEvent('TestAsked', 'Screen', second);
  expect(fireEvent('TestAsked', 'Screen', 7)).toBe('first');
  expect(first).toHaveBeenCalledWith(7);
  expect(fireEvent('TestAsked', 'Other', 7)).toBeUndefined();
  removeEvent('TestAsked', 'Other');
  removeEvent('TestAsked', 'Screen');
  expect(getEventRegistered('TestAsked')).toBeUndefined();
  registerEvent('TestAsked', 'Screen', second);
  expect(getEventRegistered('TestAsked', 'Screen')?.(7)).toBe('second');
});

test('all listeners are called in order, even if one is removed meanwhile', () => {
  const calls: string[] = [];
  const listen = (tag: string) =>
    registerEvent('TestChanged', tag, () => {
      calls.push(tag);
      removeEvent('TestChanged', tag);
    });
  ['a', 'b', 'c'].forEach(listen);
  expect(fireEvent('TestChanged')).toBeUndefined();
  expect(calls).toEqual(['a', 'b', 'c']);
  expect(getEventRegistered('TestChanged')).toBeUndefined();
});

test("a component's listener sees its latest state, and leaves other listeners alone", async () => {
  const calls: number[] = [];
  const useList = ({id}: {id: number}) => useAppEvent('TestChanged', 'List', () => calls.push(id));
  const first = await renderHook(useList, {initialProps: {id: 1}});
  const second = await renderHook(useList, {initialProps: {id: 9}});
  await first.rerender({id: 2});
  fireEvent('TestChanged');
  await second.unmount();
  fireEvent('TestChanged');
  await first.unmount();
  fireEvent('TestChanged');
  expect(calls).toEqual([2, 2]);
});
