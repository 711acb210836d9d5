import type {CreditCardDetails} from '@/api/records/payments';
import type {Checks} from '@/foundation/controls/forms/useForm';
import {CountryCodes} from '@/foundation/tables/countries';
import {required} from '../methods/useMethodForm';
import {CreditCardValidation} from './CreditCardValidation';

const {getCardType, validateCC, validateCVV, validateExpDate} = CreditCardValidation;

/** The server keeps a stored card's number, but wants this in its place. */
const unchangedNumber = '1111111111111111';

/** Splits a phone number. Many countries share "+1": the one of the address is the likeliest. */
export function splitPhone(phone?: string | null, countryName?: string | null, dialCode?: string | null) {
  const rows = CountryCodes.filter((row) => (dialCode ? row.dialCode === dialCode : phone?.startsWith(row.dialCode)));
  const country = rows.find(({name}) => name === countryName) ?? rows.at(0);
  return {country, number: phone?.slice((dialCode ?? country?.dialCode)?.length).replace(/\D/g, '') ?? ''};
}

export const getCardValues = (card?: CreditCardDetails | null) => ({
  cardNumber: card ? unchangedNumber : '',
  expDate: card ? `${String(card.CardExpireMonth).padStart(2, '0')}/${String(card.CardExpireYear).slice(-2)}` : '',
  cvv: '',
  accountName: card?.Name ?? '',
  isCorporate: !!card?.IsCorporateCard,
  companyName: card?.CompanyCardName ?? '',
  phoneNumber: splitPhone(card?.UserAddedPhone, card?.CountryName).number,
  /** The currency's code, such as "EUR". */
  currency: '',
});

export type CardValues = ReturnType<typeof getCardValues>;

export const isValidCardNumber = (number: string) => validateCC(number, getCardType(number));

export const storedCardChecks: Checks<CardValues> = {
  expDate: (text) =>
    text.trim() ? !validateExpDate(text) && 'Please enter valid expiry date' : 'Please enter expiry date',
  accountName: required('Please enter account name'),
  companyName: (name, {isCorporate}) => isCorporate && !name.trim() && 'Please enter corporate company name',
};

export const newCardChecks: Checks<CardValues> = {
  ...storedCardChecks,
  cardNumber: (number) =>
    number ? !isValidCardNumber(number) && 'Please enter valid card number' : 'Please enter card number',
  cvv: (code, {cardNumber}) =>
    code.trim() ? !validateCVV(code, getCardType(cardNumber)) && 'Please enter valid cvv' : 'Please enter cvv',
  currency: required('Please select currency'),
};
