import {navigate} from '@/foundation/platform/navigation';
import {CategorySelectionComponent} from '@/widgets/selection/CategorySelectionComponent';
import {getSelectionProps} from '@/widgets/selection/selectionProps';
import {SkillsSelectionComponent} from '@/widgets/selection/SkillsSelectionComponent';
import {SubCategorySelectionComponent} from '@/widgets/selection/SubCategorySelectionComponent';
import {PostJobHeader} from '../wizard/PostJobHeader';
import {usePostJob} from '../wizard/PostJobProvider';

function useSelectionProps() {
  const {jobData, setParitalJobData, ...wizard} = usePostJob();
  return getSelectionProps({
    ...wizard,
    choice: jobData,
    change: setParitalJobData,
    goTo: (step) => navigate(step === 'skills' ? 'PostJobSkillsSelection' : 'PostJobSubCategorySelection'),
  });
}

export function PostJobCategorySelection() {
  const {categoryStep} = useSelectionProps();
  return (
    <>
      <PostJobHeader step={1} />
      <CategorySelectionComponent {...categoryStep} />
    </>
  );
}

export function PostJobSubCategorySelection() {
  const {subCategoryStep} = useSelectionProps();
  return (
    <>
      <PostJobHeader step={2} />
      <SubCategorySelectionComponent {...subCategoryStep} />
    </>
  );
}

export function PostJobSkillsSelection() {
  const {skillsStep} = useSelectionProps();
  // In "Other", only the skills say what kind of work it is.
  const areOptional = !!skillsStep.selectedSubCategory;
  return (
    <>
      <PostJobHeader step={3} />
      <SkillsSelectionComponent
        {...skillsStep}
        selectSkillsTitle={areOptional ? 'Select skills required (optional)' : 'Select Skills'}
        minSkills={areOptional ? 0 : 1}
        onSelect={() => navigate('PostJobPaymentInfo')}
      />
    </>
  );
}
