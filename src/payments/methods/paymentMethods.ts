import {CardType, PayMethodStatus, PayMethodType, type PaymentMethodRecord} from '@/api/records/payments';
import {addDaysToDate, date} from '@/foundation/helpers/dates';
import {RuvoColor} from '@/foundation/theme/theme';
import {disabledBankProblem, disabledCardProblem, getCardExpiry, getMethodTitle} from './methodFacts';

interface MethodState {
  PayMethodSubTitle?: string;
  PayMethodSubTitleColor?: string;
  /** Title, text and height of the sheet that explains a problem. */
  PayMethodErrorTitle?: string;
  PayMethodAdditionalText?: string;
  ErrorBottomSheetHeight?: number;
  IsError?: boolean;
  IsPendingVerification?: boolean;
  PaymentVerificationFailed?: boolean;
  isExpired?: boolean;
}

/** A method with everything that the screens show about it. */
export interface PaymentMethod extends PaymentMethodRecord, MethodState {
  PayMethodTitle?: string;
  /** The argument of `getPaymentIcon`. */
  iconType?: number;
  IsPressable?: boolean;
  ShowMakePrimary?: boolean;
  /** "Expires …", set by identity verification, which shows it in place of the state. */
  ExpiryDate?: string;
}

/** A card's icon type is its `CardType`; the other methods continue the numbering. */
export const IconType = {MasterCard: CardType.MasterCard, ECheck: 4, PayPal: 5, Payoneer: 6} as const;

const icons: Record<number, number | undefined> = {
  [CardType.Amex]: require('../../../assets/payments/ic_amex_card.png'),
  [CardType.MasterCard]: require('../../../assets/payments/ic_master_card.png'),
  [CardType.Visa]: require('../../../assets/payments/ic_visa_card.png'),
  [IconType.ECheck]: require('../../../assets/payments/ic_echeck.png'),
  [IconType.PayPal]: require('../../../assets/payments/ic_paypal.png'),
  [IconType.Payoneer]: require('../../../assets/payments/ic_payoneer.png'),
};

export const getPaymentIcon = (iconType = 0) => icons[iconType];

/** Test deposits are made on the next Monday, Wednesday or Friday after today. */
function getNextPayrollDate() {
  const today = new Date();
  const daysAheadFromSunday = [1, 2, 1, 2, 1, 3, 2];
  return addDaysToDate(today, daysAheadFromSunday[today.getDay()]);
}

const waiting = (text: string) => ({PayMethodSubTitle: text, PayMethodSubTitleColor: RuvoColor.DARK_ORANGE});
const error = (text: string) => ({PayMethodSubTitle: text, PayMethodSubTitleColor: RuvoColor.MILD_RED, IsError: true});

const pending = {...waiting('Pending Payment Verification'), IsPendingVerification: true};
const verificationFailed = {...error('Verification Failed'), PaymentVerificationFailed: true};
const deactivated = (title: string, thing: string) => ({
  ...error('Deactivated'),
  PayMethodErrorTitle: `${title} Deactivated`,
  PayMethodAdditionalText: `Please contact us for more information or to reactivate this ${thing}.`,
});

function cardState(method: PaymentMethodRecord): MethodState {
  if (!method.CreditCardDetails) return {};
  switch (method.Status) {
    case PayMethodStatus.CardProcessing:
      return waiting('Processing');
    case PayMethodStatus.Pending:
    case PayMethodStatus.PendingAfterMiss:
      return pending;
    case PayMethodStatus.VerificationFailed:
      return verificationFailed;
    case PayMethodStatus.Disabled:
      return {...error('Disabled'), ...disabledCardProblem(method), ErrorBottomSheetHeight: 310};
    case PayMethodStatus.Deactivated:
      return deactivated('Credit Card', 'credit card');
  }
  const {text, isExpired} = getCardExpiry(method.CreditCardDetails);
  return {PayMethodSubTitle: text, isExpired};
}

