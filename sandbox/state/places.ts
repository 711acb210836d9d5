/*
 * Builds the tables of countries, states and time zones once, when the module loads. Ids are not
 * stored anywhere here but come from positions: countries are numbered after sorting, and the
 * states' ids are computed from their country's id. A change to the order or the set of countries
 * therefore renumbers the states too.
 */
import {getCountries, getCountryCallingCode} from 'libphonenumber-js/max';

/**
 * For a region without an English name this returns the code itself, and the filter below drops
 * such entries.
 */
const names = new Intl.DisplayNames('en', {type: 'region'});

/** The apps expect the United States to have id 1. */
export const countries = getCountries()
  .map((code) => ({Name: names.of(code) ?? code, code, dialCode: `+${getCountryCallingCode(code)}`}))
  .filter(({Name, code}) => Name !== code)
  .sort((a, b) => Number(b.code === 'US') - Number(a.code === 'US') || a.Name.localeCompare(b.Name))
  .map((country, index) => ({Id: index + 1, ...country}));

/**
 * Keyed by country code and split at commas, so a name cannot contain one. Order sets the ids: the
 * United States has id 1, so Alabama is 1 * 100 + 0 + 1 = 101 and Wyoming 151. More than 100 names
 * would run into the next country's ids.
 */
const stateNames: Record<string, string> = {
  US: 'Alabama,Alaska,Arizona,Arkansas,California,Colorado,Connecticut,Delaware,District of Columbia,Florida,Georgia,Hawaii,Idaho,Illinois,Indiana,Iowa,Kansas,Kentucky,Louisiana,Maine,Maryland,Massachusetts,Michigan,Minnesota,Mississippi,Missouri,Montana,Nebraska,Nevada,New Hampshire,New Jersey,New Mexico,New York,North Carolina,North Dakota,Ohio,Oklahoma,Oregon,Pennsylvania,Rhode Island,South Carolina,South Dakota,Tennessee,Texas,Utah,Vermont,Virginia,Washington,West Virginia,Wisconsin,Wyoming',
  CA: 'Alberta,British Columbia,Manitoba,New Brunswick,Newfoundland and Labrador,Nova Scotia,Ontario,Prince Edward Island,Quebec,Saskatchewan',
  DE: 'Baden-Württemberg,Bavaria,Berlin,Brandenburg,Bremen,Hamburg,Hesse,Lower Saxony,Mecklenburg-Vorpommern,North Rhine-Westphalia,Rhineland-Palatinate,Saarland,Saxony,Saxony-Anhalt,Schleswig-Holstein,Thuringia',
  GB: 'England,Northern Ireland,Scotland,Wales',
  IE: 'Connacht,Leinster,Munster,Ulster',
  IN: 'Delhi,Gujarat,Karnataka,Kerala,Maharashtra,Tamil Nadu,Telangana,West Bengal',
  JP: 'Aichi,Fukuoka,Hokkaido,Kyoto,Osaka,Tokyo',
  JO: 'Amman,Aqaba,Irbid,Zarqa',
  NG: 'Abuja,Kano,Lagos,Rivers',
  PT: 'Braga,Coimbra,Faro,Lisbon,Madeira,Porto',
};

/** A country that has no list of states has one row with its own name. */
export const states = countries.flatMap((country) =>
  (stateNames[country.code]?.split(',') ?? [country.Name]).map((Name, index) => ({
    Id: country.Id * 100 + index + 1,
    Name,
    countryId: country.Id,
  })),
);

/**
 * Ids follow the order, from 1 for Pacific Time to 14 for Sydney; a zone added anywhere but at the
 * end shifts those after it.
 */
export const timeZones = [
  '(UTC-08:00) Pacific Time (US & Canada)',
  '(UTC-07:00) Mountain Time (US & Canada)',
  '(UTC-06:00) Central Time (US & Canada)',
  '(UTC-05:00) Eastern Time (US & Canada)',
  '(UTC-03:00) Brasilia',
  '(UTC+00:00) Dublin, Edinburgh, Lisbon, London',
  '(UTC+01:00) Amsterdam, Berlin, Rome, Stockholm, Vienna',
  '(UTC+01:00) West Central Africa',
  '(UTC+02:00) Athens, Bucharest, Istanbul',
  '(UTC+03:00) Amman, Baghdad, Riyadh',
  '(UTC+05:30) Chennai, Kolkata, Mumbai, New Delhi',
  '(UTC+08:00) Beijing, Hong Kong, Singapore',
  '(UTC+09:00) Osaka, Sapporo, Tokyo',
  '(UTC+10:00) Canberra, Melbourne, Sydney',
].map((DisplayName, index) => ({TimezoneID: index + 1, DisplayName}));

/**
 * Pass an upper-case code that is in `countries`: the `!` only satisfies the type checker, and
 * another code still gives undefined.
 */
export const findCountry = (code: string) => countries.find((country) => country.code === code)!;

/** Countries where SMS is not delivered; WhatsApp still works. */
export const blockedForSMS = ['CN', 'JO'];
export const isSMSBlocked = (code: string) => blockedForSMS.includes(code);
