/*
 * Does the work that falls due as the marketplace's clock moves on. Closing a billing period turns
 * running agreements into invoices, stores them in the state and tells both sides by push.
 * Feedback passes from waiting to published through one helper, which is given the latest date
 * that may be published.
 */
import {day, now} from '../state/clock';
import type {Marketplace} from '../state/marketplace';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {hourlyLines, invoiceLine, newInvoice, soloTime} from './invoiceRules';
import {findJob, newId} from './jobRules';
import {freelancerOf} from './people';

/** Bills a week's hours or the next payment in every running work room with an hourly or a recurring agreement. */
export function closeBillingPeriod(market: Marketplace) {
  const {state} = market;
  for (const {jobId, ruvoId, quoteId} of state.rooms.filter(({isCompleted}) => !isCompleted)) {
    const {terms} = state.quotes.find(({id}) => id === quoteId)!;
    const {title, employerId} = findJob(state, jobId);
    const [member] = terms.kind === 'hrly' ? terms.team : [];
    const [payment] = terms.kind === 'recurring_price' ? terms.payments : [];
    // An agreement of another kind, or one whose team or payment list is empty, leaves both
    // undefined and gets no invoice.
    if (!member && !payment) continue;

    const sent = now(state);
    const team = member && [soloTime(freelancerOf(state, ruvoId), title, member.HoursPerWeek, member.RatePerHour)];
    // The week includes the day of billing, hence six days back: hours billed on the 7th count
    // from the 1st.
    const billed = team
      ? {kind: 2 as const, team, lines: hourlyLines(team), from: sent - 6 * day}
      : {kind: 4 as const, lines: [invoiceLine(newId(state), payment.Description, 1, payment.Amount)]};
    const autopay = sent + terms.autopayDays * day;
    const invoice = newInvoice({id: newId(state), jobId, ruvoId, employerId, title, sent, autopay, ...billed});
    state.invoices.push(invoice);

    const text = `Invoice ${invoice.id} for "${title}" is ready.`;
    for (const accountId of [employerId, ruvoId])
      sendPush(market, accountId, 'AutomaticInvoiceGenerated', 'New invoice', text, {InvoiceId: invoice.id});
  }
}

/**
 * Only waiting feedback changes, so hidden feedback stays hidden. The limit is inclusive, and
 * Infinity lets everything through.
 */
function publishWaitingFeedback(state: State, leftUntil: number) {
  for (const given of state.invoices.flatMap(({feedback}) => Object.values(feedback)))
    if (given.status === 'waiting' && given.date <= leftUntil) given.status = 'published';
}

export const publishFeedback = ({state}: Marketplace) => publishWaitingFeedback(state, Infinity);

/** Feedback that its receiver has neither published nor hidden is published after a week. */
export const publishDueFeedback = (state: State) => publishWaitingFeedback(state, now(state) - 7 * day);
