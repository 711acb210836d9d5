import type {ChangedJobPost, JobPostRecord, NewJobPost} from '@/api/records/jobs';
import {date} from '@/foundation/helpers/dates';
import {isIOS} from '@/foundation/theme/constants';
import type {SkillOption} from '@/widgets/selection/skillLists';
import type {QueuedFile} from '@/widgets/uploads/uploadQueue';
import {PrivacySettings, type PostJobData} from './postJobData';

/** Everything that the wizard has gathered. */
export interface FinishedJob {
  job: PostJobData;
  skills: readonly SkillOption[];
  attachmentGroupID: number;
  descriptionGroupID: number;
  /** Files of the loaded job that the employer took off it. */
  removedFiles: readonly QueuedFile[];
}

function toJobPost({job, skills, attachmentGroupID, descriptionGroupID}: FinishedJob): JobPostRecord {
  const {Budget} = job;
  // The steps before the preview let nobody pass without a category and a privacy setting.
  const privacy = job.PrivacySetting!.Value;
  return {
    AllowIndexing: privacy === PrivacySettings.Everyone,
    AttachmentGroupID: attachmentGroupID,
    CategoryID: job.Category!.Id,
    CloseDate: date(job.ToDate, 'dateWithSingleDigitMonthYear'),
    Description: job.JobDescription,
    DescriptionHtml: job.JobDescriptionHtml,
    DescriptionGroupID: descriptionGroupID,
    IsUnsignedUser: false,
    JobType: job.JobType ?? 0,
    PrivacySetting: privacy,
    ProjectBudget: {
      BudgetID: Budget.BudegtRange?.Id ?? 0,
      BudgetType: Budget.BudgetType,
      DurationID: Budget.ProjectDuration?.Id ?? 0,
      HourPerWeekID: Budget.HoursPerWeek?.Id ?? 0,
      MaxRate: Budget.MaxRate ?? '',
      MinRate: Budget.MinRate ?? '',
    },
    ProjectLocation: job.Locations.map(({Id}) => Id),
    Skills: skills.filter(({Key}) => Key).map(({Id, Key}) => ({key: Math.max(Id, -1), value: Key})),
    SubCategoryID: job.SubCategory?.Id,
    TimeZones: job.TimeZones.map(({TimezoneID}) => TimezoneID),
    Title: job.JobTitle.trim(),
    JobPostingSource: isIOS ? 1 : 2,
  };
}

export const toNewJobPost = (finished: FinishedJob): NewJobPost => ({
  ...toJobPost(finished),
  IsExistingUser: true,
  PPCID: 0,
});

export const toRepostedJobPost = (finished: FinishedJob): ChangedJobPost => ({
  ...toJobPost(finished),
  ProjectID: finished.job.JobId!,
  RemovedAttachments: finished.removedFiles.map(({FileID, FileName}) => ({Key: FileID!, Value: FileName})),
});

export const toEditedJobPost = (finished: FinishedJob): ChangedJobPost => ({
  ...toRepostedJobPost(finished),
  JobPostingSource: null,
});