function bankState(method: PaymentMethodRecord): MethodState {
  switch (method.Status) {
    case PayMethodStatus.Pending:
    case PayMethodStatus.PendingAfterMiss:
      return pending;
    case PayMethodStatus.VerificationFailed:
      return {
        ...verificationFailed,
        PayMethodErrorTitle: 'eCheck Account Verification Failed',
        PayMethodAdditionalText:
          'For your protection, we only allow 2 attempts to verify your bank account. Please Contact Us for help.',
      };
    case PayMethodStatus.Disabled:
      return {...error('Disabled'), ...disabledBankProblem(method), ErrorBottomSheetHeight: 330};
    case PayMethodStatus.Deactivated:
      return deactivated('eCheck Account', 'bank account');
    case PayMethodStatus.AwaitingDeposits:
      return {
        ...waiting('Processing'),
        PayMethodErrorTitle: 'Processing',
        PayMethodAdditionalText: `Thank you for adding your bank account. We’ll make two small deposits on ${date(getNextPayrollDate(), 'shortDate')}. Once you see these deposits, come back and enter them here to verify your bank account.`,
        ErrorBottomSheetHeight: 300,
      };
  }
  const verified = method.BankAccountDetails?.DateVerified;
  if (!verified) return {};
  const isInSeconds = typeof verified === 'number' && verified < 100_000_000_000;
  return {PayMethodSubTitle: `Verified ${date(isInSeconds ? verified * 1000 : verified, 'shortDate')}`};
}

function payPalState({PayPalDetails, Status}: PaymentMethodRecord): MethodState {
  if (!PayPalDetails) return {};
  if (Status === PayMethodStatus.Disabled) return error('Disabled');
  if (Status === PayMethodStatus.Deactivated) return deactivated('PayPal Account', 'PayPal account');
  return {PayMethodSubTitle: PayPalDetails.Account ?? undefined};
}

function decodeKind(method: PaymentMethodRecord): MethodState & {iconType?: number} {
  switch (method.PayMethodType) {
    case PayMethodType.Card: {
      const brand = method.CreditCardDetails?.CardType ?? CardType.Unknown;
      return {...cardState(method), iconType: brand >= CardType.Amex && brand <= CardType.Visa ? brand : undefined};
    }
    case PayMethodType.BankAccount:
      return {...bankState(method), iconType: IconType.ECheck};
    case PayMethodType.PayPal:
      return {...payPalState(method), iconType: IconType.PayPal};
    case PayMethodType.Payoneer:
      return {iconType: IconType.Payoneer};
    default:
      return {};
  }
}

/** Every field is listed, so that decoding a method again leaves nothing of its former state. */
const plainState = {
  PayMethodSubTitle: undefined,
  PayMethodSubTitleColor: RuvoColor.GREY400,
  PayMethodErrorTitle: undefined,
  PayMethodAdditionalText: undefined,
  ErrorBottomSheetHeight: 260,
  IsError: false,
  IsPendingVerification: false,
  PaymentVerificationFailed: false,
  isExpired: false,
} satisfies Record<keyof MethodState, unknown>;

export function decodePaymentMethod<Method extends PaymentMethodRecord>(method: Method): Method & PaymentMethod {
  const state = {...plainState, ...decodeKind(method)};
  const cannotPay = method.CreditCardDetails?.IsFailedCC || method.BankAccountDetails?.IsPaymentRestricted;
  return {
    ...method,
    ...state,
    PayMethodTitle: getMethodTitle(method),
    IsPressable: state.PaymentVerificationFailed || !!state.PayMethodAdditionalText,
    ShowMakePrimary: !cannotPay && !method.IsPrimaryMethod && !!method.IsHealthy,
  };
}

const groupOrder: number[] = [PayMethodType.BankAccount, PayMethodType.PayPal, PayMethodType.Card];

/** Bank accounts, PayPal, cards, then the rest. In each of the three the primary method leads, then the oldest. */
function sortPaymentMethodsData<Method extends PaymentMethodRecord>(methods: readonly Method[]) {
  const groups = groupOrder.flatMap((type) => {
    const group = methods.filter((method) => method.PayMethodType === type);
    const primary = group.find((method) => method.IsPrimaryMethod);
    const rest = group.filter((method) => method !== primary);
    rest.sort((one, other) => Number(one.DateCreated) - Number(other.DateCreated) || 0);
    return primary ? [primary, ...rest] : rest;
  });
  return [...groups, ...methods.filter((method) => !groupOrder.includes(method.PayMethodType))];
}

/** Decoded copies of the methods, in display order. */
export const processPaymentMethods = <Method extends PaymentMethodRecord>(methods: readonly Method[]) =>
  sortPaymentMethodsData(methods.map(decodePaymentMethod));
