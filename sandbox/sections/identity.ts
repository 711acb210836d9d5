import {route} from '../frame/route';
import {countryOf, stateOf} from '../state/accounts';

export const identityRoutes = [
  route('GET kyc/getuserkycdetails', {who: 'user'}, ({account}) => ({
    Data: {
      VerificationStatus: account.identity,
      AccountType: 0,
      FirstName: account.firstName,
      LastName: account.lastName,
      StreetAddress: account.street,
      City: account.city,
      CountryID: account.countryId,
      Country: countryOf(account).Name,
      StateID: account.stateId,
      State: stateOf(account)?.Name ?? '',
      Zip: account.postalCode,
    },
  })),

  route('GET kyc/getuseraddress', {who: 'user'}, ({account}) => ({
    Data: {
      result: {
        FirstName: account.firstName,
        LastName: account.lastName,
        Name: `${account.firstName} ${account.lastName}`.trim(),
        StreetAdreess: account.street,
        City: account.city,
        State: stateOf(account)?.Name ?? '',
        StateCode: account.stateId,
        Country: countryOf(account).Name,
        CountryCode: account.countryId,
        PostalZone: account.postalCode,
        Phone: account.phone,
        CountryPhoneCode: countryOf(account).dialCode,
      },
    },
  })),
];
