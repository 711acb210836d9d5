import {navigate} from '@/foundation/platform/navigation';
import {CategorySelectionComponent} from '@/widgets/selection/CategorySelectionComponent';
import {getSelectionProps} from '@/widgets/selection/selectionProps';
import {SkillsSelectionComponent} from '@/widgets/selection/SkillsSelectionComponent';
import {SubCategorySelectionComponent} from '@/widgets/selection/SubCategorySelectionComponent';
import {AddEditServiceHeader} from './AddEditServiceHeader';
import {useAddEditService} from './AddEditServiceProvider';

function useSelectionProps() {
  const wizard = useAddEditService();
  return getSelectionProps({
    ...wizard,
    choice: wizard.serviceDetails,
    goTo: (step) => navigate(step === 'skills' ? 'AddServiceSkillsSelection' : 'AddServiceSubCategorySelection'),
  });
}

export function AddServiceCategorySelection() {
  const {categoryStep} = useSelectionProps();
  return (
    <>
      <AddEditServiceHeader />
      <CategorySelectionComponent {...categoryStep} />
    </>
  );
}

export function AddServiceSubCategorySelection() {
  const {subCategoryStep} = useSelectionProps();
  return (
    <>
      <AddEditServiceHeader />
      <SubCategorySelectionComponent {...subCategoryStep} />
    </>
  );
}

export function AddServiceSkillsSelection() {
  const {skillsStep} = useSelectionProps();
  return (
    <>
      <AddEditServiceHeader />
      <SkillsSelectionComponent
        {...skillsStep}
        selectSkillsTitle="Select skills (at least 5)"
        minSkills={5}
        sortSkills
        clearSelectedSkillsOnClear
        onSelect={() => navigate('AddServicePaymentsInfo')}
      />
    </>
  );
}
