import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {isEmployer} from '@/foundation/theme/constants';

/** Counts a new account; `signupType` is "main-form" or the network that it came from. */
export const logSignUp = (signupType: string) =>
  FirebaseAnalytics.logEvent('sign_up', {
    formType: 'signup-registration-successful',
    signupType,
    MemberType: isEmployer ? 'employer' : 'freelancer',
  });
