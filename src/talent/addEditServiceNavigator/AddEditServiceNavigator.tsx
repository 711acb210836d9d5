import type {ScreenProps} from '@/foundation/platform/navigation';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import {AddEditService} from '../serviceWizard/AddEditService';
import {AddEditServiceProvider} from '../serviceWizard/AddEditServiceProvider';
import {AddServicePaymentsInfo} from '../serviceWizard/AddServicePaymentsInfo';
import {AddServicePreview} from '../serviceWizard/AddServicePreview';
import {AddServiceUploadImage} from '../serviceWizard/AddServiceUploadImage';
import {
  AddServiceCategorySelection,
  AddServiceSkillsSelection,
  AddServiceSubCategorySelection,
} from '../serviceWizard/selectionSteps';

const steps = {
  AddEditServiceBasic: AddEditService,
  AddServiceCategorySelection,
  AddServiceSubCategorySelection,
  AddServiceSkillsSelection,
  AddServicePaymentsInfo,
  AddServiceUploadImage,
  AddServicePreview,
};

/** The wizard that adds or edits a service, or a dedicated resource: a person offered for hire. */
export const AddEditServiceNavigator = ({route}: ScreenProps<'AddEditService'>) => (
  <AddEditServiceProvider forService={route.params?.forService ?? true} serviceID={route.params?.serviceID}>
    <WizardStack steps={steps} />
  </AddEditServiceProvider>
);
