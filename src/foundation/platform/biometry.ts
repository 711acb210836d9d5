import * as Biometry from 'expo-local-authentication';

export interface BiometricSensor {
  /** "none": no sensor, or not to be used now. "notEnrolled": no finger or face is set up yet. */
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

/** True when the user showed a finger or face, or gave the phone's passcode; false when they cancelled. */
export const askForBiometry = async (promptMessage: string) =>
  (await Biometry.authenticateAsync({promptMessage})).success;
