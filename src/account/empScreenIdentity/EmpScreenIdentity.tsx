/*
 * Shows the employer's picture and screen name, both read from the user in the store. Neither is
 * kept locally: a successful upload or name change updates the store, and the screen renders again
 * from there. The picture is saved by this screen, while the name is saved within the sheet it
 * opens, which reports back only whether it succeeded.
 */
import {Text} from 'react-native';
import {useSelector} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AccountService} from '@/api/AccountService';
import {hasFailed} from '@/api/http/clients';
import {selectUser, setUser} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import type {SavePhoto} from '@/widgets/photo/uploadPhoto';
import {UploadProfileImage} from '@/widgets/photo/UploadProfileImage';
import {textStyles} from '../shared/textStyles';
import {ValueBox} from '../shared/ValueBox';
import {ChangeScreenNameComponent} from './ChangeScreenNameComponent';

/** The picture and the name under which freelancers see the employer. */
export function EmpScreenIdentity() {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const {ScreenIcon, ScreenName} = useSelector(selectUser);

  // The upload control supplies the record and the error callback. A failure goes back through
  // that callback and leaves the stored picture unchanged.
  const savePicture: SavePhoto = async (record, onError) => {
    const answer = await AccountService.updateEmpProfilePicture(record);
    // The picture path is taken from the server's answer, since the path under which the image is
    // now found isn't known before the upload.
    if (hasFailed(answer)) onError(answer);
    else dispatch(setUser({ScreenIcon: answer.data.image}));
  };

  // Needs no new name from the sheet, because the sheet has already put it in the store by the
  // time it closes.
  const changeName = () =>
    sheet.open({
      content: <ChangeScreenNameComponent />,
      height: 350,
      avoidKeyboard: true,
      // The argument is true after a save and may be undefined when the sheet is closed otherwise,
      // so cancelling shows no success message.
      onClose: (isSaved?: boolean) =>
        isSaved && snackBar.show({message: 'Success! Your Screen Identity has been updated.'}),
    });

  return (
    <FormFrame header={<BackButtonHeader title="Screen Identity" />}>
      <UploadProfileImage
        path={ScreenIcon}
        uploadProfileImage={savePicture}
        width={120}
        height={120}
        borderRadius={4}
        marginTop={16}
        buttonMarginTop={8}
        minButtonWidth={120}
        uploadButtonHeight={36}
      />
      <Text style={textStyles.label}>Screen Name</Text>
      <ValueBox
        value={ScreenName}
        action={{title: 'Change', icon: 'editfilled', name: 'Change', onPress: changeName}}
      />
    </FormFrame>
  );
}
