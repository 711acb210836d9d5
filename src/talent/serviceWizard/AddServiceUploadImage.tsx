import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {PictureRecord} from '@/api/records/account';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {pickPhoto} from '@/foundation/platform/pickers';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor} from '@/foundation/theme/theme';
import {processUpload} from '@/widgets/photo/uploadPhoto';
import {useServiceStep} from './AddEditServiceHeader';
import {useAddEditService} from './AddEditServiceProvider';
import {pictureOf} from './serviceRecord';
import {REQUIRED} from './stepChecks';
import {ContinueButton, Field, greyText, StepFrame} from './stepParts';

const serviceTexts = {title: 'Service Thumbnail', hint: 'Select a photo for your service'};
const resourceTexts = {title: 'Upload Photo', hint: 'Upload a photo of the resource.'};

/** The picture goes to the image service at once; the marketplace learns of it with the save. */
export function AddServiceUploadImage() {
  const {forService, serviceDetails, change, files} = useAddEditService();
  const {goToNextStep} = useServiceStep();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const [hasTried, setHasTried] = useState(false);
  const picture = pictureOf(serviceDetails);

  function save(ImageDetails: PictureRecord) {
    files.discardPicture(serviceDetails);
    change({ImageDetails});
  }

  async function upload() {
    const photo = await pickPhoto('library').catch(() => undefined);
    if (!photo?.path) return;
    await processUpload(photo, {sheet, snackBar, retry: upload, save, uploadedByFlag: true, minWidth: 300});
  }

  return (
    <StepFrame
      actions={
        <>
          {!!picture && <RuvoOutlineButton title="Reupload" onPress={upload} testID={TestIDType.Action + 'Reupload'} />}
          <ContinueButton onPress={picture ? goToNextStep : () => setHasTried(true)} />
        </>
      }
    >
      <Field {...(forService ? serviceTexts : resourceTexts)}>
        <APIErrorBanner
          isAPISuccess={!hasTried || !!picture}
          errorMsgForUnsuccessfulAPI={REQUIRED}
          testID="ErrorBanner"
        />
        {picture ? (
          <RuvoImage uri={picture} showLoader resizeMode="cover" imgStyle={styles.box} />
        ) : (
          <View style={[styles.box, styles.empty]}>
            <RuvoOutlineButton
              title="Upload an Image"
              paddingStart={24}
              paddingEnd={24}
              onPress={upload}
              testID={TestIDType.Action + 'UploadImage'}
            />
            <Text style={greyText}>Upto 5 MB</Text>
          </View>
        )}
      </Field>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  box: {height: 352, marginTop: 8, borderRadius: 8},
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: RuvoColor.GREY300,
  },
});
