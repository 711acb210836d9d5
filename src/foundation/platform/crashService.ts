import * as Service from '@sentry/react-native';

export const withCrashService = (report: (service: typeof Service) => void) => report(Service);
