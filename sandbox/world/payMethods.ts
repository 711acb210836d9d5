/*
 * Keeps the payment methods of each account in the state: listing them, adding and removing them
 * under limits, deciding whether a charge goes through, and shaping them for receipts and records.
 * The lookups by account go through methodsOf, which also moves a waiting bank account from status
 * 13 to 5, so even a plain read can change the state. Status 6 counts as verified, and
 * declineReason lets 6 and 10 be charged. Each account with methods has a primary one, which
 * addMethod sets and removeMethod passes on.
 */
import {randomInt} from 'node:crypto';
import {refuse} from '../frame/refuse';
import type {Account} from '../state/accounts';
import {day, now} from '../state/clock';
import {countries, states} from '../state/places';
import type {State} from '../state/state';
import type {PayMethod} from './moneyRecords';

/**
 * Counts the cards an account holds now, so removing one makes room for another.
 */
const mostCards = 5;
/**
 * Counts additions, not methods held: removeMethod leaves the addedMethods log alone, so removing
 * a method does not free a place.
 */
const mostMethodsADay = 8;

/**
 * perDollar is how many units one US dollar buys. USD must stay first, because currencyOf falls
 * back to the first entry.
 */
export const currencies = [
  {Key: 'USD', Value: 'United States Dollar', perDollar: 1, countries: ['US']},
  {Key: 'CAD', Value: 'Canadian Dollar', perDollar: 1.35, countries: ['CA']},
  {Key: 'EUR', Value: 'Euro', perDollar: 0.9, countries: ['DE', 'ES', 'FR', 'IE', 'IT', 'NL', 'PT']},
  {Key: 'GBP', Value: 'British Pound', perDollar: 0.8, countries: ['GB']},
  {Key: 'INR', Value: 'Indian Rupee', perDollar: 83, countries: ['IN']},
  {Key: 'JPY', Value: 'Japanese Yen', perDollar: 150, countries: ['JP']},
  {Key: 'NGN', Value: 'Nigerian Naira', perDollar: 1500, countries: ['NG']},
];

/**
 * A missing or unknown code gives USD with a rate of 1, so callers always get an entry.
 */
export const currencyOf = (code?: string) => currencies.find(({Key}) => Key === code) ?? currencies[0];

/** Oldest first. A bank account can be verified once the day of its test deposits has come. */
export function methodsOf(state: State, account: Account) {
  // The array is new but its methods are the stored objects, so changes made to them last.
  const methods = state.payMethods.filter(({accountId}) => accountId === account.id);
  // The change happens on reading, not on a timer. Code that reads state.payMethods directly can
  // still see 13 after the day has come.
  for (const method of methods) if (method.status === 13 && method.proof.date <= now(state)) method.status = 5;
  return methods;
}

/**
 * Searches only the account's own methods, so an id that belongs to another account is refused
 * just like one that does not exist.
 */
export const ownMethod = (state: State, account: Account, id: number) =>
  methodsOf(state, account).find((method) => method.id === id) ?? refuse('This payment method was not found.');

export const hasVerifiedMethod = (state: State, account: Account) =>
  methodsOf(state, account).some(({status}) => status === 6);

/**
 * Expired and unverified cards count too. addMethod does not apply this limit itself, so it holds
 * only where the caller asks first.
 */
export const mayAddCard = (state: State, account: Account) =>
  methodsOf(state, account).filter(({card}) => card).length < mostCards;

/**
 * The window slides with the clock and is not a calendar day: an addition exactly one day old no
 * longer counts.
 */
export const mayAddMethodToday = (state: State, account: Account) =>
  state.addedMethods.filter(({accountId, date}) => accountId === account.id && date > now(state) - day).length <
  mostMethodsADay;

/** The first method of an account becomes its primary one. */
export function addMethod(
  state: State,
  account: Account,
  given: Pick<PayMethod, 'type' | 'status'> & Partial<PayMethod>,
) {
  // Checked before an id is taken or anything is stored.
  if (!mayAddMethodToday(state, account)) refuse('You cannot add another payment method today.');
  const date = now(state);
  // randomInt leaves out its upper bound, so a bank account gets deposits of 0.01 to 0.49 and 0.50
  // to 0.99, which can never be equal, dated two days ahead. Other methods get one charge of 1.00
  // to 9.99 and a six-digit code, dated now. isPrimary is worked out before the push, or the
  // method would count itself. The given values come last and override these defaults.
  const method: PayMethod = {
    id: (state.nextId += 1),
    accountId: account.id,
    isPrimary: !methodsOf(state, account).length,
    added: date,
    attempts: 0,
    proof: given.bank
      ? {date: date + 2 * day, amounts: [randomInt(1, 50) / 100, randomInt(50, 100) / 100], code: ''}
      : {date, amounts: [randomInt(100, 1000) / 100], code: String(randomInt(100_000, 1_000_000))},
    ...given,
  };
  state.payMethods.push(method);
  state.addedMethods.push({accountId: account.id, date});
  return method;
}

