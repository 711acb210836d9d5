import {IDVStatus, isRejected, type KycDetails, type KycStatus} from '@/api/records/kyc';
import {PayMethodStatus} from '@/api/records/payments';
import {feeText, isFeeDue, isFeePaid} from '../flow/fee';
import type {ItemState} from '../shared/IntroItem';
import {sections, type Section} from '../shared/sections';

/** The accepted flags mean something only in a draft or after a rejection. */
const hasProgress = ({VerificationStatus: status}: KycDetails) => status === IDVStatus.Draft || isRejected(status);

/** The start screen's list. Only freelancers have a `status`. */
export function getIntroSteps(details: KycDetails, hasPhone: boolean, status?: KycStatus) {
  const notAccepted = isRejected(details.VerificationStatus) ? 'refused' : 'open';
  const step = (section: Section, isAccepted: unknown): Section & {state: ItemState} => ({
    ...section,
    state: hasProgress(details) && isAccepted ? 'done' : notAccepted,
  });

  const steps: ReturnType<typeof step>[] = [
    {...sections.phone, state: hasPhone ? 'done' : 'open'},
    step(sections.personal, details.IsPersonalDetailAccepted),
    step(sections.selfie, details.IsSelfieAccepted),
    step(sections.govId, details.IsGIDAccepted),
    step(sections.addressProof, details.IsAPAccepted),
  ];
  if (!status) return steps;

  steps.push(step(sections.card, status.PayMethodId && status.PayMethodStatus === PayMethodStatus.Verified));
  if (status.VerificationStatus !== IDVStatus.Rejected) {
    const willPay = isFeeDue(status) && !isRejected(details.VerificationStatus);
    const subTitle = `Submit all the documents for review.${willPay ? ` You’ll be charged ${feeText}.` : ''}`;
    steps.push(step({icon: 'submit', title: 'Submit for Review', subTitle}, isFeePaid(status)));
  }
  return steps;
}

/** Where a user with a verified phone starts or resumes. Undefined when every document is in. */
export function getFirstOpenStep(details: KycDetails) {
  if (!hasProgress(details) || !details.IsPersonalDetailAccepted) return 'IDVPhoneVerified';
  if (!details.IsSelfieAccepted) return 'IDVCurrentPhoto';
  if (!details.IsGIDAccepted) return 'IDVGovId';
  return details.IsAPAccepted ? undefined : 'IDVAddressProof';
}
