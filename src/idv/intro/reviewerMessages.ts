import type {KycDetails} from '@/api/records/kyc';

const newPhoto = 'Please upload a new photo.';
const alreadyUsed = 'This document has already been used.';
const partlyVisible = 'We cannot see all of the required information.';

const photoAdvice = {
  'The image provided is unclear.': newPhoto,
  'The resolution of the image is too low.': newPhoto,
  'The image provided is too old.': 'Please upload a more recent photo.',
};

/** What to do about each of the reviewer's standard messages. */
const advice: Record<'PD' | 'SP' | 'GID' | 'AP', Record<string, string>> = {
  PD: {'Information does not match other documents.': 'Please update your information as needed.'},
  SP: {
    ...photoAdvice,
    [alreadyUsed]: newPhoto,
    'There are multiple faces in the photo.': 'Please upload a new photo of just you.',
    'The image appears to have been edited.': 'Please upload a new photo without making any changes to it.',
  },
  GID: {
    ...photoAdvice,
    [alreadyUsed]: 'Please upload a new ID.',
    [partlyVisible]: 'Please upload a new photo and confirm that the entire ID is visible.',
    'The ID provided has expired.': 'Please upload a photo of a valid ID.',
    'The ID provided is not something we accept.': 'Please upload an alternative form of identification.',
  },
  AP: {
    ...photoAdvice,
    [alreadyUsed]: 'Please upload a new document.',
    [partlyVisible]: 'Please upload a new photo where the entire document is visible.',
    'The proof of residency is outdated.': 'Please upload a more recent document.',
    'This document does not contain enough information.': 'Please upload a different document.',
    "This document isn't something we can verify.": 'Please upload a different document.',
  },
};

/** The record with the reviewer's messages as the steps show them. */
export function withAdvice(details: KycDetails): KycDetails {
  function complete(step: keyof typeof advice) {
    const message = details[`${step}StatusMessage`];
    if (message === 'Other') return details[`${step}StatusMessageOtherDetail`];
    return message && advice[step][message] ? `${message} ${advice[step][message]}` : message;
  }
  return {
    ...details,
    PDStatusMessage: complete('PD'),
    SPStatusMessage: complete('SP'),
    GIDStatusMessage: complete('GID'),
    APStatusMessage: complete('AP'),
  };
}
