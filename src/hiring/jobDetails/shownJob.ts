import type {Attachment} from '@/api/records/files';
import type {JobBudget} from '@/api/records/jobs';

/** A budget with the texts that `formatBudget` adds to an hourly one. */
export interface ShownBudget extends Omit<JobBudget, 'HoursPerWeek'> {
  HoursPerWeek?: number | string;
  /** "$20 - $45"; empty when neither end is set. */
  RateText?: string;
}

/** The fields that `JobDetailsComponent` reads. The post-job preview has only some of them. */
export interface ShownJob {
  /** Absent in the preview of a new job. */
  JobId?: number;
  CompanyId?: number;
  JobTitle?: string;
  /** Untrusted HTML. */
  JobDescriptionHtml?: string | null;
  Attachments?: Pick<Attachment, 'FileName' | 'FileURL' | 'FileIconURL'>[];
  /** "Anywhere", "By Location" or "By Timezone". */
  LocationTypeStr?: string;
  DatePostedStr?: string;
  ToDateStr?: string;
  W9RequiredText?: string | null;
  SimilarProjects?: {ProjectID: number; ProjectName: string; PostedText: string; Budget: ShownBudget}[];

  // Shown to freelancers only.
  NumQuotes?: number;
  postedText?: string;
  badges?: {title: string; color: string}[];
}

export interface ShownSkill {
  Name?: string;
  Key?: string;
}
export const skillName = ({Name, Key}: ShownSkill) => Name || Key || '';
