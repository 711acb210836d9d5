/*
 * Answers the two requests that read invoices: a filtered, paged list and the details of one
 * invoice. The list narrows the sent invoices step by step and turns those on the page into short
 * rows; the details route finds one invoice, checks access and builds a long record. Both take
 * amounts from `invoiceAmounts` and share the helpers for status, feedback and autopay, so a row
 * and a record agree. Some values depend on which side is asking, which is why the account is
 * passed down.
 */
import {z} from 'zod';
import {id, text} from '../frame/fields';
import {Refusal} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {day, now} from '../state/clock';
import type {State} from '../state/state';
import {categories, nameOf} from '../world/categories';
import {
  belongsTo,
  extensionOpens,
  formatDay,
  isOpen,
  ownInvoice,
  refundable,
  sentInvoices,
} from '../world/invoiceRules';
import {findJob, pageOf} from '../world/jobRules';
import {total} from '../world/money';
import {invoiceOf, roomOfInvoice} from '../world/payments';
import {employerOf, freelancerOf, matchesSearch, invoiceAmounts} from '../world/people';
import type {Invoice, TrackedTime} from '../world/records';

/**
 * Labels for the list, by the invoice's kind. `kinds` below maps the filter's words to the same
 * numbers, so the two must stay in step: "fixed" is 1, which is shown as "MilestoneBased".
 */
const types = {0: 'Misc', 1: 'MilestoneBased', 2: 'TimeBased', 4: 'RecurringPaymentBased', 5: 'CustomContractBased'};
const kinds = {misc: 0, fixed: 1, hourly: 2, recurring: 4, task: 5};

/**
 * The feedback that the asking side has given: 1 for good, -1 for bad and 0 for none. Feedback
 * from the other side does not count.
 */
const feedbackMark = (account: Account, {feedback}: Invoice) => {
  const given = feedback[account.edition];
  return given ? (given.isGood ? 1 : -1) : 0;
};

/** The invoice's `Status`: 0 while it is open or a draft, otherwise 1. */
const status = (invoice: Invoice) => Number(!isOpen(invoice) && !invoice.isDraft);

/**
 * An autopay date may remain on an invoice that is no longer open, so it counts as upcoming only
 * while the invoice is open.
 */
const upcomingAutopay = (invoice: Invoice) => (isOpen(invoice) ? invoice.autopay : undefined);

/**
 * Builds one row of the list. Missing dates become empty text and missing amounts 0, so the keys
 * are there in any case. `AutoPayDate` has two sources: the payment's date if autopay made the
 * payment, otherwise the upcoming date. An invoice that was paid by hand and is closed has neither
 * and shows empty text.
 */
function invoiceRow(state: State, account: Account, invoice: Invoice) {
  const freelancer = freelancerOf(state, invoice.ruvoId);
  const employer = employerOf(state, invoice.employerId);
  return {
    InvoiceId: invoice.id,
    InvoiceType: types[invoice.kind],
    JobTitle: findJob(state, invoice.jobId).title,
    FreelancerScreenName: freelancer.name,
    FreelancerScreenIcon: freelancer.picture,
    EmployerScreenName: employer.name,
    EmployerScreenIcon: employer.picture,
    InvoiceTotal: invoiceAmounts(invoice).total,
    PaidAmount: invoice.paid?.amount ?? 0,
    DatePaid: invoice.paid?.date ?? '',
    DateSentToEmployer: invoice.sent,
    AutoPayDate: (invoice.paid?.isAutomatic ? invoice.paid.date : upcomingAutopay(invoice)) ?? '',
    AutoPaid: invoice.paid?.isAutomatic ?? false,
    Status: status(invoice),
    IsDisputed: invoice.isDisputed,
    IsPendingPayment: !!invoice.pending,
    PendingAmount: invoice.pending?.amount ?? 0,
    IsRefunded: !!invoice.refunded,
    RefundAmount: invoice.refunded ?? 0,
    RefundStatusID: invoice.arbitration ?? 0,
    CreatedBy: Number(invoice.createdBy === 'employer'),
    DeletedBy: Number(invoice.isRejected || invoice.isDeleted),
    FeedbackGiven: feedbackMark(account, invoice),
  };
}

