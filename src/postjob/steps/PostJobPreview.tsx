import {Alert} from 'react-native';
import {useSelector} from 'react-redux';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {date} from '@/foundation/helpers/dates';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import JobDetailsComponent from '@/hiring/jobDetails/JobDetailsComponent';
import type {ShownBudget} from '@/hiring/jobDetails/shownJob';
import {selectTimezones} from '@/shell/store/slices';
import {locationTypeNames, withZoneNames, type Budget, type Mode} from '../wizard/postJobData';
import {usePostJob} from '../wizard/PostJobProvider';

const texts: Record<Mode, {headerTitle: string; primaryText: string}> = {
  getAQuote: {headerTitle: 'Create a New Job', primaryText: 'Continue'},
  edit: {headerTitle: 'Edit Job Post', primaryText: 'Update Job Post'},
  repost: {headerTitle: 'Repost a Job', primaryText: 'Repost this Job'},
  new: {headerTitle: 'Post a Job', primaryText: 'Post this Job'},
};

const toShownBudget = (budget: Budget): ShownBudget => ({
  BudgetType: budget.BudgetType,
  BudgetAmountShortDescription: budget.BudegtRange?.Name,
  HoursPerWeek: budget.HoursPerWeek?.Hours,
  projectDuration: budget.ProjectDuration?.Description,
  MinRate: Number(budget.MinRate ?? 0),
  MaxRate: Number(budget.MaxRate ?? 0),
});

/** The job as freelancers will see it, and the button that sends it. */
export function PostJobPreview() {
  const {mode, jobData, selectedSkills, uploads, submit, isSubmitting, goBack} = usePostJob();
  const modal = useModal();
  const timeZones = withZoneNames(jobData.TimeZones, useSelector(selectTimezones));

  const showAllSkills = () =>
    modal.open({
      content: <SkillsModal freelancerScreenName="View Job Details" skills={selectedSkills.map(({Key}) => Key)} />,
    });

  return (
    <JobDetailsComponent
      {...texts[mode]}
      isJobPreview
      showBackButton
      showRightOptions
      rightIcon="cross"
      onPressRightIcon={goBack}
      jobInfo={{
        JobTitle: jobData.JobTitle,
        JobDescriptionHtml: jobData.JobDescriptionHtml,
        Attachments: uploads.files.flatMap(({FileName, FileURL}) =>
          FileURL ? [{FileName, FileURL, FileIconURL: FileIconUrl(FileURL)}] : [],
        ),
        LocationTypeStr: locationTypeNames[jobData.LocationType],
        ToDateStr: date(jobData.ToDate, 'shortDate'),
      }}
      categoryName={jobData.Category?.Key}
      subCategoryName={jobData.SubCategory?.Key}
      skills={selectedSkills}
      onPressMore={showAllSkills}
      budget={toShownBudget(jobData.Budget)}
      jobVisibility={jobData.PrivacySetting?.Label}
      notFromGetAQuote={mode !== 'getAQuote'}
      locations={jobData.Locations}
      timezones={timeZones.flatMap(({DisplayName}) => DisplayName ?? [])}
      showExpiresDate
      secondaryText="Edit"
      onPressSecondary={() => navigate('PostJobBasic')}
      loading={isSubmitting}
      // The file picker opens with a delay, so an upload can begin after the first step was left.
      onPressPrimary={() =>
        uploads.isUploading ? Alert.alert('Please wait until the attachment is uploaded') : void submit()
      }
    />
  );
}
