/*
 * Shows a job to a freelancer, with a form to send or change a quote, and stores what the form
 * sends. `quotePage` decides between the three outcomes: a redirect after storing, the form, or
 * the plain job page. `sendQuote` reports through its return value, where an empty string means
 * stored and any other text is the problem that the form shows. A freelancer's existing quote for
 * the job is updated, not joined by a second one.
 */
import {type Account, isVerified, pictureAddress} from '../state/accounts';
import {now} from '../state/clock';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {followedId, isInvited, isOpen, newId, quotesOf, standingOf} from '../world/jobRules';
import {employerOf, withoutMarkup} from '../world/people';
import {makeTerms, newQuote} from '../world/quotes';
import type {Job} from '../world/records';
import {Html, html, page} from './html';
import type {Visit} from './visit';

const ownQuote = (state: State, account: Account, job: Job) =>
  quotesOf(state, job.id).find(({ruvoId}) => ruvoId === account.id);

const jobAddress = (job: Job) => `/site/work/detail/${job.id}`;

/** Like the real page, which fetches the job after it has loaded, this one gets its heading a moment later. */
const lateHeading = (job: Job) =>
  html`<template id="heading"><h2 class="jobHeading">${job.title}</h2></template>
    <script>
      setTimeout(() => heading.replaceWith(heading.content), 300);
    </script>`;

/** The apps wait for the heading, hide everything around the form, and label the editor for screen readers. */
function quoteForm({state, account}: Visit, job: Job, problem = '') {
  const quote = ownQuote(state, account, job);
  // Milestones of 100 and 250 fill in 350. When they add up to 0 the hourly rate of the first team
  // member is used, and without a quote the field stays empty.
  const amount =
    quote?.terms.milestones.reduce((sum, {Amount}) => sum + Amount, 0) || quote?.terms.team[0]?.RatePerHour;
  // The editor is an editable div, which browsers do not submit, so the form copies its text into
  // the hidden `scope` field on submit. Without that step every quote would be refused for a
  // missing description.
  return html` <div class="module_secondaryHead no-shadow"><a href="${jobAddress(job)}">Back to the job</a></div>
    <aside class="left-col"><p>Good quotes answer the questions of the job and say when you can begin.</p></aside>
    ${lateHeading(job)}
    <section class="resp__box jobDetails__employer">Posted by ${employerOf(state, job.employerId).name}</section>
    <section class="resp__box jobDetails__qa">Questions and answers: ${job.questions.length}</section>
    ${problem && html`<p class="error" role="alert">${problem}</p>`}
    ${!isVerified(account) && html`<p><a href="/site/verify-identity/idv">Verify your identity</a> to be chosen more often.</p>`}
    <form
      method="post"
      action="${jobAddress(job)}?apply=true"
      onsubmit="scope.value = document.querySelector('.fr-element').innerText"
    >
      <label for="kind">How do you want to be paid?</label>
      <select id="kind" name="kind">
        <option value="fixed_price">Fixed price</option>
        <option value="hrly" ${quote?.terms.kind === 'hrly' && new Html('selected')}>By the hour</option>
      </select>
      <label for="amount">Amount in US dollars</label>
      <input id="amount" name="amount" inputmode="decimal" value="${amount}" />
      <label id="scopeLabel">Scope of work</label>
      <div
        class="fr-element fr-view default-styles-2"
        contenteditable="true"
        role="textbox"
        aria-labelledby="scopeLabel"
      >
        ${withoutMarkup(quote?.terms.scope ?? '')}
      </div>
      <input type="hidden" name="scope" />
      <button>${quote ? 'Save the quote' : 'Send the quote'}</button>
    </form>
    <p>
      <a href="${pictureAddress('files/price-list.pdf')}" download>Download a sample price list</a><br />
      <a href="https://partner.example/rates">Compare rates at our partner's</a>
    </p>
    <a class="module_btn outline_btn outline_btn--primary" href="${jobAddress(job)}">Cancel</a>
    <section class="module_box resp__box jobDetails__moreJobs">More jobs from this employer</section>
    <button class="lhnHocChatBtn" type="button">Chat with us</button>`;
}

/** Creates or updates the quote. Returns the validation error, if any. */
function sendQuote({market, state, account}: Visit, job: Job, form: Record<string, string>) {
  const quote = ownQuote(state, account, job);
  const invited = isInvited(standingOf(state, job.id, account.id));
  // "1,200" is read as 1200. A missing field gives NaN and a blank one 0.
  const amount = Number(form.amount?.replaceAll(',', ''));
  if (!isOpen(state, job)) return 'This job is closed.';
  // Status 4 is the one in which a quote can still be edited.
  if (quote && quote.status !== 4) return 'This quote can no longer be changed.';
  // Bids matter for a new quote without an invitation. Changing a quote or answering an invitation
  // works with none left.
  if (!quote && !invited && account.bids < 1) return 'You have no bids left.';
  // Written as a negation so that NaN is refused along with zero and negative amounts.
  if (!(amount > 0)) return 'Please enter an amount.';
  if (!form.scope?.trim()) return 'Please describe the work.';

  const date = now(state);
  const kind = form.kind === 'hrly' ? 'hrly' : 'fixed_price';
  // The scope is stored as markup. "&" has to be replaced first, or the "&" of a new "&lt;" would
  // itself be escaped into "&amp;lt;".
  const written = form.scope.trim().replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  const terms = makeTerms(kind, amount, date, account.screenName, written);
  for (const member of terms.team) member.RatePerHour = amount;
  // An update costs no bid and sends no push. The new terms are laid over the old ones, so fields
  // that `makeTerms` does not set survive.
  if (quote) {
    Object.assign(quote, {terms: {...quote.terms, ...terms}, touched: date, isNew: true});
    return '';
  }
  state.quotes.push(newQuote({id: newId(state), jobId: job.id, ruvoId: account.id, sent: date, terms}));
  if (!invited) account.bids -= 1;
  job.touched = date;
  // Sent after the quote is stored, so `NoOfQuotes` includes it: a job that had 3 quotes reports
  // 4.
  sendPush(market, job.employerId, 'IncomingQuote', 'You have a new quote', job.title, {
    JobId: job.id,
    FollowedID: followedId(job),
    IsProjectUnderDispute: false,
    NoOfQuotes: quotesOf(state, job.id).length,
  });
  return '';
}

const jobPage = ({state, account}: Visit, job: Job) =>
  html` <section>${withoutMarkup(job.html)}</section>
    ${
      ownQuote(state, account, job)
        ? html`<p>Your quote has been sent. <a href="${jobAddress(job)}?apply=true">Change it</a></p>`
        : html`<p><a href="${jobAddress(job)}?apply=true">Send a quote</a></p>`
    }`;

/** The job's page for a freelancer, with or without the quote form. A refused quote stays on the form; a stored one redirects to the job. */
export function quotePage(visit: Visit, job: Job, wantsForm: boolean, form?: Record<string, string>) {
  // Undefined means that no form was sent, an empty string that the quote is stored. The next line
  // therefore compares strictly, as a plain falsy check would redirect every ordinary visit.
  const problem = form && sendQuote(visit, job, form);
  if (problem === '') return {moveTo: jobAddress(job)};
  // A refused quote shows the form again even if the address did not ask for it. Its fields are
  // filled from the stored quote.
  return page(job.title, problem || wantsForm ? quoteForm(visit, job, problem) : jobPage(visit, job));
}
