import {VerificationMode} from '@/foundation/tables/codes';
import {whatsAppRestrictedCountries} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import type {ForgottenAccount} from '@/api/records/signIn';
import {maskEmail} from '../session/signInRules';
import {phoneWays} from '../shared/phoneWays';
import type {VerifyIdentityOption} from '../shared/VerifyIdentity';

/** Where the code for a new password can go. The marketplace knows each way by its `Id`. */
export function resetWays(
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
  // The dial code comes as a text or as a number.
  const hasWhatsapp = !whatsAppRestrictedCountries.some((code) => Number(code) === Number(CountryCode));
  return [byEmail, ...phoneWays(MaskedPhoneNumber, {hasSms: !IsSMSBlocked, hasWhatsapp})];
}
