import {FirebaseAnalytics} from './analytics';
import {logEvent, setUserId} from './analyticsService';

jest.mock('./analyticsService', () => ({setCollectionEnabled: jest.fn(), logEvent: jest.fn(), setUserId: jest.fn()}));

test('an iPhone sends no event before the user agreed, and none after a refusal', () => {
  FirebaseAnalytics.setUserId('1001');
  FirebaseAnalytics.logTrackEvent('PostaJob');
  expect(setUserId).toHaveBeenCalledWith('1001');
  expect(logEvent).not.toHaveBeenCalled();
  FirebaseAnalytics.enableAnalytics(true);
  FirebaseAnalytics.logTrackEvent('PostaJob');
  FirebaseAnalytics.enableAnalytics(false);
  FirebaseAnalytics.logWhatsapp('verified');
  expect(jest.mocked(logEvent).mock.calls).toEqual([['trackEvent', {pageTitle: 'PostaJob', IsLoggedIn: 'yes'}]]);
});
