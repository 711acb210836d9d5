import {refuse} from '../frame/refuse';
import {day} from '../state/clock';
import type {State} from '../state/state';
import {isPayable} from './invoiceRules';
import {findQuote} from './jobRules';
import type {Invoice, World, WorkRoom} from './records';

/** Every employer has one: Helena's is 55501001. */
export const billingCodeOf = (employerId: number) => `5550${employerId}`;

export const employerWithCode = ({accounts}: State, code: string) =>
  accounts.find(({id, edition}) => edition === 'employer' && billingCodeOf(id) === code);

export const hiredRoom = ({rooms}: State, jobId: number, ruvoId: number) =>
  rooms.find((room) => room.jobId === jobId && room.ruvoId === ruvoId) ??
  refuse('Nobody of that id was hired for this job.');

export const termsOf = (state: State, {quoteId}: WorkRoom) => findQuote(state, quoteId).terms;

/** What the employer pays on top of work under the agreement. */
export const jobFeePercent = (state: State, room: WorkRoom) => (termsOf(state, room).fees === 'empAll' ? 5 : 2.5);

export const invoiceOfMilestone = ({invoices}: World, milestoneId: number) =>
  invoices.find((invoice) => invoice.milestoneId === milestoneId);

/** Milestones that have no invoice, or only a draft. */
export const unbilledMilestones = (world: World, {milestones}: WorkRoom) =>
  milestones.filter(({id}) => invoiceOfMilestone(world, id)?.isDraft ?? !invoiceOfMilestone(world, id));

/** Whether the freelancer may change the invoice and send it again. */
export const isEditable = (invoice: Invoice) =>
  !invoice.isWithdrawn && !invoice.parentId && (!!invoice.isDraft || invoice.isRejected || isPayable(invoice));

/** Ties the seeded invoices to their milestones, and gives the job about the lamps two pages of tasks. */
export function seedBillableWork(world: World, today: number) {
  for (const {jobId, ruvoId, milestones} of world.rooms) {
    const billed = world.invoices.filter((one) => one.kind === 1 && one.jobId === jobId && one.ruvoId === ruvoId);
    milestones.forEach((milestone, i) => {
      if (billed[i]) billed[i].milestoneId = milestone.id;
      milestone.percentDone = billed[i] ? 100 : i === billed.length ? 40 : 0;
    });
  }
  world.rooms.find(({jobId}) => jobId === 49013)!.tasks = Array.from({length: 25}, (_, i) => ({
    id: 910101 + i,
    title: `Text for lamp no. ${i + 1}`,
    due: today + (i - 12) * day,
    isDone: i < 10,
  }));
}
