import {fireEvent, screen} from '@testing-library/react-native';
import {Base64} from 'js-base64';
import Blob from 'react-native-blob-util';
import {Sentry} from '@/foundation/platform/crashReports';
import {navigationRef} from '@/foundation/platform/navigation';
import * as pickers from '@/foundation/platform/pickers';
import {setUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen, type} from '@/testing/showScreen';
import type {ProfileOverviewParams} from './overviewDraft';

jest.mock('react-native-blob-util', () => ({fs: {readFile: jest.fn()}}));
jest.mock('react-native-image-crop-picker', () => ({openCropper: async () => ({path: '/cache/cropped.jpg'})}));

const CHECK = 'POST profile/finddisallowedwords';
const SAVE = 'PUT profile/updateprofile';
const bio = 'a'.repeat(300);

/** Returns the bodies that were sent to a route. */
async function open(stored: Partial<ProfileOverviewParams>, routes: Parameters<typeof fakeServer>[0] = {}) {
  const {requests} = fakeServer({[CHECK]: ok(''), [SAVE]: ok(), ...routes});
  await showScreen('EditProfileOverview', {ScreenName: 'Quill', BioOrAboutCompany: bio, ...stored});
  await settle(() => store.dispatch(setUser({RuvoID: 7} as never)));
  return (route: string) => requests.filter((request) => request.route === route).map(({body}) => body);
}

const tap = (testID: string) => settle(() => fireEvent.press(screen.getByTestId(testID)));
const isOpen = () => navigationRef.getCurrentRoute()?.name === 'EditProfileOverview';

async function edit(field: string, label: string, text: string) {
  await tap(`Action${field}`);
  await type(`Edit ${label}`, text);
  await tap('ActionConfirmInput');
}

async function addMember(side = 128) {
  const photo = {path: '/cache/me.png', width: 500, height: side, size: 9, mime: 'image/png', data: 'secret'};
  jest.spyOn(pickers, 'pickPhoto').mockResolvedValueOnce(photo);
  await press('Add Photo');
}

test('an unchanged overview is checked and saved once, with only the fixed fields', async () => {
  // The tagline was cut in the middle of its second emoji.
  const sent = await open({Tagline: 'Café 🎨\ud83c', WorkTerm: null, TeamMember: null});
  await pressTwice(screen.getByTestId('ActionConfirm'));
  expect(sent(CHECK).map(Base64.decode)).toEqual([`${bio}%20%20Caf%C3%A9%20%F0%9F%8E%A8`]);
  expect(sent(SAVE)).toEqual([{ScreenName: 'Quill', FreelancerID: 7, IsCompany: false}]);
  expect(isOpen()).toBe(false);
});

test('each account type has a text of its own, which has to be long enough', async () => {
  const sent = await open({});
  await press('Company');
  await tap('ActionConfirm');
  expect(screen.getByTestId('ErrorBio')).toHaveTextContent('This field is required');
  await edit('Bio', 'Company History', 'b'.repeat(299));
  expect(screen.getByTestId('ErrorBio')).toHaveTextContent('Minimum 300 characters');
  await press('Individual');
  expect(screen.queryByTestId('ErrorBio')).toBeNull();
  expect(screen.getByText(bio)).toBeOnTheScreen();
  expect(sent(CHECK)).toEqual([]);
});

test('a nameless member blocks a company, but not an individual', async () => {
  const sent = await open({IsCompany: true});
  await addMember(127);
  expect(screen.getByText(/dimensions greater than 128x128 px/)).toBeOnTheScreen();
  expect(screen.queryByTestId('InputName0')).toBeNull();
  await addMember();
  await tap('ActionConfirm');
  expect(sent(CHECK)).toEqual([]);

  await press('Individual');
  await edit('Bio', 'Bio', bio);
  await tap('ActionConfirm');
  expect(sent(SAVE)).toEqual([{ScreenName: 'Quill', FreelancerID: 7, IsCompany: false, BioOrAboutCompany: bio}]);
});

test('flagged words and refusals keep what was typed, until the save goes through', async () => {
  const sent = await open({}, {[CHECK]: [refused('Try later'), ok('skype, paypal')], [SAVE]: [ok(false), ok()]});
  await edit('Tagline', 'Tagline', 'Skype me');
  await tap('ActionConfirm');
  expect(screen.getByText('Try later')).toBeOnTheScreen();
  await tap('ActionConfirm');
  expect(screen.getByText('• paypal')).toBeOnTheScreen();
  await press('Edit');
  expect(sent(SAVE)).toEqual([]);

  for (const staysOpen of [true, false]) {
    await tap('ActionConfirm');
    await press('Save Anyway');
    expect(isOpen()).toBe(staysOpen);
  }
  expect(sent(SAVE)).toMatchObject([{Tagline: 'Skype me'}, {Tagline: 'Skype me'}]);
});

test('a file that cannot be read is reported, and "Confirm" works again', async () => {
  const report = jest.spyOn(Sentry, 'captureEvent');
  jest.mocked(Blob.fs.readFile).mockRejectedValueOnce(new Error('No such file')).mockResolvedValue('cGhvdG8=');
  const sent = await open({IsCompany: true});
  await addMember();
  await type('Name', 'Cy');
  await tap('ActionConfirm');
  expect(screen.getByText(/could not be read/)).toBeOnTheScreen();
  expect(report).toHaveBeenCalledWith(expect.objectContaining({fingerprint: ['ProfileOverview']}));
  expect(sent(SAVE)).toEqual([]);
  await tap('ActionConfirm');
  expect(sent(SAVE)).toHaveLength(1);
});

test('the edit sheet asks before it drops a change, and can empty a field', async () => {
  await open({Tagline: 'Signs'});
  await tap('ActionTagline');
  await type('Edit Tagline', 'Menus');
  await settle(() => fireEvent.press(screen.getAllByLabelText('Close').at(-1)!));
  await press('Discard');
  expect(screen.getByTestId('ActionTagline')).toHaveTextContent('Signs');
  await edit('Tagline', 'Tagline', '');
  expect(screen.getByTestId('TextExpCountTagline')).toHaveTextContent('Characters: 0/190');
});

test('the years come in pages of 24 from 1960 until this year', async () => {
  jest.setSystemTime(new Date(2024, 5, 1));
  const sent = await open({IsCompany: true, OpratingSince: '2005'});
  await tap('ActionInputOpSince');
  expect(screen.getByText('1984 - 2007')).toBeOnTheScreen();
  await fireEvent.press(screen.getByLabelText('Later years'));
  expect(screen.getByText('2008 - 2024')).toBeOnTheScreen();
  expect(screen.getByLabelText('Later years')).toBeDisabled();
  await press('2024');
  await tap('ActionConfirm');
  expect(sent(SAVE)).toMatchObject([{OpratingSince: 2024}]);
});
