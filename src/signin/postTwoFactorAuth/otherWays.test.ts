import {otherWays} from './otherWays';

const phone = {MaskedPhoneNumber: '******1234', IsSMSBlocked: false, CountryAbbreviation: 'PT'};
const banned = [{Abbreviation: 'XX'}];

test.each([
  {given: 'a verified phone', ways: ['Enter backup Code', 'SMS', 'Whatsapp']},
  {given: 'no verified phone', isVerified: false, ways: ['Enter backup Code']},
  {given: 'a country without SMS', details: {IsSMSBlocked: true}, ways: ['Enter backup Code', 'Whatsapp']},
  {given: 'a country without WhatsApp', details: {CountryAbbreviation: 'XX'}, ways: ['Enter backup Code', 'SMS']},
  {given: 'no list of such countries yet', countries: [], ways: ['Enter backup Code', 'SMS']},
])('with $given the user can choose $ways', ({isVerified = true, details, countries = banned, ways}) => {
  const security = {IsUserHasVerifiedPhoneNumber: isVerified, PhoneDetails: {...phone, ...details}};
  expect(otherWays(security, countries).map(({Key}) => Key)).toEqual(ways);
});
