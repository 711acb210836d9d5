import {getStoreVersion} from '@/foundation/platform/appStore';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {isInternetReachable} from '@/foundation/platform/internet';
import {getItem, setItem} from '@/foundation/platform/storage';
import type {BottomSheet} from '@/foundation/overlays/host';
import {AppUpdate} from './AppUpdate';

const RETRY_DELAY = 5000;
const LAST_ATTEMPT = 2;

let timer: ReturnType<typeof setTimeout>;

/** Checks the app store and offers a newer version in the sheet. */
export function checkForAppUpdate(sheet: Pick<BottomSheet, 'open'>, delay = 1000, attempt = 0) {
  // A quick sign-out and sign-in must not check twice.
  clearTimeout(timer);
  timer = setTimeout(
    () => check(sheet, attempt).catch((error) => console.debug('The app store does not answer', errorFacts(error))),
    delay,
  );
}

async function check(sheet: Pick<BottomSheet, 'open'>, attempt: number) {
  if (!(await isInternetReachable().catch(() => false))) return checkForAppUpdate(sheet, RETRY_DELAY);

  const found = await getStoreVersion();
  if (!found.version) {
    if (attempt < LAST_ATTEMPT) return checkForAppUpdate(sheet, RETRY_DELAY, attempt + 1);
    Sentry.captureEvent({
      message: 'App version not found',
      fingerprint: ['App Version Check'],
      extra: {...found},
    });
    return;
  }
  if (!found.needsUpdate) return;
  const isMandatory = found.updateType === 'major';
  if (!isMandatory && !(await shouldOfferOptionalUpdate())) return;
  sheet.open({
    content: <AppUpdate isMandatory={isMandatory} />,
    height: isMandatory ? 364 : 400,
    hideCrossButton: isMandatory,
    closeOnPressMask: !isMandatory,
  });
}

/** An optional update is offered at every third start. */
async function shouldOfferOptionalUpdate() {
  const count = ((Number(await getItem('AppUpdateShowCount')) || 0) % 3) + 1;
  await setItem('AppUpdateShowCount', String(count));
  return count === 1;
}
