import type {KycDetails, KycStatus} from '@/api/records/kyc';
import {getFirstOpenStep, getIntroSteps} from './introSteps';
import {withAdvice} from './reviewerMessages';

const details = (VerificationStatus: number, accepted: string): KycDetails => ({
  VerificationStatus,
  IsPersonalDetailAccepted: accepted.includes('details'),
  IsSelfieAccepted: accepted.includes('selfie'),
  IsGIDAccepted: accepted.includes('id'),
  IsAPAccepted: accepted.includes('proof'),
});

test.each([
  [0, 'details selfie', 'open open open open', 'IDVPhoneVerified'],
  [5, 'details', 'done open open open', 'IDVCurrentPhoto'],
  [5, 'details selfie proof', 'done done open done', 'IDVGovId'],
  [4, 'selfie id proof', 'refused done done done', 'IDVPhoneVerified'],
  [6, 'details selfie id', 'done done done refused', 'IDVAddressProof'],
  [6, 'details selfie id proof', 'done done done done', undefined],
])('status %d with "%s" accepted shows %s and resumes at %s', (status, accepted, states, resumesAt) => {
  const record = details(status, accepted);
  expect(getIntroSteps(record, true).map(({state}) => state)).toEqual(['done', ...states.split(' ')]);
  expect(getFirstOpenStep(record)).toBe(resumesAt);
});

const free = 'Submit all the documents for review.';
const charged = `${free} You’ll be charged $4.95.`;

test.each<[string, KycStatus, string[], string?]>([
  ['a verified card', {PayMethodId: 1, PayMethodStatus: 6, PaymentStatus: 0}, ['done', 'open'], charged],
  ['a status that could not be read', {}, ['open', 'open'], charged],
  ['a paid fee', {PayMethodId: 1, PayMethodStatus: 16, PaymentStatus: 1}, ['open', 'done'], free],
  ['a requested verification', {IsKYCRequested: true}, ['open', 'open'], free],
  ['a requested resubmission', {VerificationStatus: 6}, ['open', 'open'], free],
  ['a rejection', {VerificationStatus: 4}, ['open'], undefined],
])("a freelancer's last steps with %s", (_, status, states, feeLine) => {
  const steps = getIntroSteps(details(5, ''), true, status).slice(5);
  expect(steps.map(({state}) => state)).toEqual(states);
  expect(steps[1]?.subTitle).toBe(feeLine);
});

test("the reviewer's messages get the advice for their own step", () => {
  const used = 'This document has already been used.';
  expect(
    withAdvice({
      PDStatusMessage: used,
      SPStatusMessage: 'Other',
      SPStatusMessageOtherDetail: 'Please take off the hat.',
      GIDStatusMessage: used,
      APStatusMessage: 'Other',
      APStatusMessageOtherDetail: null,
    }),
  ).toMatchObject({
    PDStatusMessage: used,
    SPStatusMessage: 'Please take off the hat.',
    GIDStatusMessage: `${used} Please upload a new ID.`,
    APStatusMessage: null,
  });
});
