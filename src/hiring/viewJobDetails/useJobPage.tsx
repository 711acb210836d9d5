import type {ComponentProps} from 'react';
import {SkillsModal} from '@/foundation/controls/SkillsModal';
import {navigate} from '@/foundation/platform/navigation';
import {useActionSheet} from '@/foundation/overlays/ActionSheet';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import type JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {skillName} from '../jobDetails/shownJob';
import {JobType} from '../shared/jobInfo';
import type {useJob} from './useJob';

export interface MenuEntry {
  title: string;
  run: () => void;
  isDestructive?: boolean;
}

const audiences: Record<string, string> = {PublicOpenToAll: 'Everyone', OnlyRuvoFreelancers: 'Ruvo Freelancers'};

/** What both editions show and do alike. */
export function useJobPage({job, questions}: ReturnType<typeof useJob>, menu: MenuEntry[]) {
  const modal = useModal();
  const actionSheet = useActionSheet();

  const openMenu = () =>
    actionSheet.open({
      options: ['Cancel', ...menu.map(({title}) => title)],
      cancelButtonIndex: 0,
      destructiveButtonIndex: menu.findIndex(({isDestructive}) => isDestructive) + 1 || undefined,
      onPress: (index) => menu[index - 1]?.run(),
    });

  const page: ComponentProps<typeof JobDetailsComponent> = {
    headerTitle: 'Job Details',
    showRightOptions: menu.length > 0,
    rightIcon: 'more',
    onPressRightIcon: openMenu,
    showLoader: !job,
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
        conversionType: 3,
        QuestionBlockedReason: questions.blockedReason,
      }),
  };
}

/** Asks first. */
export function useConfirmation() {
  const sheet = useBottomSheet();
  return (title: string, message: string, run: () => void) =>
    showConfirmationPopup(sheet, title, message, () => {
      sheet.close();
      run();
    });
}
