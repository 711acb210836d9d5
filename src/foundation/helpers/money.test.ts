import {currency, shortCurrency, toCurrency} from './money';

test.each([
  [[1234.5], '$1,234.50'],
  [['1234567.891'], '$1,234,567.89'],
  [[-1234.5], '$(1,234.50)'],
  [[-0.001], '$0.00'],
  [[1_500_000, 0], '$1,500,000'],
  [[5, 0, false], '5'],
  [[2.5, 0], '$3'],
  [[-2.5, 0], '$(3)'],
] as [[number, number?, boolean?], string][])('%j is formatted as %s', (amount, text) => {
  expect(currency(...amount)).toBe(text);
});

test.each([
  [1_250_000, '$1.3M'],
  [2_000_000, '$2M'],
  [999_950, '$1000K'],
  [45_500, '$45.5K'],
  [1000, '$1K'],
  [999.4, '$999'],
  [0, '$0'],
  [undefined, undefined],
])('earnings of %s are shown as %s', (amount, text) => {
  expect(shortCurrency(amount)).toBe(text);
});

test.each([
  [1234.5, 2, '$1,234.50'],
  [1234.5, 0, '$1,234.5'],
  [1234, 0, '$1,234'],
  [1234, -1, '$1,234'],
  [1234.5, -1, '$1,234.50'],
  [-20, 2, '-$20.00'],
  ['12', 2, '12'],
])('an invoice shows %j with at least %s decimals as %s', (amount, decimals, text) => {
  expect(toCurrency(amount, decimals)).toBe(text);
});
