import {fireEvent, render, screen} from '@testing-library/react-native';
import {RuvoImage} from './RuvoImage';

jest.mock('expo-image', () => ({Image: 'Image'}));

const all = (type: string) => screen.container.queryAll((node) => node.type === type);
const addresses = () => all('Image').map(({props}) => props.source?.uri ?? props.source);
const tile = () => screen.queryByText('Error loading this image');

test('a failed image shows its fallback, and a new uri resets it', async () => {
  await render(<RuvoImage uri="a" fallbackImage="b" placeholder="wait" showLoader />);
  expect(addresses()).toEqual(['a', 'wait']);
  expect(all('ActivityIndicator')).toHaveLength(1);

  await fireEvent(all('Image')[0], 'error');
  expect(addresses()).toEqual(['b', 'wait']);
  expect(all('ActivityIndicator')).toHaveLength(0);
  await fireEvent(all('Image')[0], 'load');
  expect(addresses()).toEqual(['b', 'wait']);

  await screen.rerender(<RuvoImage uri="c" fallbackImage="b" placeholder="wait" showLoader />);
  expect(addresses()).toEqual(['c', 'wait']);
  expect(all('ActivityIndicator')).toHaveLength(1);
  await fireEvent(all('Image')[0], 'load');
  expect(addresses()).toEqual(['c']);
  expect(all('ActivityIndicator')).toHaveLength(0);
});

test.each([
  {imgStyle: undefined, says: true},
  {imgStyle: {width: 200, height: 200}, says: true},
  {imgStyle: {width: 100, height: 200}, says: false},
])('without a fallback a failure shows a tile; in $imgStyle it has text: $says', async ({imgStyle, says}) => {
  await render(<RuvoImage uri="a" fallbackImage="" imgStyle={imgStyle} />);
  await fireEvent(all('Image')[0], 'error');
  expect(!!tile()).toBe(says);
  expect(all('Image')).toHaveLength(0);
});
