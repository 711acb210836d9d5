import {bankAccount, card, payPal} from '@/testing/payments';
import {decodePaymentMethod, processPaymentMethods} from './paymentMethods';

// A Friday evening in New York, and already Saturday in UTC.
beforeEach(() => jest.useFakeTimers({now: new Date('2024-03-29T22:00:00-04:00')}));

const verifiedOn = (DateVerified: number) => ({BankAccountDetails: {BankName: 'A', AccountNumber: '1', DateVerified}});

test.each([
  [card(1, {}, {CardExpireMonth: 3, CardExpireYear: 2024}), 'Expires Mar 31, 2024', {isExpired: false}],
  [card(1, {}, {CardExpireMonth: 2, CardExpireYear: 2024}), 'Expired Feb 29, 2024', {isExpired: true, IsError: false}],
  [card(1, {Status: 4}), 'Processing', {IsPressable: false}],
  [card(1, {Status: 9}), 'Pending Payment Verification', {IsPendingVerification: true}],
  [card(1, {Status: 7}), 'Verification Failed', {IsPressable: true, PayMethodAdditionalText: undefined}],
  [card(1, {Status: 10, DisableReason: 'Stolen'}), 'Disabled', {IsError: true, PayMethodAdditionalText: 'Stolen'}],
  [card(1, {CreditCardDetails: null}), undefined, {PayMethodTitle: undefined}],
  [bankAccount(1), undefined, {PayMethodTitle: 'Aspen Savings - 7730', ShowMakePrimary: true}],
  [bankAccount(1, verifiedOn(1_700_000_000)), 'Verified Nov 14, 2023', {}],
  [bankAccount(1, verifiedOn(1_700_000_000_000)), 'Verified Nov 14, 2023', {}],
  [bankAccount(1, {Status: 13}), 'Processing', {PayMethodAdditionalText: expect.stringContaining('on Apr 01, 2024.')}],
  [payPal(1, {Status: 10}), 'Disabled', {IsPressable: false}],
  [payPal(1, {Status: 11}), 'Deactivated', {IsPressable: true}],
])('state %# reads as it should', (record, subTitle, more) => {
  expect(decodePaymentMethod(record)).toMatchObject({PayMethodSubTitle: subTitle, ...more});
});

test('a failed card, a withdrawals-only account and an unhealthy method cannot become primary', () => {
  const restricted = {BankAccountDetails: {BankName: 'A', AccountNumber: '1', IsPaymentRestricted: true}};
  const methods = [card(1, {}, {IsFailedCC: true}), bankAccount(2, restricted), card(3, {IsHealthy: false})];
  expect(processPaymentMethods(methods).filter((method) => method.ShowMakePrimary)).toEqual([]);
});

test('bank accounts come first, then PayPal, cards and the rest; within a kind the primary one, then the oldest', () => {
  const methods = [
    {PayMethodID: 7, PayMethodType: 23, Status: 6},
    card(6, {DateCreated: 30}),
    card(5, {DateCreated: 4}),
    card(4, {DateCreated: 99, IsPrimaryMethod: true}),
    payPal(3),
    bankAccount(1),
    bankAccount(2),
  ];
  expect(processPaymentMethods(methods).map(({PayMethodID}) => PayMethodID)).toEqual([1, 2, 3, 4, 5, 6, 7]);
});
