import {checkFullNameValidation} from './fullName';

const long = 'x'.repeat(51);
test.each([
  ['Helena Brandt', undefined],
  [" Jack O'Brien 3rd ", undefined],
  ['Ann 42', undefined],
  [`${long.slice(1)} Brandt`, undefined],
  [undefined, 'Please provide a first name and last name.'],
  ['Helena', 'Please provide a first name and last name.'],
  ['Helena -', 'First and last name must contain an alpha-numeric character.'],
  [`${long} Brandt%`, 'First name or Last name must be less than 50 characters.'],
  ['Tomás Rivera', expect.stringContaining('special character')],
])('the name "%s" gets the message %s', (name, errorMsg) => {
  const isValid = !errorMsg;
  expect(checkFullNameValidation(name)).toMatchObject({isValid, ...(errorMsg && {errorMsg})});
});
