/*
 * Takes a user's identity details and papers, as drafts or as a submission, and collects the
 * verification fee where one is due. Progress lives in two places that must agree: the `identity`
 * status on the account, and the verification record with details, papers, messages, linked card
 * and payment flag. Drafts write to the record straight away through `openDraft`. Both submitting
 * routes call `prepareSubmission`, which checks everything and returns a function that makes the
 * change, so they can still refuse over the fee or the card before running it.
 */
import {z} from 'zod';
import {choice, filled, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, countryOf, isVerified, stateOf} from '../state/accounts';
import {states} from '../state/places';
import type {State} from '../state/state';
import {book, deposit, newReceipt, nextBookingId} from '../world/money';
import {declineReason, describeMethod, methodsOf, ownMethod, removeMethod} from '../world/payMethods';
import {
  acceptedSteps,
  attach,
  type Details,
  detailsOfAccount,
  isRefused,
  isUnderReview,
  slots,
  Status,
  steps,
  type Verification,
  verificationFee,
  verificationOf,
} from '../world/verifications';

const idType = z.literal('Government ID');
const proofType = z.enum([
  'Utility Bill',
  'Voter Registration',
  'Lease Agreement',
  'Insurance Card',
  'Bank Statement',
  'Other',
]);

/**
 * Shared by the draft route and the submission, so both check the personal details by the same
 * rules.
 */
const draft = {
  AccountType: z.literal([0, 1]),
  FirstName: filled,
  LastName: filled,
  StreetAddress: filled,
  City: filled,
  CountryID: id,
  Country: filled,
  StateID: id,
  State: filled,
  Zip: filled,
  GIDDocumentType: idType.nullish(),
  APDocumentType: proofType.nullish(),
  APDocumentTypeDetail: text.max(100).nullish(),
};
// The document types stay optional: a user who left right after an upload resumes after that step.
const submission = z.strictObject({
  ...draft,
  SelfiePhotoFileGroupID: id,
  GIDFrontFileGroupID: id,
  GIDBackFileGroupID: id,
  APFileGroupID: id,
});

/**
 * A literal, so a request that names any other amount than the current fee is rejected before a
 * handler runs.
 */
const fee = z.literal(verificationFee);
const feeReason = z.literal(126);

/**
 * Checks the pair and not each id alone: a state that exists but belongs to another country is
 * refused.
 */
function checkPlace({CountryID, StateID}: Details) {
  if (!states.some(({Id, countryId}) => Id === StateID && countryId === CountryID))
    refuse('StateID: this country has no such state');
}

function refuseIfSubmitted(account: Account) {
  if (isUnderReview(account) || isVerified(account)) refuse('Your documents have already been submitted.');
}

/** Only a verification that was never reviewed takes drafts. */
function openDraft(state: State, account: Account) {
  // Both checks come before the status is set. Otherwise a late draft would pull an account under
  // review, or one already verified, back to Draft.
  refuseIfSubmitted(account);
  if (isRefused(account)) refuse('After a rejection, changes are sent with the submission.');
  const verification = verificationOf(state, account);
  account.identity = Status.Draft;
  return verification;
}

/** Checks everything before anything changes, so that a refused submission leaves the record and the card alone. */
function prepareSubmission(state: State, account: Account, body: z.output<typeof submission>) {
  refuseIfSubmitted(account);
  if (!account.isPhoneVerified) refuse('Please verify your phone number first.');
  // `z.object` drops keys it does not know, so the four file group ids are left out of the stored
  // details. They are kept as papers instead.
  const details = z.object(draft).parse(body);
  checkPlace(details);
  const verification = verificationOf(state, account);
  // `attach` writes into the verification it is given, so it gets a copy with its own `papers`. If
  // the third paper is refused, the real record still has its old ones.
  const next = {...verification, papers: {...verification.papers}};
  // Each paper is attached again even if its group is unchanged, which picks up a file that was
  // added to the group after a rejection.
  for (const slot of slots) attach(state, next, slot, body[`${slot}FileGroupID`]);
  return () => {
    // The reviewer's messages are about the previous papers, so they go when new ones are handed
    // in.
    Object.assign(verification, {details, papers: next.papers, messages: {}});
    // `isRefused` reads the status that this line replaces: a refused account becomes Revised (2),
    // any other becomes Submitted (1).
    account.identity = isRefused(account) ? Status.Revised : Status.Submitted;
  };
}

/**
 * Employers do not pay, nor does a freelancer who has paid, was asked to verify, or is sending
 * corrections after a refusal.
 */
const isFeeDue = (account: Account, {isPaid, isRequested}: Verification) =>
  account.edition === 'freelancer' && !isPaid && !isRequested && !isRefused(account);

/** A message that begins with "Other: " is sent as "Other", with the rest as the reviewer's own words. */
function messageFields({messages}: Verification) {
  return steps.flatMap((step) => {
    // The lookbehind lets the split happen only after an "Other" at the very start. "Other: The
    // bill is not yours: it names someone else." gives "Other" and the whole rest, including its
    // second colon. "The image provided is unclear." stays in one piece, and the second field
    // becomes empty.
    const [message, ownWords] = (messages[step] ?? '').split(/(?<=^Other): /);
    return [
      [`${step}StatusMessage`, message],
      [`${step}StatusMessageOtherDetail`, ownWords ?? ''],
    ];
  });
}

const fileFields = ({papers}: Verification) =>
  slots.flatMap((slot) => [
    [`${slot}FileGroupID`, papers[slot]?.groupId ?? null],
    [`${slot}FileURL`, papers[slot]?.url ?? null],
    [`${slot}FileName`, papers[slot]?.name ?? null],
  ]);