/** The invoices whose unpaid balance this one carries forward, oldest first. */
function ancestorsOf(state: State, {parentId}: Invoice): number[] {
  // Putting the parent's own ancestors first gives the order. If invoice 12 carries 11 forward and
  // 11 carries 10, the result for 12 is 10, 11. The chain must not loop, and a parent must exist
  // in the state.
  return parentId ? [...ancestorsOf(state, invoiceOf(state, parentId)!), parentId] : [];
}

/**
 * Reports one member's hours in total, by task and by day. The total and the amount come from
 * `hours`, not from adding up the tasks.
 */
function teamMemberTime({memberId, name, picture, rate, hours, maxHoursPerWeek, tasks}: TrackedTime) {
  // Rounding to whole minutes comes before the split into hours and minutes, so the minutes cannot
  // reach 60: 11.999 hours become 720 minutes and show as "12:0".
  const minutes = Math.round(hours * 60);
  // Adds up hours by key, in the order in which the keys first appear. Tasks A with 2 hours, B
  // with 1 and A with 3 give A 5 and B 1.
  const hoursBy = <Key>(keyOf: (task: (typeof tasks)[number]) => Key) =>
    [...new Set(tasks.map(keyOf))].map(
      (key) => [key, total(tasks.map((task) => (keyOf(task) === key ? task.hours : 0)))] as const,
    );
  // Tasks are grouped by title, so two entries with one title count as one in `TaskCount`.
  const byTask = hoursBy(({title}) => title);
  return {
    TeamMemberID: memberId,
    TeamMemberName: name,
    TeamMemberScreenIcon: picture,
    // The minutes are not padded: "12:5".
    FormattedTotalTrackedHour: `${Math.floor(minutes / 60)}:${minutes % 60}`,
    TotalAmount: hours * rate,
    TaskCount: byTask.length,
    MaxHourPerWeek: maxHoursPerWeek,
    TimeTrackedInfo: [{Value: rate}],
    TaskWiseTimeTrackedInfo: byTask.map(([TaskTitle, TrackedHour]) => ({TaskTitle, TrackedHour, RatePerHour: rate})),
    DayWiseTimeTrackedInfo: hoursBy((task) => task.day).map(([Day, TrackedHour]) => ({Day, TrackedHour})),
  };
}

