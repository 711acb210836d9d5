import * as analytics from '@react-native-firebase/analytics';

type Values = Record<string, string | null | undefined>;

export const setCollectionEnabled = (enabled: boolean) =>
  analytics.setAnalyticsCollectionEnabled(analytics.getAnalytics(), enabled);
export const setUserId = (id: string) => analytics.setUserId(analytics.getAnalytics(), id);
export const setUserProperties = (values: Values) =>
  analytics.setUserProperties(analytics.getAnalytics(), values as Record<string, string | null>);
export const logEvent = (name: string, parameters?: Values) =>
  analytics.logEvent(analytics.getAnalytics(), name as string, parameters);
export const grantConsent = () =>
  analytics.setConsent(analytics.getAnalytics(), {
    analytics_storage: true,
    ad_storage: true,
    ad_user_data: true,
    ad_personalization: true,
  });
