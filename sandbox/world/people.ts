/*
 * Derives what is shown about freelancers, employers and places from the stored accounts,
 * profiles, jobs and invoices. Account data is laid over profile data for freelancers, while
 * employers are described from their account alone. invoiceAmounts is the shared base for what an
 * invoice costs, and the two figures functions add up paid invoices less refunds. The helpers at
 * the end build and count places and prepare text for searching.
 */
import {countryOf, defaultPicture, stateOf, timeZoneOf, type Account} from '../state/accounts';
import {day, now} from '../state/clock';
import {timeZones} from '../state/places';
import type {State} from '../state/state';
import {slugOf} from './categories';
import {emptyProfile} from './freelancers';
import {sentInvoices} from './invoiceRules';
import {hasVerifiedMethod} from './payMethods';
import type {Freelancer, Invoice} from './records';

/**
 * Rounds once, after adding, so that floating-point residue does not show in amounts of money.
 */
const sum = (values: number[]) => Math.round(values.reduce((all, value) => all + value, 0) * 100) / 100;

/** A freelancer's public data; the account's fields override the profile's. */
export function freelancerOf(state: State, ruvoId: number): Freelancer {
  // The edition must match, so an employer's id does not lend its account data to a freelancer.
  const account = state.accounts.find(({id, edition}) => id === ruvoId && edition === 'freelancer');
  // The empty profile is only returned, not stored; ownProfile is what stores one.
  const profile = state.freelancers.find((one) => one.ruvoId === ruvoId) ?? emptyProfile(ruvoId);
  // A stored profile without an account is used as it stands.
  if (!account) return profile;
  // An empty screen name or picture also falls back, since || treats an empty string as missing.
  return {
    ...profile,
    name: account.screenName || account.userName,
    picture: account.picture || defaultPicture(account),
    city: account.city,
    region: stateOf(account)?.Name ?? '',
    country: countryOf(account).Name,
    timeZoneId: account.timeZoneId,
    isVerified: account.identity === 3,
    membership: account.membership,
    allowsWhatsApp: account.allowsWhatsApp,
    joined: account.joined,
  };
}

/** The stored profile, to be changed. A new account gets it with its first change. */
export function ownProfile(state: State, {id}: Account) {
  // Stores the profile before looking it up, so the returned object is the one in the state and
  // edits to it last.
  if (!state.freelancers.some(({ruvoId}) => ruvoId === id)) state.freelancers.push(emptyProfile(id));
  return state.freelancers.find(({ruvoId}) => ruvoId === id)!;
}

/**
 * freelancerOf answers for unknown ids too, with an empty profile, so existence has to be asked
 * here.
 */
export const freelancerExists = (state: State, ruvoId: number) =>
  state.freelancers.some((one) => one.ruvoId === ruvoId) ||
  state.accounts.some(({id, edition}) => id === ruvoId && edition === 'freelancer');

export function employerOf(state: State, employerId: number) {
  // The account must exist: an unknown id throws when its name is read.
  const account = state.accounts.find(({id}) => id === employerId)!;
  // hasVerifiedMethod may move a bank account from status 13 to 5, so this read can touch the
  // state.
  return {
    id: employerId,
    name: account.screenName || account.userName,
    picture: account.picture || defaultPicture(account),
    city: account.city,
    region: stateOf(account)?.Name ?? '',
    country: countryOf(account).Name,
    timeZone: timeZoneOf(account).DisplayName,
    isVerified: account.identity === 3,
    hasPaymentMethod: hasVerifiedMethod(state, account),
  };
}

/** Half a cent falls the same way as in the app's preview of an invoice. */
const asPreviewed = (amount: number) => Number(amount.toFixed(2));

/** What the employer owes for an invoice, including the job fee but not the handling fee. */
export function invoiceAmounts({lines, discount, feePercent, handlingPercent, previouslyPaid = 0}: Invoice) {
  // With lines of 100, a discount of 10, a 5% job fee and 2% handling: work is 100, net 90, jobFee
  // 4.50, total 94.50 and handling 1.89.
  const work = asPreviewed(lines.reduce((all, {Amount}) => all + Amount, 0));
  const net = asPreviewed(work - discount);
  // The fee is taken on the discounted work. Keep the factor 0.01: dividing by 100 can differ in
  // the last binary digit and tip half a cent the other way.
  const jobFee = asPreviewed(net * feePercent * 0.01);
  // Earlier payments come off after the fee, so an invoice carried forward keeps its lines and fee
  // and owes only the rest.
  const total = sum([work, jobFee, -discount, -previouslyPaid]);
  return {work, net, jobFee, total, handling: sum([(total * handlingPercent) / 100])};
}

/**
 * Returns two counts rather than a percentage, so that callers can weigh them against older
 * ratings.
 */
const feedbackPercent = (invoices: Invoice[], from: 'employer' | 'freelancer') => {
  // Feedback that is missing or not yet published adds nothing, neither good nor bad.
  const given = invoices.flatMap(({feedback}) => (feedback[from]?.status === 'published' ? [feedback[from]] : []));
  return {count: given.length, good: given.filter(({isGood}) => isGood).length};
};

