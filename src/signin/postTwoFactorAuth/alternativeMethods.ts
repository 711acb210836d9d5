import {RuvoColor} from '@/foundation/theme/theme';
import type {AccountSecurityDetails} from '@/api/records/signIn';
import {VerificationOptions} from '../session/signInRules';
import {phoneMethods} from '../shared/phoneMethods';
import type {VerifyIdentityOption} from '../shared/VerifyIdentity';

export const BACKUP_CODE = 0;

const backupCode: VerifyIdentityOption = {
  Id: BACKUP_CODE,
  Key: VerificationOptions.BACKUP_CODE,
  Description: '',
  Icon: '',
  IconColor: RuvoColor.PRIMARY,
  IconSize: 20,
};

/** Alternatives to the authenticator app. WhatsApp is only offered once the banned countries have loaded. */
export function alternativeMethods(
  {IsUserHasVerifiedPhoneNumber, PhoneDetails}: Partial<AccountSecurityDetails>,
  bannedCountries: {Abbreviation: string}[],
) {
  if (!IsUserHasVerifiedPhoneNumber || !PhoneDetails) return [backupCode];
  const {MaskedPhoneNumber, IsSMSBlocked, CountryAbbreviation} = PhoneDetails;
  const hasWhatsapp =
    bannedCountries.length > 0 && !bannedCountries.some(({Abbreviation}) => Abbreviation === CountryAbbreviation);
  return [backupCode, ...phoneMethods(MaskedPhoneNumber, {hasSms: !IsSMSBlocked, hasWhatsapp})];
}
