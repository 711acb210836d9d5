import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {isEmployer} from '@/foundation/theme/constants';

/** Logs the sign-up event; `signupType` is "main-form" or the social provider. */
export const logSignUp = (signupType: string) =>
  FirebaseAnalytics.logEvent('sign_up', {
    formType: 'signup-registration-successful',
    signupType,
    MemberType: isEmployer ? 'employer' : 'freelancer',
  });