function invoiceRecord(state: State, account: Account, invoice: Invoice) {
  const job = findJob(state, invoice.jobId);
  const freelancer = freelancerOf(state, invoice.ruvoId);
  const employer = employerOf(state, invoice.employerId);
  // The `FreelancerScreenName`, `FreelancerScreenIcon` and `FreelancerAddress` fields describe
  // whoever is on the other side. A freelancer who asks finds the employer there.
  const other = account.edition === 'employer' ? freelancer : employer;
  const amounts = invoiceAmounts(invoice);
  // An invoice without a category of its own shows that of its job.
  const {kind, paid, pending, lines, categoryId = job.categoryId} = invoice;
  const autopay = upcomingAutopay(invoice);
  // Undefined for an invoice without a milestone. If a milestone invoice finds no due date here,
  // 14 days after sending is used.
  const milestone = roomOfInvoice(state, invoice)?.milestones.find((one) => one.id === invoice.milestoneId);
  const given = invoice.feedback[account.edition];
  const [first] = lines;
  // For kinds 1 and 4 the first line is the agreed amount. It gets a field of its own and is cut
  // from `InvoiceItems`, so that adding both does not count it twice: lines of 1800 and 100 give
  // `MilestoneAmount` 1800 and one item of 100. Kind 2 lists no items, because its work stands in
  // `TimeTrackedInfo`. `SubTotalAmount` is work plus job fee before the discount.
  // `IsRefundAvailable` can be true for the freelancer only, and `ExtendAutoPayInfo` is undefined
  // without an upcoming autopay date.
  return {
    InvoiceID: invoice.id,
    ProjectID: job.id,
    ProjectTitle: job.title,
    RuvoID: invoice.ruvoId,
    CompanyID: invoice.employerId,
    FreelancerScreenName: other.name,
    FreelancerScreenIcon: other.picture,
    FreelancerAddress: {State: other.region, Country: other.country},
    EmployerName: employer.name,
    EmployerScreenIcon: employer.picture,
    CategoryID: categoryId,
    CategoryName: nameOf(categories, categoryId),
    Title: kind === 0 ? '' : job.title,

    AgreementType: kind,
    IsEnterpriseInvoice: false,
    ...(kind === 1 && {
      MilestoneName: invoice.title,
      MilestoneAmount: first.Amount,
      DueDate: formatDay(milestone?.due ?? invoice.sent + 14 * day),
    }),
    ...(kind === 4 && {Description: first.ItemDescription, RecurringAmount: first.Amount, RecurringFrequency: 3}),
    FromDate: formatDay(invoice.from),
    ToDate: formatDay(invoice.to),
    InvoiceItems: kind === 2 ? [] : lines.slice(kind === 1 || kind === 4 ? 1 : 0),
    ParentInvoiceID: invoice.parentId ?? 0,
    ParentInvoices: ancestorsOf(state, invoice).map((InvoiceId) => ({InvoiceId})),
    OverrideStatus: false,
    TimeTrackedInfo: (invoice.team ?? []).map(teamMemberTime),

    EMPProjectFeeEst: amounts.jobFee,
    EMPProjectFeeEstPercentage: invoice.feePercent,
    DiscountAmount: invoice.discount,
    PreviousPaidAmount: invoice.previouslyPaid ?? 0,
    SubTotalAmount: total([amounts.work, amounts.jobFee]),
    TotalAmount: amounts.total,
    EMPHandlingFeeAmount: amounts.handling,
    EMPHandlingFeePercent: invoice.handlingPercent,
    PaidAmount: paid?.amount ?? 0,
    PendingAmount: pending?.amount ?? 0,
    RefundAmount: invoice.refunded ?? 0,

    PaymentStatus: Number(!!paid),
    Status: status(invoice),
    AutoPaid: paid?.isAutomatic ?? false,
    PaidDate: paid?.date ?? '',
    IsPaymentPending: !!pending,
    PaymentInitiateDate: pending?.date ?? '',
    DateSentToEmployer: invoice.sent,
    PrivateTransactions: invoice.isPrivate,
    TaxService1099: 2,
    AutopayDate: autopay ? new Date(autopay).toISOString() : '',
    ExtendAutoPayInfo: autopay && {
      CanEmployerExtend: !invoice.isAutopayLocked,
      IsEmployerInExtendWindow: extensionOpens(invoice) <= now(state),
      IsAutoPayDateLocked: !!invoice.isAutopayLocked,
      HasEmployerExtended: !!invoice.hasExtended,
      ExtensionAvailableDate: extensionOpens(invoice),
      AutoPaymentMissReason: invoice.autopayMiss ?? 0,
    },

    IsDeleted: invoice.isRejected || invoice.isDeleted,
    DeletedBy: Number(invoice.isRejected || invoice.isDeleted),
    CreatedBy: Number(invoice.createdBy === 'employer'),
    IsCompanyDeleted: false,
    Dispute: invoice.isDisputed,
    IsDisputed: invoice.isDisputed,
    CompanyArchived: invoice.archivedBy.includes(invoice.employerId),
    ProView: invoice.archivedBy.includes(invoice.ruvoId),
    Refunded: !!invoice.refunded,
    IsRefundAvailable: account.edition === 'freelancer' && refundable(invoice) > 0,
    RefundStatusID: invoice.arbitration ?? 0,
    RefundEventStatusID: 0,
    FeedbackGiven: feedbackMark(account, invoice),
    FeedbackCommentsGiven: given?.comment ?? '',
    FeedbackDate: given?.date ?? '',

    Note: invoice.note,
    Attachments: invoice.files,
    PurchaseOrderNumber: invoice.purchaseOrder?.number ?? '',
    PurchaseOrderId: invoice.purchaseOrder?.id ?? 0,
    POAttachments: invoice.purchaseOrder?.files ?? [],
  };
}

