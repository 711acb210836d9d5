/*
 * Maps agreement kinds to their quote-list names and derives a total amount and a top hourly rate
 * from terms.
 */
import type {AgreementKind, Terms} from './records';

/** The names of the kinds in quote lists. */
export const proposalTypes: Record<AgreementKind, string> = {
  fixed_price: 'FixedCost',
  hrly: 'Hourly',
  task_based: 'CustomContract',
  recurring_price: 'RecurringPayment',
  placeholder_bid: 'PlaceHolder',
};

export const amountOf = ({milestones, payments}: Terms) =>
  [...milestones, ...payments].reduce((sum, {Amount}) => sum + Amount, 0);
/**
 * The leading 0 is the result for an empty team, which would otherwise give -Infinity.
 */
export const rateOf = ({team}: Terms) => Math.max(0, ...team.map(({RatePerHour}) => RatePerHour));
