import {PayMethodStatus, PayMethodType, type PaymentMethodRecord} from '@/api/records/payments';
import {
  disabledBankProblem,
  disabledCardProblem,
  getCardExpiry,
  getMethodTitle,
  isUsableDespiteProblem,
} from '../methods/methodFacts';
import type {PaymentMethod} from '../methods/paymentMethods';
import {siteHost} from '../shared/site';

export type CheckoutMethod = PaymentMethod & {isDisabled?: boolean};

/** Chosen like a method, but nothing is charged: the money comes later. */
export const wireTransfer: CheckoutMethod = {
  PayMethodID: -1,
  PayMethodType: 0,
  Status: 0,
  PayMethodTitle: 'Add Funds Via Transfer',
  PayMethodSubTitle: 'Bank Transfers or Wire Transfers',
};

export const earnsCashback = (method?: CheckoutMethod) =>
  method === wireTransfer || method?.PayMethodType === PayMethodType.BankAccount;

const verifyOnSite = (what: string) =>
  `Your ${what} needs to be verified. Please log on to **${siteHost}** on your desktop device to complete the verification.`;

function describeState(method: PaymentMethodRecord): Partial<CheckoutMethod> {
  const {PayMethodType: type, CreditCardDetails: card, PayPalDetails: payPal} = method;
  const isDisabled = method.Status === PayMethodStatus.Disabled;

  if (type === PayMethodType.Card && card) {
    if (method.Status === PayMethodStatus.Pending)
      return {PayMethodErrorTitle: 'Credit Card Unverified', PayMethodAdditionalText: verifyOnSite('credit card')};
    if (isDisabled) return {...disabledCardProblem(method), isDisabled, ErrorBottomSheetHeight: 400};
    const {text, isExpired} = getCardExpiry(card);
    const advice = 'Expired. Please update your credit card info or select another payment method.';
    return {PayMethodSubTitle: text, ...(isExpired && {isExpired, PayMethodAdditionalText: advice})};
  }
  if (type === PayMethodType.BankAccount && isDisabled)
    return {...disabledBankProblem(method), isDisabled, ErrorBottomSheetHeight: 400};
  if (type === PayMethodType.PayPal && payPal)
    return {
      PayMethodSubTitle: payPal.Account ?? undefined,
      ...(isDisabled && {
        isDisabled,
        PayMethodErrorTitle: 'PayPal Unverified',
        PayMethodAdditionalText: method.DisableReason || verifyOnSite('PayPal'),
      }),
    };
  return {};
}

const isUsablePrimary = (method: CheckoutMethod) => !!method.IsPrimaryMethod && !method.PayMethodAdditionalText;

/** In the server's order, with the primary method first unless it needs attention. */
export function decodeCheckoutMethods(records: PaymentMethodRecord[]) {
  const methods = records.map((record): CheckoutMethod => ({
    ...record,
    PayMethodTitle: getMethodTitle(record),
    ErrorBottomSheetHeight: 350,
    ...describeState(record),
  }));
  const primary = methods.findLast(isUsablePrimary);
  return primary ? [primary, ...methods.filter((method) => method !== primary)] : methods;
}

/** After a load: the earlier choice if it can still be charged, else the primary method. */
export function keepChoice(methods: CheckoutMethod[], chosen?: CheckoutMethod) {
  if (chosen === wireTransfer) return chosen;
  const found = methods.find(({PayMethodID}) => PayMethodID === chosen?.PayMethodID);
  const canBeCharged = found && (!found.PayMethodAdditionalText || isUsableDespiteProblem(found));
  return canBeCharged ? found : methods.find(isUsablePrimary);
}
