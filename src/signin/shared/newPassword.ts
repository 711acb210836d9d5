import {ValidationRules} from '@/foundation/helpers/validation';

export const passwordNote =
  'Password must contain at least 8 characters with one lowercase letter, one uppercase letter, one number & one special character. No spaces allowed.';

/** Validates a new password and its confirmation; returns the first error, if any. */
export function validateNewPassword(password: string, repeated: string) {
  if (!password && !repeated) return 'Choose a password with a minimum of 8 characters.';
  if (!password) return 'New Password cannot be empty.';
  if (!repeated) return 'Confirm password cannot be empty.';
  if (password !== repeated) return 'The two passwords do not match.';
  if (!ValidationRules.createPassword.pattern.value.test(password)) return 'Password does not meet the criteria.';
  return undefined;
}
