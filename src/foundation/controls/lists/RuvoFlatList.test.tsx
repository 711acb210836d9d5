/*
 * Renders the list with React Native Testing Library and checks two rules: a hidden header takes
 * no presses, and the empty view gives way while loading. Scroll events are faked, so the offsets
 * alone drive the header.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Text} from 'react-native';
import {fireEvent as fireAppEvent} from '../../platform/appEvents';
import {RuvoFlatList} from './RuvoFlatList';

/**
 * A 600-high window on 5000 of content, so both offsets used here lie well short of the end at
 * 4400.
 */
const scroll = (y: number) => ({
  nativeEvent: {contentOffset: {x: 0, y}, layoutMeasurement: {height: 600, width: 390}, contentSize: {height: 5000}},
});

test('the header hides when scrolling down and ignores touches while hidden', async () => {
  const press = jest.fn();
  // The list only asks for a change through `setShowHeader`; without this state the header would
  // stay shown.
  function Screen() {
    const [showHeader, setShowHeader] = useState(true);
    return (
      <RuvoFlatList
        data={['Logo', 'Website']}
        renderItem={({item}) => <Text>{item}</Text>}
        header={<Text onPress={press}>Inbox</Text>}
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        requireScrollToListener
      />
    );
  }
  await render(<Screen />);
  expect(screen.getByText('Website')).toBeVisible();
  const list = screen.getByTestId('ListRuvo');

  await fireEvent.scroll(list, scroll(300));
  await fireEvent.press(screen.getByText('Inbox'));
  expect(press).not.toHaveBeenCalled();

  await fireEvent.scroll(list, scroll(20));
  await fireEvent.press(screen.getByText('Inbox'));
  expect(press).toHaveBeenCalledTimes(1);
  await act(async () => fireAppEvent('ruvoFlatListScrollTo', undefined, true));
});

test('the empty view shows for an empty list, not for a loading one', async () => {
  // Shared by both renders, so that `isLoading` is all that differs between them.
  const list = {renderItem: () => null, ListEmptyComponent: <Text>No jobs yet</Text>};
  await render(<RuvoFlatList {...list} data={[]} />);
  expect(screen.getByText('No jobs yet')).toBeVisible();
  await screen.rerender(<RuvoFlatList {...list} data={[]} isLoading />);
  expect(screen.queryByText('No jobs yet')).toBeNull();
});
