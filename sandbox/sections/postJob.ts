/*
 * Takes the post-job wizard's body for posting, editing and reposting, and gives a stored job back
 * in the wizard's terms. All three writing routes go through readJobPost, which checks what the
 * schemas cannot express and returns job fields. Posting and reposting then build a new job in
 * addJob, while editing assigns the fields to the existing one. Whether a new job starts approved
 * or waiting depends on the employer's entry in state.approvedAtOnce.
 */
import {z} from 'zod';
import {filled, flag, id, oneOf, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {day, now} from '../state/clock';
import {checkOwnGroup, filesOfGroup} from '../state/files';
import {timeZones} from '../state/places';
import type {State} from '../state/state';
import {budgets, durations, weeklyHours} from '../world/budgets';
import {newId, ownJob} from '../world/jobRules';
import {freelancerExists, placeNamed, withoutMarkup} from '../world/people';
import type {Job} from '../world/records';
import {Classification, readClassification, skillRows} from './classification';
import {invite} from './hiring';
import {knownPlaces} from './search';

/**
 * 0 stands for no choice and passes the schema; readJobPost decides for which budget types a
 * choice is required.
 */
const lookUpId = (rows: {ID: number}[]) => oneOf([0, ...rows.map(({ID}) => ID)]);
/**
 * Up to four digits. An empty string is accepted and later becomes 0 through Number('').
 */
const rate = z.string().regex(/^\d{0,4}$/, 'must be digits or empty');
const source = z.literal([1, 2]);

/**
 * Fields common to posting, editing and reposting. Each route spreads them and adds its own, so a
 * change here affects all three bodies.
 */
const JobPost = {
  ...Classification,
  AllowIndexing: flag,
  AttachmentGroupID: id,
  CloseDate: z.string().regex(/^\d{4}\/[1-9]\d?\/[1-9]\d?$/, 'must be Y/M/D without leading zeros'),
  Description: filled,
  DescriptionHtml: filled,
  DescriptionGroupID: id,
  IsUnsignedUser: z.literal(false),
  JobType: z.literal([0, 1, 2]),
  PrivacySetting: z.literal([0, 1, 2]),
  ProjectBudget: z.strictObject({
    BudgetID: lookUpId(budgets),
    BudgetType: z.literal([0, 1, 2]),
    DurationID: lookUpId(durations),
    HourPerWeekID: lookUpId(weeklyHours),
    MaxRate: rate,
    MinRate: rate,
  }),
  ProjectLocation: z.array(id).max(5),
  TimeZones: z.array(oneOf(timeZones.map(({TimezoneID}) => TimezoneID))).max(5),
  Title: filled,
};
type SentJob = z.output<z.ZodObject<typeof JobPost>>;

/**
 * Sent for an edit or a repost. A first post has neither field, hence the Partial in Changes.
 */
const OfOldJob = {ProjectID: id, RemovedAttachments: z.array(z.strictObject({Key: id, Value: text}))};
type Changes = Partial<z.output<z.ZodObject<typeof OfOldJob>>>;

/** Validates the post-job wizard's body and maps it to job fields. `old` is the job that is edited or reposted. */
function readJobPost(state: State, account: Account, post: SentJob & Changes, old?: Job) {
  const {BudgetType: type, BudgetID, DurationID, HourPerWeekID, MinRate, MaxRate} = post.ProjectBudget;
  // Budget type 0 passes both checks, so its ids can all be 0.
  if (type === 1 && !BudgetID) refuse('BudgetID: a fixed price needs one');
  if (type === 2 && !(DurationID && HourPerWeekID)) refuse('ProjectBudget: needs a duration and hours per week');

  const classification = readClassification(post);

  // The field name is passed along so that the refusal can name the group at fault, which the
  // tests rely on.
  for (const field of ['AttachmentGroupID', 'DescriptionGroupID'] as const)
    checkOwnGroup(state, account, post[field], field);

  const [year, month, date] = post.CloseDate.split('/').map(Number);
  // Months count from 0, so '2099/3/1' becomes Date.UTC(2099, 2, 1), the start of that day. The
  // two days in the check cover the closing day itself and the time zones behind UTC: this date is
  // refused once it is past the start of 3 March in UTC.
  const expires = Date.UTC(year, month - 1, date);
  // West of Greenwich, the employer's today can be yesterday in UTC.
  if (expires + 2 * day < now(state)) refuse('The closing date has passed.');

  // The old job's places are added so that an edit can keep a place that knownPlaces does not
  // return.
  const places = [...knownPlaces(state), ...(old?.countries ?? []).map(placeNamed)];
  // A first post has no old job and so keeps nothing. Files of the old job stay unless
  // RemovedAttachments lists their FileID as Key.
  const keptFiles = (old?.files ?? []).filter(({FileID}) => !post.RemovedAttachments?.some(({Key}) => Key === FileID));
  // The places are looked up while this object is built, so even an unknown place is refused
  // before a caller has anything to store.
  return {
    title: post.Title,
    html: post.DescriptionHtml,
    ...classification,
    files: [
      ...keptFiles,
      // A request whose answer was lost comes again with the same group.
      ...filesOfGroup(state, post.AttachmentGroupID).filter(({FileID}) => !keptFiles.some((f) => f.FileID === FileID)),
    ],
    type: post.JobType,
    touched: now(state),
    expires,
    budget: {
      type,
      rangeId: BudgetID,
      durationId: DurationID,
      hoursId: HourPerWeekID,
      minRate: Number(MinRate),
      maxRate: Number(MaxRate),
    },
    privacy: post.PrivacySetting,
    countries: post.ProjectLocation.map(
      (placeId) => places.find(({Id}) => Id === placeId)?.Key ?? refuse('ProjectLocation: there is no such place'),
    ),
    timeZoneIds: post.TimeZones,
  } satisfies Partial<Job>;
}

/**
 * Employers in approvedAtOnce skip the wait; the others stay on 'waiting' until the job's review
 * is set elsewhere.
 */
const firstReview = (state: State, account: Account) =>
  state.approvedAtOnce.includes(account.id) ? 'approved' : 'waiting';

/**
 * Stores a new job for a post or a repost. On a repost `old` supplies the files and places that
 * may be kept, and the new job gets its own id, posting date, review and empty question board.
 */
function addJob(state: State, account: Account, post: SentJob & Changes, old?: Job) {
  if (state.unqualified.includes(account.id)) refuse('Please verify your identity or a payment method first.');
  // readJobPost is evaluated first, so a refused body neither takes an id nor reaches state.jobs.
  // The action follows the job type by position: types 0, 1 and 2 give 0, 3 and 4.
  const job: Job = {
    ...readJobPost(state, account, post, old),
    id: newId(state),
    employerId: account.id,
    posted: now(state),
    review: firstReview(state, account),
    isClosed: false,
    isArchived: false,
    isSystemArchived: false,
    action: [0, 3, 4][post.JobType],
    needsTaxForm: false,
    questions: [],
    boardRead: {},
    boardArchivedBy: [],
  };
  state.jobs.push(job);
  return job;
}

export const postJobRoutes = [
  route(
    'POST jobs/postjob',
    {
      who: 'employer',
      body: {
        ...JobPost,
        JobPostingSource: source,
        IsExistingUser: z.literal(true),
        PPCID: z.literal(0),
        FreelancerIds: z.string().regex(/^\d+$/, 'must be one id as text').transform(Number).optional(),
      },
    },
    ({market, state, account, body}) => {
      const ruvoId = body.FreelancerIds;
      // Checked before addJob, because a refusal after it would leave the job behind.
      if (ruvoId !== undefined && !freelancerExists(state, ruvoId)) refuse('This freelancer does not exist.');
      const job = addJob(state, account, body);
      // With an invited freelancer, action 1 replaces the value that addJob derived from the job
      // type. The invitation comes last, when the job is already stored.
      if (ruvoId) {
        job.action = 1;
        invite(market, job, ruvoId, '');
      }
      return {Data: {Key: job.id}};
    },
  ),

  route('GET jobs/edit/{jobId}/details', {who: 'employer', path: {jobId: id}}, ({state, account, path}) => {
    const {budget, ...job} = ownJob(state, account, path.jobId);
    // The job stores place names, but the wizard sends ids, so placeNamed turns each name back
    // into its id. The budget likewise returns under the names this answer uses, for example
    // hoursId as HoursPerWeek.
    return {
      Data: {
        JobType: job.type,
        JobTitle: job.title,
        JobDescription: withoutMarkup(job.html),
        JobDescriptionHtml: job.html,
        Attachments: job.files,
        CategoryID: job.categoryId,
        SubCategoryID: job.subCategoryId,
        Budget: {
          BudgetType: budget.type,
          BudegtID: budget.rangeId,
          projectDuration: budget.durationId,
          HoursPerWeek: budget.hoursId,
          MinRate: budget.minRate,
          MaxRate: budget.maxRate,
        },
        PrivacySetting: job.privacy,
        JobLocations: job.countries.map((Name) => ({ID: placeNamed(Name).Id, Name})),
        TimeZones: job.timeZoneIds.map((ID) => ({ID})),
        DateExpires: job.expires,
        JobSkills: skillRows(job.skills),
      },
    };
  }),

  route(
    'POST jobs/modifyjob',
    {who: 'employer', body: {...JobPost, JobPostingSource: z.null(), ...OfOldJob}},
    ({state, account, body}) => {
      const job = ownJob(state, account, body.ProjectID);
      // The job is passed as its own old version, so its files survive unless they are listed as
      // removed. Fields that readJobPost does not return, such as posted and questions, keep their
      // values.
      Object.assign(job, readJobPost(state, account, body, job));
      // Editing is how a rejected job gets back into review. A job that is waiting or approved
      // keeps its review state.
      if (job.review === 'rejected') job.review = firstReview(state, account);
      // Without this the details would go on showing the old rejection's id and reason.
      delete job.rejection;
      return {Data: job.id};
    },
  ),

  route(
    'POST jobs/repostjob',
    {who: 'employer', body: {...JobPost, JobPostingSource: source, ...OfOldJob}},
    ({state, account, body}) => ({ProjectId: addJob(state, account, body, ownJob(state, account, body.ProjectID)).id}),
  ),
];
