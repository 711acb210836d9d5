import {BudgetType, LocationType, type EditableJobRecord, type TimezoneItem} from '@/api/records/jobs';
import {addDaysToDate, utcDay} from '@/foundation/helpers/dates';
import type {Routes} from '@/foundation/platform/navigation';
import {ALL_CATEGORIES, type Category} from '@/foundation/tables/categories';
import type {SubCategory} from '@/widgets/selection/CategoryItem';

export type PostJobParams = NonNullable<Routes['PostJob']>;
export type Mode = 'getAQuote' | 'edit' | 'repost' | 'new';

export const getMode = ({fromGetAQuote, editJob, repost}: PostJobParams): Mode =>
  fromGetAQuote ? 'getAQuote' : editJob ? 'edit' : repost ? 'repost' : 'new';

export enum PrivacySettings {
  Everyone,
  RuvoFreelancers,
  InvitedOnly,
}

export const locationTypeNames = {
  [LocationType.Anywhere]: 'Anywhere',
  [LocationType.ByLocation]: 'By Location',
  [LocationType.ByTimezone]: 'By Timezone',
};

export const commonEnums = {
  /** In the order of the enum, so that a value is also the index. */
  PrivacySettings: [
    {Value: PrivacySettings.Everyone, Label: 'Everyone'},
    {Value: PrivacySettings.RuvoFreelancers, Label: 'Ruvo Freelancers'},
    {Value: PrivacySettings.InvitedOnly, Label: 'Invited only (on Ruvo)'},
  ],
};

export interface Budget {
  BudgetType: BudgetType;
  /** Misspelt to match the server's `BudegtID`. */
  BudegtRange?: {Id: number; Name: string};
  ProjectDuration?: {Id: number; Description: string};
  HoursPerWeek?: {Id: number; Hours: string};
  /** A loaded job has only the ids; the budget step finds their rows once the look-up lists have arrived. */
  BudegtRangeId?: number;
  ProjectDurationId?: number;
  HoursPerWeekId?: number;
  /** Digits, or empty. */
  MinRate?: string;
  MaxRate?: string;
}

/** A loaded job's time zones have only their ids; see `withZoneNames`. */
export type ChosenTimeZone = Pick<TimezoneItem, 'TimezoneID'> & Partial<TimezoneItem>;

/** The job being written. Its attachments are in the upload queue, and its skills in the provider's lists. */
export interface PostJobData {
  /** The job that is edited or reposted. */
  JobId?: number;
  JobType?: EditableJobRecord['JobType'];
  JobTitle: string;
  JobDescription: string;
  JobDescriptionHtml: string;
  Category?: Category;
  SubCategory?: SubCategory;
  /** A loaded job's sub-category, until the list has arrived. */
  SubCategoryID?: number;
  Budget: Budget;
  /** Absent when a job was loaded with a setting that the app does not know. */
  PrivacySetting?: (typeof commonEnums.PrivacySettings)[number];
  LocationType: LocationType;
  Locations: {Id: number; Key: string}[];
  TimeZones: ChosenTimeZone[];
  /** The last day on which quotes are taken. */
  ToDate: Date;
}

export const newJob = ({jobId, fromGetAQuote}: PostJobParams): PostJobData => ({
  JobId: jobId,
  JobTitle: '',
  JobDescription: '',
  JobDescriptionHtml: '',
  Budget: {BudgetType: BudgetType.FixedPrice},
  PrivacySetting: commonEnums.PrivacySettings[fromGetAQuote ? PrivacySettings.InvitedOnly : PrivacySettings.Everyone],
  LocationType: LocationType.Anywhere,
  Locations: [],
  TimeZones: [],
  ToDate: addDaysToDate(new Date(), 30),
});

function toBudget(budget: EditableJobRecord['Budget']): Budget {
  const rate = (amount?: number | null) => (amount ? String(amount) : '');
  switch (Number(budget?.BudgetType)) {
    case BudgetType.NotSure:
      return {BudgetType: BudgetType.NotSure};
    case BudgetType.Hourly:
      return {
        BudgetType: BudgetType.Hourly,
        ProjectDurationId: budget?.projectDuration,
        HoursPerWeekId: budget?.HoursPerWeek,
        MinRate: rate(budget?.MinRate),
        MaxRate: rate(budget?.MaxRate),
      };
    default:
      return {BudgetType: BudgetType.FixedPrice, BudegtRangeId: budget?.BudegtID};
  }
}

/** The editor and the preview show only the HTML, so a job without any gets it from its plain text. */
const toParagraphs = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replace(/.+/g, '<p>$&</p>');

/** The wizard's fields for a job that is edited or reposted. */
export function toJobData(job: EditableJobRecord): PostJobData {
  const Locations = (job.JobLocations ?? []).map(({ID, Name}) => ({Id: ID, Key: Name}));
  const TimeZones = (job.TimeZones ?? []).map(({ID}) => ({TimezoneID: ID}));
  return {
    JobType: job.JobType,
    JobTitle: job.JobTitle ?? '',
    JobDescription: job.JobDescription ?? '',
    JobDescriptionHtml: job.JobDescriptionHtml || toParagraphs(job.JobDescription ?? ''),
    Category: ALL_CATEGORIES.find(({Id}) => Id === Number(job.CategoryID)),
    SubCategoryID: job.SubCategoryID ?? undefined,
    Budget: toBudget(job.Budget),
    PrivacySetting: commonEnums.PrivacySettings[job.PrivacySetting],
    LocationType: Locations.length
      ? LocationType.ByLocation
      : TimeZones.length
        ? LocationType.ByTimezone
        : LocationType.Anywhere,
    Locations,
    TimeZones,
    ToDate: utcDay(new Date(Number(job.DateExpires) || 0)),
  };
}

/** The look-up list's rows for these time zones, in its order. Until the list has arrived they stay as they are. */
export const withZoneNames = (chosen: ChosenTimeZone[], all: TimezoneItem[]): ChosenTimeZone[] =>
  all.length ? all.filter(({TimezoneID}) => chosen.some((zone) => Number(zone.TimezoneID) === TimezoneID)) : chosen;
