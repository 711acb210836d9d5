import * as Biometry from 'expo-local-authentication';

export interface BiometricSensor {
  /** "none": no sensor, or it is unavailable. "notEnrolled": no fingerprint or face is set up. */
  state: 'ready' | 'notEnrolled' | 'none';
  /** "fingerprint", "face" or "iris" */
  type?: string;
}

export async function probeBiometricSensor(): Promise<BiometricSensor> {
  if (!(await Biometry.hasHardwareAsync())) return {state: 'none'};
  const [type] = await Biometry.supportedAuthenticationTypesAsync();
  return {
    state: (await Biometry.isEnrolledAsync()) ? 'ready' : 'notEnrolled',
    type: type && Biometry.AuthenticationType[type]?.toLowerCase().replace('facial_recognition', 'face'),
  };
}

/** Resolves to true if the user passed biometrics or the passcode, false if they cancelled. */
export const askForBiometry = async (promptMessage: string) =>
  (await Biometry.authenticateAsync({promptMessage})).success;
