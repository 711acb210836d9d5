import type {AddressChangeFlags} from '@/api/records/kyc';

const accountKinds = [
  {name: 'Non-US Bank', exists: 'IsNonUSBankAccountExists', hasPending: 'IsNonUSBankTransactionsExists'},
  {name: 'Paypal', exists: 'IsPaypalAccountExists', hasPending: 'IsPaypalTransactionsExists'},
  {name: 'Wire Transfer', exists: 'IsWireTransferExists', hasPending: 'IsWireTransferTransactionsExists'},
] as const;

/** "A, B & C" */
const joinNames = (names: string[]) => [names.slice(0, -1).join(', '), names.at(-1)].filter(Boolean).join(' & ');

/** What a move to another country conflicts with (`details`), and what confirming it does (`consequences`). */
export function getAddressChangeEffects(flags: AddressChangeFlags) {
  const accounts: string[] = accountKinds.filter(({exists}) => flags[exists]).map(({name}) => name);
  const pending = accountKinds.filter(({hasPending}) => flags[hasPending]).map(({name}) => name);
  const hasVerification = flags.IsKYCSubmitted || flags.IsKYCVerified;

  const consequences = [];
  if (hasVerification) {
    consequences.push(`Your IDV status will be ${flags.IsKYCVerified ? 'revoked' : 'failed'}`);
    consequences.push('You will be required to resubmit your ID and POA documents');
  }
  if (accounts.length) {
    consequences.push(`Your ${joinNames(accounts)} account(s) will be deleted`);
    if (pending.length)
      consequences.push(`Pending withdrawal requests to these ${joinNames(pending)} account(s) will be deleted`);
  }
  return {details: hasVerification ? ['ID Verification', ...accounts] : accounts, consequences};
}
