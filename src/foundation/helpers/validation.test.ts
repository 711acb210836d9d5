import {ValidationRules} from './validation';

const {createPassword, email, phone} = ValidationRules;

test.each([
  ['Ruvo#2026', createPassword, true],
  ['Ruvo #2026', createPassword, false],
  ['Ruvo2026', createPassword, false],
  ['ruvo#2026', createPassword, false],
  ['Ruvo#26', createPassword, false],
  ['first.last-1_a@mail.example.info', email, true],
  ['a@[10.0.0.1]', email, true],
  ['a@example.museum', email, false],
  ['a@b', email, false],
  ['a b@example.com', email, false],
  ['+1 (212) 555-0100 ext. 12', phone, true],
  ['call 555-0100', phone, true],
  ['555-01', phone, false],
  ['5550100 home', phone, false],
])('what a user typed: "%s"', (text, rule, isAccepted) => {
  expect(rule.pattern.value.test(text)).toBe(isAccepted);
});
