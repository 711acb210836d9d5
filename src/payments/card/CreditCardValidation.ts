import {CardType} from '@/api/records/payments';
import {isNumberOnly} from '@/foundation/helpers/text';

const lengths: Record<number, number[] | undefined> = {[CardType.Amex]: [15], [CardType.MasterCard]: [16]};

function passesLuhnCheck(digits: string) {
  const weighted = [...digits].reverse().map((digit, index) => Number(digit) * (index % 2 ? 2 : 1));
  return weighted.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0;
}

export const CreditCardValidation = {
  getCardType(number: string): number {
    if (/^3[47]/.test(number)) return CardType.Amex;
    if (/^(5[1-5]|2[2-7])/.test(number)) return CardType.MasterCard;
    return number.startsWith('4') ? CardType.Visa : CardType.Unknown;
  },

  validateCC(number: string, type: number) {
    const digits = number.replace(/\s/g, '');
    if (type === CardType.Unknown || !isNumberOnly(digits)) return false;
    return (lengths[type] ?? [13, 16]).includes(digits.length) && passesLuhnCheck(digits);
  },

  /** "MM/YY", from next month to 25 years ahead: a card that ends this month can no longer be added. */
  validateExpDate(text: string) {
    if (!/^\d+\/\d+$/.test(text)) return false;
    const {month, year} = parseExpiry(text);
    const today = new Date();
    const yearsAhead = year - today.getFullYear();
    if (month < 1 || month > 12 || yearsAhead < 0 || yearsAhead > 25) return false;
    return yearsAhead > 0 || month > today.getMonth() + 1;
  },

  validateCVV: (code: string, type: number) => isNumberOnly(code) && code.length === (type === CardType.Amex ? 4 : 3),
};

export function parseExpiry(text: string) {
  const [month, year] = text.split('/');
  return {month: Number(month), year: Number(`20${year}`)};
}

/** Puts the "/" in while the user types, and lets it go with the last digit of the year. */
export function formatExpiry(text: string, previous: string) {
  const digits = text.replace('/', '');
  const withSlash = `${digits.slice(0, 2)}/${digits.slice(2)}`;
  if (text.length > previous.length) return text.length > 1 ? withSlash : text;
  return digits.length > 2 ? withSlash : digits;
}
