/*
 * Checks the contact rules row by row, each with a typed text, the stored one and the expected
 * message, or undefined where the text may be saved.
 */
import {checkCompanyName, checkFullName, checkSkypeName} from './contactRules';

// Some rows pin the order of the rules: ". -" contains a blank too, but must be told about the
// missing letter or digit first.
test.each([
  [checkFullName, ' Ana   Maria Lind ', 'Ana Maria Lind', 'This is your current full name'],
  [checkFullName, 'Ana', 'Ana Lind', 'Please provide a first name and last name.'],
  [checkCompanyName, '  ', 'Lind', 'This field is required'],
  [checkCompanyName, ' Lind ', 'Lind', 'This is your current company name'],
  [checkSkypeName, '', '', 'This field is required'],
  [checkSkypeName, 'ana', 'ana', 'This is your current Skype Name'],
  [checkSkypeName, '. -', 'ana', 'Atleast one alphanumeric character is required.'],
  [checkSkypeName, 'ana ', 'ana', 'Please remove space'],
  [checkSkypeName, 'live:ana', 'ana', undefined],
])('%p of "%s" over "%s": %s', (check, text, stored, message) => expect(check(text, stored)?.message).toBe(message));