/** Earnings and feedback: the seeded history plus every invoice paid since. */
export function freelancerFigures(state: State, {ruvoId, earlier}: Freelancer) {
  const paid = state.invoices.filter((invoice) => invoice.ruvoId === ruvoId && invoice.paid);
  // Refunds are subtracted from what was paid, and an invoice without one counts in full.
  const earned = (invoices: Invoice[]) =>
    sum(invoices.map((invoice) => invoice.paid!.amount - (invoice.refunded ?? 0)));
  const employers = [...new Set(paid.map(({employerId}) => employerId))];
  const {count, good} = feedbackPercent(paid, 'employer');
  // The older percentage weighs as much as its invoices. An older value of 0 means no rating and
  // gets no weight, so it does not pull the result down.
  const weight = earlier.feedback ? earlier.invoices : 0;
  // An older rating of 90 over 10 invoices plus 2 good new ones gives (900 + 200) / 12, rounded to
  // 92. The highest figure is the total from one employer, not the largest single invoice.
  return {
    lastYear: sum([earlier.lastYear, earned(paid.filter((one) => one.paid!.date > now(state) - 365 * day))]),
    allTime: sum([earlier.allTime, earned(paid)]),
    employers: earlier.employers + employers.length,
    invoices: earlier.invoices + paid.length,
    highest: Math.max(earlier.highest, ...employers.map((id) => earned(paid.filter((one) => one.employerId === id)))),
    feedback: weight + count ? Math.round((earlier.feedback * weight + 100 * good) / (weight + count)) : 0,
  };
}

export function employerFigures(state: State, employerId: number) {
  // Deleted and rejected invoices count neither as open nor as paid.
  const invoices = sentInvoices(state).filter(
    (one) => one.employerId === employerId && !one.isDeleted && !one.isRejected,
  );
  const paid = invoices.filter((one) => one.paid);
  // Takes feedback from all these invoices, paid or not, whereas freelancerFigures looks at paid
  // ones only.
  const {count, good} = feedbackPercent(invoices, 'freelancer');
  // Days from sending to payment, with fractions; rounding waits until the average.
  const lags = paid.map((one) => (one.paid!.date - one.sent) / day);
  // Averages and percentages are 0 when there is nothing to divide by.
  return {
    spent: sum(paid.map((one) => one.paid!.amount - (one.refunded ?? 0))),
    jobsPosted: state.jobs.filter((job) => job.employerId === employerId && job.review === 'approved').length,
    jobsPaid: new Set(paid.map(({jobId}) => jobId)).size,
    invoices: invoices.length,
    paidInvoices: paid.length,
    openInvoices: invoices.length - paid.length,
    averageDaysToPay: lags.length ? Math.round(sum(lags) / lags.length) : 0,
    feedback: count ? Math.round((100 * good) / count) : 0,
  };
}

export interface Place {
  Id: number;
  Key: string;
  /** Its segment in a search path. */
  Value: string;
}

/** The id is derived from the name, so that a city has the same one everywhere. */
export function placeNamed(Key: string): Place {
  // The remainder keeps the id between 100000 and 999998. For "A" it is 7 * 31 + 65 = 282, which
  // gives 100282. Changing any of these numbers changes every id, and two names can share one.
  let Id = 7;
  for (const letter of Key) Id = (Id * 31 + letter.codePointAt(0)!) % 899_999;
  return {Id: Id + 100_000, Key, Value: slugOf(Key)};
}

/** Does not repeat the name of a city that is its own region. */
export const placeOf = ({city, region, country}: {city: string; region: string; country: string}) =>
  placeNamed([...new Set([city, region, country])].filter(Boolean).join(', '));

/** Counts by key, most frequent first. */
export function countBy<T>(items: T[], keyOf: (item: T) => string) {
  // Keeps the first item seen for each key as its representative.
  const counts = new Map<string, {item: T; count: number}>();
  for (const item of items) {
    const known = counts.get(keyOf(item));
    if (known) known.count += 1;
    else counts.set(keyOf(item), {item, count: 1});
  }
  // The sort is stable, so keys with equal counts stay in order of first appearance.
  return [...counts.values()].sort((a, b) => b.count - a.count);
}

/**
 * Places with an empty name are dropped before counting, so they do not take up one of the places
 * in the list.
 */
export const topPlaces = (places: Place[], count = 10) =>
  countBy(
    places.filter(({Key}) => Key),
    ({Key}) => Key,
  )
    .slice(0, count)
    .map(({item, count: Count}) => ({...item, Count}));

/**
 * An unknown id gives an empty string.
 */
export const timeZoneName = (id: number) => timeZones.find((zone) => zone.TimezoneID === id)?.DisplayName ?? '';

/**
 * NFD splits an accented letter into a base letter and a mark, and the marks are then removed:
 * "Éloïse" becomes "eloise". Text and search must both pass through here to match.
 */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** Whether the text contains every word of the search, ignoring accents and case. */
export const matchesSearch = (text: string, search: string) =>
  plain(search)
    .split(/\s+/)
    .every((word) => plain(text).includes(word));

/**
 * Closing p and li tags become spaces so that words do not run together: "<p>One</p><p>Two</p>"
 * gives "One Two". Tags go before entities are decoded, so an escaped "&lt;b&gt;" survives as
 * text. "&amp;" is decoded last, or "&amp;lt;" would turn into "<".
 */
export const withoutMarkup = (html: string) =>
  html
    .replace(/<\/(p|li)>/g, ' ')
    .replace(/<[^>]+>/g, '')
    .replaceAll('&nbsp;', ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&quot;', '"')
    .replaceAll('&amp;', '&')
    .trim();
