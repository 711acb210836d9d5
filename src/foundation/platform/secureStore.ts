import * as SecureStore from 'expo-secure-store';
import * as Biometry from 'expo-local-authentication';

export interface PromptTexts {
  title: string;
  cancel: string;
}

export const secureStore = {
  get: (slot: string) => SecureStore.getItemAsync(slot),
  set: (slot: string, value: string) => SecureStore.setItemAsync(slot, value),
  remove: (slot: string) => SecureStore.deleteItemAsync(slot),
};

/** Shows the system's fingerprint or face prompt to read; the entry is bound to this device and its passcode. */
const guard = (service: string, prompt?: string) => ({
  requireAuthentication: true,
  keychainService: service,
  keychainAccessible: SecureStore.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY,
  authenticationPrompt: prompt,
});

export const guardedStore = {
  get: (service: string, prompt: PromptTexts) => SecureStore.getItemAsync('logIn', guard(service, prompt.title)),
  set: (service: string, value: string) => SecureStore.setItemAsync('logIn', value, guard(service)),
  remove: (service: string) => SecureStore.deleteItemAsync('logIn', {keychainService: service}),
};

/** "fingerprint", "face" or "iris", or undefined when the device offers none that is set up. */
export async function supportedBiometryType() {
  if (!(await Biometry.isEnrolledAsync())) return undefined;
  const [type] = await Biometry.supportedAuthenticationTypesAsync();
  return ({1: 'fingerprint', 2: 'face', 3: 'iris'} as Record<number, string>)[type];
}
