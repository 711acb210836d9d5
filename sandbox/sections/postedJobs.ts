/*
 * Lists an employer's jobs, shows one job to either side, and changes whether a job is open,
 * archived or approved. The answers are computed from the shared state on each call, mostly
 * through the rules in jobRules, so a change made by one route shows in the next read. Review
 * results come in through the __test route, which also sends the pushes that follow from them.
 * Changes to a job set its touched time, which drives the default order of the list.
 */
import {z} from 'zod';
import {base64, choice, filled, flag, id} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, originMark} from '../state/accounts';
import {day, now} from '../state/clock';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {durations, weeklyHours} from '../world/budgets';
import {categories, nameOf, subCategories} from '../world/categories';
import {
  budgetText,
  changeStanding,
  findJob,
  followedId,
  hasNewQuote,
  isInvited,
  isOpen,
  ownJob,
  pageOf,
  quotesOf,
  standingOf,
} from '../world/jobRules';
import {endOfDay} from '../world/jobs';
import {employerOf, freelancerFigures, freelancerOf, matchesSearch, timeZoneName} from '../world/people';
import type {Job, Quote} from '../world/records';

/** To its employer, a job that only waits for its review is not closed. */
const looksOpen = (state: State, job: Job) =>
  isOpen(state, job.review === 'waiting' ? {...job, review: 'approved'} : job);

/**
 * NewQuotes is a flag sent as 0 or 1, not a count. While a job waits for review, IsOpen can be
 * true although Status says 'Under Review', because looksOpen treats the job as approved. For an
 * approved job both come from isOpen and agree.
 */
const jobRow = (state: State, job: Job) => {
  const quotes = quotesOf(state, job.id);
  return {
    ProjectID: job.id,
    Title: job.title,
    JobType: job.type,
    TotalQuotes: quotes.length,
    NewQuotes: Number(hasNewQuote(quotes)),
    DatePosted: job.posted,
    DateExpiry: job.expires,
    IsOpen: looksOpen(state, job),
    IsJobRejected: job.review === 'rejected',
    JobRejectionID: job.rejection?.id ?? 0,
    Status: {waiting: 'Under Review', rejected: 'Not Approved', approved: isOpen(state, job) ? 'Open' : 'Closed'}[
      job.review
    ],
    IsSystemArchived: job.isSystemArchived,
  };
};

/**
 * Dates go out as the number in text form; a missing date gives an empty string.
 */
const dateText = (date?: number) => (date ? String(date) : '');

/**
 * The part of the job details that depends on the asking freelancer, taken from their standing and
 * their quote on this job. Either may have nothing to tell, so each field has a fallback for a
 * missing quote or mark.
 */
function asFreelancer(state: State, job: Job, account: Account) {
  const standing = standingOf(state, job.id, account.id);
  const quote = quotesOf(state, job.id).find(({ruvoId}) => ruvoId === account.id);
  const invited = isInvited(standing);
  // JobStatus is 7 when the quote has status 17, 8 for an invitation that has no quote yet, and
  // otherwise 0. QuoteStatus prefers shownStatus over the real status, while IsHired looks at the
  // real one. Messaging needs either a quote or an invitation.
  return {
    JobStatus: quote?.status === 17 ? 7 : invited && !quote ? 8 : 0,
    IsFreelancerInvited: !!standing.invited,
    InvitationDeclinedKey: invited ? `${job.id}-${account.id}` : '',
    AppliedDate: dateText(quote?.sent),
    HiredDate: dateText(quote?.selected),
    IsHired: quote?.status === 3,
    QuoteId: quote?.id ?? 0,
    QuoteStatus: quote?.shownStatus ?? quote?.status ?? 0,
    IsQuoteArchived: quote?.isArchivedByFreelancer ?? false,
    IsMessagingAvailable: !!quote || invited,
    FreelancerAvailableBids: account.bids,
    IsProjectOnWatchList: !!standing.watched,
    HasFreelancerReportedJob: !!standing.isReported,
    TopMatch: standing.match === 'top',
    JobMatch: !!standing.match,
  };
}

/**
 * An id without a row in the tables, such as 0 for no choice, gives 0 hours and an empty duration.
 */
