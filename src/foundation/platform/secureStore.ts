import * as SecureStore from 'expo-secure-store';
import {probeBiometricSensor} from './biometry';

/** By default iOS hides an entry while the phone is locked, and a push can start the app then. */
const whileLockedToo = {keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY};

export const secureStore = {
  get: (slot: string) => SecureStore.getItemAsync(slot),
  set: (slot: string, value: string) => SecureStore.setItemAsync(slot, value, whileLockedToo),
  remove: (slot: string) => SecureStore.deleteItemAsync(slot),
};

/** The entry is bound to this device and its passcode. Android also prompts when writing it. */
const guard = (service: string) => ({
  requireAuthentication: true,
  keychainService: service,
  keychainAccessible: SecureStore.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY,
  authenticationPrompt: 'Authentication needed',
});

export const guardedStore = {
  get: (service: string) => SecureStore.getItemAsync('logIn', guard(service)),
  set: (service: string, value: string) => SecureStore.setItemAsync('logIn', value, guard(service)),
  remove: (service: string) => SecureStore.deleteItemAsync('logIn', {keychainService: service}),
};

/** "fingerprint", "face" or "iris"; undefined if the device has no biometrics strong enough to protect a log-in. */
export const supportedBiometryType = async () =>
  SecureStore.canUseBiometricAuthentication() ? (await probeBiometricSensor()).type : undefined;