/** "Mar 05, 2024": a day in UTC. */
const dayText = z
  .string()
  .regex(/^[A-Z][a-z]{2} \d{2}, \d{4}$/, 'must be like "Mar 05, 2024"')
  .transform((value) => Date.parse(`${value} UTC`));

export const invoiceRoutes = [
  route(
    'GET invoices/filter/',
    {
      who: 'user',
      query: {
        pageNumber: id,
        pageSize: z.literal('20'),
        invoiceType: z.enum(['fixed', 'recurring', 'hourly', 'misc', 'task']).optional(),
        invoiceStatus: z
          .enum(['paid', 'auto-pay', 'not-paid', 'no-feedback-left', 'private-transactions', 'archived'])
          .optional(),
        searchTerm: text.optional(),
        fromDate: dayText.optional(),
        toDate: dayText.optional(),
      },
    },
    ({state, account, query}) => {
      // One test for each value of `invoiceStatus`; the keys must match the values that the query
      // allows.
      const statuses = {
        paid: ({paid}: Invoice) => !!paid,
        'auto-pay': (invoice: Invoice) => !!upcomingAutopay(invoice),
        'not-paid': isOpen,
        'no-feedback-left': ({paid, feedback}: Invoice) => !!paid && !feedback[account.edition],
        'private-transactions': ({isPrivate}: Invoice) => isPrivate,
        // Nothing is left to test here, since the filter on `archivedBy` has already picked the
        // archived invoices.
        archived: () => true,
      };
      // Archived invoices appear only when they are asked for, and archiving counts for the asking
      // account alone. The dates refer to the payment, so giving either one leaves out unpaid
      // invoices. Adding a day makes `toDate` inclusive: "Mar 05, 2024" at both ends covers
      // payments from midnight on March 5 up to, but not including, midnight on March 6.
      const found = sentInvoices(state)
        .filter((invoice) => belongsTo(account, invoice))
        .filter(({archivedBy}) => archivedBy.includes(account.id) === (query.invoiceStatus === 'archived'))
        .filter(({kind}) => !query.invoiceType || kind === kinds[query.invoiceType])
        .filter((invoice) => !query.invoiceStatus || statuses[query.invoiceStatus](invoice))
        .filter(({paid}) => !query.fromDate || (paid && paid.date >= query.fromDate))
        .filter(({paid}) => !query.toDate || (paid && paid.date < query.toDate + day))
        .filter((invoice) => {
          // Both names go into the searched text, so either side can search for the other; job and
          // invoice numbers can be found as well.
          const names = [freelancerOf(state, invoice.ruvoId).name, employerOf(state, invoice.employerId).name];
          const job = findJob(state, invoice.jobId);
          return matchesSearch([job.title, job.id, invoice.id, ...names].join(' '), query.searchTerm ?? '');
        })
        .sort((a, b) => b.sent - a.sent);
      // The page is cut after filtering and sorting, newest first, while `TotalCount` counts the
      // matches on all pages.
      return {
        Data: {
          Invoices: pageOf(found, query.pageNumber).map((invoice) => invoiceRow(state, account, invoice)),
          TotalCount: found.length,
        },
      };
    },
  ),

  route(
    'GET Payment/invoices/{invoiceId}/GetInvoiceDetails',
    {who: 'user', path: {invoiceId: id}},
    ({state, account, path}) => {
      // The invoice is looked up before access is checked, to tell two cases apart: an unknown or
      // withdrawn invoice gives 204, and somebody else's is refused by `ownInvoice` with 400.
      const invoice = invoiceOf(state, path.invoiceId);
      // The only response without a body.
      if (!invoice || invoice.isWithdrawn) throw new Refusal(204, '');
      return invoiceRecord(state, account, ownInvoice(state, account, invoice.id));
    },
  ),
];