export const identityRoutes = [
  route('GET kyc/getuserkycdetails', {who: 'user'}, ({state, account}) => {
    // Until a draft is saved the record has no details, and the form is then filled from the
    // account.
    const verification = verificationOf(state, account);
    return {
      Data: {
        VerificationStatus: account.identity,
        ...(verification.details ?? detailsOfAccount(account)),
        ...acceptedSteps(verification),
        ...Object.fromEntries([...fileFields(verification), ...messageFields(verification)]),
      },
    };
  }),

  route('GET kyc/getuseraddress', {who: 'user'}, ({account}) => ({
    Data: {
      result: {
        FirstName: account.firstName,
        LastName: account.lastName,
        Name: `${account.firstName} ${account.lastName}`.trim(),
        StreetAdreess: account.street,
        City: account.city,
        State: stateOf(account)?.Name ?? '',
        StateCode: account.stateId,
        Country: countryOf(account).Name,
        CountryCode: account.countryId,
        PostalZone: account.postalCode,
        Phone: account.phone,
        CountryPhoneCode: countryOf(account).dialCode,
      },
    },
  })),

  route('POST kyc/DraftUserKYCDetails', {who: 'user', body: draft}, ({state, account, body}) => {
    // Comes before `openDraft`, so a wrong place does not move the account to Draft.
    checkPlace(body);
    openDraft(state, account).details = body;
  }),

  route(
    'POST kyc/draftuserkycattachments/{groupId}/{slot}',
    {who: 'user', path: {groupId: id, slot: choice(0, 1, 2, 3)}},
    ({state, account, path}) => attach(state, openDraft(state, account), slots[path.slot], path.groupId),
  ),

  route('POST kyc/SubmitUserKYCDetails', {who: 'user', body: submission}, ({state, account, body}) => {
    const submit = prepareSubmission(state, account, body);
    // Nothing has been stored yet at this point, so a user who still owes the fee keeps the draft
    // as it was.
    if (isFeeDue(account, verificationOf(state, account))) refuse('The verification fee has not been paid.');
    submit();
  }),

  route(
    'POST kyc/payandsubmituserkycdetails',
    {
      who: 'freelancer',
      body: {
        VerificationDetail: submission,
        ReasonType: feeReason,
        PaymentModes: z.tuple([
          z.strictObject({PayReasonType: feeReason, PayMethodType: z.literal(1), PayMethodID: id, PayAmount: fee}),
        ]),
        KYCID: id,
        KYCAmount: fee,
      },
    },
    ({state, account, body}) => {
      // Must come before any booking, so that nobody is charged for a submission that is then
      // refused.
      const submit = prepareSubmission(state, account, body.VerificationDetail);
      const verification = verificationOf(state, account);
      if (body.KYCID !== verification.id) refuse('KYCID: this is not your verification');
      // Someone who owes nothing, for example after a rejection, has to use the route without
      // payment.
      if (!isFeeDue(account, verification)) refuse('No fee is due for this verification.');
      const card = ownMethod(state, account, body.PaymentModes[0].PayMethodID);
      // Owning the card is not enough: it must be the one linked to this verification beforehand.
      if (card.id !== verification.methodId) refuse('This card is not linked to your verification.');
      const reason = declineReason(state, card);
      if (reason) refuse(reason);

      const method = {...describeMethod(card), amount: verificationFee};
      // The fee passes through the account's balance: with a fee of 4.95, the card brings in 4.95
      // and the booking below takes 4.95 out. The shared batch id ties the two together.
      const batchId = nextBookingId(state);
      deposit(state, account.id, method, {batchId});
      book(state, account.id, {
        batchId,
        kind: 'payment',
        amount: -verificationFee,
        description: 'ID Verification fee',
        otherParty: 'Ruvo',
        reason: 126,
        receipt: newReceipt({items: {[verification.id]: verificationFee}, method}),
      });
      // Stays set after a rejection, so the fee is charged once per verification. No refusal
      // follows from here on.
      verification.isPaid = true;
      submit();
    },
  ),

  route('GET kyc/getuserkycstatus', {who: 'user'}, ({state, account}) => {
    const verification = verificationOf(state, account);
    // The linked card may since have been removed from the account. It is then reported as null
    // with status 0.
    const card = methodsOf(state, account).find((method) => method.id === verification.methodId);
    return {
      Data: {
        VerificationStatus: account.identity,
        VerificationID: verification.id,
        PayMethodId: card?.id ?? null,
        PayMethodStatus: card?.status ?? 0,
        PaymentStatus: Number(verification.isPaid),
        IsKYCRequested: verification.isRequested,
      },
    };
  }),

  route('POST kyc/associatepaymethodwithkyc', {who: 'user', body: id}, ({state, account, body}) => {
    if (!ownMethod(state, account, body).card) refuse('Only a credit card can be linked.');
    verificationOf(state, account).methodId = body;
  }),

  route('PUT kyc/unlinkkycpaymethods/{id}', {who: 'freelancer', path: {id}}, ({state, account, path}) => {
    const verification = verificationOf(state, account);
    // The id in the path is that of the verification, not of the card. Unlinking leaves the card
    // on the account.
    if (path.id !== verification.id) refuse('id: this is not your verification');
    delete verification.methodId;
  }),

  route('POST kyc/removepaymethodfromkyc', {who: 'user', body: id}, ({state, account, body}) => {
    const verification = verificationOf(state, account);
    if (body !== verification.methodId) refuse('This card is not linked to your verification.');
    // Unlike unlinking, this takes the card off the account as well. The link is deleted with it,
    // so that the record does not point to a card that is gone.
    removeMethod(state, ownMethod(state, account, body));
    delete verification.methodId;
  }),
];
