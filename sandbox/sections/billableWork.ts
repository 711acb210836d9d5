/*
 * Answers requests with rows computed from the state on each call, storing nothing itself. Most
 * handlers first settle which work rooms the caller may see: a freelancer's are found by the
 * account's own id, while an employer's job goes through ownJob before the room is looked up. Rows
 * are then put together from the room, its job, the people and, for a milestone that has one, its
 * invoice. Paged lists are cut last, and their page totals come from the uncut list.
 */
import {z} from 'zod';
import {choice, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {
  billingCodeOf,
  employerWithCode,
  hiredRoom,
  invoiceOfMilestone,
  isEditable,
  jobFeePercent,
  termsOf,
  unbilledMilestones,
} from '../world/billableWork';
import {formatDay, sentInvoices} from '../world/invoiceRules';
import {findJob, ownJob, pageOf} from '../world/jobRules';
import {roundToCents} from '../world/money';
import {employerOf, freelancerOf, matchesSearch} from '../world/people';
import type {AgreementKind, WorkRoom} from '../world/records';

/**
 * The numbers sent for each agreement kind. They are not consecutive, so they can't be replaced by
 * a position in a list; the Record type makes the compiler demand a number when a kind is added.
 */
const agreementTypes: Record<AgreementKind, number> = {
  placeholder_bid: 0,
  fixed_price: 1,
  hrly: 2,
  recurring_price: 4,
  task_based: 5,
};

/**
 * The 20 is the page size fixed at the end of the paged routes' paths, so the two must change
 * together. A part page counts as one: 41 rows give 3 pages, 20 give 1, and none give 0.
 */
const pageCount = (rows: unknown[]) => Math.ceil(rows.length / 20);

/**
 * The job fields shared by the freelancer's list and the employer's single lookup; each caller
 * adds the other side's name and picture. The award date is the moment the room was opened, not a
 * date of the job.
 */
function hiredJob(state: State, room: WorkRoom) {
  const job = findJob(state, room.jobId);
  // Splitting at whatever isn't a digit leaves year to second in the first six parts; the slice
  // drops the milliseconds and the empty end. Number then removes leading zeros, so
  // 2024-01-05T09:03:07.000Z is sent as "2024-1-5-9-3-7".
  const timeParts = new Date(room.opened).toISOString().split(/\D/).slice(0, 6);
  return {
    ProjectID: job.id,
    ProjectTitle: job.title,
    AwardedDate: formatDay(room.opened),
    AwardedDateUTC: timeParts.map(Number).join('-'),
    AgreementType: agreementTypes[termsOf(state, room).kind],
    CategoryID: job.categoryId,
  };
}

/**
 * Gives one entry per room, so an employer who hired twice appears twice. The filter makes a new
 * array, which lets the list route sort the result in place without reordering state.rooms.
 */
const hiresOf = (state: State, account: Account) =>
  state.rooms.filter(({ruvoId}) => ruvoId === account.id).map((room) => ({room, job: findJob(state, room.jobId)}));

type Hire = ReturnType<typeof hiresOf>[number];
/**
 * Indexed by the path's sort value: newest, oldest, title ascending, title descending. The route's
 * choice(0, 1, 2, 3) keeps the index in range, so a new order needs a new choice there as well.
 */
const orders: ((a: Hire, b: Hire) => number)[] = [
  (a, b) => b.room.opened - a.room.opened,
  (a, b) => a.room.opened - b.room.opened,
  (a, b) => a.job.title.localeCompare(b.job.title),
  (a, b) => b.job.title.localeCompare(a.job.title),
];

/**
 * The Set removes repeats and keeps the order in which employers first appear among the rooms.
 */
const employerIdsOf = (state: State, account: Account) => [
  ...new Set(hiresOf(state, account).map(({job}) => job.employerId)),
];

function billableEmployer(state: State, employerId: number) {
  const {name, picture} = employerOf(state, employerId);
  return {EmployerID: employerId, ScreenName: name, ScreenImage: picture, BillingCode: billingCodeOf(employerId)};
}

/**
 * Once a milestone has an invoice, the invoice's title, first line amount and fee percent replace
 * the milestone's own values and the job's current fee. InvoiceID stays undefined without one, and
 * the review summary sorts its rows by that.
 */
function milestoneRow(state: State, room: WorkRoom, milestone: WorkRoom['milestones'][number]) {
  const invoice = invoiceOfMilestone(state, milestone.id);
  const amount = invoice?.lines[0].Amount ?? milestone.amount;
  const feePercent = invoice?.feePercent ?? jobFeePercent(state, room);
  // Relies on formatDay separating month, date and year by single spaces, since both due dates are
  // put together again from the three parts.
  const [month, date, year] = formatDay(milestone.due).split(' ');
  // The fee is added on top of the amount: 200 at 2.5 percent gives a TotalAmount of 205, while
  // FormattedAmount still shows $200.00.
  return {
    MilestoneID: milestone.id,
    MilestoneName: invoice?.title ?? milestone.name,
    FormattedAmount: amount.toLocaleString('en-US', {style: 'currency', currency: 'USD'}),
    DueDate: `${month} ${date}`,
    DueDateWithYear: `${month} ${date}, ${year}`,
    CompletionPercentage: milestone.percentDone,
    InvoiceID: invoice?.id,
    TotalAmount: roundToCents(amount * (1 + feePercent / 100)),
    EmpJobFeePercent: feePercent,
  };
}

/**
 * Shared by the review summary and the task list, so both page alike. The pattern's tail swallows
 * the time, turning 2024-01-05T09:03:07.000Z into "01/05/2024 12:00:00 AM". Invoices are counted
 * among the sent ones only.
 */
const taskPage = (state: State, {tasks}: WorkRoom, page: number) => ({
  LstTasks: pageOf(tasks, page).map((task) => ({
    TaskID: task.id,
    Title: task.title,
    DueDate: new Date(task.due).toISOString().replace(/(\d+)-(\d+)-(\d+).*/, '$2/$3/$1 12:00:00 AM'),
    TaskStatus: task.isDone,
    TotalInvoiceCount: sentInvoices(state).filter(({taskId}) => taskId === task.id).length,
  })),
  TotalPageCount: pageCount(tasks),
});

/**
 * Accepts "12", "12.5" and "12.50", but not "-1", ".5" or "1.234". The text is checked before it
 * becomes a number.
 */
const amount = z
  .string()
  .regex(/^\d+(\.\d{1,2})?$/, 'must be dollars and cents')
  .transform(Number);
const amounts = {jobId: id, subtotal: amount, net: amount};

/**
 * Looks for an exact match with either figure: with subtotal 100 and net 95, a milestone of 95 is
 * found, one of 97 is not. If several match, the first wins; 0 means none.
 */
const matchingMilestoneId = (state: State, room: WorkRoom, {subtotal, net}: {subtotal: number; net: number}) =>
  unbilledMilestones(state, room).find((milestone) => [subtotal, net].includes(milestone.amount))?.id ?? 0;

/** What the invoice wizard reads: the jobs, employers, milestones and tasks that can be billed. */
export const billableWorkRoutes = [
  route(
    'GET freelancer/awardedprojects/{sort}/{page}/20',
    {
      who: 'freelancer',
      path: {sort: choice(0, 1, 2, 3), page: id},
      query: {employerID: id.optional(), searchtext: text.optional()},
    },
    ({state, account, path, query}) => {
      // Leaving out employerID keeps all employers. The job's id is part of the searched text, so
      // a job can be found by its number as well as its title.
      const found = hiresOf(state, account)
        .filter(({job}) => !query.employerID || job.employerId === query.employerID)
        .filter(({job}) => matchesSearch(`${job.title} ${job.id}`, query.searchtext ?? ''))
        .sort(orders[path.sort]);
      // Paging has to follow the sort, or each page would be ordered only within itself.
      const AwardedProjects = pageOf(found, path.page).map(({room, job}) => {
        const {name, picture} = employerOf(state, job.employerId);
        return {...hiredJob(state, room), EmployerName: name, EmployerScreenIcon: picture};
      });
      return {AwardedProjects, TotalPages: pageCount(found)};
    },
  ),

  route('GET freelancer/awardedprojectemployerinfo', {who: 'freelancer'}, ({state, account}) =>
    employerIdsOf(state, account).map((EmployerID) => ({EmployerID, ScreenName: employerOf(state, EmployerID).name})),
  ),

  route(
    'GET employer/awardedfreelancerprojects/{ruvoId}/{jobId}',
    {who: 'employer', path: {ruvoId: id, jobId: id}},
    ({state, account, path}) => {
      // The job is resolved against the employer's account first, and only its id is passed on,
      // because hiredRoom is given no employer to check.
      const room = hiredRoom(state, ownJob(state, account, path.jobId).id, path.ruvoId);
      const {name, picture} = freelancerOf(state, room.ruvoId);
      return {...hiredJob(state, room), FreelancerName: name, FreelancerScreenIcon: picture};
    },
  ),

  route(
    'GET accounts/freelancer/employersbyruvoid/{ruvoId}',
    {who: 'freelancer', path: {ruvoId: id}},
    ({state, account, path}) => {
      // The path repeats an id the session already knows. The rows below are read from account, so
      // this only turns away a request that names someone else.
      if (path.ruvoId !== account.id) refuse("ruvoId: is not this account's");
      // These rows come without an id; looking the code up gives it.
      return employerIdsOf(state, account).map((one) => ({...billableEmployer(state, one), EmployerID: undefined}));
    },
  ),

  route(
    'GET accounts/freelancer/empinfofrombillingCode/{code}',
    {who: 'freelancer', path: {code: text.regex(/^\d{1,15}$/, 'must be up to 15 digits')}},
    ({state, path}) => {
      const employer = employerWithCode(state, path.code);
      // An unknown code is a normal answer with EmployerID 0, not a refusal.
      return employer ? billableEmployer(state, employer.id) : {EmployerID: 0};
    },
  ),

  route(
    'GET invoice/getreviewinvoicesummary/{jobId}/{page}/20',
    {who: 'freelancer', path: {jobId: id, page: id}},
    ({state, account, path}) => {
      const room = hiredRoom(state, path.jobId, account.id);
      const rows = room.milestones.map((milestone) => milestoneRow(state, room, milestone));
      const withoutInvoice = rows.filter(({InvoiceID}) => !InvoiceID);
      // Milestones without an invoice are split by progress: 40 percent goes under progress, 0
      // goes to next due, which may hold several. One whose invoice is no longer editable appears
      // in none of the three lists. The lookup's ! holds because InvoiceID came from the same
      // lookup.
      return {
        MilestoneBasedInvoices: rows.filter(
          (row) => row.InvoiceID && isEditable(invoiceOfMilestone(state, row.MilestoneID)!),
        ),
        UnderProgressMilestones: withoutInvoice.filter(({CompletionPercentage}) => CompletionPercentage > 0),
        NextDueMilestone: withoutInvoice.filter(({CompletionPercentage}) => !CompletionPercentage),
        TaskList: taskPage(state, room, path.page),
        EmpJobFeePercent: jobFeePercent(state, room),
      };
    },
  ),

  route(
    'POST workrooms/task/GetTasksList/{jobId}/{page}/20',
    {
      who: 'freelancer',
      path: {jobId: id, page: id},
      body: {
        SearchText: z.literal(''),
        SortOption: z.literal(5),
        AssignedTo: z.null(),
        LstTags: z.tuple([]),
        TaskStatus: z.null(),
      },
    },
    ({state, account, path}) => ({taskList: taskPage(state, hiredRoom(state, path.jobId, account.id), path.page)}),
  ),

  route(
    'GET invoice/getmilestoneidwithinamountrange/{jobId}/{subtotal}/{net}/',
    {who: 'freelancer', path: amounts},
    ({state, account, path}) => matchingMilestoneId(state, hiredRoom(state, path.jobId, account.id), path),
  ),

  route(
    'GET invoice/getmilestoneidwithinamountrange/{jobId}/{subtotal}/{net}/{ruvoId}',
    {who: 'employer', path: {...amounts, ruvoId: id}},
    ({state, account, path}) =>
      matchingMilestoneId(state, hiredRoom(state, ownJob(state, account, path.jobId).id, path.ruvoId), path),
  ),
];
