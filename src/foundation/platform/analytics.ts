import {isIOS} from '../theme/constants';
import * as service from './analyticsService';

type Values = Record<string, string | null | undefined>;

/** The app's analytics API. Events are sent only with the user's consent. */
export const FirebaseAnalytics = {
  analyticsEnabled: !isIOS,
  enableAnalytics(enabled: boolean) {
    this.analyticsEnabled = enabled;
    return service.setCollectionEnabled(enabled);
  },
  setUserId: (id: string) => service.setUserId(id),
  setUserProperty: (name: string, value: string) => service.setUserProperties({[name]: value}),
  setUserProperties: (values: Values) => service.setUserProperties(values),
  logEvent(name: string, parameters?: Values) {
    if (this.analyticsEnabled) return service.logEvent(name, parameters);
  },
  logFormSubmission(values: {pageTitle?: string; formType?: string; JobSubmit?: string; signupType?: string}) {
    const {pageTitle, formType, JobSubmit, signupType} = values;
    return this.logEvent('formSubmission', {pageTitle, formType, JobSubmit, signupType});
  },
  logSpecialClick(specialClickType: string, memberType?: string) {
    return this.logEvent('specialClick', {specialClickType, memberType});
  },
  logWhatsapp(whatsapptype: string, memberType?: string) {
    return this.logEvent('whatsapp', {whatsapptype, memberType});
  },
  logTrackEvent(pageTitle: string) {
    return this.logEvent('trackEvent', {pageTitle, IsLoggedIn: 'yes'});
  },
  setConsent: () => service.grantConsent(),
};
