import {alternativeMethods} from './alternativeMethods';

const phone = {MaskedPhoneNumber: '******1234', IsSMSBlocked: false, CountryAbbreviation: 'PT'};
const banned = [{Abbreviation: 'XX'}];

test.each([
  {given: 'a verified phone', methods: ['Enter backup Code', 'SMS', 'Whatsapp']},
  {given: 'no verified phone', isVerified: false, methods: ['Enter backup Code']},
  {given: 'a country without SMS', details: {IsSMSBlocked: true}, methods: ['Enter backup Code', 'Whatsapp']},
  {given: 'a country without WhatsApp', details: {CountryAbbreviation: 'XX'}, methods: ['Enter backup Code', 'SMS']},
  {given: 'no list of such countries yet', countries: [], methods: ['Enter backup Code', 'SMS']},
])('with $given the user can choose $methods', ({isVerified = true, details, countries = banned, methods}) => {
  const security = {IsUserHasVerifiedPhoneNumber: isVerified, PhoneDetails: {...phone, ...details}};
  expect(alternativeMethods(security, countries).map(({Key}) => Key)).toEqual(methods);
});
