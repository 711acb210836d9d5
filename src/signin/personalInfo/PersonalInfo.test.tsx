/*
 * Checks which screen names and photos let the user continue, first by the app's own rules, then
 * by the marketplace's answer. Every test starts from a logged-out store, puts a photo address
 * into the user detail and opens the screen through open().
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {fakeServer, later, lost, ok} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

const photo = 'https://pictures/me.jpg';
/**
 * Counts as having no photo: with this address the screen asks for one.
 */
const standIn = 'https://pictures/static/ScreenIcon/freelancer.png';

// The store is shared by all tests here, so details set by one must not reach the next.
beforeEach(() => settle(() => store.dispatch({type: workflowActions.LOGOUT})));

async function open(ProfilePictureURL: string) {
  store.dispatch(setUserDetail({ProfilePictureURL, ScreenName: null}));
  await showScreen('PersonalInfo');
}

// " abc " has five characters but counts as three, since the outer blanks are ignored. "!!!!" is
// long enough and fails for lack of a letter or digit.
test.each([
  {name: '   ', picture: standIn, shown: 'Profile Photo and Screen Name are required.'},
  {name: '   ', picture: photo, shown: 'Screen Name is required'},
  {name: ' abc ', picture: photo, shown: 'Screen name must have atleast 4 characters'},
  {name: '!!!!', picture: photo, shown: 'Atleast one alphanumeric character is required.'},
  {name: 'José B', picture: photo, shown: /^We do not allow the special character/},
  {name: 'Emil "S"', picture: photo, shown: /^We do not allow the special character/},
])('the name "$name" is not sent: $shown', async ({name, picture, shown}) => {
  const {requests} = fakeServer({});
  await open(picture);
  await type('Screen Name', name);
  await press('Continue');
  expect(screen.getByText(shown)).toBeVisible();
  // One more character is enough to remove the message, even if the name is still not allowed.
  await type('Screen Name', `${name}!`);
  expect(screen.queryByText(shown)).toBeNull();
  // No request at all: these names are refused before the marketplace is asked.
  expect(requests).toEqual([]);
});

// True means taken and false means free; null is neither and is treated as an error. A free name
// still does not lead on without a photo.
test.each([
  {answer: ok(true), picture: photo, shown: 'Name is already taken. Please select a different name.'},
  {answer: ok(false), picture: standIn, shown: 'Profile Photo is required'},
  {answer: ok(null), picture: photo, shown: 'Something went wrong'},
  {answer: lost, picture: photo, shown: /^No answer from Ruvo/},
])('after $answer.body from the marketplace the user stays and reads "$shown"', async ({answer, picture, shown}) => {
  fakeServer({'GET account/screennameexists/RW1pbCB8IFxT': answer});
  await open(picture);
  await type('Screen Name', ' Emil | \\S ');
  await press('Continue');
  expect(screen.getByText(shown)).toBeVisible();
  // The field keeps the text exactly as typed, outer blanks included.
  expect(screen.getByDisplayValue(' Emil | \\S ')).toBeVisible();
});

test('an answer about the name before does not lead on', async () => {
  const reply = later();
  fakeServer({'GET account/screennameexists/RW1pbA%3D%3D': reply.promise});
  await open(photo);
  await type('Screen Name', 'Emil');
  // Not awaited: the press handler only resolves with the response.
  await settle(() => void fireEvent.press(screen.getByText('Continue')));
  await type('Screen Name', 'Emilia');
  // "Free" would normally lead on, but it answers for "Emil" while the field already holds
  // "Emilia".
  await settle(() => reply.answer(ok(false)));
  expect(screen.getByDisplayValue('Emilia')).toBeVisible();
  expect(screen.queryByText('Enter your Contact Information')).toBeNull();
});
