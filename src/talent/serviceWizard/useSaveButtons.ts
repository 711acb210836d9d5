import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {ProfileService} from '@/api/ProfileService';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {selectUser} from '@/shell/store/slices';
import {useCheckedSave} from '../profileEditing/useCheckedSave';
import {useAddEditService} from './AddEditServiceProvider';
import {textToCheck, toServiceSave} from './serviceRecord';

type Button = 'Save' | 'Publish';

export function useSaveButtons() {
  const {RuvoID} = useSelector(selectUser);
  const wizard = useAddEditService();
  const {forService, isEditService, files} = wizard;
  const snackBar = useSnackBar();
  const showError = useShowError();
  const {busyButton, checkAndSave} = useCheckedSave<Button>();

  async function callAddEditServiceApi(button: Button) {
    const service = toServiceSave(wizard, {
      ruvoId: RuvoID!,
      descriptionGroupID: wizard.descriptionGroup.descriptionGroupID,
      resumeGroupId: files.getResumeGroupId(),
      publishes: button === 'Publish',
    });
    const answer = await (isEditService ? ProfileService.editService(service) : ProfileService.addService(service));
    if (hasFailed(answer)) {
      if (!isRefusal(answer)) files.keepUploads();
      return showError(answer);
    }
    snackBar.show({
      message: `${forService ? 'Service' : 'Dedicated Resource'} ${isEditService ? 'edited' : 'saved'} successfully!`,
    });
    fireEvent('UpdateEditProfile', undefined, {type: forService ? 2 : 3});
    wizard.leave();
  }

  /** The props of the button with this title. While one is busy the other is disabled. */
  return (button: Button) => ({
    title: button,
    isLoading: busyButton === button,
    disabled: !!busyButton && busyButton !== button,
    onPress: () => void checkAndSave(button, textToCheck(wizard), () => callAddEditServiceApi(button)),
    testID: TestIDType.Action + button,
  });
}
