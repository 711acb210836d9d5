import type {ApiErrorResult} from '@/api/http/clients';

export const passwordCriteria = [
  {title: '8 characters', pattern: /^.{8,}$/s},
  {title: 'One uppercase letter', pattern: /[A-Z]/},
  {title: 'One number', pattern: /\d/},
  {title: 'One special character', pattern: /[!@#$%^&*(),.?:{}<>|"]/},
  {title: 'One lowercase letter', pattern: /[a-z]/},
  {title: 'No whitespaces', pattern: /^\S+$/},
];

export const checkNewPassword = (password: string) =>
  !passwordCriteria.every(({pattern}) => pattern.test(password)) &&
  'Password does not match the criteria. Please check below and update.';

export function checkUsername(name: string, currentUsername: string) {
  if (name === currentUsername) return 'This is your current username';
  if (name.length < 4) return 'Must contain at least 4 characters.';
  return /[^A-Za-z\d._~!@#$%]/.test(name) && 'You can only use ._~!@#$% as special characters';
}

export const incorrectPassword = 'Incorrect password. Please try again.';

/** The server's message about one field of the request, if it sent one. */
export function refusalOf({Error: {ErrorMessage}}: ApiErrorResult, field: string) {
  const message = typeof ErrorMessage === 'object' && ErrorMessage?.[field];
  return message ? String(message) : undefined;
}

/** The result of a check for an empty field, which only gets a red border: the sheet's banner says the rest. */
export const MISSING = 'missing';

/** Turns a `MISSING` message in the props of `form.field` into that border. */
export const markIfMissing = <Field extends {errorMsg?: string}>(field: Field) =>
  field.errorMsg === MISSING ? {...field, errorMsg: undefined, isError: true} : field;
