import {CountryCodes} from '@/foundation/tables/countries';
import {channelsFor} from './channels';
import {countryOfNumber, findCountries, readPhoneNumber, withoutDialCode} from './phoneRules';

const countryOf = (name: string) => CountryCodes.find((country) => country.name === name)!;

test.each([
  ['44', ['Angola', 'Bermuda', 'Guernsey', 'Isle of Man', 'Jersey', 'United Kingdom']],
  ['+44', ['Guernsey', 'Isle of Man', 'Jersey', 'United Kingdom']],
  ['+1 876', ['Jamaica']],
  ['IND', ['British Indian Ocean Territory', 'India']],
  ['aland isl', ['Åland Islands']],
  ['Portugal ', ['Portugal']],
])('the search for "%s" finds %j', (search, found) =>
  // Indonesia is banned.
  expect(findCountries(search, [{Abbreviation: 'ID'}]).map(({name}) => name)).toEqual(found),
);

test.each([
  ['+1 (512) 555-0100', '5125550100'],
  ['512 555-0100', '5125550100'],
  ['', ''],
])('of the stored number "%s" the form shows "%s"', (stored, shown) => expect(withoutDialCode(stored)).toBe(shown));

test.each([
  ['+351912345678', undefined, 'Portugal'],
  ['+15125550100', undefined, 'United States'],
  ['+15125550100', 'Canada', 'Canada'],
  ['+15125550100', 'Portugal', 'United States'],
  ['+18762101234', 'Canada', 'Jamaica'],
  ['912345678', 'Portugal', undefined],
])('%s, typed in %s, is a number of %s', (stored, likeliest, country) =>
  expect(countryOfNumber(stored, likeliest ? countryOf(likeliest) : undefined)?.name).toBe(country),
);

test.each([
  ['United States', '5125550100', '+15125550100'],
  ['United States', '555010', undefined],
  ['Germany', '015123456789', '+4915123456789'],
  ['Italy', '0612345678', '+390612345678'],
  ['Jamaica', '2101234', '+18762101234'],
  ['Bouvet Island', '12345678', undefined],
])('in %s "%s" is the number %s', async (name, typed, phone) =>
  expect(await readPhoneNumber(typed, countryOf(name))).toBe(phone),
);

test.each([
  ['Portugal', ['Whatsapp', 'Text/SMS'], undefined],
  ['Jordan', ['Whatsapp'], 1],
  ['China', ['Text/SMS'], 2],
])('in %s the code can come by %j', (name, methods, only) => {
  // China is SMS-blocked here as well, but one channel has to remain.
  const channels = channelsFor(countryOf(name), ['JO', 'CN']);
  expect(channels.options.filter(({isDisabled}) => !isDisabled).map(({title}) => title)).toEqual(methods);
  expect(channels.only).toBe(only);
});
