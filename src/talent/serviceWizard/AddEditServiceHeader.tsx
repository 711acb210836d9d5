import {useRoute} from '@react-navigation/native';
import {Keyboard} from 'react-native';
import {navigate} from '@/foundation/platform/navigation';
import {WizardHeader} from '@/foundation/wizard/WizardHeader';
import {useAddEditService} from './AddEditServiceProvider';
import {stepOrder, type ServiceStep} from './stepOrder';

/** The calling step's position in the wizard. */
export function useServiceStep() {
  const order = stepOrder(useAddEditService().forService);
  const step = order.indexOf(useRoute().name as ServiceStep);

  function goToNextStep() {
    Keyboard.dismiss();
    navigate(order[step + 1]);
  }
  return {step, goToNextStep};
}

export function AddEditServiceHeader() {
  const {forService, isEditService, goBack} = useAddEditService();
  const {step} = useServiceStep();
  return (
    <WizardHeader
      title={`${isEditService ? 'Edit' : 'Add'} ${forService ? 'a Service' : 'Dedicated Resource'}`}
      step={step}
      totalSteps={6}
      onExit={goBack}
      onBackPress={step === 0 ? goBack : undefined}
    />
  );
}
