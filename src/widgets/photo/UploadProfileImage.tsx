import {StyleSheet, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {cameraRefusedText, pickPhoto} from '@/foundation/platform/pickers';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor} from '@/foundation/theme/theme';
import {openMediaPickerSelection} from '@/foundation/media/AttachmentOptions';
import {processUpload, type SavePhoto} from './uploadPhoto';

/** Whether the URL is a user's photo rather than the default avatar. */
export const isProfileImageAdded = (path?: string | null) => !!path && !path.includes('static/ScreenIcon/');

interface Props {
  path?: string;
  uploadProfileImage: SavePhoto;
  width?: number;
  height?: number;
  borderRadius?: number;
  marginTop?: number;
  uploadButtonHeight?: number;
  buttonMarginTop?: number;
  minButtonWidth?: number;
}

/** The user's photo with the button to replace it. The screen owns `path`. */
export function UploadProfileImage({
  path,
  uploadProfileImage,
  width = 128,
  height = 128,
  borderRadius,
  marginTop,
  uploadButtonHeight,
  buttonMarginTop = 16,
  minButtonWidth,
}: Props) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();

  async function pick(from: 'camera' | 'library') {
    const photo = await pickPhoto(from).catch(() => undefined);
    if (!photo) return;
    if (photo === 'refused') return snackBar.show({message: cameraRefusedText});
    const retry = () => pick(from);
    await processUpload(photo, {sheet, snackBar, retry, save: uploadProfileImage, uploadedByFlag: isEmployer});
  }
  const choose = () =>
    openMediaPickerSelection(
      sheet,
      () => pick('library'),
      () => pick('camera'),
      {pickImagesLabel: 'Gallery', pickDocumentLabel: 'Camera', title: 'Upload from'},
    );

  const {employer128SizedDefaultScreenIcon, freelancer128SizedDefaultScreenIcon} = DefaultImages;
  return (
    <View style={[styles.box, {marginTop}]}>
      <RuvoImage
        uri={path}
        fallbackImage={isEmployer ? employer128SizedDefaultScreenIcon : freelancer128SizedDefaultScreenIcon}
        imgStyle={[styles.photo, {width, height, borderRadius}]}
        resizeMode="contain"
      />
      <RuvoOutlineButton
        title={`${isProfileImageAdded(path) ? 'Change' : 'Upload'} ${isEmployer ? 'Photo' : 'Profile Photo'}`}
        onPress={choose}
        height={uploadButtonHeight}
        marginTop={buttonMarginTop}
        minWidth={minButtonWidth}
        paddingStart={16}
        paddingEnd={16}
        testID={TestIDType.Action + 'Upload'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {alignItems: 'center'},
  photo: {borderWidth: 1, borderColor: RuvoColor.GREY300},
});
