import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {IDVOutlineButton} from '@/widgets/uploads/IDVOutlineButton';
import {getOutdatedDocuments} from '../flow/heldDetails';
import {useIDV} from '../flow/IDVProvider';
import {IDVRejectedReason} from '../shared/IDVRejectedReason';
import {StepFrame, stepStyles, StepTitle} from '../shared/StepFrame';
import {useReveal} from '../shared/useReveal';
import {SelfieGuidelines} from './SelfieGuidelines';

/** Automated tests on devices cannot operate the camera. */
const fromGallery = settings.AUTOMATION_TESTING === 'TRUE';

export function IDVCurrentPhoto() {
  const sheet = useBottomSheet();
  const {kycDetails, capturePhoto, draftUserKYCDetails} = useIDV();
  const [error, setError] = useState<string>();
  const {page, trackPart, reveal} = useReveal<'photo'>();
  const photo = kycDetails.SelfiePhotoFileURL;

  function showError(text?: string) {
    setError(text);
    if (text) reveal('photo');
  }
  const capture = async () => showError(await capturePhoto(fromGallery));

  function goOn() {
    if (!photo) return showError('Please select photo');
    if (getOutdatedDocuments(kycDetails).selfie) return showError('Please update photo');
    void draftUserKYCDetails(kycDetails);
    navigate('IDVGovId');
  }

  return (
    <StepFrame ref={page} title="Verify ID - Current Photo" step={3} button={{onPress: goOn}}>
      <IDVRejectedReason type="photo" message={kycDetails.SPStatusMessage} />
      <StepTitle
        title="Help us identify you better"
        note="Submit a photo that meets the requirements and get closer to a verified profile."
      />
      <View style={styles.guidelines}>
        <Text style={[stepStyles.note, CommonStyles.flex]}>Ensure correct format while capturing the photo</Text>
        <IDVOutlineButton
          title="View guidelines"
          paddingHorizontal={12}
          onPress={() => sheet.open({height: 700, content: <SelfieGuidelines />})}
          testID={TestIDType.Action + 'ViewGuidelines'}
        />
      </View>
      <View style={stepStyles.group} {...trackPart('photo')}>
        <ErrorBanner text={error} />
        {photo ? <Photo uri={photo} onRetake={capture} /> : <CaptureBox onCapture={capture} />}
      </View>
    </StepFrame>
  );
}

const Photo = ({uri, onRetake}: {uri: string; onRetake: () => void}) => (
  <View style={styles.area} testID={TestIDType.View + 'Image'}>
    <RuvoImage uri={uri} resizeMode="contain" showLoader isPrivate imgStyle={styles.photo} />
    <View style={styles.retake}>
      <IDVOutlineButton title="Retake Selfie" onPress={onRetake} testID={TestIDType.Action + 'Retake'} />
    </View>
  </View>
);

const CaptureBox = ({onCapture}: {onCapture: () => void}) => (
  <View style={[styles.area, styles.captureBox]} testID={TestIDType.View + 'Capture'}>
    <View style={styles.camera}>
      <RuvoIcon name="camera" size={72} color={RuvoColor.GREY500} />
      <IDVOutlineButton title="Capture a Selfie" onPress={onCapture} testID={TestIDType.Action + 'Capture'} />
    </View>
    <View style={styles.tip}>
      <Text style={[styles.tipText, styles.shrinking]}>Tip: Make a V-sign or Thumbs-up for quicker identification</Text>
      <RuvoIcon name="victory" color={RuvoColor.GREY400} />
      <Text style={styles.tipText}>or</Text>
      <RuvoIcon name="thumb-up" color={RuvoColor.GREY400} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  guidelines: {flexDirection: 'row', alignItems: 'center', gap: 12},
  area: {height: 352, borderRadius: 8, backgroundColor: RuvoColor.GREY100},
  photo: {flex: 1, borderRadius: 8},
  retake: {position: 'absolute', bottom: 14, alignSelf: 'center'},
  captureBox: {borderWidth: 1, borderColor: RuvoColor.GREY200},
  camera: {...LoaderStyle, gap: 16},
  tip: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, padding: 12},
  tipText: {...TextStyle.REGULAR_SMALL, lineHeight: 16, color: RuvoColor.GREY400},
  shrinking: {flexShrink: 1},
});
