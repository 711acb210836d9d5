import {refuse} from '../frame/refuse';
import {type Account, countryOf, defaultPicture, pictureAddress, stateOf} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';

/** The values of `account.identity`. */
export const Status = {None: 0, Submitted: 1, Revised: 2, Verified: 3, Rejected: 4, Draft: 5, Resubmit: 6} as const;

export const verificationFee = 4.95;

/** Personal details, selfie photo, government ID and address proof. */
export const steps = ['PD', 'SP', 'GID', 'AP'] as const;
export type Step = (typeof steps)[number];

/** The document slots, in the order in which the apps number them. */
export const slots = ['SelfiePhoto', 'GIDFront', 'GIDBack', 'AP'] as const;
type Slot = (typeof slots)[number];

interface Paper {
  groupId: number;
  url: string;
  name: string;
}

/** The user's personal details, stored as the apps send them. */
export interface Details {
  AccountType: number;
  FirstName: string;
  LastName: string;
  StreetAddress: string;
  City: string;
  CountryID: number;
  Country: string;
  StateID: number;
  State: string;
  Zip: string;
  GIDDocumentType?: string | null;
  APDocumentType?: string | null;
  APDocumentTypeDetail?: string | null;
}

/** An identity verification. Its status is stored in the account's `identity`. */
export interface Verification {
  id: number;
  accountId: number;
  details?: Details;
  papers: Partial<Record<Slot, Paper>>;
  /** The reviewer's message for each step that was refused. */
  messages: Partial<Record<Step, string>>;
  methodId?: number;
  isPaid: boolean;
  /** The marketplace asked for it, so it is free. */
  isRequested: boolean;
}

export const isRefused = ({identity}: Account) => identity === Status.Rejected || identity === Status.Resubmit;
export const isUnderReview = ({identity}: Account) => identity === Status.Submitted || identity === Status.Revised;

export const detailsOfAccount = (account: Account): Details => ({
  AccountType: 0,
  FirstName: account.firstName,
  LastName: account.lastName,
  StreetAddress: account.street,
  City: account.city,
  CountryID: account.countryId,
  Country: countryOf(account).Name,
  StateID: account.stateId,
  State: stateOf(account)?.Name ?? '',
  Zip: account.postalCode,
});

/** Opens the record on first use. Accounts that are seeded as submitted or verified get sample papers. */
export function verificationOf(state: State, account: Account) {
  const existing = state.verifications.find(({accountId}) => accountId === account.id);
  if (existing) return existing;
  const hasSubmitted = account.identity !== Status.None;
  const verification: Verification = {
    id: 400_000 + account.id,
    accountId: account.id,
    papers: {},
    messages: {},
    isPaid: hasSubmitted && account.edition === 'freelancer',
    isRequested: false,
  };
  state.verifications.push(verification);
  if (hasSubmitted) addSamplePapers(state, account, verification);
  return verification;
}

/** Completes the steps that the user has not done. */
function addSamplePapers(state: State, account: Account, verification: Verification) {
  const samples = {
    SelfiePhoto: account.picture || defaultPicture(account),
    GIDFront: pictureAddress('papers/id-front.png'),
    GIDBack: pictureAddress('papers/id-back.png'),
    AP: pictureAddress('files/utility-bill.pdf'),
  };
  verification.details ??= detailsOfAccount(account);
  verification.details.GIDDocumentType ??= 'Government ID';
  verification.details.APDocumentType ??= 'Utility Bill';
  for (const [index, slot] of slots.entries()) {
    if (verification.papers[slot]) continue;
    // Derived from the account, so that reading a record does not shift the ids of other new records.
    const groupId = 4_000_000 + account.id * 10 + index;
    state.groups.push({id: groupId, ownerId: account.id});
    verification.papers[slot] = {groupId, url: samples[slot], name: samples[slot].split('/').at(-1)!};
  }
}

/** Puts the newest file of one of the account's groups into the slot. A sample stays until its group gets a file. */
export function attach(state: State, verification: Verification, slot: Slot, groupId: number) {
  const isOwn = state.groups.some(({id, ownerId}) => id === groupId && ownerId === verification.accountId);
  const file = isOwn && state.files.findLast((one) => one.groupId === groupId);
  if (file) verification.papers[slot] = {groupId, url: file.FileURL, name: file.FileName};
  else if (verification.papers[slot]?.groupId !== groupId) refuse(`${slot}FileGroupID: this group holds no file`);
}

/** A step counts as accepted once it is done, unless the reviewer has refused it. */
export function acceptedSteps({details, papers, messages}: Verification) {
  return {
    IsPersonalDetailAccepted: !!details && !messages.PD,
    IsSelfieAccepted: !!papers.SelfiePhoto && !messages.SP,
    IsGIDAccepted: !!papers.GIDFront && !!papers.GIDBack && !messages.GID,
    IsAPAccepted: !!papers.AP && !messages.AP,
  };
}

export function revokeVerification(state: State, account: Account) {
  account.identity = Status.None;
  state.verifications = state.verifications.filter(({accountId}) => accountId !== account.id);
}

function approve(market: Marketplace, account: Account, details: Details) {
  account.identity = Status.Verified;
  Object.assign(account, {
    firstName: details.FirstName,
    lastName: details.LastName,
    street: details.StreetAddress,
    city: details.City,
    countryId: details.CountryID,
    stateId: details.StateID,
    postalCode: details.Zip,
  } satisfies Partial<Account>);
  account.alerts = account.alerts.filter(({Key}) => ![5, 6, 7, 11].includes(Key));
  if (account.edition !== 'employer') return;
  market.state.unqualified = market.state.unqualified.filter((id) => id !== account.id);
  sendPush(market, account.id, 'IDVerified', 'You are verified', 'Your identity has been verified.', {});
}

const statuses = {draft: Status.Draft, review: Status.Submitted, reject: Status.Rejected, resubmit: Status.Resubmit};
export const decisions = ['approve', 'reject', 'resubmit', 'free', 'draft', 'review'] as const;

/** What the marketplace's staff do with a verification; "draft" and "review" are shortcuts for tests. */
export function decide(
  market: Marketplace,
  account: Account,
  decision: (typeof decisions)[number],
  messages: Verification['messages'] = {},
) {
  const verification = verificationOf(market.state, account);
  if (decision === 'free') return void (verification.isRequested = true);
  addSamplePapers(market.state, account, verification);
  verification.messages = messages;
  if (decision !== 'draft') verification.isPaid ||= account.edition === 'freelancer' && !verification.isRequested;
  if (decision === 'approve') approve(market, account, verification.details!);
  else account.identity = statuses[decision];
}
