import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import {errorFacts, Sentry} from './crashReports';

interface Position {
  latitude: number;
  longitude: number;
}

/** The device's position; "refused" if permission is denied, undefined if it is unavailable. */
export async function findPosition(): Promise<Position | 'refused' | undefined> {
  if (!(await requestForegroundPermissionsAsync()).granted) return 'refused';
  try {
    // Android offers to turn its location services on.
    await enableNetworkProviderAsync();
  } catch (error) {
    const wasDeclined = (error as {code?: string}).code === 'ERR_LOCATION_SETTINGS_UNSATISFIED';
    if (!wasDeclined) {
      Sentry.captureEvent({
        message: 'Android Location Enabler',
        fingerprint: ['Location Prompt'],
        extra: {error: errorFacts(error)},
      });
    }
    return undefined;
  }
  return (await getCurrentPositionAsync({accuracy: Accuracy.Balanced})).coords;
}
