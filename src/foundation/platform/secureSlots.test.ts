import * as SecureStore from 'expo-secure-store';
import {fetchKeyChain, resetKeychain, setUpKeychain, TokenKeychain} from './secureSlots';
import {getItem, getStoredJson, removeItem, setItem} from './storage';

const mockSlots = new Map<string, string>();
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@sentry/react-native', () => ({captureEvent: jest.fn()}));
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (slot: string) => mockSlots.get(slot) ?? null,
  setItemAsync: jest.fn(async (slot: string, value: string) => void mockSlots.set(slot, value)),
  deleteItemAsync: async (slot: string) => void mockSlots.delete(slot),
}));

const tick = () => jest.advanceTimersByTimeAsync(0);

test('ending a session clears its slots but keeps the public token and the device tokens', async () => {
  const slots = ['_accessToken', '_refreshToken', '_clientId', '_publicAccessToken', 'deviceTokens'] as const;
  for (const slot of slots) await TokenKeychain.setInternetCredentials(slot, `${slot} text`);
  await TokenKeychain.resetInternetCredentials();
  const left = await Promise.all(slots.map((slot) => TokenKeychain.getInternetCredentials(slot)));
  expect(left).toEqual([undefined, undefined, undefined, '_publicAccessToken text', 'deviceTokens text']);
});

test('the biometric log-in holds only user name and password, until it is reset', async () => {
  const payload = {username: 'helena', password: 'pass', deviceInfo: 'phone'};
  setUpKeychain({payload});
  await tick();
  expect(await fetchKeyChain()).toEqual({username: 'helena', password: 'pass'});
  await resetKeychain();
  expect(await fetchKeyChain()).toBe(false);
});

test('a failure to store the log-in is reported without the password', async () => {
  const {captureEvent} = jest.requireMock('@sentry/react-native');
  jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('no passcode'));
  setUpKeychain({payload: {username: 'helena', password: 's3cret'}});
  await tick();
  expect(captureEvent).toHaveBeenCalledWith({
    message: 'Keychain setGenericPassword',
    extra: {username: 'helena', error: {name: 'Error', message: 'no passcode'}},
  });
});

test('stored records that cannot be read count as absent', async () => {
  expect(await getItem('HiddenAlerts')).toBeNull();
  await setItem('HiddenAlerts', '[4,');
  expect(await getStoredJson('HiddenAlerts')).toBeUndefined();
  await setItem('HiddenAlerts', '[4]');
  expect(await getStoredJson('HiddenAlerts')).toEqual([4]);
  await removeItem('HiddenAlerts');
  expect(await getStoredJson('HiddenAlerts')).toBeUndefined();
});
