import {useState} from 'react';
import {Text, View} from 'react-native';
import {UploadSources} from '@/api/KycService';
import {isRejected, KycAttachmentKinds} from '@/api/records/kyc';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {UploadAttachment, type UploadOutcome} from '@/widgets/uploads/UploadAttachment';
import {getOutdatedDocuments} from '../flow/heldDetails';
import {useIDV} from '../flow/IDVProvider';
import {IDVRejectedReason} from '../shared/IDVRejectedReason';
import {StepFrame, stepStyles, StepTitle} from '../shared/StepFrame';
import {useReveal} from '../shared/useReveal';

const proofTypes = [
  'Utility Bill',
  'Voter Registration',
  'Lease Agreement',
  'Insurance Card',
  'Bank Statement',
  'Other',
].map((label) => ({label}));

const explanation =
  "You're almost done! Share a document confirming the address on your account. This document needs to show your address, name, and date (within the last 60 days).\n\nHere are some examples: Utility Bill, Lease Agreement, Insurance Card, or your Voter Registration Card.";

export function IDVAddressProof() {
  const {kycDetails, kycStatus, draftUserKYCAttachments, draftUserKYCDetails, openCardStep} = useIDV();
  const [type, setType] = useState(kycDetails.APDocumentType || proofTypes[0].label);
  const [description, setDescription] = useState(kycDetails.APDocumentTypeDetail ?? '');
  const [errors, setErrors] = useState<{banner?: string; description?: string}>({});
  const {page, trackPart, reveal} = useReveal<'proof'>();

  function showError(error: typeof errors) {
    setErrors((old) => ({...old, ...error}));
    if (error.banner || error.description) reveal('proof');
  }

  function describe(text: string) {
    setDescription(text);
    showError({description: undefined});
  }

  function chooseType({label}: {label: string}) {
    if (label === type) return;
    setType(label);
    describe('');
  }

  function onUpload({result, Error}: UploadOutcome) {
    if (result) void draftUserKYCAttachments(result, KycAttachmentKinds.AddressProof);
    showError({banner: Error?.ErrorMessage});
  }

  function goOn() {
    if (!kycDetails.APFileURL) return showError({banner: 'Please select address proof'});
    if (type === 'Other' && !description) return showError({description: 'Enter other details'});
    if (getOutdatedDocuments(kycDetails).addressProof) return showError({banner: 'Please update address proof'});
    // An accepted proof goes back to the reviewer when its type changes.
    const needsNewReview = isRejected(kycDetails.VerificationStatus) && type !== kycDetails.APDocumentType;
    void draftUserKYCDetails({
      ...kycDetails,
      APDocumentType: type,
      APDocumentTypeDetail: description,
      addressProofUpdated: kycDetails.addressProofUpdated || needsNewReview,
    });
    if (isEmployer) navigate('IDVReviewSubmission');
    else void openCardStep(kycStatus);
  }

  return (
    <StepFrame ref={page} title="Verify ID - Address Proof" step={5} button={{onPress: goOn}}>
      <IDVRejectedReason type="photo" message={kycDetails.APStatusMessage} />
      <StepTitle title="Proof of Address" note={explanation} />
      <View style={stepStyles.group} {...trackPart('proof')}>
        <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
          What type of Proof of Address?
        </Text>
        <DropDownPicker
          aria-label="Type of proof"
          placeholder="Select Document"
          data={proofTypes}
          valueField="label"
          defaultValue={type}
          onChange={chooseType}
          testID={TestIDType.DropDown + 'Doc'}
        />
      </View>
      <ErrorBanner text={errors.banner} />
      {type === 'Other' && (
        <View>
          <RuvoLabelTextInput
            label="Please Specify"
            marginTop={0}
            value={description}
            onChangeText={describe}
            errorMsg={errors.description}
            maxLength={100}
            testID={TestIDType.TextInput + 'Others'}
          />
        </View>
      )}
      <UploadAttachment
        title="Upload Proof of Address"
        source={UploadSources.AddressProof}
        groupId={kycDetails.APFileGroupID}
        fileURL={kycDetails.APFileURL}
        fileName={kycDetails.APFileName}
        onResponse={onUpload}
      />
    </StepFrame>
  );
}
