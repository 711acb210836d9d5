import {DeletionBlocker} from '@/api/records/account';

const {CashAndVaultra, Vaultra, Cash, Transactions, All, VaultraAndTransactions, CashAndTransactions} = DeletionBlocker;

/** What has to be settled before the account can be deleted. */
export interface Blockers {
  hasCashAccount: boolean;
  hasVaultra: boolean;
  hasTransaction: boolean;
}

/** Decodes a non-zero answer of `AccountService.canDeleteAccount`. */
export function decodeBlockers(code: number, isEmployer: boolean): Blockers {
  if (isEmployer) return {hasCashAccount: code !== Vaultra, hasVaultra: code !== Cash, hasTransaction: false};
  return {
    hasCashAccount: [CashAndVaultra, Cash, All, CashAndTransactions].includes(code),
    hasVaultra: [CashAndVaultra, Vaultra, All, VaultraAndTransactions].includes(code),
    hasTransaction: code >= Transactions,
  };
}
