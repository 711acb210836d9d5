import type {withCrashService as Native} from './crashService';
import {settings} from './settings';

let loading: Promise<typeof import('@sentry/react-native')> | undefined;

/** The library is loaded only if reporting is on; earlier reports wait for it. */
export const withCrashService: typeof Native = (report) => {
  if (!settings.SENTRY_DSN) return;
  loading ??= import('@sentry/react-native');
  loading.then(report, () => {
    loading = undefined;
  });
};
