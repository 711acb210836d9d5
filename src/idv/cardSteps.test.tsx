import {screen} from '@testing-library/react-native';
import {startNewSession} from '@/api/http/tokens';
import type {KycStatus} from '@/api/records/kyc';
import {goBack} from '@/foundation/platform/navigation';
import {selectAlerts} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {currentStep, showVerification, verificationRoutes} from '@/testing/idv';
import {bankAccount, card} from '@/testing/payments';
import {press, pressTwice, settle, type} from '@/testing/showScreen';

const statusRoute = 'GET kyc/getuserkycstatus';
const cardsRoute = 'GET payments/paymentmethods/getuserpaymethods';
const permissionRoute = 'GET paymethods/IsAddCreditCardPermitted';

const status = (changes: KycStatus = {}) =>
  ok({Data: {VerificationStatus: 5, VerificationID: 77, PaymentStatus: 0, ...changes}});
const linked = (PayMethodStatus: number, changes?: KycStatus) => status({PayMethodId: 1, PayMethodStatus, ...changes});

async function resume(routes: Parameters<typeof fakeServer>[0]) {
  const {requests} = fakeServer({
    ...verificationRoutes(),
    [statusRoute]: status(),
    [cardsRoute]: ok([card(1)]),
    [permissionRoute]: ok(0),
    'POST kyc/DraftUserKYCDetails': ok(),
    // The card form's look-ups.
    'GET kyc/getuseraddress': lost,
    'GET paymethods/getcreditcardcurrency': lost,
    'GET accounts/getUserCountryCodeByIPAddress': lost,
    'GET accounts/getbannedcountrylist': lost,
    ...routes,
  });
  await showVerification();
  await press('Resume Verification');
  return requests;
}

const unusable = [
  bankAccount(2),
  card(3, {Status: 4}),
  card(4, {Status: 7}),
  card(5, {}, {IsFailedCC: true}),
  card(6, {}, {CardExpireYear: 2020}),
];

test.each([
  ['no usable card', status(), unusable, ok(0), 'IDVAddCreditCard'],
  ['no card and an unreadable permission', status(), null, lost, 'IDVAddCreditCard'],
  ['no card and the limit reached', status(), unusable, ok(1), 'IDVSelectCreditCards'],
  ['a disabled card', status(), [card(1, {Status: 10})], ok(0), 'IDVSelectCreditCards'],
  ['a card linked as verified', linked(16), [], ok(0), 'IDVCardVerified'],
  ['a linked card that was verified since', linked(5), [card(1)], ok(0), 'IDVCardVerified'],
  ['a linked card with one attempt used', linked(9), [card(1, {Status: 9})], ok(0), 'IDVPaymentMethodVerification'],
  ['a linked card that failed', linked(7), [card(1, {Status: 7})], ok(0), 'IDVPaymentMethodVerificationFailed'],
  ['a failed card that is gone, and another failed one', linked(7), unusable, ok(0), 'IDVAddCreditCard'],
])('%s leads to the right card screen, above the address proof', async (_, reply, cards, permission, step) => {
  await resume({[statusRoute]: reply, [cardsRoute]: ok(cards), [permissionRoute]: permission});
  expect(currentStep()).toBe(step);
  await settle(goBack);
  expect(currentStep()).toBe('IDVAddressProof');
});

test('unreadable cards open no screen, and a failed link leaves the choice ready for another try', async () => {
  const requests = await resume({
    [statusRoute]: [status(), linked(6)],
    [cardsRoute]: [refused('No cards today'), ok([card(1), card(2, {Fraud: true})])],
    'POST kyc/associatepaymethodwithkyc': [refused('Not linked'), ok()],
  });
  expect(screen.getByText('No cards today')).toBeVisible();
  await pressTwice(screen.getAllByText('Continue').at(-1)!);
  expect(requests.filter(({route}) => route === cardsRoute)).toHaveLength(2);

  await press('Visa - 0002');
  expect(screen.getByText(/not eligible for use/)).toBeVisible();
  expect(screen.getAllByTestId('ActionContinue').at(-1)).toBeDisabled();
  await press('Visa - 0001');
  await press('Continue');
  expect(screen.getByText('Not linked')).toBeVisible();
  await press('Continue');
  expect(currentStep()).toBe('IDVCardVerified');
});

test('cards that were read in a session that has ended open no screen', async () => {
  const permission = later();
  await resume({[permissionRoute]: permission.promise});
  startNewSession();
  await settle(() => permission.answer(ok(0)));
  expect(currentStep()).toBe('IDVAddressProof');
});

test('a card that fails its last attempt can be removed, which leads to the card form', async () => {
  await resume({
    [statusRoute]: [linked(9), status()],
    [cardsRoute]: [ok([card(1, {Status: 9, VerifyAttempts: 1})]), ok([])],
    'PUT paymethods/verifypaymethod': refused('No match'),
    'POST kyc/removepaymethodfromkyc': [refused('Try later'), ok()],
  });
  await type('Amount', '1.23');
  await press('Verify');
  expect(currentStep()).toBe('IDVPaymentMethodVerificationFailed');
  await press('Remove');
  await press('Confirm');
  expect(screen.getByText('Try later')).toBeVisible();
  await press('Confirm');
  expect(screen.getByText('Card removed successfully from your account.')).toBeVisible();
  expect(currentStep()).toBe('IDVAddCreditCard');
});

