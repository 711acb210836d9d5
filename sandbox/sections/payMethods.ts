/*
 * Manages the ways a user can pay or be paid: cards, bank accounts and PayPal, from adding through
 * verifying to removing. Each kind has its own routes that check the input and hand a record to
 * `addMethod`; the shared routes at the end work on any kind. A method's status decides what may
 * be done with it: verification takes 5 and 9, success sets 6, and only 6 can become primary. A
 * replacement is added first and the old method is dropped after it, so the primary role passes on
 * directly.
 */
import {randomBytes} from 'node:crypto';
import {z} from 'zod';
import {base64, filled, flag, flagText, id, listOf, phoneNumber, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import {countries, states} from '../state/places';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {findJob} from '../world/jobRules';
import {roomsOf, roundToCents} from '../world/money';
import type {PayMethod} from '../world/moneyRecords';
import {
  addMethod,
  currencies,
  currencyOf,
  hasVerifiedMethod,
  mayAddCard,
  mayAddMethodToday,
  methodRecord,
  methodsOf,
  ownMethod,
  removeMethod,
  statementCodes,
} from '../world/payMethods';
import {freelancerOf} from '../world/people';

/** The one card number that the marketplace knows as failed. */
const failedCard = '4000000000000002';
/** The apps send this in place of the number when they edit a card. */
const unchangedCard = '1111111111111111';

/**
 * What adding and editing a card have in common. Brand, security code and currency are accepted
 * only when a card is added, so an edit cannot change them.
 */
const cardFields = {
  CardExpireMonth: z.int().min(1).max(12),
  CardExpireYear: z.int().min(2000).max(2099),
  Name: filled,
  Street: filled,
  CityName: filled,
  ProvinceID: id,
  CountryID: id,
  PostalCode: filled,
  IsPrimaryMethod: flag,
  IsCorporateCard: flag,
  CompanyCardName: text,
  UserAddedPhone: phoneNumber,
};

/**
 * Refuses a state that belongs to another country, even if both ids exist. The company name is
 * kept only for a corporate card, whatever the request says otherwise.
 */
function readCard(body: z.output<z.ZodObject<typeof cardFields>>) {
  if (!states.some(({Id, countryId}) => Id === body.ProvinceID && countryId === body.CountryID))
    refuse('ProvinceID: there is no such state in this country');
  return {
    month: body.CardExpireMonth,
    year: body.CardExpireYear,
    name: body.Name,
    street: body.Street,
    city: body.CityName,
    stateId: body.ProvinceID,
    countryId: body.CountryID,
    postalCode: body.PostalCode,
    phone: body.UserAddedPhone,
    company: body.IsCorporateCard ? body.CompanyCardName : '',
  };
}

/**
 * Strips an entry down to what the apps get; the countries it is matched by stay on the server.
 */
const currencyRow = ({Key, Value}: (typeof currencies)[number]) => ({Key, Value});

/**
 * The answer is a number, not a boolean: 0 means another card may be added, 1 that it may not.
 * IsAddingCCPermitted below follows the same rule.
 */
const cardRoutes = [
  route('GET paymethods/IsAddCreditCardPermitted', {who: 'user'}, ({state, account}) =>
    Number(!mayAddCard(state, account)),
  ),

  route('GET paymethods/getcreditcardcurrency', {who: 'user'}, () => currencies.map(currencyRow)),

  route('GET paymethods/getcreditcardcurrencybycountry/{name}', {who: 'user', path: {name: text}}, ({path}) => {
    // The country must match by its exact name. One that no currency lists gets the first
    // currency, so the order of `currencies` matters.
    const {code} = countries.find(({Name}) => Name === path.name) ?? refuse('There is no such country.');
    return currencyRow(currencies.find((currency) => currency.countries.includes(code)) ?? currencies[0]);
  }),

  route(
    'GET paymethods/getcreditcardstatus/{number...}',
    {who: 'user', path: {number: base64}, secretPath: true},
    ({path}) => ({Value: path.number === failedCard}),
  ),

  route(
    'POST paymethods/addcreditcard',
    {
      who: 'user',
      query: {isKYCrequest: z.literal('true').optional()},
      body: {
        ...cardFields,
        CardNo: z.string().regex(/^\d{13,16}$/, 'must be 13 to 16 digits'),
        CardType: z.literal([1, 2, 3]),
        CardCVVCode: z.string().regex(/^\d{3,4}$/, 'must be 3 or 4 digits'),
        UserCurrencyCode: z.enum(currencies.map(({Key}) => Key)),
      },
    },
    ({market, state, account, body}) => {
      // From here on only these four digits are kept; the full number and the security code do not
      // go into the stored card.
      const lastFour = body.CardNo.slice(-4);
      if (!mayAddCard(state, account)) refuse('Please remove a credit card before you add another one.');
      if (body.CardNo === failedCard) refuse('This credit card cannot be used.');
      // With no full number to compare, brand and last four digits decide. Two different cards of
      // one brand that both end in 4242 therefore count as the same card.
      if (methodsOf(state, account).some(({card}) => card?.brand === body.CardType && card.lastFour === lastFour))
        refuse('You have already added this credit card.');
      const card = {
        ...readCard(body),
        brand: body.CardType,
        lastFour,
        currency: body.UserCurrencyCode,
        isFailed: false,
      };
      // Status 5 leaves the card waiting for verifypaymethod.
      const method = addMethod(state, account, {type: 1, status: 5, card});
      // Called after the card is stored, since it is given just the account and not the new card.
      // The message is how a user of the sandbox learns the charge and the code.
      const {charge, cardCode} = statementCodes(state, account);
      market.say(`Charge of $${charge} with the code ${cardCode} on the new card of ${account.userName}`);
      return {PayMethodID: method.id};
    },
  ),

  route(
    'PUT paymethods/updatecreditcard',
    {who: 'user', body: {...cardFields, CardNo: z.literal(unchangedCard), PayMethodID: id}},
    ({state, account, body}) => {
      const {card} = ownMethod(state, account, body.PayMethodID);
      // Overwrites only the fields that `readCard` returns, so brand, last four digits, currency
      // and the failed mark survive an edit. A method without a card is refused before the new
      // address is checked.
      Object.assign(card ?? refuse('This is not a credit card.'), readCard(body));
    },
  ),
];

/**
 * Offered to accounts whose countryId is 1; other accounts are matched against the virtual banks
 * below. A number from the wrong list is refused as not belonging to the bank.
 */
const banks = [
  {RoutingNumber: '011400071', BankName: 'First Commonwealth Savings and Trust Company of New England'},
  {RoutingNumber: '011401533', BankName: 'Beacon Hill Bank'},
  {RoutingNumber: '021300077', BankName: 'Hudson Merchants Bank'},
  {RoutingNumber: '102000021', BankName: 'Front Range Credit Union'},
  {RoutingNumber: '102000076', BankName: 'Mile High National Bank'},
  {RoutingNumber: '102001017', BankName: 'Aspen Savings'},
  {RoutingNumber: '102003154', BankName: 'Platte River Bank'},
  {RoutingNumber: '111900011', BankName: 'Lone Star Community Bank'},
  {RoutingNumber: '111900659', BankName: 'Hill Country Bank'},
  {RoutingNumber: '321170538', BankName: 'Golden Coast Federal'},
];
const virtualBanks = [
  {RoutingNumber: '026070011', BankName: 'Harbor Virtual Bank'},
  {RoutingNumber: '026073008', BankName: 'Meridian Global Accounts'},
  {RoutingNumber: '084009519', BankName: 'Crossborder Trust'},
];

/**
 * PayMethodID has two roles: it must be 0 when an account is added, and name the account to be
 * replaced otherwise.
 */
const bankFields = z.strictObject({
  AccountNumber: z.string().min(8).max(32),
  AccountType: z.literal([1, 2, 3, 4]),
  AttachmentGroupId: id,
  BankName: filled,
  FullName: filled,
  PayMethodID: id,
  Phone: phoneNumber,
  RoutingNumber: text,
});

/**
 * Shared by adding and replacing. It does not look for an existing bank account; each route deals
 * with that itself.
 */
function addBankAccount(state: State, account: Account, body: z.output<typeof bankFields>, isPrimary?: boolean) {
  const isVirtual = account.countryId !== 1;
  const listed = (isVirtual ? virtualBanks : banks).find(({RoutingNumber}) => RoutingNumber === body.RoutingNumber);
  // Also catches an unknown routing number, where `listed` is undefined. 102000021 passes only
  // with "Front Range Credit Union", and only for an account with countryId 1.
  if (listed?.BankName !== body.BankName) refuse('This routing number does not belong to this bank.');
  if (!state.groups.some((group) => group.id === body.AttachmentGroupId && group.ownerId === account.id))
    refuse('Please upload a bank statement.');
  const bank = {
    name: body.BankName,
    lastFour: body.AccountNumber.slice(-4),
    holder: body.FullName,
    routingNumber: body.RoutingNumber,
    isVirtual,
  };
  // `isPrimary` is passed only when true, which otherwise leaves the choice to `addMethod`. Status
  // 13 is not one that verifypaymethod accepts.
  addMethod(state, account, {type: 10, status: 13, bank, ...(isPrimary && {isPrimary})});
}

/** Removes a replaced method without electing a new primary one: its successor has taken that role. */
const dropReplaced = (state: State, replaced: PayMethod) =>
  removeMethod(state, Object.assign(replaced, {isPrimary: false}));

/**
 * Builds two routes that differ only in name and list. The digits are matched as a prefix: 102000
 * finds Front Range Credit Union and Mile High National Bank, and digits that fit no bank give an
 * empty list.
 */
const bankRoutes = [
  ...Object.entries({getbankroutingnumberdetails: banks, getvirtualroutingnumberdetails: virtualBanks}).map(
    ([name, listed]) =>
      route(`GET paymethods/${name}/{digits}`, {who: 'user', path: {digits: z.string().regex(/^\d+$/)}}, ({path}) =>
        listed.filter(({RoutingNumber}) => RoutingNumber.startsWith(path.digits)),
      ),
  ),

  route('POST paymethods/addbankaccount', {who: 'user', body: bankFields}, ({state, account, body}) => {
    if (body.PayMethodID) refuse('PayMethodID: must be 0');
    // A second account has to go through replacebankaccount.
    if (methodsOf(state, account).some(({bank}) => bank)) refuse('You can only have one bank account.');
    addBankAccount(state, account, body);
  }),

  route('POST paymethods/replacebankaccount', {who: 'user', body: bankFields}, ({state, account, body}) => {
    const replaced = ownMethod(state, account, body.PayMethodID);
    if (!replaced.bank) refuse('This is not a bank account.');
    // The new account goes in before the old one is dropped. If its details are refused, the user
    // still has the old one, and a primary account hands its role on.
    addBankAccount(state, account, body, replaced.isPrimary);
    dropReplaced(state, replaced);
  }),
];

/**
 * Finds at most one agreement per account, because addpaypalinfo adds one only when there is none.
 */
const agreementOf = (state: State, account: Account) =>
  state.payPalAgreements.find(({accountId}) => accountId === account.id);

/**
 * PayPal is added in three calls that must come in this order: addpaypalinfo opens an agreement,
 * the next call gives it a token and the address of the approval page, and the last turns an
 * agreed one into a payment method.
 */
const payPalRoutes = [
  route(
    'POST paymethods/addpaypalinfo',
    {who: 'user', body: {Name: filled, Phone: phoneNumber, Country: filled}},
    ({state, account}) => {
      if (!agreementOf(state, account)) state.payPalAgreements.push({accountId: account.id});
    },
  ),

  route(
    'POST paymethods/initializebillingagreementwithpaypal',
    {who: 'user', body: {ReturnUrl: text, CancelUrl: text}},
    ({state, account, body, origin}) => {
      // Only two pages of this same site may be returned to, those with action 2 and 3, and both
      // addresses must be among them.
      const agreement = agreementOf(state, account) ?? refuse('Please enter the account holder first.');
      const allowed = [2, 3].map((action) => `${origin}/site/paymethods/add-replace-paypal-account?action=${action}`);
      if (![body.ReturnUrl, body.CancelUrl].every((url) => allowed.includes(url)))
        refuse('ReturnUrl: must be the page of the site that takes the agreement');
      const token = `EC-${randomBytes(12).toString('base64url')}`;
      // Starting again replaces the earlier token and clears the consent, so an approval given
      // under the old token no longer counts.
      Object.assign(agreement, {token, returnUrl: body.ReturnUrl, cancelUrl: body.CancelUrl, isAgreed: false});
      return `${origin}/site/paypal/approve?token=${token}`;
    },
  ),

  route(
    'POST paymethods/addreplacepaypalaccount/{token}/{isReplace}',
    {who: 'user', path: {token: text, isReplace: flagText}, secretPath: true},
    ({state, account, path}) => {
      const agreement = agreementOf(state, account);
      // This also refuses an account with no agreement, or one that has no token yet, because
      // undefined never equals the token in the path.
      if (agreement?.token !== path.token) refuse('This PayPal agreement was not found.');
      // The agreement is used up before its consent is looked at, so a token serves once. After a
      // cancelled attempt the user starts over with addpaypalinfo.
      state.payPalAgreements = state.payPalAgreements.filter((other) => other !== agreement);
      if (!agreement.isAgreed) refuse('The PayPal agreement was cancelled.');
      const replaced = methodsOf(state, account).find(({type}) => type === 22);
      if (replaced && !path.isReplace) refuse('You can only have one PayPal account.');
      // A replacement takes the secondary email if the account has one, and a first PayPal account
      // takes the main email.
      const payPalAccount = replaced ? account.secondaryEmail || account.email : account.email;
      addMethod(state, account, {type: 22, status: 6, payPalAccount, ...(replaced?.isPrimary && {isPrimary: true})});
      if (replaced) dropReplaced(state, replaced);
    },
  ),
];

/**
 * Amounts arrive as text or as a plain 0. Text that is not a number becomes NaN, which matches no
 * amount.
 */
const typedAmount = z.union([z.literal(0), text.transform(Number)]);

const attempt = z.strictObject({
  PayMethodId: id,
  PayMethodType: z.literal([1, 10]),
  Amount1: typedAmount,
  Amount2: typedAmount,
  AuthCode: z.string().length(6).nullable(),
  IsCCUserCurrency: flag,
});

function isProven({proof, card}: PayMethod, {Amount1, Amount2, AuthCode, IsCCUserCurrency}: z.output<typeof attempt>) {
  // Without a card both amounts count, in either order: 0.31 and 0.12 prove 0.12 and 0.31. Sorting
  // goes by text, which is enough because both sides are sorted the same way.
  if (!card) return [Amount1, Amount2].sort().join() === [...proof.amounts].sort().join();
  // A code settles the matter alone; the amounts sent with it are ignored, even if they are right.
  if (AuthCode) return AuthCode === proof.code;
  // The charge is held in dollars and converted if the user read it in the card's currency: 1.50
  // at a rate of 0.9 per dollar must be entered as 1.35.
  return Amount1 === roundToCents(proof.amounts[0] * (IsCCUserCurrency ? currencyOf(card.currency).perDollar : 1));
}

/** The apps know a request for automatic funding by its work room, which goes by the id of the hired quote. */
const autoFundsOf = (state: State, account: Account) =>
  roomsOf(state, account).flatMap((room) =>
    state.autoFunds
      .filter(({jobId, ruvoId}) => jobId === room.jobId && ruvoId === room.ruvoId)
      .map((request) => ({request, roomId: room.quoteId})),
  );

/**
 * Joins the routes for all kinds of methods. Automatic funding requests are listed as pending only
 * while the employer has no verified method; once there is one, the list is empty.
 */
export const payMethodRoutes = [
  route('GET payments/paymentmethods/getuserpaymethods', {who: 'user'}, ({state, account}) =>
    methodsOf(state, account).map((method) => methodRecord(state, method)),
  ),

  route('GET paymethods/checkuserpaymentmethodaddlimit', {who: 'user'}, ({state, account}) => ({
    IsExceededTodaysPayMethodAddLimit: !mayAddMethodToday(state, account),
    IsAddingCCPermitted: Number(!mayAddCard(state, account)),
    IsExceededBankAccountAddLimit: false,
  })),

  route('PUT paymethods/verifypaymethod', {who: 'user', body: attempt}, ({market, state, account, body}) => {
    const method = ownMethod(state, account, body.PayMethodId);
    // A method that is already verified, or that has failed twice, stops here, so its attempts
    // cannot grow further.
    if (method.status !== 5 && method.status !== 9) refuse('This payment method is not waiting to be verified.');
    if (!isProven(method, body)) {
      // The failure is recorded before `refuse` ends the request. The first wrong attempt sets
      // status 9, which allows one more; the second sets 7, which allows none.
      method.attempts += 1;
      method.status = method.attempts === 1 ? 9 : 7;
      refuse('The amount or authorization code does not match.');
    }
    Object.assign(method, {status: 6, verified: now(state)});
    // Freelancers get no push, as the message speaks of paying.
    if (account.edition === 'employer')
      sendPush(market, account.id, 'PaymentMethodVerified', 'Payment method verified', 'You can pay with it now.', {});
  }),

  route('PUT paymethods/markpaymethodasprimary/{id}', {who: 'user', path: {id}}, ({state, account, path}) => {
    if (ownMethod(state, account, path.id).status !== 6) refuse('Only a verified method can be the primary one.');
    // Goes over the whole list so that the former primary method loses the role in the same step.
    // The check above has shown that the id is in the list, so exactly one method ends up primary.
    for (const method of methodsOf(state, account)) method.isPrimary = method.id === path.id;
  }),

  route('DELETE paymethods/removepaymethod/{id}', {who: 'user', path: {id}}, ({state, account, path}) =>
    removeMethod(state, ownMethod(state, account, path.id)),
  ),

  route('GET payments/getpendingautopayitems', {who: 'employer'}, ({state, account}) =>
    (hasVerifiedMethod(state, account) ? [] : autoFundsOf(state, account)).map(({request, roomId}) => ({
      WorkroomID: roomId,
      FreelancerName: freelancerOf(state, request.ruvoId).name,
      JobTitle: findJob(state, request.jobId).title,
      DateCreated: new Date(request.date).toLocaleDateString('en-US', {dateStyle: 'medium'}),
      Amount: request.amount,
    })),
  ),

  route(
    'PUT workrooms/updateAutoFundStatus/{roomIds}/false',
    {who: 'employer', path: {roomIds: listOf(id)}},
    ({state, account, path}) => {
      // Starts from the employer's own work rooms, so ids of other rooms are passed over without
      // an error. The requests found are then removed from the shared list by identity.
      const ended = autoFundsOf(state, account).filter(({roomId}) => path.roomIds.includes(roomId));
      state.autoFunds = state.autoFunds.filter((one) => !ended.some(({request}) => request === one));
    },
  ),

  ...cardRoutes,
  ...bankRoutes,
  ...payPalRoutes,
];