const budgetOf = (job: Job) => ({
  BudgetType: job.budget.type,
  BudgetAmountShortDescription: budgetText(job),
  MinRate: job.budget.minRate,
  MaxRate: job.budget.maxRate,
  HoursPerWeek: weeklyHours.find(({ID}) => ID === job.budget.hoursId)?.Hours ?? 0,
  projectDuration: durations.find(({ID}) => ID === job.budget.durationId)?.Description ?? '',
});

/**
 * Builds the same answer for employers and freelancers; for the freelancer edition the fields of
 * asFreelancer are added at the end. IsOpen depends on who asks: the job's own employer gets
 * looksOpen, so a waiting job can look open to them, and everybody else gets isOpen.
 */
function jobDetails(state: State, job: Job, account: Account) {
  const employer = employerOf(state, job.employerId);
  // New questions are the entries with a ruvoId that are dated after the employer last read the
  // board. An employer who has never read it has 0 as the last date, so every such entry counts.
  const questions = job.questions.filter(({ruvoId, date}) => ruvoId && date > (job.boardRead[job.employerId] ?? 0));
  // BiddingType is picked by position from the privacy value 0, 1 or 2. In LocationOption
  // countries win over time zones: a job with both gives 1, one with time zones alone gives 2, and
  // one with neither gives 0. SimilarProjects takes the first three other jobs in stored order
  // that share the subcategory, have privacy 0 and are open.
  return {
    JobId: job.id,
    JobTitle: job.title,
    JobDescriptionHtml: job.html,
    JobCategory: nameOf(categories, job.categoryId),
    ProjectSubCategory: nameOf(subCategories, job.subCategoryId) || undefined,
    Skills: job.skills.map((Name) => ({Name})),
    Attachments: job.files,
    JobType: job.type,
    DatePosted: job.posted,
    DateExpires: job.expires,
    JobTinyUrl: `${originMark}/site/jobs/${job.id}`,
    W9RequiredText: job.needsTaxForm
      ? 'The employer needs a W-9 form from freelancers in the United States.'
      : undefined,
    CompanyId: job.employerId,
    EmployerScreenName: employer.name,
    NumQuotes: quotesOf(state, job.id).length,
    SimilarProjects: state.jobs
      .filter((one) => one !== job && one.subCategoryId === job.subCategoryId && !one.privacy && isOpen(state, one))
      .slice(0, 3)
      .map((one) => ({ProjectID: one.id, ProjectName: one.title, DatePosted: one.posted, Budget: budgetOf(one)})),
    Budget: budgetOf(job),
    BiddingType: ['PublicOpenToAll', 'OnlyRuvoFreelancers', 'PrivateInvitationOnly'][job.privacy],
    LocationOption: job.countries.length ? 1 : job.timeZoneIds.length ? 2 : 0,
    Locations: job.countries.map((Key) => ({Key})),
    TimeZones: job.timeZoneIds.map(timeZoneName),
    IsOpen: account.id === job.employerId ? looksOpen(state, job) : isOpen(state, job),
    IsApproved: job.review === 'approved',
    IsJobRejected: job.review === 'rejected',
    JobRejectionID: job.rejection?.id ?? 0,
    JobRejectionReason: job.rejection?.reason ?? '',
    JobRejectionDetail: job.rejection?.detail ?? '',
    IsArchived: job.isArchived,
    IsSystemArchived: job.isSystemArchived,
    IsProjectUnderDispute: state.rooms.some((room) => room.jobId === job.id && room.isDisputed),
    IsJobPostedUsingBillingCode: job.action === 5,
    FollowedID: followedId(job),
    ProjectAction: job.action,
    NewQuotes: Number(hasNewQuote(quotesOf(state, job.id))),
    NewQuestions: questions.length,
    CanSendProjectMessage: isOpen(state, job),
    ...(account.edition === 'freelancer' && asFreelancer(state, job, account)),
  };
}

/**
 * sortType is the index into this list: last touched, newest, title ascending, title descending.
 * The choice values in the query schema must match it.
 */
