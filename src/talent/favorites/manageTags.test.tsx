import {fireEvent, screen} from '@testing-library/react-native';
import {Alert} from 'react-native';
import {setUpFreelancerTags} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {profileRoutes} from '@/testing/talent';
import {isValidTagName} from './tagRules';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const TAGS = 'search/common/myruvo/tags';
const ASSIGN = `POST ${TAGS}/assignunassigntagstofreelancer/7/false`;
const allTags = ok({
  Data: [
    {Key: 'fast', Value: '1'},
    {Key: 'Web', Value: 2},
  ],
});

async function openTags(routes: Parameters<typeof fakeServer>[0]) {
  const server = fakeServer({...profileRoutes({IsFavorite: true}), [`GET ${TAGS}/all`]: allTags, ...routes});
  store.dispatch(setUpFreelancerTags(undefined));
  await showScreen('Find Talent');
  await press('Ada');
  await settle();
  await settle(() => fireEvent.press(screen.getByTestId('ActionFPMore')));
  await press('Manage Tags');
  await settle();
  return server;
}

/** A saved tag shows twice: on the card in the list, and in the profile's header. */
const expectSaved = (...names: string[]) =>
  expect(screen.queryAllByText(/^#/, {includeHiddenElements: true}).map(({props}) => props.children[1])).toEqual([
    ...names,
    ...names,
  ]);

test.each(['é', "'", '"', '`', '|', '\\', 'a'.repeat(26)])('a new tag cannot be %s', (name) =>
  expect(isValidTagName(name)).toBe(false),
);

test('a new tag is saved at once, while ticks wait for "Update"', async () => {
  const {requests} = await openTags({
    [`POST ${TAGS}/add/new/`]: ok({Data: {Name: 'UI/UX 2.0', Id: 3}}),
    [ASSIGN]: ok(),
  });
  await press('fast');
  await type('Add new tag...', 'UI/UX 2.0');
  await press('Add Tag');
  expect(requests.at(-1)!.body).toEqual({FreelancerId: 7, Tag: 'UI/UX 2.0'});
  expect(screen.getByTestId('TextCheckTag1')).toHaveTextContent('UI/UX 2.0');
  expectSaved('UI/UX 2.0');

  await press('Update');
  expect(requests.at(-1)!.body).toEqual([1, 3]);
  expect(screen.getByText('Tags assigned successfully')).toBeOnTheScreen();
  expectSaved('fast', 'UI/UX 2.0');
});

test('a refused rename can be sent again, and neither it nor a deletion saves the ticks', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const {requests} = await openTags({
    [`POST ${TAGS}/update`]: [refused('Busy'), ok()],
    [`POST ${TAGS}/remove/1`]: ok(),
    [ASSIGN]: ok(),
  });
  await press('fast');
  await press('Web');
  await settle(() => fireEvent.press(screen.getByLabelText('Edit Web')));
  await type('Tag name', 'Sites');
  await press('Save Tag');
  expect(alert).toHaveBeenLastCalledWith('Busy');
  await press('Save Tag');
  expect(requests.at(-1)!.body).toEqual({Id: 2, Name: 'Sites'});

  await settle(() => fireEvent.press(screen.getByLabelText('Edit fast')));
  await settle(() => fireEvent.press(screen.getByLabelText('Delete fast')));
  await settle(() => alert.mock.lastCall![2]![1].onPress!());
  expectSaved();
  await press('Update');
  expectSaved('Sites');
});

test('tags that could not be loaded cannot be overwritten', async () => {
  await openTags({[`GET ${TAGS}/all`]: [refused('Busy'), allTags]});
  expect(screen.getByTestId('ActionMTSubmit')).toBeDisabled();
  await press('Try again');
  expect(screen.getByText('Web')).toBeOnTheScreen();
});
