import type {withCrashService as Native} from './crashService';
import {settings} from './settings';

let loading: Promise<typeof import('@sentry/react-native')> | undefined;

/** Only a page that sends reports loads the library; what is reported until then waits for it. */
export const withCrashService: typeof Native = (report) => {
  if (!settings.SENTRY_DSN) return;
  loading ??= import('@sentry/react-native');
  loading.then(report, () => {
    loading = undefined;
  });
};