const sorts: ((a: Job, b: Job) => number)[] = [
  (a, b) => b.touched - a.touched,
  (a, b) => b.posted - a.posted,
  (a, b) => a.title.localeCompare(b.title),
  (a, b) => b.title.localeCompare(a.title),
];

export const postedJobRoutes = [
  route(
    'GET employer/GetJobsForHire/',
    {
      who: 'employer',
      query: {keyword: base64.optional(), sortType: choice(0, 1, 2, 3), pageNumber: id, jobType: choice(0, 1)},
    },
    ({state, account, query}) => {
      // jobType 1 asks for archived jobs and 0 for the rest. The id is part of the searched text,
      // so a job can be found by its number. The filters create a new array, which lets the sort
      // leave the order of state.jobs alone.
      const jobs = state.jobs
        .filter((job) => job.employerId === account.id && job.isArchived === !!query.jobType)
        .filter((job) => matchesSearch(`${job.title} ${job.id}`, query.keyword?.trim() ?? ''))
        .sort(sorts[query.sortType]);
      // The total counts the matches before paging, so it stays the same from page to page.
      return {
        Results: pageOf(jobs, query.pageNumber).map((job) => jobRow(state, job)),
        PageData: {TotalResults: jobs.length},
      };
    },
  ),

  route('GET jobs/{jobId}/details', {who: 'user', path: {jobId: id}}, ({state, account, path}) => {
    const job = state.jobs.find((one) => one.id === path.jobId);
    // An unknown job gets the same empty answer as one hidden from this employer below, so the two
    // cannot be told apart.
    if (!job) return {};
    const isPublic = !job.privacy && job.review === 'approved';
    // Other employers see a job once it is approved and has privacy 0. The job's own employer sees
    // it in any state.
    if (account.edition === 'employer' && job.employerId !== account.id && !isPublic) return {};
    // This read also writes: the view is recorded in the freelancer's standing before the details
    // are built from it.
    if (account.edition === 'freelancer') changeStanding(state, job.id, account.id, {isViewed: true});
    return {Data: jobDetails(state, job, account)};
  }),

  route(
    'POST employer/jobs/{jobId}/{open}',
    {who: 'employer', path: {jobId: id, open: choice(0, 1)}},
    ({state, account, path}) => {
      const job = ownJob(state, account, path.jobId);
      if (job.review !== 'approved') refuse('This job is not approved yet.');
      // Has to be read before isClosed changes, because the condition below compares the state
      // before and after.
      const wasOpen = isOpen(state, job);
      job.isClosed = !path.open;
      // Opening extends the date in two cases: the job was open already, or clearing isClosed was
      // not enough to open it. A job that was merely closed reopens with its old date. The 7 days
      // count from the later of expiry and now: a job that expired on 1 March and is opened on 10
      // March runs to 17 March.
      if (path.open && (wasOpen || !isOpen(state, job)))
        job.expires = endOfDay(Math.max(job.expires, now(state)) + 7 * day);
      job.touched = now(state);
      return {Data: {DateExpires: job.expires, Status: path.open}};
    },
  ),

  route(
    'POST employer/jobs/archive',
    {who: 'employer', body: {Archive: flag, JobIds: z.array(id).min(1)}},
    ({state, account, body}) => {
      // JobIds holds followedId values, not plain job ids. The whole list is resolved first, so
      // one unknown value is refused before any job changes.
      const jobs = body.JobIds.map(
        (wanted) => state.jobs.find((job) => followedId(job) === wanted) ?? refuse('JobIds: must hold a FollowedID'),
      );
      for (const {id: jobId} of jobs) {
        // The lookup above searches the jobs of all employers, so ownership is checked here.
        const job = ownJob(state, account, jobId);
        job.isArchived = body.Archive;
        job.touched = now(state);
      }
    },
  ),

  route(
    'GET employer/isqualifiedemployer',
    {who: 'employer'},
    ({state, account}) => !state.unqualified.includes(account.id),
  ),

  route('GET employer/jobs/hashiredfreelancers', {who: 'employer'}, ({state, account}) => ({
    Data: state.rooms.some(({jobId}) => findJob(state, jobId).employerId === account.id),
  })),

  route('GET jobs/applications/{jobId}', {who: 'freelancer', path: {jobId: id}}, ({state, path}) => {
    const job = findJob(state, path.jobId);
    const quotes = quotesOf(state, job.id);
    // `invited` holds the time of the invitation, which is used below as the date of a freelancer
    // who has not answered.
    const invited = state.standings.filter((one) => one.jobId === job.id && one.invited);
    // Invited freelancers without a quote on this job. Those who did quote appear once, in their
    // quote's row.
    const silent = invited.filter(({ruvoId}) => !quotes.some((quote) => quote.ruvoId === ruvoId));
    // Makes the row for both groups. Without a quote the row says InvitedNotApplied, and IsPremium
    // and IsAwarded are false.
    const applicant = (ruvoId: number, date: number, quote?: Quote) => {
      const freelancer = freelancerOf(state, ruvoId);
      const figures = freelancerFigures(state, freelancer);
      return {
        ScreenIcon: freelancer.picture,
        ScreenName: freelancer.name,
        MemberType: freelancer.membership === 'Basic' ? 0 : 1,
        CityName: freelancer.city,
        ProvinceName: freelancer.region,
        CountryName: freelancer.country,
        DatePosted: date,
        Earnings: figures.lastYear,
        EarningsAllTime: figures.allTime,
        IDVStatus: freelancer.isVerified,
        FeedbackScore1Year: figures.feedback,
        IsPremium: quote?.isPremium ?? false,
        Invited: invited.some((one) => one.ruvoId === ruvoId),
        IsAwarded: quote?.status === 3,
        InvitedNotApplied: !quote,
      };
    };
    // Quotes come first, newest at the top, followed by the silent invitations in stored order.
    // The assertion on `date` holds because the filter above kept standings with a truthy
    // `invited`.
    return {
      Data: [
        ...quotes.sort((a, b) => b.sent - a.sent).map((quote) => applicant(quote.ruvoId, quote.sent, quote)),
        ...silent.map(({ruvoId, invited: date}) => applicant(ruvoId, date!)),
      ],
    };
  }),

  route(
    'POST __test/job',
    {
      who: 'open',
      body: z.union([
        z.strictObject({id, state: z.enum(['approve', 'reject']), reason: id.optional()}),
        z.strictObject({user: filled, qualified: flag}),
      ]),
    },
    ({market, state, body}) => {
      // The two body shapes are strict, so the presence of `user` tells them apart: this one sets
      // whether an employer may post jobs, the other reviews a job.
      if ('user' in body) {
        const employer = state.accounts.find(({userName}) => userName === body.user) ?? refuse('user: is unknown');
        // Removing the id before adding it keeps it from being listed twice when the same call is
        // repeated.
        state.unqualified = state.unqualified.filter((one) => one !== employer.id);
        if (!body.qualified) state.unqualified.push(employer.id);
        return;
      }
      const job = findJob(state, body.id);
      // Both outcomes touch the job, which moves it to the top of the employer's list in sort type
      // 0.
      job.touched = now(state);
      if (body.state === 'reject') {
        job.review = 'rejected';
        // Set before the push below, which reads its id. Without a reason in the request the id is
        // 14.
        job.rejection = {
          id: body.reason ?? 14,
          reason: 'Not approved',
          detail: 'Please read our advice and edit the job.',
        };
        sendPush(market, job.employerId, 'JobRejected', 'Your job was not approved', job.title, {
          JobId: job.id,
          JobName: job.title,
          JobType: job.type,
          RejectionId: job.rejection.id,
        });
        return;
      }
      job.review = 'approved';
      // Clears what an earlier rejection left, or the details would still give its reason for an
      // approved job.
      delete job.rejection;
      sendPush(market, job.employerId, 'JobPosted', 'Your job is online', job.title, {});
      // Freelancers invited to this job are told now that it is approved. The filter passes
      // invitations to any job, so the jobId check is what limits the pushes to this one.
      for (const {ruvoId, jobId} of state.standings.filter(isInvited))
        if (jobId === job.id)
          sendPush(market, ruvoId, 'ProjectInvitation', 'You are invited to quote', job.title, {
            JobId: job.id,
            CompanyID: job.employerId,
          });
    },
  ),
];
