import {VerificationMode} from '@/foundation/tables/codes';
import {whatsAppRestrictedCountries} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import type {ForgottenAccount} from '@/api/records/signIn';
import {maskEmail} from '../session/signInRules';
import {phoneMethods} from '../shared/phoneMethods';
import type {VerifyIdentityOption} from '../shared/VerifyIdentity';

/** Where a password reset code can be sent. `Id` is the server's verification mode. */
export function resetMethods(
  email: string,
  {IsUserHasVerifiedPhone, IsSMSBlocked, MaskedPhoneNumber, CountryCode}: ForgottenAccount,
) {
  const byEmail: VerifyIdentityOption = {
    Id: VerificationMode.Email,
    Key: 'Email',
    Description: `Send code to ${maskEmail(email)}`,
    Icon: 'mail',
    IconColor: RuvoColor.PRIMARY,
    IconSize: 20,
  };
  if (IsUserHasVerifiedPhone !== true) return [byEmail];
  // The dial code arrives as a string or a number.
  const hasWhatsapp = !whatsAppRestrictedCountries.some((code) => Number(code) === Number(CountryCode));
  return [byEmail, ...phoneMethods(MaskedPhoneNumber, {hasSms: !IsSMSBlocked, hasWhatsapp})];
}
