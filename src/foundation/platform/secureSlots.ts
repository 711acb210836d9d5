import {isEmployer} from '../theme/constants';
import {Sentry, errorFacts} from './crashReports';
import {guardedStore, secureStore} from './secureStore';
import {readJson} from './storage';

export {supportedBiometryType} from './secureStore';

type Slot = '_accessToken' | '_refreshToken' | '_clientId' | '_publicAccessToken' | 'deviceTokens';
interface Credentials {
  username: string;
  password: string;
}

export const TokenKeychain = {
  setInternetCredentials: (slot: Slot, value: string) => secureStore.set(slot, value),
  getInternetCredentials: async (slot: Slot) => (await secureStore.get(slot)) || undefined,
  /** Ends the user's session on this device. The public token and the device tokens stay. */
  resetInternetCredentials: async () => {
    await Promise.all(['_accessToken', '_refreshToken', '_clientId'].map((slot) => secureStore.remove(slot)));
  },
};

/** The edition's bundle identifier (app.config.ts): both apps can be installed, each with its own log-in. */
const biometricService = `com.example.ruvo.${isEmployer ? 'employer' : 'freelancer'}`;

/** Stores the user name and password behind the device's biometrics. Fire and forget. */
export function setUpKeychain({payload}: {payload: Credentials}) {
  const {username, password} = payload;
  guardedStore.set(biometricService, JSON.stringify({username, password})).catch((error) => {
    Sentry.captureEvent({message: 'Keychain setGenericPassword', extra: {username, error: errorFacts(error)}});
  });
}

/** Prompts for biometrics. Resolves to false if nothing is stored; rejects if the prompt is cancelled. */
export async function fetchKeyChain() {
  return readJson<Credentials>(await guardedStore.get(biometricService)) ?? false;
}

export const resetKeychain = () => guardedStore.remove(biometricService);
