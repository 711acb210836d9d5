import {CountryCodes} from '@/foundation/tables/countries';
import type {AccountSecurityDetails, PhoneCodeRequest} from '@/api/records/signIn';

/** Adds the newly verified number to the security details that the following challenges read. */
export function withVerifiedPhone(
  details: Partial<AccountSecurityDetails>,
  {phone, phoneCode}: PhoneCodeRequest,
): Partial<AccountSecurityDetails> {
  const country = CountryCodes.find(({dialCode}) => dialCode === `+${phoneCode}`);
  return {
    ...details,
    IsUserHasVerifiedPhoneNumber: true,
    PhoneDetails: {
      IsSMSBlocked: false,
      CountryAbbreviation: '',
      ...details.PhoneDetails,
      MaskedPhoneNumber: `******${phone.slice(-4)}`,
      ...(country && {CountryAbbreviation: country.code}),
    },
  };
}
