/*
 * Defines the routes through which freelancers and employers create invoices and change them. A
 * handler turns the checked body into lines and files, builds a full invoice or a changed copy of
 * the stored one, and passes it to `send`, which stores it and notifies the other side. Where
 * `checkInvoice` is used, it runs before `send`, so a refusal there leaves the stored invoice as
 * it was. Milestone invoices start as drafts, which one route stores without sending. The handlers
 * share `state.invoices`, where an invoice keeps its id through later changes.
 */
import {z} from 'zod';
import {filled, id, oneOf, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {day, now} from '../state/clock';
import {checkOwnGroup, filesOfGroup} from '../state/files';
import type {Marketplace} from '../state/marketplace';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {
  employerWithCode,
  hiredRoom,
  invoiceOfMilestone,
  isEditable,
  jobFeePercent,
  termsOf,
} from '../world/billableWork';
import {categories} from '../world/categories';
import {belongsTo, newInvoice, ownInvoice} from '../world/invoiceRules';
import {acceptHire, findJob, newId, ownJob} from '../world/jobRules';
import {makeJob, unsure} from '../world/jobs';
import {employerOf, freelancerOf, invoiceAmounts} from '../world/people';
import {newQuote, noTerms} from '../world/quotes';
import type {Invoice, InvoiceLine, WorkRoom} from '../world/records';

/**
 * Turns a day written as text into milliseconds. The pattern checks only the shape: "2024-13-05"
 * matches `yearFirst`, but `Date.parse` gives NaN for it, which `z.number` then rejects with the
 * calendar message.
 */
const dayLike = (pattern: RegExp, example: string, suffix = '') =>
  text
    .regex(pattern, `must be like "${example}"`)
    .transform((value) => Date.parse(value + suffix))
    .pipe(z.number('must be a day of the calendar'));
const utcMidnight = dayLike(/^\d{4}-\d\d-\d\dT00:00:00\.000Z$/, '2024-03-05T00:00:00.000Z');
const yearFirst = dayLike(/^\d{4}-\d\d-\d\d$/, '2024-03-05');
/**
 * Text in this form is not ISO, so without the " UTC" suffix `Date.parse` would read it in the
 * server's own time zone. The two ISO forms above are read as UTC already.
 */
const dayFirst = dayLike(/^\d\d-[A-Z][a-z]{2}-\d{4}$/, '05-Mar-2024', ' UTC');

const dollars = z.number().min(0);
/**
 * The pattern has no place for a sign, so the number is zero or more. "12.5" becomes 12.5, while
 * "12.345" and ".5" are refused.
 */
const dollarsText = text.regex(/^\d+(\.\d{1,2})?$/, 'must be dollars and cents as text').transform(Number);
const category = oneOf(categories.map((one) => one.id));
/**
 * Null stands for no group here; 0 is refused, although `changedFiles` uses 0 internally for the
 * same case.
 */
const group = z.int().positive().nullable();
const ids = z.array(id);
const Notes = text.max(5000);
const description = text.min(1).max(80);
/**
 * Fractions are allowed from 1 upwards, so 1.5 passes and 0.5 does not. A line built from these
 * factors therefore comes to at least 1.
 */
const factors = {Quantity: z.number().min(1), RatePerItem: z.number().min(1)};
/**
 * `ItemID` arrives as digits in text. "0" passes and becomes 0, for which `toLines` takes a new
 * id; another number stays the line's id.
 */
const items = z
  .array(z.strictObject({...factors, ItemDescription: description, ItemID: text.regex(/^\d+$/).transform(Number)}))
  .min(1);
const period = {BillingStartDate: dayFirst, BillingEndDate: dayFirst};
/**
 * The part of the body that milestone, recurring and time-based changes have in common.
 * `agreementChanges` reads all of it but `InvoiceAmount`, which is compared with the computed sum
 * and not stored.
 */
const underAgreement = {
  InvoiceAmount: dollars,
  Discount: dollars,
  Notes,
  CategoryId: category,
  AttachmentGroupId: group,
  DeletedFileIds: ids.nullable(),
};
const path = {invoiceId: id};

type SentItem = Pick<InvoiceLine, 'ItemDescription' | 'Quantity' | 'RatePerItem'> & {ItemID?: number};

/** The amounts are not rounded: only their sum is. */
const toLines = (state: State, sent: SentItem[]): InvoiceLine[] =>
  sent.map(({ItemID, ItemDescription, Quantity, RatePerItem}) => ({
    ItemID: ItemID || newId(state),
    ItemDescription,
    Quantity,
    RatePerItem,
    Amount: Quantity * RatePerItem,
  }));

interface FileChanges {
  /**
   * Null means that the request brings no group of uploaded files.
   */
  AttachmentGroupId: number | null;
  /**
   * Files to drop from those already on the invoice; null or absent keeps them all.
   */
  DeletedFileIds?: number[] | null;
  /**
   * Files to take over from invoices that belong to the account, this one or others.
   */
  FileIds?: number[] | null;
}

/**
 * Works out the file list that an invoice has after a request: stored files that were not deleted,
 * then files taken over by id, then those of the uploaded group. The Map is keyed by `FileID`, so
 * a file that comes from two sources is listed once. With stored files 1 and 2, `DeletedFileIds`
 * [2] and a group holding 1 and 3, the result is 1 and 3. New invoices leave `stored` out and
 * start from an empty list.
 */
function changedFiles(state: State, account: Account, changes: FileChanges, stored: Invoice['files'] = []) {
  const groupId = changes.AttachmentGroupId ?? 0;
  checkOwnGroup(state, account, groupId, 'AttachmentGroupId');
  // Taking over is limited to files on the account's own invoices, so an id from somebody else's
  // invoice is refused like an unknown one.
  const ownFiles = state.invoices.filter((one) => belongsTo(account, one)).flatMap(({files}) => files);
  const takenOver = (changes.FileIds ?? []).map(
    (fileId) => ownFiles.find(({FileID}) => FileID === fileId) ?? refuse('FileIds: there is no such file'),
  );
  const kept = stored.filter(({FileID}) => !changes.DeletedFileIds?.includes(FileID));
  // A request whose answer was lost comes again with the same group.
  return [...new Map([...kept, ...takenOver, ...filesOfGroup(state, groupId)].map((f) => [f.FileID, f])).values()];
}

/** `claimed` is the sum that the client worked out, where its request has one. */
function checkInvoice(invoice: Invoice, claimed: {net?: number; total?: number} = {}) {
  const amounts = invoiceAmounts(invoice);
  // A period that begins and ends at the same moment passes.
  if (invoice.from > invoice.to) refuse('The billing period ends before it begins.');
  // Kinds 0 and 5 must keep a net sum of at least 1 after the discount, the other kinds at least
  // 0. A net sum of 0.50 is therefore refused for kind 0 but accepted for kind 1.
  if (amounts.net < ([0, 5].includes(invoice.kind) ? 1 : 0)) refuse('The discount is too high.');
  // The comparison is exact, and a claimed 0 is compared too, because only undefined skips it. For
  // a line of 1800 with a discount of 100, a claimed net of 1700 passes and 1800 is refused.
  for (const sum of ['net', 'total'] as const)
    if (claimed[sum] !== undefined && claimed[sum] !== amounts[sum])
      refuse(`The lines come to ${amounts[sum]}, not to ${claimed[sum]}.`);
  return invoice;
}

/** Stores the invoice, in place of its earlier version, and tells the other side. */
function send(market: Marketplace, invoice: Invoice) {
  const {state} = market;
  const {id: InvoiceId, employerId, ruvoId} = invoice;
  // These fields come after the spread so that they replace the invoice's own values. Sending
  // again thus takes back a rejection and brings the invoice out of both sides' archives.
  const sent = {...invoice, sent: now(state), isDraft: false, isRejected: false, archivedBy: []};
  const earlier = state.invoices.find((one) => one.id === InvoiceId);
  // Assigning into the stored object keeps it at its place in the list. A key that is present with
  // the value undefined is copied as well, which is how `fixedAmountRoute` clears an earlier
  // autopay date.
  if (earlier) Object.assign(earlier, sent);
  else state.invoices.push(sent);

  // The side that did not create the invoice gets the push. `createdBy` has to be set before
  // `send` is called, as the employer's routes do.
  if (invoice.createdBy === 'employer') {
    const message = `${employerOf(state, employerId).name} created invoice ${InvoiceId}.`;
    sendPush(market, ruvoId, 'InvoiceGenerated', 'New invoice', message, {InvoiceId});
  } else {
    const message = `${freelancerOf(state, ruvoId).name} sent you invoice ${InvoiceId}.`;
    sendPush(market, employerId, 'InvoiceReceived', 'New invoice', message, {InvoiceId});
  }
}

/**
 * What a caller has to supply for a new invoice, and the further fields that it may set.
 */
type Content = Pick<Invoice, 'kind' | 'lines'> & Partial<Invoice>;

/**
 * Builds an invoice for a hired room but does not store it. `content` is spread last, so its
 * fields win over the defaults set here. The title comes from the first line, so `lines` must not
 * be empty.
 */
const invoiceIn = (state: State, {jobId, ruvoId}: WorkRoom, content: Content) =>
  newInvoice({
    id: newId(state),
    jobId,
    ruvoId,
    employerId: findJob(state, jobId).employerId,
    title: content.lines[0].ItemDescription,
    sent: now(state),
    ...content,
  });

/** Creates the job for a first invoice sent to a billing code: hired at once, without an agreement. */
function openBillingCodeJob(state: State, ruvoId: number, code: string, title: string, categoryId: number) {
  // An unknown code is refused before anything is added to the state.
  const employer = employerWithCode(state, code) ?? refuse('BillingCode: nobody has this code');
  const sent = now(state);
  const hired = {categoryId, posted: sent, touched: sent, action: 5, privacy: 2, isClosed: true} as const;
  const job = makeJob(sent, newId(state), employer.id, 0, title, '', unsure, title, hired);
  const quote = newQuote({id: newId(state), jobId: job.id, ruvoId, sent, terms: {...noTerms}, isNew: false});
  // Job and quote are both stored before the hire is accepted. The caller looks up the hired room
  // by the returned job id straight afterwards, so the hire must be complete by then.
  state.jobs.push(job);
  state.quotes.push(quote);
  acceptHire(state, quote);
  return job.id;
}

/** The milestone's invoice as it stands, or a new draft that is not stored yet. */
function milestoneInvoice(state: State, account: Account, milestoneId: number) {
  const room =
    state.rooms.find(({milestones}) => milestones.some((one) => one.id === milestoneId)) ??
    refuse('This milestone does not exist.');
  // Both sides of the room pass, because the freelancer's route and the employer's route share
  // this function.
  if (![room.ruvoId, findJob(state, room.jobId).employerId].includes(account.id))
    refuse('This milestone belongs to somebody else.');
  // The room was found through this very milestone, so the search cannot come back empty.
  const {name, amount} = room.milestones.find((one) => one.id === milestoneId)!;
  // The agreed amount becomes a single line: a milestone of 1800 gives 1 times 1800. These lines
  // are used only when a new draft is made.
  const lines = toLines(state, [{ItemDescription: name, Quantity: 1, RatePerItem: amount}]);
  // A stored invoice wins over a new draft, which keeps a milestone to one invoice. Storing a new
  // one is left to the caller, which either pushes the draft or sends it.
  return (
    invoiceOfMilestone(state, milestoneId) ??
    invoiceIn(state, room, {kind: 1, lines, milestoneId, feePercent: jobFeePercent(state, room), isDraft: true})
  );
}

/**
 * Finds an invoice that the account may change now. Ownership is checked first, then the kind, so
 * that a route cannot alter an invoice whose body has another shape, and last whether it is still
 * editable.
 */
function editableInvoice(state: State, account: Account, invoiceId: number, kinds: Invoice['kind'][]) {
  const invoice = ownInvoice(state, account, invoiceId);
  if (!kinds.includes(invoice.kind)) refuse('This invoice is of another kind.');
  return isEditable(invoice) ? invoice : refuse('This invoice can no longer be changed.');
}

/**
 * Gives the new values of the fields that changes under an agreement share. `invoice` must be the
 * one before the change, since its files are the ones that `DeletedFileIds` is applied to.
 */
const agreementChanges = (
  state: State,
  account: Account,
  invoice: Invoice,
  body: z.output<z.ZodObject<typeof underAgreement>>,
) => ({
  discount: body.Discount,
  note: body.Notes,
  categoryId: body.CategoryId,
  files: changedFiles(state, account, body, invoice.files),
});

/** A milestone's or a recurring invoice: the first line stays, the others are replaced. */
const fixedAmountRoute = (name: string, kind: 1 | 4) =>
  route(
    `PUT invoice/${name}/{invoiceId}`,
    {
      who: 'freelancer',
      path,
      body: {
        ...underAgreement,
        DeletedTaskIds: z.tuple([]),
        InvoiceItems: items.nullable(),
        DeletedItemIds: ids.nullable(),
        FileIds: ids.nullable(),
      },
    },
    ({market, state, account, path, body}) => {
      const invoice = editableInvoice(state, account, path.invoiceId, [kind]);
      // The agreed line is taken from the stored invoice, so the request cannot alter it. Null
      // items leave that line alone and drop earlier extras. With an agreed 1800, one extra of 2
      // times 50 and a discount of 100, `InvoiceAmount` must be 1800.
      const lines = [invoice.lines[0], ...toLines(state, body.InvoiceItems ?? [])];
      // A copy is changed, not the stored invoice, so that a refusal in `checkInvoice` has no
      // effect on it.
      const changed = {...invoice, ...agreementChanges(state, account, invoice, body), lines};
      // Work outside the agreement needs the employer's own approval.
      if (kind === 1) {
        const {autopayDays} = termsOf(state, hiredRoom(state, invoice.jobId, invoice.ruvoId));
        // Autopay counts from this sending: with `autopayDays` at 14, the date is 14 days from
        // now. An extra line, or an agreement without autopay days, sets undefined, which clears
        // the stored date. Recurring invoices skip this block and keep theirs.
        changed.autopay = lines.length === 1 && autopayDays ? now(state) + autopayDays * day : undefined;
      }
      send(market, checkInvoice(changed, {net: body.InvoiceAmount}));
    },
  );

/** Creating invoices and changing them. The totals are worked out from the lines; a body whose sum differs is refused. */
export const invoiceWritingRoutes = [
  route(
    'POST freelancer/workrooms/invoice/misc/',
    {
      who: 'freelancer',
      body: {
        BillingCode: filled.optional(),
        JobId: id.optional(),
        FromDate: utcMidnight,
        ToDate: utcMidnight,
        Note: Notes,
        MediaId: group,
        CategoryId: category,
        WorkItems: z.array(z.strictObject({...factors, Description: description})).min(1),
        Discount: dollars,
        JobTitle: text.max(40),
        JobPostingSource: z.literal([1, 2]).optional(),
      },
    },
    ({market, state, account, body}) => {
      const {JobId, BillingCode = '', JobTitle, CategoryId: categoryId} = body;
      // Without `JobId` the three other fields are needed together, and a title of spaces counts
      // as missing.
      if (!JobId && !(BillingCode && JobTitle.trim() && body.JobPostingSource))
        refuse('A new job needs BillingCode, JobTitle and JobPostingSource.');
      // The content is put together without a job, because for a billing code the job does not
      // exist yet.
      const content: Content = {
        kind: 0,
        lines: toLines(
          state,
          body.WorkItems.map((item) => ({...item, ItemDescription: item.Description})),
        ),
        discount: body.Discount,
        feePercent: 0,
        from: body.FromDate,
        to: body.ToDate,
        note: body.Note,
        categoryId,
        files: changedFiles(state, account, {AttachmentGroupId: body.MediaId}),
      };
      // Checked before the job is made, so that a refused invoice leaves none behind.
      checkInvoice(newInvoice({id: 0, jobId: 0, ruvoId: 0, employerId: 0, title: '', sent: 0, ...content}));
      // `JobId` takes precedence; the billing code is looked up only when there is none.
      const jobId = JobId ?? openBillingCodeJob(state, account.id, BillingCode, JobTitle, categoryId);
      send(market, invoiceIn(state, hiredRoom(state, jobId, account.id), content));
    },
  ),

  route(
    'POST workrooms/task/createtaskbasedinvoice',
    {
      who: 'freelancer',
      body: {
        TaskId: id,
        ProjectId: id,
        FreelancerID: id,
        InvoiceAmount: dollars,
        InvoiceItems: items,
        FromDate: yearFirst,
        ToDate: yearFirst,
        InvoiceTemplateName: z.literal(''),
        Discount: dollarsText,
        Notes,
        AttachmentGroupId: group,
      },
    },
    ({market, state, account, body}) => {
      if (body.FreelancerID !== account.id) refuse("FreelancerID: is not this account's");
      const room = hiredRoom(state, body.ProjectId, account.id);
      // The task is searched for in the hired room, so a task id from another job is refused.
      const task = room.tasks.find((one) => one.id === body.TaskId) ?? refuse('This task does not exist.');
      const invoice = invoiceIn(state, room, {
        kind: 5,
        taskId: task.id,
        lines: toLines(state, body.InvoiceItems),
        discount: body.Discount,
        feePercent: jobFeePercent(state, room),
        from: body.FromDate,
        to: body.ToDate,
        note: body.Notes,
        files: changedFiles(state, account, body),
      });
      // The client's sum includes the job fee here, unlike in the routes that change invoices.
      // With a fee of 2.5 percent and no discount, lines of 1000 need an `InvoiceAmount` of 1025.
      send(market, checkInvoice(invoice, {total: body.InvoiceAmount}));
    },
  ),

  route(
    'POST workroom/status/CreateMilestoneInvoice/{milestoneId}',
    {who: 'freelancer', path: {milestoneId: id}},
    ({state, account, path}) => {
      const invoice = milestoneInvoice(state, account, path.milestoneId);
      // The check is by object identity: a stored invoice is found in the list and a new draft is
      // not. Repeating the request therefore adds nothing, and no push goes out for a draft.
      if (!state.invoices.includes(invoice)) state.invoices.push(invoice);
    },
  ),

  fixedAmountRoute('milestone', 1),
  fixedAmountRoute('recurring', 4),

  route(
    'PUT invoice/misc/{invoiceId}',
    {
      who: 'freelancer',
      path,
      body: {
        ...period,
        InvoiceItems: items,
        DeletedItemIDs: ids,
        DeletedFileIds: ids.nullable(),
        Notes,
        CategoryID: category,
        Discount: dollarsText,
        InvoiceTotal: dollars,
        AttachmentGroupId: group,
      },
    },
    ({market, state, account, path, body}) => {
      const invoice = editableInvoice(state, account, path.invoiceId, [0, 5]);
      // All lines are replaced by the sent ones, while the files are merged with the stored ones.
      // `feePercent` is not touched, so a task invoice keeps its fee.
      const changed = {
        ...invoice,
        lines: toLines(state, body.InvoiceItems),
        discount: body.Discount,
        from: body.BillingStartDate,
        to: body.BillingEndDate,
        note: body.Notes,
        categoryId: body.CategoryID,
        files: changedFiles(state, account, body, invoice.files),
      };
      // `InvoiceTotal` is compared with the net sum, so it must not include the job fee.
      send(market, checkInvoice(changed, {net: body.InvoiceTotal}));
    },
  ),

  route(
    'PUT invoice/timebased/{invoiceId}',
    {
      who: 'freelancer',
      path,
      body: {
        ...underAgreement,
        TrackedTime: z
          .array(z.strictObject({TeamMemberID: id, RatePerHour: dollars, TotalHour: dollars.max(168)}))
          .min(1),
      },
    },
    ({market, state, account, path, body}) => {
      const invoice = editableInvoice(state, account, path.invoiceId, [2]);
      // The stored team decides who is on the invoice. A member missing from `TrackedTime` gets 0
      // hours, and a rate other than the agreed one is refused.
      const team = (invoice.team ?? []).map((member) => {
        const sent = body.TrackedTime.find(({TeamMemberID}) => TeamMemberID === member.memberId);
        if (sent && sent.RatePerHour !== member.rate) refuse('RatePerHour: is not that of the agreement');
        return {...member, hours: sent?.TotalHour ?? 0};
      });
      // Each member becomes one line with the member's id, so line ids stay the same from one
      // change to the next. 10 hours at 45 give a line of 450.
      const lines = toLines(
        state,
        team.map((one) => ({
          ItemID: one.memberId,
          ItemDescription: one.name,
          Quantity: one.hours,
          RatePerItem: one.rate,
        })),
      );
      // Hours are kept both in `team` and in `lines`, so the two have to be replaced together.
      const changed = {...invoice, ...agreementChanges(state, account, invoice, body), team, lines};
      send(market, checkInvoice(changed, {net: body.InvoiceAmount}));
    },
  ),

  route(
    'POST invoice/createmiscinvoice',
    {
      who: 'employer',
      body: {
        ...period,
        ProjectID: id,
        Notes,
        AttachmentGroupId: group,
        CategoryId: category,
        InvoiceItems: z.array(z.strictObject({...factors, ItemDescription: description, Amount: dollars})).min(1),
        FreelancerID: id,
      },
    },
    ({market, state, account, body}) => {
      // `ownJob` comes first, so that the room is looked up only for a job of this employer.
      const room = hiredRoom(state, ownJob(state, account, body.ProjectID).id, body.FreelancerID);
      // The client may round its amounts: 1.5 times 33.33 is 49.995, and 50.00 is close enough.
      // `toLines` then stores the unrounded product, not the sent amount.
      if (body.InvoiceItems.some((item) => Math.abs(item.Quantity * item.RatePerItem - item.Amount) >= 0.01))
        refuse('Amount: is not the quantity times the rate');
      const invoice = invoiceIn(state, room, {
        kind: 0,
        createdBy: 'employer',
        lines: toLines(state, body.InvoiceItems),
        feePercent: 0,
        from: body.BillingStartDate,
        to: body.BillingEndDate,
        note: body.Notes,
        categoryId: body.CategoryId,
        files: changedFiles(state, account, body),
      });
      // The body carries no sum for the whole invoice, so only the period and the least net sum
      // are checked.
      send(market, checkInvoice(invoice));
      return {InvoiceID: invoice.id};
    },
  ),

  route(
    'POST invoice/milestone/{milestoneId}/withdata',
    {who: 'employer', path: {milestoneId: id}, body: {AttachmentGroupId: group, Notes}},
    ({market, state, account, path, body}) => {
      const invoice = milestoneInvoice(state, account, path.milestoneId);
      // A draft that the freelancer stored may still be sent from here and keeps its id. Once
      // sent, by either side, it is refused.
      if (!invoice.isDraft) refuse('This milestone has been billed already.');
      send(market, {...invoice, createdBy: 'employer', note: body.Notes, files: changedFiles(state, account, body)});
      return {InvoiceID: invoice.id};
    },
  ),
];
