/*
 * Lets an employer invite freelancers to a job, hire them for a quote, cancel a hire and hire them
 * again. Each route that names a job or quote first resolves it through `ownJob`, which ties it to
 * the calling account, and then changes the quote or the freelancer's standing in the shared
 * state. Quote status carries the flow: a hire starts from 4 or 15 and sets 5, acceptance moves it
 * on, and a cancellation sets 15. Pushes go out after the state has changed.
 */
import {z} from 'zod';
import {choice, flag, flagText, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {now} from '../state/clock';
import type {Marketplace} from '../state/marketplace';
import {sendPush} from '../state/pushes';
import {
  acceptHire,
  changeStanding,
  findQuote,
  isInvited,
  isOpen,
  newId,
  ownJob,
  quotesOf,
  addMessage,
  standingOf,
} from '../world/jobRules';
import {escaped, toHtml} from '../world/jobs';
import {employerOf, freelancerExists} from '../world/people';
import {newQuote, noTerms} from '../world/quotes';
import type {Job} from '../world/records';

/**
 * Records the invitation, writes a message into the job's thread and tells the freelancer. The
 * caller must already have checked that the job belongs to the employer.
 */
export function invite(market: Marketplace, job: Job, ruvoId: number, message: string) {
  const {state} = market;
  if (!freelancerExists(state, ruvoId)) refuse('This freelancer does not exist.');
  // Resetting `hasDeclined` and `isLeadRemoved` makes a new invitation count even if the
  // freelancer turned down or removed an earlier one.
  changeStanding(state, job.id, ruvoId, {invited: now(state), hasDeclined: false, isLeadRemoved: false});
  const employer = employerOf(state, job.employerId);
  // The text is escaped before it is turned into HTML. In the other order the paragraph tags added
  // by `toHtml` would be escaped too.
  const written = toHtml(escaped(message));
  addMessage(state, job.id, ruvoId, 'employer', written || `<p>${employer.name} invites you to quote on this job.</p>`);
  // For a job that is not approved, the standing and the message are still stored, but no push is
  // sent.
  if (job.review === 'approved')
    sendPush(market, ruvoId, 'ProjectInvitation', 'You are invited to quote', job.title, {
      JobId: job.id,
      CompanyID: job.employerId,
    });
}

const Invitation = {FreelancerIds: z.array(id).min(1), JobID: id, Message: text, isJobApproved: flag};

export const hiringRoutes = [
  route(
    'POST employer/jobs/award',
    {who: 'employer', body: {ProposalId: id, IsAutoFund: flag, AgreementApproved: flag}},
    ({market, state, account, body}) => {
      const quote = findQuote(state, body.ProposalId);
      const job = ownJob(state, account, quote.jobId);
      // 5 means the hire is waiting for an answer and 3 that it was accepted, so neither can be
      // hired again. 15 is a cancelled hire, which can.
      if (quote.status !== 4 && quote.status !== 15) refuse('This freelancer cannot be hired for this quote.');
      const date = now(state);
      // `cancelled` is cleared so that a quote hired again does not keep the date of its earlier
      // cancellation.
      Object.assign(quote, {status: 5, selected: date, touched: date, isNew: false, cancelled: undefined});
      job.touched = date;
      // With the freelancer's own terms and the funds set aside, there is nothing left for them to accept.
      const AutoAccepted = body.AgreementApproved && body.IsAutoFund && quote.terms.kind !== 'placeholder_bid';
      // Runs after the quote was set to 5, so acceptance starts from a hired quote. If either flag
      // is false or the terms are a placeholder, the quote stays at 5 until the freelancer
      // accepts.
      if (AutoAccepted) acceptHire(state, quote);
      sendPush(market, quote.ruvoId, AutoAccepted ? 'Hired' : 'HiredWithOutAutoAccept', 'You are hired', job.title, {
        JobId: job.id,
        CompanyID: account.id,
      });
      return {Data: {AutoAccepted}};
    },
  ),

  route(
    'POST employer/jobs/quotes/{quoteId}/cancelaward/{reason}',
    {who: 'employer', path: {quoteId: id, reason: choice(1, 2, 3)}},
    ({market, state, account, path}) => {
      const quote = findQuote(state, path.quoteId);
      const job = ownJob(state, account, quote.jobId);
      // Once the freelancer has accepted, the quote is at 3 and this refuses.
      if (quote.status !== 5) refuse('This hire can no longer be cancelled.');
      const date = now(state);
      Object.assign(quote, {status: 15, cancelled: date, touched: date});
      sendPush(market, quote.ruvoId, 'HiringCancelled', 'The hire was cancelled', job.title, {
        JobId: job.id,
        CompanyID: account.id,
      });
    },
  ),

  route(
    'GET jobs/getjobstorehireandgetquote/',
    {who: 'employer', query: {isRehire: flagText, ruvoId: id, excludedJobId: id.optional()}},
    ({state, account, query}) => {
      // Picks the employer's open or waiting jobs that still suit this freelancer. For an
      // invitation, any quote from them or a standing invitation rules the job out. For a rehire,
      // a quote at 4 does not: a job where they have merely quoted is offered for rehire but not
      // for an invitation.
      const jobs = state.jobs.filter(
        (job) =>
          job.employerId === account.id &&
          job.id !== query.excludedJobId &&
          (isOpen(state, job) || job.review === 'waiting') &&
          !quotesOf(state, job.id).some(
            ({ruvoId, status}) => ruvoId === query.ruvoId && (!query.isRehire || status !== 4),
          ) &&
          (query.isRehire || !isInvited(standingOf(state, job.id, query.ruvoId))),
      );
      return {Data: jobs.map((job) => ({Title: job.title, ProjectID: job.id, Approved: job.review === 'approved'}))};
    },
  ),

  route(
    'POST employer/jobs/invitefreelancerstoquote',
    {who: 'employer', body: Invitation},
    ({market, state, account, body}) => {
      const job = ownJob(state, account, body.JobID);
      for (const ruvoId of body.FreelancerIds) invite(market, job, ruvoId, body.Message);
    },
  ),

  route(
    'POST employer/jobs/rehirefreelancerforexistingproject',
    {who: 'employer', body: Invitation},
    ({market, state, account, body}) => {
      const job = ownJob(state, account, body.JobID);
      const date = now(state);
      for (const ruvoId of body.FreelancerIds) {
        if (!freelancerExists(state, ruvoId)) refuse('This freelancer does not exist.');
        // A quote at 4 or 15 is reused. If there is none, one is created without terms, because a
        // hire is always recorded on a quote.
        let quote = quotesOf(state, job.id).find((one) => one.ruvoId === ruvoId);
        if (quote && quote.status !== 4 && quote.status !== 15)
          refuse('This freelancer is already hired for this job.');
        if (!quote) {
          quote = newQuote({id: newId(state), jobId: job.id, ruvoId, sent: date, terms: noTerms});
          state.quotes.push(quote);
        }
        Object.assign(quote, {status: 5, selected: date, touched: date, isNew: false});
        // A blank message adds nothing to the thread, unlike an invitation, which falls back to a
        // standard sentence.
        if (body.Message.trim()) addMessage(state, job.id, ruvoId, 'employer', toHtml(escaped(body.Message)));
        sendPush(market, ruvoId, 'ReHired', 'You are hired again', job.title, {JobId: job.id, CompanyID: account.id});
      }
    },
  ),
];
