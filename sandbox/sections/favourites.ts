/*
 * Keeps the marks that users put on each other and on jobs: an employer's favourite freelancers,
 * tags and profile reports, and a freelancer's watchlist, hidden leads and job reports. Employer
 * data lives in lists on the shared state, where entries carry the employer's id and are matched
 * against it before they are shown or changed. Freelancer marks go through changeStanding, which
 * is given the job, the account and the fields to set.
 */
import {z} from 'zod';
import {base64, filled, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import type {State} from '../state/state';
import {changeStanding, findJob, newId} from '../world/jobRules';
import {freelancerExists} from '../world/people';

/**
 * The ID is what the client sends back when it reports a job, and the report route accepts just
 * the IDs listed here.
 */
const reportReasons = [
  {ID: 1, Name: 'It asks for free work', Details: 'Samples, try-outs or contests without pay.'},
  {ID: 2, Name: 'It asks to be paid or to pay elsewhere', Details: 'Anything that goes around the marketplace.'},
  {ID: 3, Name: 'It looks like a fraud', Details: 'Unusual offers, requests for passwords or bank details.'},
  {
    ID: 4,
    Name: 'It is offensive or illegal',
    Details: 'Hate, violence, or work that breaks the law.',
    MoreDetails: 'Our team looks at these reports first.',
  },
  {ID: 5, Name: 'Something else', Details: 'Please tell us more.'},
];

/**
 * A tag of another employer is answered like one that does not exist, so callers can change the
 * result without a further ownership check.
 */
const ownTag = (state: State, account: Account, tagId: number) =>
  state.tags.find((tag) => tag.id === tagId && tag.employerId === account.id) ?? refuse('This tag does not exist.');

const known = (state: State, ruvoId: number) =>
  freelancerExists(state, ruvoId) ? ruvoId : refuse('This freelancer does not exist.');

/** Despite its plural name, this is always a single id. */
const jobIdText = base64.pipe(z.string().regex(/^\d+$/, 'must be a whole number')).transform(Number);

export const favouriteRoutes = [
  route('POST search/common/myruvo/', {who: 'employer', body: z.array(id).min(1)}, ({state, account, body}) => {
    // The whole list is checked by map before the loop starts, so one unknown freelancer refuses
    // the request with nothing added. The test inside the loop sees earlier additions, so an id
    // sent twice is stored once.
    for (const ruvoId of body.map((one) => known(state, one)))
      if (!state.favourites.some((one) => one.employerId === account.id && one.ruvoId === ruvoId))
        state.favourites.push({employerId: account.id, ruvoId, added: now(state)});
  }),
  route('DELETE search/common/myruvo/', {who: 'employer', body: z.array(id).min(1)}, ({state, account, body}) => {
    // Ids that are not among the favourites are passed over without an error.
    state.favourites = state.favourites.filter((one) => one.employerId !== account.id || !body.includes(one.ruvoId));
  }),

  route('GET search/common/myruvo/tags/all', {who: 'employer'}, ({state, account}) => ({
    Data: state.tags.filter(({employerId}) => employerId === account.id).map((tag) => ({Key: tag.name, Value: tag.id})),
  })),
  route(
    'POST search/common/myruvo/tags/add/new/',
    {who: 'employer', body: {FreelancerId: id, Tag: filled}},
    ({state, account, body}) => {
      const ruvoId = known(state, body.FreelancerId);
      // Names are compared without regard to case and within one employer: "Design" blocks
      // "design", but two employers can both use it.
      if (state.tags.some((tag) => tag.employerId === account.id && tag.name.toLowerCase() === body.Tag.toLowerCase()))
        refuse('You already have a tag with this name.');
      const tag = {id: newId(state), employerId: account.id, name: body.Tag, ruvoIds: [ruvoId]};
      state.tags.push(tag);
      return {Data: {Name: tag.name, Id: tag.id}};
    },
  ),
  route(
    'POST search/common/myruvo/tags/update',
    {who: 'employer', body: {Id: id, Name: filled}},
    ({state, account, body}) => {
      ownTag(state, account, body.Id).name = body.Name;
    },
  ),
  route(
    'POST search/common/myruvo/tags/remove/{tagId}',
    {who: 'employer', path: {tagId: id}},
    ({state, account, path}) => {
      const removed = ownTag(state, account, path.tagId);
      // The tag is looked up first, so an unknown or foreign id is refused before the list is
      // replaced.
      state.tags = state.tags.filter((tag) => tag !== removed);
    },
  ),
  route(
    'POST search/common/myruvo/tags/assignunassigntagstofreelancer/{ruvoId}/false',
    {who: 'employer', path: {ruvoId: id}, body: z.array(id)},
    ({state, account, path, body}) => {
      // The ids are resolved before anything changes, so one wrong id leaves the tags as they
      // were.
      const chosen = body.map((tagId) => ownTag(state, account, tagId));
      for (const tag of state.tags.filter(({employerId}) => employerId === account.id)) {
        // The body is the complete set of tags for this freelancer. Taking the freelancer out of
        // each tag and adding them back to the chosen ones prevents duplicates, and an empty list
        // clears them from the employer's tags. With tags A and B set and B and C sent, the result
        // is B and C.
        tag.ruvoIds = tag.ruvoIds.filter((ruvoId) => ruvoId !== path.ruvoId);
        if (chosen.includes(tag)) tag.ruvoIds.push(path.ruvoId);
      }
    },
  ),

  route(
    'POST profile/reportprofile',
    {who: 'employer', body: {RuvoID: id, ReportedFromPage: z.literal(1), UserComments: text}},
    ({state, account, body}) => {
      state.profileReports.push({
        employerId: account.id,
        ruvoId: known(state, body.RuvoID),
        comment: body.UserComments,
      });
    },
  ),

  route('GET freelancer/jobs/getabusereasonsforreportjob', {who: 'freelancer'}, () => reportReasons),
  route(
    'POST freelancer/jobs/reportjob/{jobId}/{reasonId}',
    {who: 'freelancer', path: {jobId: id, reasonId: id}, sent: 'text', body: text.default('')},
    ({state, account, path}) => {
      if (!reportReasons.some(({ID}) => ID === path.reasonId)) refuse('reasonId: is unknown');
      changeStanding(state, findJob(state, path.jobId).id, account.id, {isReported: true});
    },
  ),

  route(
    'POST freelancer/jobs/addToWatchlist/',
    {who: 'freelancer', body: {JobIds: jobIdText}},
    ({state, account, body}) =>
      changeStanding(state, findJob(state, body.JobIds).id, account.id, {watched: now(state), isLeadRemoved: false}),
  ),
  route(
    'DELETE freelancer/jobs/removeFromWatchlist/',
    {who: 'freelancer', body: {JobIds: jobIdText}},
    ({state, account, body}) => changeStanding(state, findJob(state, body.JobIds).id, account.id, {watched: undefined}),
  ),
  route(
    'DELETE freelancer/jobs/removeJobFromLeads/',
    {who: 'freelancer', body: z.array(id).min(1)},
    ({state, account, body}) => {
      // Hiding a job also takes it off the watchlist, just as watching a job clears isLeadRemoved.
      // Setting one mark without clearing the other would leave a job both watched and hidden.
      for (const jobId of body)
        changeStanding(state, findJob(state, jobId).id, account.id, {isLeadRemoved: true, watched: undefined});
    },
  ),
];
