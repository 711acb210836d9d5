import {RuvoColor} from '../../foundation/theme/theme';
import type {AccountSecurityDetails} from '../../shell/services/records/signIn';
import {VerificationOptions} from '../session/signInRules';
import type {VerifyIdentityOption} from '../shared/VerifyIdentity';

export const BACKUP_CODE = 0;
export const SMS = 1;
const WHATSAPP = 2;

/** What can take the place of the authenticator app. WhatsApp waits for the list of countries that may not use it. */
export function otherWays(
  {IsUserHasVerifiedPhoneNumber, PhoneDetails}: Partial<AccountSecurityDetails>,
  bannedCountries: {Abbreviation: string}[],
): VerifyIdentityOption[] {
  const phone = IsUserHasVerifiedPhoneNumber && PhoneDetails;
  const Description = phone ? `Send code to ${phone.MaskedPhoneNumber}` : '';
  const hasWhatsapp =
    phone &&
    bannedCountries.length > 0 &&
    !bannedCountries.some(({Abbreviation}) => Abbreviation === phone.CountryAbbreviation);

  const ways: (VerifyIdentityOption | false | undefined)[] = [
    {
      Id: BACKUP_CODE,
      Key: VerificationOptions.BACKUP_CODE,
      Description: '',
      Icon: '',
      IconColor: RuvoColor.PRIMARY,
      IconSize: 20,
    },
    phone &&
      !phone.IsSMSBlocked && {
        Id: SMS,
        Key: VerificationOptions.SMS,
        Description,
        Icon: 'icon-message',
        IconColor: RuvoColor.PRIMARY,
        IconSize: 21,
      },
    hasWhatsapp && {
      Id: WHATSAPP,
      Key: VerificationOptions.WHATSAPP,
      Description,
      Icon: 'whatsapp',
      IconColor: RuvoColor.TILE_GREEN,
      IconSize: 19,
    },
  ];
  return ways.filter((way) => !!way);
}
