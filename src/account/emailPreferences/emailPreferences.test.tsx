/*
 * Drives the e-mail preferences screen against a fake server and looks at both the requests sent
 * and the texts shown. The first test covers loading and the "Update" button, the second the
 * secondary address, which has its own requests. Where a route is given a list of answers, they
 * are used up in order, so the order of the presses matters.
 */
import {screen} from '@testing-library/react-native';
import {bodiesOf, pressId, signOut} from '@/testing/account';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {selectAlerts, setAlerts} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

// Sets the user type under which the job matches row is hidden, while the other settings keep
// their real values.
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

/**
 * The match flag is true although its row is hidden here. That lets the first test tell a value
 * passed through from one that was lost and became false.
 */
const stored = ok({
  IsNewServiceContentEnabled: true,
  IsFeaturedContentEnabled: false,
  IsSubscribedToRuvoAnnouncements: false,
  IsSubscribedToMatchNotifications: true,
  PrimaryEmail: 'helena@mail.test',
  SecondaryEmail: null,
  IsOptedToCC: true,
});
const secondary = 'account/emailpreferences/secondaryemail';

beforeEach(signOut);

test('nothing can be saved before the stored choices are known, and the hidden one goes back unchanged', async () => {
  // The first load gets no answer and the second an empty record. Neither may offer "Update",
  // because saving then would overwrite the stored flags with false.
  const {requests} = fakeServer({
    'GET account/emailpreferences': [lost, ok({}), stored],
    'PUT account/emailpreferences': [refused('Try later'), ok()],
  });
  await showScreen('EmailPreferences');
  expect(screen.queryByText('Update')).toBeNull();
  await press('Try again');
  expect(screen.queryByText('Update')).toBeNull();
  await press('Try again');
  expect(screen.queryByText('Job Matches')).toBeNull();

  await press('Promotions');
  await press('New Service Features');
  await press('Update');
  expect(screen.getByText('Try later')).toBeVisible();
  await press('Update');
  // Index 1 is the second attempt. It still carries both changes, so the refused first attempt
  // kept the draft: promotions went from false to true, new service features from true to false.
  expect(bodiesOf(requests, 'PUT account/emailpreferences')[1]).toEqual({
    IsOptedToCC: true,
    EmailNewServiceContent: false,
    EmailFeaturedContent: false,
    IsSubscribedToNews: true,
    IsSubscribedToMatchNotifications: true,
  });
  expect(screen.getByText('Your Email Preferences have been saved.')).toBeVisible();
  expect(screen.queryByText('Promotions')).toBeNull();
});

test('a secondary address is saved and deleted at once, without touching the unsaved choices', async () => {
  const {requests} = fakeServer({
    'GET account/emailpreferences': stored,
    [`PUT ${secondary}`]: ok(),
    [`DELETE ${secondary}`]: [refused('Try later'), ok()],
  });
  await showScreen('EmailPreferences');
  // Puts one alert in the store, so that the empty list checked after saving shows that the save
  // settled it.
  await settle(() => store.dispatch(setAlerts([{Key: 1, Alert: 'Add an address', Action: ''}] as never)));
  await press('Promotions');
  await press('Add Secondary Email');
  // The leading space makes the address invalid. Nothing is sent for it, which is why a single PUT
  // body is expected further down.
  await type('Secondary Email', ' h@home.test');
  await press('Add Email');
  expect(screen.getByText('Please enter a valid email address.')).toBeVisible();
  await type('Secondary Email', 'h@home.test');
  await press('Only Secondary Email');
  await press('Add Email');
  expect(bodiesOf(requests, `PUT ${secondary}`)).toEqual([{SecondaryEmail: 'h@home.test', IsOptedToCC: false}]);
  expect(screen.getByTestId('RadioSecondary')).toBeChecked();
  expect(selectAlerts(store.getState())).toEqual([]);

  // The first deletion is refused and the second accepted, so the address must survive the error
  // and go only after the success.
  await pressId('ActionDelete');
  await press('Confirm');
  expect(screen.getByText('Try later')).toBeVisible();
  await pressId('ActionDelete');
  await press('Confirm');
  expect(screen.queryByText('h@home.test')).toBeNull();
  // This box was ticked before the address was added and deleted. Still being ticked shows that
  // those steps changed their own fields of the draft and left the rest alone.
  expect(screen.getByTestId('CheckPromotions')).toBeChecked();
});
