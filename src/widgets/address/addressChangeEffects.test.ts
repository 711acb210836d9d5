import {getAddressChangeEffects} from './addressChangeEffects';

const resubmit = 'You will be required to resubmit your ID and POA documents';

test.each([
  [{IsKYCSubmitted: true}, ['ID Verification'], ['Your IDV status will be failed', resubmit]],
  [
    {IsKYCSubmitted: true, IsKYCVerified: true, IsPaypalAccountExists: true},
    ['ID Verification', 'Paypal'],
    ['Your IDV status will be revoked', resubmit, 'Your Paypal account(s) will be deleted'],
  ],
  [
    {
      IsNonUSBankAccountExists: true,
      IsPaypalAccountExists: true,
      IsWireTransferExists: true,
      IsNonUSBankTransactionsExists: true,
      IsWireTransferTransactionsExists: true,
    },
    ['Non-US Bank', 'Paypal', 'Wire Transfer'],
    [
      'Your Non-US Bank, Paypal & Wire Transfer account(s) will be deleted',
      'Pending withdrawal requests to these Non-US Bank & Wire Transfer account(s) will be deleted',
    ],
  ],
  [{IsPaypalTransactionsExists: true}, [], []],
])('a move abroad with %j', (flags, details, consequences) => {
  expect(getAddressChangeEffects(flags)).toEqual({details, consequences});
});
