import {bankAccount, card, checkoutRecord, payPal, vaultraAccount, type CheckoutOptions} from '@/testing/payments';
import {prepareCheckout} from './checkoutData';
import {decodeCheckoutMethods, keepChoice, wireTransfer} from './checkoutMethods';
import {checkFunds, getInitialFunds, keepFunds, toggleCashAccount, toggleVaultra} from './funds';

const prepare = (options: CheckoutOptions, reason = 16) => prepareCheckout(reason, checkoutRecord(options));
const funds = (vaultraValue: string, cashAccountValue: string) => ({vaultraValue, cashAccountValue});

const items = {7: 30, 8: 40};
const oneAccount = {items, accounts: 'same', vaultra: {7: vaultraAccount(50), 8: vaultraAccount(50)}} as const;
const twoAccounts = {items, vaultra: {7: vaultraAccount(50), 8: vaultraAccount(10)}};

test.each<[string, CheckoutOptions, number, string, string, number]>([
  ['one account, then cash', {...oneAccount, cash: 100}, 16, '50.00', '20.00', 0],
  ['each invoice from its own account', twoAccounts, 16, '40.00', '', 30],
  ['more Vaultra than is owed', {accounts: 'same', vaultra: {7: vaultraAccount(500)}, cash: 9}, 16, '100.00', '', 0],
  ['several jobs wait to be ticked', {...twoAccounts, accounts: 'several', cash: 5}, 16, '', '5.00', 65],
  ['no automatic Vaultra', {vaultra: {7: vaultraAccount(50, {IsAutoApplyVaultra: false})}}, 16, '', '', 100],
  ['Vaultra not allowed', {vaultra: {7: vaultraAccount(50, {IsVaultraAllowed: false})}}, 16, '', '', 100],
  ['Vaultra does not fund itself', {...oneAccount, cash: 10}, 30, '', '10.00', 60],
  ['cash does not fund itself', {items: {55: 0}, cash: 10}, 22, '', '', 0],
  ['a debt is not added to the charge', {cash: -40}, 16, '', '', 100],
  [
    'cents that floats get wrong',
    {items: {7: 0.8}, vaultra: {7: vaultraAccount(0.7)}, cash: 0.1},
    16,
    '0.70',
    '0.10',
    0,
  ],
])('funds applied at first: %s', (_, options, reason, vaultra, cash, remaining) => {
  const data = prepare(options, reason);
  expect(getInitialFunds(data)).toEqual(funds(vaultra, cash));
  expect(checkFunds(data, funds(vaultra, cash))).toMatchObject({
    remaining,
    needsMethod: remaining > 0,
    hasError: false,
  });
  expect(data.cannotBePaid).toBe(false);
});

test.each([
  {items: {7: 102.9}, reason: 16, lines: [100], fee: 2.9},
  {items: {7: 102.9}, reason: 30, lines: [102.9], fee: 0},
  // Each fee was rounded up; 2.9 % of the sum would be a cent less, and the lines would not add up.
  {items: {7: 5.15, 8: 5.15}, reason: 16, lines: [5, 5], fee: 0.3},
])('$items for reason $reason shows a fee of $fee', ({items, reason, lines, fee}) => {
  const data = prepare({items: items as Record<string, number>, feePercent: 2.9}, reason);
  expect([data.ItemSummary.map((item) => item.AmountToShow), data.EMPHandlingFeeAmount]).toEqual([lines, fee]);
});

test.each([
  [funds('30.00', '60.00'), 'exceedsCash'],
  [funds('31.00', ''), 'exceedsVaultra'],
  [funds('30.00', '80.00'), 'exceedsTotal'],
])('%j cannot be paid: %s', (applied, problem) => {
  const data = prepare({vaultra: {7: vaultraAccount(30)}, cash: 50});
  expect(checkFunds(data, applied)).toMatchObject({[problem]: true, hasError: true});
});

test('less than $1 must come from the funds alone', () => {
  expect(prepare({items: {7: 0.8}, cash: 0.5}).cannotBePaid).toBe(true);
  const data = prepare({items: {7: 0.5}, cash: 0.8});
  expect(checkFunds(data, funds('', ''))).toMatchObject({hasError: true, needsMethod: false});
});

test('a ticked source gives what the other one leaves', () => {
  const data = prepare({vaultra: {7: vaultraAccount(30)}, cash: 150});
  expect(toggleCashAccount(data, funds('30.00', ''))).toEqual(funds('30.00', '70.00'));
  expect(toggleCashAccount(data, funds('30.00', '0.00'))).toEqual(funds('30.00', ''));
  expect(toggleVaultra(data, funds('', '120.00'))).toEqual(funds('0.00', '120.00'));
});

test('the Vaultra of several jobs is applied whole and for good, and refits only ticked cash', () => {
  const data = prepare({...twoAccounts, accounts: 'several', cash: 100});
  expect(toggleVaultra(data, funds('', '70.00'))).toEqual(funds('40.00', '30.00'));
  expect(toggleVaultra(data, funds('', ''))).toEqual(funds('40.00', ''));
  expect(toggleVaultra(data, funds('40.00', '5.00'))).toEqual(funds('40.00', '5.00'));
});

test('a reload drops the amount of a source that has run dry, and corrects one that cannot be edited', () => {
  expect(keepFunds(prepare({...twoAccounts, accounts: 'several'}), funds('55.00', ''))).toEqual(funds('40.00', ''));
  expect(keepFunds(prepare({vaultra: {7: vaultraAccount(30)}}), funds('20.00', '9.00'))).toEqual(funds('20.00', ''));
});

describe('the method to charge', () => {
  const primary = {IsPrimaryMethod: true};
  const expired = {CardExpireYear: 2001};

  test.each([
    {name: 'the primary one', list: [card(1), card(2), card(3, primary)], before: undefined, after: 3},
    {
      name: 'no disabled primary',
      list: [card(1), card(2, {...primary, Status: 10})],
      before: undefined,
      after: undefined,
    },
    {name: 'no expired primary', list: [card(1, primary, expired)], before: undefined, after: undefined},
    {name: 'the earlier choice', list: [card(1, primary), payPal(2)], before: payPal(2), after: 2},
    {name: 'a disabled choice', list: [card(1, primary), bankAccount(2, {Status: 10})], before: card(2), after: 2},
    {name: 'the primary for a removed one', list: [card(1, primary)], before: card(2), after: 1},
    {name: 'the primary for an expired one', list: [card(1, primary), card(2, {}, expired)], before: card(2), after: 1},
    {name: 'the wire transfer', list: [card(1, primary)], before: wireTransfer, after: -1},
  ])('is $name', ({list, before, after}) => {
    expect(keepChoice(decodeCheckoutMethods(list), before)?.PayMethodID).toBe(after);
  });
});
