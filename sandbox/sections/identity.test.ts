/*
 * Checks identity verification from the user's side: uploading papers, saving drafts, submitting,
 * paying the fee and seeing the outcome of a decision. One marketplace serves the whole run and is
 * reset before each test. `call` sends requests with the current `token`, while `decide` uses a
 * test request to play the reviewer. Most checks compare the stored record before and after a
 * step.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
let token: string;
beforeAll(async () => {
  market = await openMarketplace();
});
beforeEach(async () => {
  await market.call('POST __test/reset');
  // Taken anew each time, because some tests switch `token` to another user. `call` reads the
  // variable when it runs, so such a switch affects all later requests of that test.
  token = await market.tokenOf('samuel');
});
afterAll(() => market.close());

const call = (request: string, body?: unknown) => market.call(request, {token, body});
const details = async () => (await call('GET kyc/getuserkycdetails')).body.Data;
const status = async () => (await call('GET kyc/getuserkycstatus')).body.Data;
const decide = (state: string, messages?: object, user = 'samuel') =>
  market.call('POST __test/verification', {body: {user, state, messages}});

/**
 * Sends one small file and returns the id of its group. The default 0 asks for a new group, and an
 * existing id adds the file to that group.
 */
async function upload(name: string, groupId = 0) {
  const form = new FormData();
  form.append('0', new File(['…'], name));
  for (const [field, value] of Object.entries({GroupId: groupId, source: 12, userType: 2}))
    form.append(field, `${value}`);
  return (await call('POST kyc/uploadattachment', form)).body.Data.result[0].GroupId;
}

/** The stored record, without the fields that only the server sets. */
const submission = async () =>
  Object.fromEntries(Object.entries(await details()).filter(([key]) => !/Status|Accepted|File(URL|Name)/.test(key)));

test('the ID counts as done with both sides, and only the owner can attach a file', async () => {
  const front = await upload('front.png');
  // The last part of the path is the position of the paper: 1 is the front of the ID, 2 the back
  // and 3 the proof of address.
  await call(`POST kyc/draftuserkycattachments/${front}/1`);
  expect(await details()).toMatchObject({VerificationStatus: 5, GIDFrontFileName: 'front.png', IsGIDAccepted: false});
  await call(`POST kyc/draftuserkycattachments/${await upload('back.pdf')}/2`);
  expect(await details()).toMatchObject({IsGIDAccepted: true, IsSelfieAccepted: false});

  token = await market.tokenOf('marcus');
  expect((await call(`POST kyc/draftuserkycattachments/${front}/1`)).status).toBe(400);
});

test('after a rejection only the submission changes the record', async () => {
  await decide('reject', {AP: 'Other: The bill is not yours: it names someone else.'});
  const {APFileGroupID} = await details();
  // The new file joins the group that the record already points to, yet the record must go on
  // showing the old file until the submission.
  await upload('lease.pdf', APFileGroupID);
  expect((await call(`POST kyc/draftuserkycattachments/${APFileGroupID}/3`)).status).toBe(400);
  expect(await details()).toMatchObject({
    APFileName: 'utility-bill.pdf',
    IsAPAccepted: false,
    APStatusMessage: 'Other',
    APStatusMessageOtherDetail: 'The bill is not yours: it names someone else.',
  });

  await call('POST kyc/SubmitUserKYCDetails', {...(await submission()), City: 'Ikeja'});
  // A submission after a rejection gives status 2, while a first one gives 1. It also attaches the
  // groups again, which is how the new file name gets in.
  expect(await details()).toMatchObject({VerificationStatus: 2, City: 'Ikeja', APFileName: 'lease.pdf'});
});

test('the fee is charged once, to the linked card, and only with a complete submission', async () => {
  token = await market.tokenOf('jack');
  // With no saved details the submission is filled from the account, and its state has to belong
  // to its country.
  await call('PUT accounts/Update', {CountryID: 1, StateID: 101});
  await decide('draft', undefined, 'jack');
  const [{PayMethodID}] = (await call('GET payments/paymentmethods/getuserpaymethods')).body;
  const pay = async (change = {}) =>
    (
      await call('POST kyc/payandsubmituserkycdetails', {
        VerificationDetail: {...(await submission()), ...change},
        ReasonType: 126,
        PaymentModes: [{PayReasonType: 126, PayMethodType: 1, PayMethodID, PayAmount: 4.95}],
        KYCID: (await status()).VerificationID,
        KYCAmount: 4.95,
      })
    ).status;

  // From here on, one obstacle is removed at a time: the fee is unpaid, the card is not linked, a
  // paper is missing, the card is declined.
  expect((await call('POST kyc/SubmitUserKYCDetails', await submission())).status).toBe(400);
  expect(await pay()).toBe(400);
  await call('POST kyc/associatepaymethodwithkyc', PayMethodID);
  expect(await pay({APFileGroupID: 0})).toBe(400);
  await market.call('POST __test/card', {body: {user: 'jack', state: 'decline'}});
  expect(await pay()).toBe(400);
  // The failed attempts must leave both the draft and the payment untouched.
  expect(await status()).toMatchObject({VerificationStatus: 5, PaymentStatus: 0});
  // The decline affected a single payment, so the same card works now. The calls run in order, and
  // the second is refused because the documents are already submitted.
  expect([await pay(), await pay()]).toEqual([200, 400]);
  expect(await status()).toMatchObject({VerificationStatus: 1, PaymentStatus: 1});
});

test('an approval ends the alerts about the identity', async () => {
  const alertKeys = async () => (await call('GET accounts/getalerts')).body.map(({Key}: {Key: number}) => Key);
  await decide('resubmit', {SP: 'The image provided is unclear.'});
  // The test adds alert 11 itself, and the approval has to remove it together with alert 7.
  await market.call('POST __test/account', {body: {user: 'samuel', alert: {Key: 11, Alert: 'Verify', Action: ''}}});
  expect(await alertKeys()).toEqual([7, 11]);
  await decide('approve');
  expect(await alertKeys()).toEqual([]);
});
