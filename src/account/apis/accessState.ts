/*
 * Reduces the account's flags and the numeric request status to one named state, and gives the
 * text that explains it. The screen compares only these names and does not look at the raw fields
 * to choose what to show.
 */
import {ApiAccessStatus, type ApiAccess} from '@/api/records/account';

const byStatus = {
  [ApiAccessStatus.Received]: 'received',
  [ApiAccessStatus.Granted]: 'granted',
  [ApiAccessStatus.Denied]: 'denied',
  [ApiAccessStatus.None]: 'none',
} as const;
/**
 * `as const` above keeps the literal names, so this union follows the table.
 */
export type AccessState = 'locked' | 'notVerified' | (typeof byStatus)[ApiAccessStatus];

/** Undefined for a status that the app does not know. */
export function getAccessState({IsUserAccountLocked, CanAccessApiTab, Status}: ApiAccess): AccessState | undefined {
  // The lock comes first: an account both locked and unverified is `locked`.
  if (IsUserAccountLocked) return 'locked';
  // Only an explicit `false` blocks; a missing flag falls through to the status.
  return CanAccessApiTab === false ? 'notVerified' : byStatus[Status];
}

export function describeAccess(state: AccessState) {
  if (state === 'locked')
    return 'Your account is currently locked because of pending inquires. You will be able to request API access when the lock is removed on your account.';
  if (state === 'notVerified')
    return 'You must have your ID Verification completed to have API Access. Please complete your ID verification. Login to ruvo and initiate ID Verification from your account settings.';
  // Shared by `none`, `received`, `denied` and `granted`.
  return 'Create your client applications or integrate your management systems with our platform using Ruvo API based on OAuth2';
}
