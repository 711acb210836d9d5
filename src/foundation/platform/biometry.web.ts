import type * as Native from './biometry';

export const probeBiometricSensor: typeof Native.probeBiometricSensor = async () => ({state: 'none'});
export const askForBiometry: typeof Native.askForBiometry = async () => false;
