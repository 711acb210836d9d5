import type {CountryCode} from 'libphonenumber-js';
import {matching} from '@/foundation/controls/fields/dropDownItems';
import {VerificationMode} from '@/foundation/tables/codes';
import {CountryCodes, type Country} from '@/foundation/tables/countries';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {errorText, type ApiErrorResult} from '@/api/http/clients';
import type {PhoneCodeRequest} from '@/api/records/signIn';

export const unitedStates = CountryCodes.find(({code}) => code === 'US')!;

/** Those that stand for a dial code which they share with smaller countries. */
const largest = ['AU', 'FI', 'GB', 'GP', 'NO', 'RU', 'US'];

/** The country of a stored number, as its dial code tells. If several share that, `likeliest` is preferred. */
export function countryOfNumber(phone: string, likeliest?: Country) {
  const rows = CountryCodes.filter(({dialCode}) => phone.startsWith(dialCode));
  // "+1876" is Jamaica, although "+1" fits too.
  const length = Math.max(...rows.map(({dialCode}) => dialCode.length));
  const sharing = rows.filter(({dialCode}) => dialCode.length === length);
  return sharing.find((row) => row === likeliest) ?? sharing.find(({code}) => largest.includes(code)) ?? sharing.at(0);
}

/** Strips the dial code and everything but digits. */
export const withoutDialCode = (phone: string) =>
  phone.slice(countryOfNumber(phone)?.dialCode.length).replace(/\D/g, '');

/** The number in E.164 form without a trunk "0", or undefined when it is not valid for the country. */
export async function readPhoneNumber(number: string, {code, dialCode}: Country) {
  if (!number) return undefined;
  const library = await import('libphonenumber-js').catch(() => undefined);
  // If the library fails to load, leave validation to the server.
  if (!library) return dialCode + number.replace(/\D/g, '');
  // Some dial codes include the area code ("+1876"), without which the number is incomplete.
  const [phone] = [number, dialCode + number]
    .map((text) => library.parsePhoneNumberFromString(text, code as CountryCode))
    .filter((found) => found?.isValid());
  return phone?.number;
}

type Banned = readonly {Abbreviation: string}[];
export const isBanned = (code: string, banned: Banned) => banned.some(({Abbreviation}) => Abbreviation.includes(code));

/** Searches dial codes when the text starts with "+" or a digit, otherwise names. */
export function findCountries(search: string, banned: Banned) {
  const field = /^\s*[+\d]/.test(search) ? 'dialCode' : 'name';
  const allowed = CountryCodes.filter(({code}) => !isBanned(code, banned));
  return matching(allowed, search, {text: (country) => country[field]});
}

const tooMany = 'You have made too many attempts. Please contact our support team directly so we can assist you.';

export const isPhoneLimit = (answer: ApiErrorResult) =>
  answer.Error.ErrorCode === 500 && errorText(answer) === errorMsgs.tooManyFailedAttempts;

export const sendFailure = (answer: ApiErrorResult) => (isPhoneLimit(answer) ? tooMany : errorText(answer));

export function codeFailure(answer: ApiErrorResult) {
  const {ErrorCode} = answer.Error;
  const words: string[] = [errorMsgs.wrongCode, errorMsgs.wrongVerificationCode];
  return ErrorCode === 400 || ErrorCode === 412 || words.includes(errorText(answer).toLowerCase())
    ? 'Incorrect Code. Please try again.'
    : sendFailure(answer);
}

/** The title of the code screens. */
export const codeTitle = ({verificationMode}: PhoneCodeRequest) =>
  verificationMode === VerificationMode.WhatsApp ? 'Verify Your WhatsApp Number' : 'Verify Your Phone Number';
