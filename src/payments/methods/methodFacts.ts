import {
  CardType,
  PayMethodStatus,
  PayMethodType,
  type CreditCardDetails,
  type PaymentMethodRecord,
} from '@/api/records/payments';
import {date} from '@/foundation/helpers/dates';

// Facts about a method that the methods screen and the checkout share. Each decodes the states by its own rules.

const brands: Record<number, string | undefined> = {
  [CardType.Amex]: 'Amex',
  [CardType.MasterCard]: 'Master Card',
  [CardType.Visa]: 'Visa',
};

export const lastFour = (number?: string | null) => number?.slice(-4) ?? '';

/** Show it without a limit on its lines: after a long bank name the digits would be cut off. */
export function getMethodTitle(method: PaymentMethodRecord) {
  const {CreditCardDetails: card, BankAccountDetails: bank} = method;
  switch (method.PayMethodType) {
    case PayMethodType.Card:
      return card ? `${brands[card.CardType] ?? 'Card'} - ${lastFour(card.CardNo)}` : undefined;
    case PayMethodType.BankAccount:
      return bank ? `${bank.BankName?.trim() || 'Bank Account'} - ${lastFour(bank.AccountNumber)}` : 'Bank Account';
    case PayMethodType.PayPal:
      return method.PayPalDetails ? 'Paypal' : undefined;
    case PayMethodType.Payoneer:
      return 'Payoneer';
    case PayMethodType.IncomingACH:
      return 'IncomingACH';
  }
}

/** A stored card is good through the last day of its month, in the phone's own calendar. */
export function getCardExpiry({CardExpireMonth: month, CardExpireYear: year}: CreditCardDetails) {
  const isExpired = new Date(year, month, 1).getTime() <= Date.now();
  return {isExpired, text: `${isExpired ? 'Expired' : 'Expires'} ${date(new Date(year, month, 0), 'shortDate')}`};
}

/** A card's billing address, or a bank account's holder and routing number. */
export function getMethodDetails({CreditCardDetails: card, BankAccountDetails: bank}: PaymentMethodRecord) {
  if (card)
    return [card.Street, card.CityName, card.ProvinceName, card.CountryName, card.PostalCode]
      .filter(Boolean)
      .join(', ');
  return bank ? `${bank.FullName ?? ''}\nRouting Number: ${bank.RoutingNumber ?? ''}` : undefined;
}

export const disabledCardProblem = ({DisableReason}: PaymentMethodRecord) => ({
  PayMethodErrorTitle: 'Credit Card Disabled',
  PayMethodAdditionalText:
    DisableReason ||
    'Previous attempts to use this card failed and the card has been disabled.\n\nOn successful use of the card, it will be restored to “Verified” status. If it continues to fail, please contact your bank.',
});

export const disabledBankProblem = ({DisableReason}: PaymentMethodRecord) => ({
  PayMethodErrorTitle: 'eCheck Account Disabled',
  PayMethodAdditionalText:
    DisableReason ||
    'Previous attempts to use this bank account failed and it has been disabled.\n\nOn successful use of the bank, it will be restored to “Verified” status. If it continues to fail, please contact your bank.',
});

/** A disabled card or bank account may be tried again; PayPal and an unverified or expired card may not. */
export function isUsableDespiteProblem(method: Partial<PaymentMethodRecord> & {isExpired?: boolean}) {
  if (method.PayMethodType !== PayMethodType.Card) return method.PayMethodType !== PayMethodType.PayPal;
  const isUnverified =
    method.Status === PayMethodStatus.Pending || method.Status === PayMethodStatus.VerificationFailed;
  return !isUnverified && !method.isExpired;
}
