import {CreditCardValidation, formatExpiry} from './CreditCardValidation';

const {getCardType, validateCC, validateCVV, validateExpDate} = CreditCardValidation;

test.each([
  ['378282246310005', 1, true],
  ['3782822463100052', 1, false],
  ['2223003122003222', 2, true],
  ['5555 5555 5555 4444', 2, true],
  ['4222222222222', 3, true],
  ['4242424242424241', 3, false],
  ['6011111111111117', 0, false],
  ['3566002020360505', 0, false],
])('%s is of type %d; valid: %s', (number, type, isValid) => {
  expect([getCardType(number), validateCC(number, type)]).toEqual([type, isValid]);
});

test('an expiry lies between next month and 25 years ahead', () => {
  jest.useFakeTimers({now: new Date(2024, 2, 15)});
  const dates = ['03/24', '04/24', '02/25', '12/49', '01/50', '00/30', '13/30', '12/2030', '1230', '1/2/3', '12/7', ''];
  expect(dates.filter(validateExpDate)).toEqual(['04/24', '02/25', '12/49']);
});

test('only American Express has a security code of four digits', () => {
  const codes = ['123', '1234', '12a', ''];
  expect([1, 3].map((type) => codes.filter((code) => validateCVV(code, type)))).toEqual([['1234'], ['123']]);
});

test.each([
  ['', '1', '1'],
  ['1', '12', '12/'],
  ['12/', '12', '12'],
  ['12', '122', '12/2'],
  ['12/2', '12/', '12'],
  ['12/27', '1/27', '12/7'],
  ['12/27', '1227', '12/27'],
])('the expiry %j changed to %j shows %j', (previous, text, shown) => {
  expect(formatExpiry(text, previous)).toBe(shown);
});
