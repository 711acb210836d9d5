import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {isFreelancer} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {BudgetType, type JobBudget, type JobDetailsRecord} from '@/api/records/jobs';
import type {ShownBudget} from '../jobDetails/shownJob';
import {JobType, parsePostingDate} from '../shared/jobInfo';

const wholeDollars = (rate: number) => currency(rate, 0);

export function formatRates({MinRate, MaxRate}: JobBudget) {
  if (MinRate && MaxRate) return `${wholeDollars(MinRate)} - ${wholeDollars(MaxRate)}`;
  if (MaxRate) return `Max ${wholeDollars(MaxRate)}`;
  return MinRate ? `Min ${wholeDollars(MinRate)}` : '';
}

function formatBudget(budget: JobBudget): ShownBudget {
  if (budget.BudgetType !== BudgetType.Hourly) return budget;
  const {HoursPerWeek} = budget;
  return {...budget, HoursPerWeek: HoursPerWeek ? `${HoursPerWeek} hrs/wk` : '', RateText: formatRates(budget)};
}

export const formatClosingDate = (expires: number) => date(expires, 'shortDate', 'en-US', true);

type BadgeFacts = Pick<JobDetailsRecord, 'JobType' | 'IsFreelancerInvited' | 'TopMatch' | 'JobMatch'>;

export const getBadges = ({JobType: type, IsFreelancerInvited, TopMatch, JobMatch}: BadgeFacts) =>
  [
    type === JobType.Featured && {title: 'Featured', color: RuvoColor.TILE_GREEN},
    type === JobType.Advantage && {title: 'Advantage', color: '#FFA500'},
    IsFreelancerInvited && {title: 'Invited', color: RuvoColor.PRIMARY},
    TopMatch && {title: 'Top Match', color: '#FFA086'},
    JobMatch && {title: 'Good Match', color: '#00A1BC'},
  ].filter((badge) => !!badge);

/** Adds the display fields, and replaces the nulls that the server sends for what is absent. */
export function prepareJob(job: JobDetailsRecord) {
  const posted = parsePostingDate(job.DatePosted);
  const budget = job.Budget ?? {};
  return {
    ...job,
    Skills: job.Skills ?? [],
    Locations: job.Locations ?? [],
    TimeZones: job.TimeZones ?? [],
    Attachments: (job.Attachments ?? []).map((file) => ({...file, FileIconURL: FileIconUrl(file.FileURL)})),
    LocationTypeStr: job.Locations?.length ? 'By Location' : job.TimeZones?.length ? 'By Timezone' : 'Anywhere',
    DatePostedStr: date(posted, 'shortDate'),
    ToDateStr: formatClosingDate(job.DateExpires),
    postedText: date(posted, 'timeAgo'),
    badges: getBadges(job),
    Budget: isFreelancer ? formatBudget(budget) : budget,
    SimilarProjects: (job.SimilarProjects ?? []).map((similar) => ({
      ...similar,
      PostedText: date(parsePostingDate(similar.DatePosted), 'timeAgo'),
      Budget: formatBudget(similar.Budget ?? {}),
    })),
  };
}

export type ViewedJob = ReturnType<typeof prepareJob>;
