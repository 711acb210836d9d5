/*
 * Crashes the same component as a screen, in a sheet and in a modal, and expects each crash to be
 * reported, left and retried. The module-level flag `isBroken` decides whether that component
 * throws.
 */
import {screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {screens} from '@/shell/navigation/routes';
import {fakeServer} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';
import {useBottomSheet, useModal} from '../../overlays/OverlayProvider';
import {Sentry} from '../../platform/crashReports';
import {navigate} from '../../platform/navigation';

const sorry = 'Sorry, this could not be shown.';
const bug = new Error('Cannot read the skills');
/**
 * Read at each render, so clearing it before "Try again" lets the retried render succeed.
 */
let isBroken = true;

function Skills() {
  if (isBroken) throw bug;
  return <Text>Skills</Text>;
}

/**
 * The overlays are opened without their own ways to close, which leaves the exit button of the
 * crash view to do it.
 */
function Opener() {
  const sheet = useBottomSheet();
  const modal = useModal();
  return (
    <>
      <Text onPress={() => navigate('ContactUs')}>screen</Text>
      <Text onPress={() => sheet.open({content: <Skills />, hideCrossButton: true, closeOnPressMask: false})}>
        sheet
      </Text>
      <Text onPress={() => modal.open({content: <Skills />, showCloseButton: false, dismissable: false})}>modal</Text>
    </>
  );
}

beforeEach(() => {
  isBroken = true;
  fakeServer({});
  // React logs each error that a boundary catches.
  jest.spyOn(console, 'error').mockImplementation();
  jest.replaceProperty(screens, 'signedOut', {Login: Opener, ContactUs: Skills});
});
// Also puts back the replaced `signedOut` screens, not just the spies.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['screen', 'Go back'],
  ['sheet', 'Close'],
  ['modal', 'Close'],
])('a crash costs only its %s, is reported, and can be left or tried again', async (opener, exit) => {
  const report = jest.spyOn(Sentry, 'captureException');
  await showScreen('Login');
  await press(opener);
  expect(screen.getByText(sorry)).toBeVisible();
  expect(report).toHaveBeenCalledWith(bug, {componentStack: expect.stringContaining('Skills')});

  await press(exit);
  await settle();
  expect(screen.queryByText(sorry)).toBeNull();

  // Opened a second time while still broken, because the exit above has removed the first crash
  // view.
  await press(opener);
  isBroken = false;
  await press('Try again');
  expect(screen.getByText('Skills')).toBeVisible();
});
