import {RuvoColor} from '@/foundation/theme/theme';
import type {AccountSecurityDetails} from '@/api/records/signIn';
import {VerificationOptions} from '../session/signInRules';
import {phoneWays} from '../shared/phoneWays';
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

/** What can take the place of the authenticator app. WhatsApp waits for the list of countries that may not use it. */
export function otherWays(
  {IsUserHasVerifiedPhoneNumber, PhoneDetails}: Partial<AccountSecurityDetails>,
  bannedCountries: {Abbreviation: string}[],
) {
  if (!IsUserHasVerifiedPhoneNumber || !PhoneDetails) return [backupCode];
  const {MaskedPhoneNumber, IsSMSBlocked, CountryAbbreviation} = PhoneDetails;
  const hasWhatsapp =
    bannedCountries.length > 0 && !bannedCountries.some(({Abbreviation}) => Abbreviation === CountryAbbreviation);
  return [backupCode, ...phoneWays(MaskedPhoneNumber, {hasSms: !IsSMSBlocked, hasWhatsapp})];
}
