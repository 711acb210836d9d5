import {closeScreens, navigationRef, type RouteName} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {startNewSession} from '@/api/http/tokens';
import {setAccountSecurityDetails, setShowLoader, setSignOut, setValidatedGoogleAuth} from '@/shell/store/slices';
import type {AppDispatch, Run} from '@/shell/store/workflows';
import {localSessionIsCleared} from './logout';
import {tokensAreWritten} from './sessionTokens';

// The server hands out working tokens for the password alone; only this app enforces the second step. So tokens,
// account records and challenge screens must always belong to one and the same attempt, and are discarded together.

let attempt = new AbortController();
let runningLogIns = 0;
let slotsEmptied = Promise.resolve();

/** Aborts when the current attempt is discarded. Whoever awaits something checks it before acting on the result. */
export const getLogInSignal = () => attempt.signal;

/** Resolves when the token slots are empty; everything else is gone at once. */
function discardAttempt(dispatch: AppDispatch) {
  attempt.abort();
  attempt = new AbortController();
  startNewSession();
  dispatch(setSignOut());
  dispatch(setAccountSecurityDetails({}));
  dispatch(setValidatedGoogleAuth(null));

  // Queued, so that a slow delete cannot wipe the next attempt's tokens. A sign-out still needs to read the old ones.
  const emptied = Promise.all([slotsEmptied, localSessionIsCleared(), tokensAreWritten()]).then(() =>
    TokenKeychain.resetInternetCredentials(),
  );
  slotsEmptied = emptied.catch(() => {});
  return emptied;
}

/** The routes that dispatch `LOGIN`. Listing these, not the challenges, covers challenge screens added later too. */
const logInForms: string[] = ['LoginWithCred', 'Registration', 'LinkByPassword', 'VerifyEmail'] satisfies RouteName[];

function closeScreensAboveForm() {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const form = routes.findLastIndex(({name}) => logInForms.includes(name));
  const count = routes.length - 1 - Math.max(form, 0);
  if (count > 0) closeScreens(count);
}

/** Runs the steps of a `LOGIN` once nothing is left of the attempt before it. */
export async function runNewAttempt({dispatch, pause}: Run, steps: () => Promise<void>) {
  runningLogIns += 1;
  try {
    const emptied = discardAttempt(dispatch);
    closeScreensAboveForm();
    await pause(emptied);
    await steps();
  } finally {
    runningLogIns -= 1;
  }
}

/** Discards an attempt that the user backed out of. A `LOGIN` that is still running goes on. */
export function discardAbandonedAttempt(dispatch: AppDispatch) {
  if (runningLogIns > 0) return;
  dispatch(setShowLoader(false));
  void discardAttempt(dispatch);
}