/** When it was the primary one, a verified method takes its place, or else the oldest. */
export function removeMethod(state: State, method: PayMethod) {
  // Compares by identity, so the caller must pass the stored object and not a copy.
  state.payMethods = state.payMethods.filter((other) => other !== method);
  const left = state.payMethods.filter(({accountId}) => accountId === method.accountId);
  const next = left.find(({status}) => status === 6) ?? left[0];
  // With nothing left there is no primary method, and the next one added becomes it.
  if (method.isPrimary && next) next.isPrimary = true;
}

/**
 * Date.UTC counts months from 0, so month 12 of 2030 gives 1 January 2031 and the card works to
 * the end of its month. Methods without a card do not expire.
 */
const isExpired = (state: State, {card}: PayMethod) => !!card && Date.UTC(card.year, card.month) <= now(state);

/** Asks the bank for a charge. Returns why it said no, or nothing when the money can be booked. */
export function declineReason(state: State, method: PayMethod) {
  // The order matters: a method refused here or as expired leaves a waiting decline in place for
  // the next attempt.
  if (method.status !== 6 && method.status !== 10) return 'This payment method cannot be used yet.';
  if (isExpired(state, method)) return 'This card has expired.';
  if (state.declines.includes(method.accountId)) {
    // A decline is used up when it is reported, so the same charge can succeed on the next try.
    // Call this once per charge, not as a harmless check.
    state.declines = state.declines.filter((id) => id !== method.accountId);
    return 'Your payment was declined. Please contact your bank or use another payment method.';
  }
  // A disabled method is restored by a charge that goes through.
  method.status = 6;
  return undefined;
}

/** The method's name and last digits, as receipts show them. */
export function describeMethod({card, bank, type}: PayMethod) {
  if (card) return {name: {1: 'Amex', 2: 'Master Card', 3: 'Visa'}[card.brand], lastFour: card.lastFour};
  if (bank) return {name: bank.name, lastFour: bank.lastFour};
  // Without a card or bank, type 22 reads as PayPal and every other type as Payoneer.
  return {name: type === 22 ? 'PayPal' : 'Payoneer', lastFour: ''};
}

/** What the owner reads on the bank's statement, for the newest card and the bank account. */
export function statementCodes(state: State, account: Account) {
  const methods = methodsOf(state, account);
  // The list is oldest first, so the last match is the newest.
  const card = methods.findLast((method) => method.card);
  const bank = methods.findLast((method) => method.bank);
  // A part is left out when the account has no such method. The charge is in dollars and converted
  // by the card's currency: 2.00 becomes 166.00 in INR.
  return {
    ...(card && {
      charge: card.proof.amounts[0].toFixed(2),
      chargeInCardCurrency: (card.proof.amounts[0] * currencyOf(card.card?.currency).perDollar).toFixed(2),
      cardCode: card.proof.code,
    }),
    ...(bank && {deposits: bank.proof.amounts.map((amount) => amount.toFixed(2))}),
  };
}

export function methodRecord(state: State, method: PayMethod) {
  const {card, bank, payPalAccount} = method;
  // Repeated inside the card and bank details, so all of them agree on standing.
  const standing = {IsPrimaryMethod: method.isPrimary, Status: method.status, VerifyAttempts: method.attempts};
  // Details of the kinds that a method is not stay undefined. An expired card is not healthy even
  // with status 6, and only the last four digits of a number are shown.
  return {
    PayMethodID: method.id,
    PayMethodType: method.type,
    ...standing,
    IsHealthy: method.status === 6 && !isExpired(state, method),
    DateCreated: method.added,
    DateDeposits: method.proof.date,
    HasPendingWithdrawl: 'FALSE',
    DisableReason: null,
    Fraud: !!method.isFraud,
    CreditCardDetails: card && {
      CardType: card.brand,
      CardNo: `************${card.lastFour}`,
      CardExpireMonth: card.month,
      CardExpireYear: card.year,
      IsFailedCC: card.isFailed,
      Name: card.name,
      Street: card.street,
      CityName: card.city,
      ProvinceName: states.find(({Id}) => Id === card.stateId)?.Name ?? '',
      ProvinceID: card.stateId,
      CountryName: countries.find(({Id}) => Id === card.countryId)?.Name ?? '',
      CountryID: card.countryId,
      PostalCode: card.postalCode,
      UserAddedPhone: card.phone,
      IsCorporateCard: !!card.company,
      CompanyCardName: card.company,
      UserCurrency: currencyOf(card.currency).Value,
      UserCurrencyCode: card.currency,
      ...standing,
    },
    BankAccountDetails: bank && {
      BankName: bank.name,
      AccountNumber: `******${bank.lastFour}`,
      FullName: bank.holder,
      RoutingNumber: bank.routingNumber,
      DateVerified: method.verified ?? null,
      IsPaymentRestricted: bank.isVirtual,
      IsVirtual: bank.isVirtual,
      ...standing,
    },
    PayPalDetails: payPalAccount && {Account: payPalAccount, IsPrimaryMethod: method.isPrimary},
  };
}
