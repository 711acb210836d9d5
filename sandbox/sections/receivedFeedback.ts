/*
 * Shows an account the feedback that the other party left on its invoices, and lets it publish or
 * hide the positive ones. The same routes serve employers and freelancers: receivedBy picks the
 * side from account.edition, and the list, its rows and setStatus all build on what it returns. It
 * hands out the feedback objects held in the state, so setStatus changes the stored feedback by
 * writing to one. An id from somebody else's invoice is not found there and is refused.
 */
import {choice, id} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {publishDueFeedback} from '../world/billing';
import {findJob, pageOf} from '../world/jobRules';
import {employerFigures, employerOf, freelancerFigures, freelancerOf} from '../world/people';
import type {Invoice} from '../world/records';

const SATISFIED = 4;

/** The feedback that this account received, newest first. A feedback's id is its invoice's. */
function receivedBy(state: State, {id: accountId, edition}: Account) {
  // flatMap builds a new array, so the sort below leaves the order of state.invoices alone.
  return state.invoices
    .flatMap((invoice) => {
      // Each side receives what is stored under the other side's name: an employer gets
      // feedback.freelancer, a freelancer gets feedback.employer.
      const [receiverId, feedback] =
        edition === 'employer'
          ? [invoice.employerId, invoice.feedback.freelancer]
          : [invoice.ruvoId, invoice.feedback.employer];
      return receiverId === accountId && feedback ? [{invoice, feedback}] : [];
    })
    .sort((one, other) => other.feedback.date - one.feedback.date);
}

/**
 * Rooms are matched by job and freelancer, not by invoice, so one arbitration counts for all
 * invoices of that pair on the job.
 */
const isInArbitration = (state: State, {jobId, ruvoId}: Invoice) =>
  state.rooms.some((room) => room.jobId === jobId && room.ruvoId === ruvoId && room.ending === 'arbitration');

function feedbackRow(state: State, account: Account, {invoice, feedback}: ReturnType<typeof receivedBy>[number]) {
  const employer = employerOf(state, invoice.employerId);
  const freelancer = freelancerOf(state, invoice.ruvoId);
  // Hidden feedback has FeedbackStatusID 1, like any that is not published, and IsHidden tells the
  // two apart. ScreenIcon is the picture of the other party. An unpaid invoice gives amount 0 and
  // date null.
  return {
    ID: invoice.id,
    FeedbackStatusID: feedback.status === 'published' ? 2 : 1,
    IsHidden: feedback.status === 'hidden',
    IsJobInArbitration: isInArbitration(state, invoice),
    FeedbackDate: feedback.date,
    Comments: feedback.comment,
    ScreenIcon: account.edition === 'employer' ? freelancer.picture : employer.picture,
    FreelancerScreenName: freelancer.name,
    FreelancerID: invoice.ruvoId,
    EmployerScreenName: employer.name,
    CompanyID: invoice.employerId,
    ProjectID: invoice.jobId,
    ProjectTitle: findJob(state, invoice.jobId).title,
    InvoiceAmountReceived: invoice.paid?.amount ?? 0,
    InvoicePaidDate: invoice.paid?.date ?? null,
    BillID: invoice.id,
  };
}

function setStatus(state: State, account: Account, feedbackId: number, status: 'published' | 'hidden') {
  const {invoice, feedback} =
    receivedBy(state, account).find((one) => one.invoice.id === feedbackId) ?? refuse('This feedback does not exist.');
  if (!feedback.isGood) refuse('Only positive feedback can be published or hidden.');
  // Arbitration blocks publishing only; positive feedback can still be hidden meanwhile.
  if (status === 'published' && isInArbitration(state, invoice)) refuse('This job is in arbitration.');
  feedback.status = status;
}

export const receivedFeedbackRoutes = [
  route(
    'GET account/feedbacks',
    {who: 'user', query: {filter: choice(3, SATISFIED), pageSize: choice(10), pageNumber: id}},
    ({state, account, query}) => {
      // Has to run before the list is read, so that a status it changes already shows in this
      // answer.
      publishDueFeedback(state);
      const all = receivedBy(state, account);
      const positive = all.filter(({feedback}) => feedback.isGood);
      const negative = all.filter(({feedback}) => !feedback.isGood);
      // Filter 4 lists the positive feedback and 3 the negative. TotalFeedbackCount follows the
      // chosen list, while the two other counts stay the same under either filter.
      const listed = query.filter === SATISFIED ? positive : negative;
      const figures =
        account.edition === 'employer'
          ? employerFigures(state, account.id)
          : freelancerFigures(state, freelancerOf(state, account.id));
      return {
        AvgFeedback12: figures.feedback,
        FeedbackCountPositive: positive.length,
        FeedbackCountNegative: negative.length,
        TotalFeedbackCount: listed.length,
        ListTemplate: pageOf(listed, query.pageNumber, query.pageSize).map((one) => feedbackRow(state, account, one)),
      };
    },
  ),

  route('PUT account/feedbacks/{id}/publish', {who: 'user', path: {id}}, ({state, account, path}) =>
    setStatus(state, account, path.id, 'published'),
  ),

  route('PUT account/feedbacks/{id}/hide', {who: 'user', path: {id}}, ({state, account, path}) =>
    setStatus(state, account, path.id, 'hidden'),
  ),
];
