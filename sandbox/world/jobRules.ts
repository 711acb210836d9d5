/*
 * Looks up and changes what links an employer's job to its freelancers: quotes, standings,
 * conversations and work rooms, all held in the shared State and edited in place. The find
 * functions for jobs and quotes end in `refuse` when nothing matches, while a missing standing or
 * conversation is normal and is created on the first change or message. Job id and freelancer id
 * together act as the key for standings, conversations and rooms.
 */
import {refuse} from '../frame/refuse';
import type {Account} from '../state/accounts';
import {day, now} from '../state/clock';
import type {State} from '../state/state';
import {budgets} from './budgets';
import {openRoom} from './business';
import type {Conversation, Job, Message, Quote, SharedFile, Standing} from './records';

export const findJob = (state: State, jobId: number): Job =>
  state.jobs.find(({id}) => id === jobId) ?? refuse('This job does not exist.');

export function ownJob(state: State, account: Account, jobId: number) {
  const job = findJob(state, jobId);
  return job.employerId === account.id ? job : refuse('This job belongs to somebody else.');
}

/** Archiving uses a separate id. */
export const followedId = ({id}: Job) => id + 1_000_000;

/** Quotes are accepted until the end of the last day, in UTC. */
export const isOpen = (state: State, job: Job) =>
  job.review === 'approved' && !job.isClosed && !job.isArchived && now(state) < job.expires + day;

export const quotesOf = (state: State, jobId: number) => state.quotes.filter((quote) => quote.jobId === jobId);

/**
 * A new quote that the employer has archived no longer counts.
 */
export const hasNewQuote = (quotes: Quote[]) =>
  quotes.some(({isNew, isArchivedByEmployer}) => isNew && !isArchivedByEmployer);

const noStanding = (jobId: number, ruvoId: number): Standing => ({jobId, ruvoId});

/**
 * The fallback is not stored in the state, so edits to it would be lost; write through
 * changeStanding.
 */
export const standingOf = (state: State, jobId: number, ruvoId: number): Standing =>
  state.standings.find((one) => one.jobId === jobId && one.ruvoId === ruvoId) ?? noStanding(jobId, ruvoId);

/**
 * Keeps at most one standing per pair: an existing one is updated in place, and fields not in
 * `changes` stay.
 */
export function changeStanding(state: State, jobId: number, ruvoId: number, changes: Partial<Standing>) {
  const known = state.standings.find((one) => one.jobId === jobId && one.ruvoId === ruvoId);
  if (known) Object.assign(known, changes);
  else state.standings.push({...noStanding(jobId, ruvoId), ...changes});
}

export const isInvited = ({invited, hasDeclined}: Standing) => !!invited && !hasDeclined;

/**
 * A work room is the proof of a hire, so a quote that is not yet accepted does not count.
 */
export const hasHired = (state: State, employerId: number, ruvoId: number) =>
  state.rooms.some((room) => room.ruvoId === ruvoId && findJob(state, room.jobId).employerId === employerId);

export const budgetText = ({budget}: Job) =>
  budget.type === 1 ? (budgets.find(({ID}) => ID === budget.rangeId)?.Name ?? 'Not sure') : 'Not sure';

/**
 * Raises the counter first, then returns it: 100 gives 101.
 */
export const newId = (state: State) => (state.nextId += 1);

/** A timestamp later than all of `dates`: the apps use it as a message's key. */
export const nextTimestamp = (state: State, dates: number[]) => Math.max(now(state), ...dates.map((date) => date + 1));

export const findConversation = (state: State, jobId: number, ruvoId: number) =>
  state.conversations.find((one) => one.jobId === jobId && one.ruvoId === ruvoId);

/** The first message creates the conversation; each new one takes it out of the archive. */
export function addMessage(
  state: State,
  jobId: number,
  ruvoId: number,
  from: Message['from'],
  html: string,
  files: SharedFile[] = [],
) {
  let conversation: Conversation | undefined = findConversation(state, jobId, ruvoId);
  if (!conversation) {
    conversation = {jobId, ruvoId, messages: [], read: {}, archivedBy: [], isEnded: false};
    state.conversations.push(conversation);
  }
  // Only the last message matters, as dates always rise. If it has 5000 and the clock also says
  // 5000, the new one gets 5001.
  const date = nextTimestamp(
    state,
    conversation.messages.slice(-1).map((message) => message.date),
  );
  conversation.messages.push({date, from, html, files});
  conversation.archivedBy = [];
  const writer = from === 'freelancer' ? ruvoId : findJob(state, jobId).employerId;
  // Writers have read their own message; an admin's message marks nothing as read.
  if (from !== 'admin') conversation.read[writer] = date;
  return conversation;
}

/**
 * Pages count from 1: page 2 holds rows 20 to 39, and a page past the end is empty.
 */
export const pageOf = <T>(rows: T[], page: number, size = 20) => rows.slice((page - 1) * size, page * size);

export const findQuote = (state: State, quoteId: number) =>
  state.quotes.find((quote) => quote.id === quoteId) ?? refuse('This quote does not exist.');

/** Accepting a hire, by the freelancer or automatically, opens the work room. */
export function acceptHire(state: State, quote: Quote) {
  const date = now(state);
  Object.assign(quote, {status: 3, accepted: date, touched: date});
  // Accepting again must not open a second room for the same pair.
  if (!state.rooms.some(({jobId, ruvoId}) => jobId === quote.jobId && ruvoId === quote.ruvoId))
    state.rooms.push(openRoom(quote, date));
}
