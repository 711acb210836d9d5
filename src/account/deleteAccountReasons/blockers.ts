/** What has to be settled before the account can be deleted. */
export interface Blockers {
  hasCashAccount: boolean;
  hasVaultra: boolean;
  hasTransaction: boolean;
}

/** Decodes a non-zero answer of `AccountService.canDeleteAccount`. */
export function decodeBlockers(code: number, isEmployer: boolean): Blockers {
  if (isEmployer) return {hasCashAccount: code !== 2, hasVaultra: code !== 3, hasTransaction: false};
  return {
    hasCashAccount: [1, 3, 5, 7].includes(code),
    hasVaultra: [1, 2, 5, 6].includes(code),
    hasTransaction: code >= 4,
  };
}
