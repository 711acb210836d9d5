import {isEmployer} from '@/foundation/theme/constants';

/** The kinds of codes for the second step, as the server numbers them. */
export const PIN_TYPE = {NONE: 0, GOOGLE_AUTH: 1, BACKUP_CODE: 2, OTP: 3} as const;

/** Labels of the alternative verification methods. */
export const VerificationOptions = {SMS: 'SMS', WHATSAPP: 'Whatsapp', BACKUP_CODE: 'Enter backup Code'} as const;

export const isEmployerRoleNumber = (role: number) => [1, 6, 8, 9].includes(role);
export const isFreelancerRoleNumber = (role: number) => [2, 7, 10, 11, 12, 13].includes(role);
export const isRoleOfThisEdition = isEmployer ? isEmployerRoleNumber : isFreelancerRoleNumber;

/** Masks all but the last four characters before the "@". */
export function maskEmail(email: string) {
  const [name, domain] = email.split('@');
  return `${'*'.repeat(Math.max(name.length - 1, 0))}${name.slice(-4)}@${domain}`;
}
