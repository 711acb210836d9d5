import type {ScreenProps} from '@/foundation/platform/navigation';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import {IDVAddCreditCard, IDVPaymentMethodVerification, IDVPaymentMethodVerificationFailed} from './card/cardPages';
import {IDVCardVerified} from './card/IDVCardVerified';
import {IDVSelectCreditCards} from './card/IDVSelectCreditCards';
import {IDVAddressProof} from './documents/IDVAddressProof';
import {IDVGovId} from './documents/IDVGovId';
import {IDVProvider} from './flow/IDVProvider';
import {IDVIntro} from './intro/IDVIntro';
import {IDVPersonalInformation} from './personal/IDVPersonalInformation';
import {IDVPhoneVerified} from './phone/IDVPhoneVerified';
import {IDVVerifyPhone} from './phone/IDVVerifyPhone';
import {IDVVerifyPhoneOTP} from './phone/IDVVerifyPhoneOTP';
import {IDVReviewSubmission} from './review/IDVReviewSubmission';
import {IDVReviewSubmissionByFL} from './review/IDVReviewSubmissionByFL';
import {IDVCurrentPhoto} from './selfie/IDVCurrentPhoto';

const steps = {
  IDVIntro,
  IDVVerifyPhone,
  IDVVerifyPhoneOTP,
  IDVPhoneVerified,
  IDVPersonalInformation,
  IDVCurrentPhoto,
  IDVGovId,
  IDVAddressProof,
  IDVReviewSubmission,
  IDVAddCreditCard,
  IDVPaymentMethodVerification,
  IDVPaymentMethodVerificationFailed,
  IDVSelectCreditCards,
  IDVCardVerified,
  IDVReviewSubmissionByFL,
};

/** One run of identity verification. */
export const IDVNavigator = ({route}: ScreenProps<'IDV'>) => (
  <IDVProvider routeName={route.params?.routeName}>
    <WizardStack steps={steps} />
  </IDVProvider>
);
