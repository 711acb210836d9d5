import {isRejected} from '@/api/records/kyc';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {feeText, isFeeDue} from '../flow/fee';
import {useIDV} from '../flow/IDVProvider';
import {CenteredNotice} from '../shared/CenteredNotice';
import {useFreelancerSubmission} from './useSubmission';

/** The freelancer's last screen: submits, and pays the fee with the linked card. */
export function IDVReviewSubmissionByFL() {
  const {kycStatus} = useIDV();
  const {isSubmitting, submit, hasPaymentFailed} = useFreelancerSubmission();
  const willPay = isFeeDue(kycStatus);
  const freeTitle = isRejected(kycStatus.VerificationStatus) ? 'Resubmit for Review' : 'Submit for Review';

  return (
    <FormFrame
      header={<BackButtonHeader title="Verify Your Identity" />}
      actions={
        <RuvoLoadingButton
          title={willPay ? `Submit for Review (${feeText})` : freeTitle}
          isLoading={isSubmitting}
          onPress={submit}
          testID={TestIDType.Action + 'Submit'}
        />
      }
    >
      <ErrorBanner text={hasPaymentFailed && 'Payment Failed'} marginTop={4} />
      <CenteredNotice badge={<IconBadge icon="submit" backgroundColor={RuvoColor.PRIMARY} />} title="Submit for Review">
        You have successfully uploaded identification documents and information for credit card verification.
        {willPay && ' To initiate the review process, please proceed with the payment.'}
      </CenteredNotice>
    </FormFrame>
  );
}
