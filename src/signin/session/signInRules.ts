import {isEmployer} from '@/foundation/theme/constants';

/** The kinds of codes for the second step, as the server numbers them. */
export const PIN_TYPE = {NONE: 0, GOOGLE_AUTH: 1, BACKUP_CODE: 2, OTP: 3} as const;

/** Labels of the alternative verification methods. */
export const VerificationOptions = {SMS: 'SMS', WHATSAPP: 'Whatsapp', BACKUP_CODE: 'Enter backup Code'} as const;

/** Server messages that the app compares with. The last one is also shown for a locked account. */
export const errorMsgs = {
  tooManyAttempts: 'You have exceeded the maximum number of attempts. Please contact support for further assistance.',
  tooManyFailedAttempts: 'Too many failed attempts',
  tooManyResends: 'User exceeded the resend attempts',
  accountSecurityFailed: 'User account security is failed',
  accountLocked: 'User account is locked',
  wrongAnswer: 'This answer does not match our records.',
  wrongPin: 'incorrect pin',
  wrongCode: 'invalid code',
  wrongVerificationCode: 'invalid verification code',
  descriptionForLockedAccount: 'Your account is locked. Please contact support team.',
} as const;

export const isEmployerRoleNumber = (role: number) => [1, 6, 8, 9].includes(role);
export const isFreelancerRoleNumber = (role: number) => [2, 7, 10, 11, 12, 13].includes(role);
export const isRoleOfThisEdition = isEmployer ? isEmployerRoleNumber : isFreelancerRoleNumber;

/** Masks all but the last four characters before the "@". */
export function maskEmail(email: string) {
  const [name, domain] = email.split('@');
  return `${'*'.repeat(Math.max(name.length - 1, 0))}${name.slice(-4)}@${domain}`;
}

interface NameCheck {
  isValid: boolean;
  errorMsg?: string;
  /** The screen then offers the list of allowed characters. */
  specialCharError: boolean;
}

/** The text of the tooltip behind a `specialCharError`. */
export const allowedNameCharacters = "', &, -, ., :, #, !, (, ), /, \\, _, +";

/** Requires a first and a last name in the characters that the server accepts. */
export function checkFullNameValidation(name: string | undefined): NameCheck {
  const invalid = (errorMsg: string, specialCharError = false) => ({isValid: false, errorMsg, specialCharError});

  const names = (name ?? '').trim().split(/\s+/).slice(0, 2);
  if (names.length < 2) return invalid('Please provide a first name and last name.');
  if (!names.every((word) => /[a-z0-9]/i.test(word)))
    return invalid('First and last name must contain an alpha-numeric character.');
  if (names.some((word) => word.length > 50))
    return invalid('First name or Last name must be less than 50 characters.');
  if (!/^[a-z0-9 _'&:#!^?/\\()+.,-]*$/i.test(name!))
    return invalid(
      'We do not allow the special character used by you. You can see the list of allowed special characters ',
      true,
    );
  return {isValid: true, specialCharError: false};
}
