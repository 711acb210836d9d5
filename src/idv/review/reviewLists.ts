import {isRejected} from '@/api/records/kyc';
import type {HeldDetails} from '../flow/heldDetails';
import {sections, type Section} from '../shared/sections';

/** After a rejection, what was accepted and has not changed since does not go to the reviewer again. */
export function getReviewLists(details: HeldDetails, hasCard: boolean) {
  const submitted: Section[] = [sections.phone];
  const forReview: Section[] = [];
  function add(section: Section, isAccepted: unknown, isUpdated: unknown) {
    const isSettled = isRejected(details.VerificationStatus) && isAccepted && !isUpdated;
    (isSettled ? submitted : forReview).push(section);
  }

  add(sections.personal, details.IsPersonalDetailAccepted, details.personalInfoUpdated);
  add(sections.selfie, details.IsSelfieAccepted, details.selfieUpdated);
  add(sections.govId, details.IsGIDAccepted, details.govtIdFrontUpdated || details.govtIdBackUpdated);
  add(sections.addressProof, details.IsAPAccepted, details.addressProofUpdated);
  if (hasCard) submitted.push(sections.card);
  return {submitted, forReview};
}
