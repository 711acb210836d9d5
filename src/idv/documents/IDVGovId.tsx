import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {UploadSources} from '@/api/KycService';
import {KycAttachmentKinds} from '@/api/records/kyc';
import {navigate} from '@/foundation/platform/navigation';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {UploadAttachment, type UploadOutcome} from '@/widgets/uploads/UploadAttachment';
import {getOutdatedDocuments} from '../flow/heldDetails';
import {useIDV} from '../flow/IDVProvider';
import {IDVRejectedReason} from '../shared/IDVRejectedReason';
import {StepFrame, stepStyles, StepTitle} from '../shared/StepFrame';
import {useReveal} from '../shared/useReveal';

type Side = 'front' | 'back';

const acceptedIds = ["Driver's License", 'State ID', 'Passport', 'National ID'];

function checkSide(side: Side, fileUrl: string | null | undefined, isOutdated: boolean) {
  if (isOutdated) return `Please update ${side} side of ID`;
  return fileUrl ? undefined : `Please select ${side} side of ID`;
}

export function IDVGovId() {
  const {kycDetails, draftUserKYCAttachments, draftUserKYCDetails} = useIDV();
  const [errors, setErrors] = useState<Partial<Record<Side, string>>>({});
  const {page, trackPart, reveal} = useReveal<Side>();

  function onUpload(side: Side, {result, Error}: UploadOutcome) {
    const kind = side === 'front' ? KycAttachmentKinds.IdFront : KycAttachmentKinds.IdBack;
    if (result) void draftUserKYCAttachments(result, kind);
    else reveal(side);
    setErrors((old) => ({...old, [side]: Error?.ErrorMessage}));
  }

  function goOn() {
    const outdated = getOutdatedDocuments(kycDetails);
    const front = checkSide('front', kycDetails.GIDFrontFileURL, outdated.idFront);
    const back = checkSide('back', kycDetails.GIDBackFileURL, outdated.idBack);
    setErrors({front, back});
    if (front || back) return reveal(front ? 'front' : 'back');
    void draftUserKYCDetails({...kycDetails, GIDDocumentType: 'Government ID'});
    navigate('IDVAddressProof');
  }

  return (
    <StepFrame ref={page} title="Verify ID - Government Issued ID" step={4} button={{onPress: goOn}}>
      <IDVRejectedReason type="ID" message={kycDetails.GIDStatusMessage} />
      <StepTitle
        title="Upload ID"
        note="Place your valid ID on a flat surface and take picture of it. Make sure that all 4 edges of the ID can be seen, the ID is the only thing in the frame, and that the photo is well-lit."
      />
      <View style={stepStyles.group}>
        <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
          Acceptable forms of Government Issued ID
        </Text>
        <View style={styles.acceptedIds}>
          {acceptedIds.map((name) => (
            <GovtIdItem key={name} name={name} />
          ))}
        </View>
      </View>
      <View {...trackPart('front')}>
        <UploadAttachment
          title="Upload front side of ID"
          source={UploadSources.Document}
          groupId={kycDetails.GIDFrontFileGroupID}
          fileURL={kycDetails.GIDFrontFileURL}
          fileName={kycDetails.GIDFrontFileName}
          onResponse={(outcome) => onUpload('front', outcome)}
          errorMsg={errors.front}
          testIDToAppend="Front"
        />
      </View>
      <View {...trackPart('back')}>
        <UploadAttachment
          title="Upload back side of ID"
          source={UploadSources.Document}
          groupId={kycDetails.GIDBackFileGroupID}
          fileURL={kycDetails.GIDBackFileURL}
          fileName={kycDetails.GIDBackFileName}
          onResponse={(outcome) => onUpload('back', outcome)}
          errorMsg={errors.back}
          testIDToAppend="Back"
        />
      </View>
    </StepFrame>
  );
}

const GovtIdItem = ({name}: {name: string}) => (
  <View style={styles.item}>
    <RuvoIcon name="tick-circle" size={16} color={RuvoColor.PRIMARY} />
    <Text style={TextStyle.REGULAR_MEDIUM}>{name}</Text>
  </View>
);

const styles = StyleSheet.create({
  acceptedIds: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: RuvoColor.GREY100,
  },
  item: {width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6},
});
