import type {ComponentProps} from 'react';
import {ConversationType} from '@/api/records/messages';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {navigate} from '@/foundation/platform/navigation';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useActionMenu, type MenuAction} from '@/foundation/overlays/useActionMenu';
import type JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {skillName} from '../jobDetails/shownJob';
import {JobType} from '../shared/jobInfo';
import type {JobState} from './useJob';

const audiences: Record<string, string> = {PublicOpenToAll: 'Everyone', OnlyRuvoFreelancers: 'Ruvo Freelancers'};

/** The props of `JobDetailsComponent` that are the same in both editions. */
export function useJobPage({job, error, retry, questions}: JobState, menu: MenuAction[]) {
  const modal = useModal();
  const openMenu = useActionMenu();

  const page: ComponentProps<typeof JobDetailsComponent> = {
    headerTitle: 'Job Details',
    showRightOptions: menu.length > 0,
    rightIcon: 'more',
    onPressRightIcon: () => openMenu(menu),
    showLoader: !job || questions.isUndecided,
    loadError: error,
    onRetry: retry,
    jobInfo: job ?? {},
    budget: job?.Budget ?? {},
  };
  if (!job) return page;

  return {
    ...page,
    isFeatured: job.JobType === JobType.Featured,
    categoryName: job.JobCategory,
    subCategoryName: job.ProjectSubCategory,
    skills: job.Skills,
    onPressMore: () =>
      modal.open({content: <SkillsModal freelancerScreenName="View Job Details" skills={job.Skills.map(skillName)} />}),
    jobVisibility: audiences[job.BiddingType] ?? 'Invited only (on Ruvo)',
    locations: job.Locations,
    timezones: job.TimeZones,
    showExpiresDate: job.IsOpen,
    showCloseQuotes: !job.IsOpen,
    showqna: questions.isOffered,
    unanswereQnaCount: questions.unanswered,
    onPressJobQnA: () =>
      navigate('QnAMessages', {
        JobId: job.JobId,
        JobTitle: job.JobTitle,
        isArchived: job.IsSystemArchived,
        conversionType: ConversationType.QuestionBoard,
        QuestionBlockedReason: questions.blockedReason,
      }),
  };
}