describe('the fee', () => {
  const payRoute = 'POST kyc/payandsubmituserkycdetails';
  const names: Record<string, string> = {
    [payRoute]: 'pay',
    [statusRoute]: 'status',
    'POST kyc/SubmitUserKYCDetails': 'submit',
    'PUT kyc/unlinkkycpaymethods/77': 'unlink',
  };
  const unpaid = linked(6);
  const paid = linked(6, {PaymentStatus: 1});
  const underReview = linked(6, {PaymentStatus: 1, VerificationStatus: 1});

  async function openFeeScreen(routes: Parameters<typeof fakeServer>[0]) {
    const requests = await resume({
      'POST kyc/SubmitUserKYCDetails': ok(),
      'PUT kyc/unlinkkycpaymethods/77': ok(),
      ...routes,
    });
    await press('Continue');
    await press('Continue');
    requests.length = 0;
    return requests;
  }

  /** Presses the button twice in a row, and names the requests that follow within the next moment. */
  async function submit(requests: {route: string}[]) {
    await pressTwice(screen.getByTestId('ActionSubmit'));
    return requests
      .splice(0)
      .flatMap(({route}) => names[route] ?? [])
      .join(' ');
  }

  async function expectToEndOn(step: string) {
    await settle();
    expect(currentStep()).toBe(step);
  }

  test('is charged to the linked card with the submission, which ends the alert', async () => {
    const alerts = ok([5, 6].map((Key) => ({Key, Alert: 'Verify', Action: 'Now'})));
    const requests = await openFeeScreen({[statusRoute]: unpaid, [payRoute]: ok(), 'GET accounts/getalerts': alerts});
    await press('Submit for Review ($4.95)');
    expect(requests.map(({body}) => body)).toEqual([
      {
        VerificationDetail: expect.objectContaining({FirstName: 'Mia', APFileGroupID: 13}),
        ReasonType: 126,
        PaymentModes: [{PayReasonType: 126, PayMethodType: 1, PayMethodID: 1, PayAmount: 4.95}],
        KYCID: 77,
        KYCAmount: 4.95,
      },
    ]);
    await expectToEndOn('IDVIntro');
    expect(selectAlerts(store.getState())).toMatchObject([{Key: 6}]);
  });

  test.each([
    [{IsKYCRequested: true}, 'Submit for Review'],
    [{PaymentStatus: 1}, 'Submit for Review'],
    [{VerificationStatus: 6}, 'Resubmit for Review'],
  ])('is not charged with %j', async (changes, title) => {
    const requests = await openFeeScreen({[statusRoute]: linked(6, changes)});
    expect(screen.getByTestId('ActionSubmit')).toHaveTextContent(title);
    expect(screen.queryByText(/proceed with the payment/)).toBeNull();
    expect(await submit(requests)).toBe('submit');
  });

  const stays = 'IDVReviewSubmissionByFL';
  test.each([
    ['a refusal', refused('Declined'), [status()], 'pay unlink status', 'IDVSelectCreditCards'],
    ['a body of `false`', ok(false), [unpaid], 'pay', stays],
    ['a 500, unpaid', refused('Oops', 500), [unpaid, status()], 'pay status unlink status', 'IDVSelectCreditCards'],
    ['a 502, unpaid', refused('Bad gateway', 502), [unpaid], 'pay status', stays],
    ['a 504, unpaid', refused('Too slow', 504), [unpaid], 'pay status', stays],
    ['a 500, yet submitted', refused('Oops', 500), [underReview], 'pay status', 'IDVIntro'],
    ['a 500, status unreadable', refused('Oops', 500), [lost], 'pay status', stays],
    ['a lost answer, yet paid', lost, [paid], 'pay status submit', 'IDVIntro'],
    ['a lost answer, unpaid', lost, [unpaid], 'pay status', stays],
    ['a timeout, unpaid', refused('Too slow', 408), [unpaid], 'pay status', stays],
  ])('after %s', async (_, payment, statuses, expected, step) => {
    const requests = await openFeeScreen({[statusRoute]: [unpaid, ...statuses], [payRoute]: payment});
    expect(await submit(requests)).toBe(expected);
    await expectToEndOn(step);
  });

  test('is paid again only once the status shows it as unpaid, also after leaving the screen', async () => {
    const requests = await openFeeScreen({
      [statusRoute]: [unpaid, lost, lost, unpaid, lost, underReview],
      [payRoute]: lost,
    });
    expect(await submit(requests)).toBe('pay status');
    await settle(goBack);
    await press('Continue');
    expect(await submit(requests)).toBe('status');
    expect(await submit(requests)).toBe('status pay status');
    expect(await submit(requests)).toBe('status');
    await expectToEndOn('IDVIntro');
  });

  test('is not taken for declined when the refusal comes from an earlier payment that finished late', async () => {
    const requests = await openFeeScreen({
      [statusRoute]: [unpaid, unpaid, unpaid, underReview],
      [payRoute]: [lost, refused('Already submitted')],
    });
    expect(await submit(requests)).toBe('pay status');
    expect(await submit(requests)).toBe('status pay status');
    await expectToEndOn('IDVIntro');
  });

  test('is tried again with a card that could not be detached, but not with a detached one', async () => {
    const requests = await openFeeScreen({
      [statusRoute]: [unpaid, lost],
      [payRoute]: refused('Declined'),
      'PUT kyc/unlinkkycpaymethods/77': [lost, ok()],
    });
    expect(await submit(requests)).toBe('pay unlink');
    expect(screen.getByText('Payment Failed')).toBeVisible();
    expect(await submit(requests)).toBe('pay unlink status');
    expect(await submit(requests)).toBe('');
    await expectToEndOn('IDVSelectCreditCards');
  });
});
