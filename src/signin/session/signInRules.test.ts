import {maskEmail} from './signInRules';

test.each([
  ['helena.b1@ruvo.test', '********a.b1@ruvo.test'],
  ['jack@ruvo.test', '***jack@ruvo.test'],
  ['jo@ruvo.test', '*jo@ruvo.test'],
])('%s is shown as %s', (email, shown) => expect(maskEmail(email)).toBe(shown));
