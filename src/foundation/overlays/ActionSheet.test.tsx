import {fireEvent, renderHook, screen} from '@testing-library/react-native';
import {act} from 'react';
import {useActionSheet} from './ActionSheet';
import {OverlayProvider} from './OverlayProvider';

test.each([
  ['a choice', () => fireEvent.press(screen.getByText('Delete')), 2],
  ['"Cancel"', () => fireEvent.press(screen.getByText('Cancel')), 0],
  ['the back key', () => fireEvent(screen.getByTestId('Overlays'), 'requestClose'), 0],
])('%s reports its index once the action sheet has closed', async (_, choose, index) => {
  const {result} = await renderHook(useActionSheet, {wrapper: OverlayProvider});
  const onPress = jest.fn(() => expect(screen.queryByText('Delete')).toBeNull());
  const options = ['Cancel', 'Edit', 'Delete'];
  await act(async () => result.current.open({options, cancelButtonIndex: 0, onPress}));
  expect(screen.getByText('Action')).toBeVisible();
  await choose();
  await act(() => jest.advanceTimersByTimeAsync(250));
  expect(onPress.mock.calls).toEqual([[index]]);
});
