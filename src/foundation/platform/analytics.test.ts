import {Platform} from 'react-native';
import * as service from '@react-native-firebase/analytics';

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  setAnalyticsCollectionEnabled: jest.fn(),
  logEvent: jest.fn(),
  setUserId: jest.fn(),
}));

test('an iPhone sends no event before the user agreed, and none after a refusal', () => {
  expect(Platform.OS).toBe('ios');
  const {FirebaseAnalytics} = require('./analytics') as typeof import('./analytics');
  const sent = () => jest.mocked(service.logEvent).mock.calls.map(([, name, values]) => [name, values]);
  FirebaseAnalytics.setUserId('1001');
  FirebaseAnalytics.logTrackEvent('PostaJob');
  expect(service.setUserId).toHaveBeenCalled();
  expect(sent()).toEqual([]);
  FirebaseAnalytics.enableAnalytics(true);
  FirebaseAnalytics.logTrackEvent('PostaJob');
  FirebaseAnalytics.enableAnalytics(false);
  FirebaseAnalytics.logWhatsapp('verified');
  expect(sent()).toEqual([['trackEvent', {pageTitle: 'PostaJob', IsLoggedIn: 'yes'}]]);
});
