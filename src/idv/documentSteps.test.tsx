import {fireEvent, screen} from '@testing-library/react-native';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type PermissionResponse,
} from 'expo-image-picker';
import Blob from 'react-native-blob-util';
import type {KycDetails} from '@/api/records/kyc';
import {hasUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {navigate, popToTop} from '@/foundation/platform/navigation';
import {selectUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {currentStep, showVerification, verificationRoutes} from '@/testing/idv';
import {press, settle, type} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  requestCameraPermissionsAsync: jest.fn(async () => ({granted: true})),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));

const draftRoute = 'POST kyc/DraftUserKYCDetails';
const uploadRoute = 'POST kyc/uploadattachment';
const checkRoute = 'GET account/canchangecontactaddress';
const uploaded = (GroupId: number) => ok({Data: {result: [{GroupId, Fileurl: 'https://files.test/new.png'}]}});
const photo = (fileSize = 1000) => ({
  canceled: false as const,
  assets: [{uri: 'file:///cache/ImagePicker/a.png', fileSize, width: 1, height: 1}],
});

const accountInCanada = ok({
  Data: {
    result: {
      FirstName: 'Noah',
      LastName: 'Roy',
      StreetAdreess: '5 King Street',
      City: 'Toronto',
      State: 'Ontario',
      StateCode: 201,
      Country: 'Canada',
      CountryCode: 2,
      PostalZone: 'M5H',
    },
  },
});

async function resume(record: KycDetails, routes: Parameters<typeof fakeServer>[0] = {}) {
  const {requests} = fakeServer({...verificationRoutes(record), [draftRoute]: ok(), [checkRoute]: ok({}), ...routes});
  await showVerification();
  await press(record.VerificationStatus ? 'Continue' : 'Resume Verification');
  return (route: string) => requests.filter((request) => request.route === route).map(({body}) => body);
}

const pressById = (testID: string) => settle(() => fireEvent.press(screen.getAllByTestId(testID).at(-1)!));
const forReview = () => screen.getAllByLabelText(/: For review$/).map(({props}) => props['aria-label'].split(':')[0]);

async function uploadPhoto(button: string, fileSize?: number) {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(photo(fileSize));
  await press(button);
  await press('Select Photos');
  await settle();
}

test('the start screen tells the rest of the app that the review is pending', async () => {
  fakeServer(verificationRoutes({VerificationStatus: 2}));
  await showVerification();
  expect(screen.getByText('Under Review')).toBeVisible();
  expect(selectUserDetail(store.getState()).idvPendingReview).toBe(true);
});

describe('personal details', () => {
  async function open(record: KycDetails = {}, routes = {}) {
    const sent = await resume(
      {IsPersonalDetailAccepted: false, ...record},
      {'GET kyc/getuseraddress': accountInCanada, ...routes},
    );
    await press('Continue');
    return sent;
  }
  const acknowledge = () => pressById('CheckTerms');

  test('all mistakes show at once, then the terms; the saved names are trimmed', async () => {
    const sent = await open();
    await type('First Name', 'mia@home');
    await type('Last Name', '  ');
    await type('City', '');
    await press('Continue');
    for (const text of [/^You cannot use/, 'Please enter last name', 'Please enter city'])
      expect(screen.getByText(text)).toBeVisible();

    await type('First Name', ' Mia-Lou ');
    await type('Last Name', "O'Dam");
    await type('City', 'Waco');
    await press('Continue');
    expect(screen.getByText('Please acknowledge the terms.')).toBeVisible();
    await acknowledge();
    await press('Continue');
    expect(sent(draftRoute)).toMatchObject([{FirstName: 'Mia-Lou', LastName: "O'Dam", City: 'Waco', StateID: 101}]);
    expect(currentStep()).toBe('IDVCurrentPhoto');
  });

  test('a company that resumes stays one and is offered its registered details, and a failed draft is reported', async () => {
    const sent = await open({AccountType: 1}, {[draftRoute]: refused('The draft was not saved')});
    expect(screen.getByText('Same as Registered Details')).toBeVisible();
    await acknowledge();
    await press('Continue');
    expect(sent(draftRoute)).toMatchObject([{AccountType: 1, StreetAddress: '1 Main Street', CountryID: 1}]);
    expect(screen.getByText('The draft was not saved')).toBeVisible();
    expect(currentStep()).toBe('IDVCurrentPhoto');
  });

  test.each([
    {reply: ok(), isUnsaved: false},
    {reply: refused('The draft was not saved'), isUnsaved: true},
  ])('a typed address is unsaved until the server has taken the draft: $isUnsaved', async ({reply, isUnsaved}) => {
    await open({}, {[draftRoute]: reply});
    expect(hasUnsavedWork()).toBe(false);
    await type('Street', '7 Oak Street');
    expect(hasUnsavedWork()).toBe(true);
    await acknowledge();
    await press('Continue');
    expect(currentStep()).toBe('IDVCurrentPhoto');
    expect(hasUnsavedWork()).toBe(isUnsaved);
  });

  test('street and country always come from the same source', async () => {
    await open();
    const expectAddress = (street: string, state: string) => {
      expect(screen.getByLabelText('Street')).toHaveDisplayValue(street);
      expect(screen.getByText(state)).toBeVisible();
    };
    await press('Use existing account info');
    expectAddress('5 King Street', 'Ontario');
    await press('Company');
    expectAddress('', 'Select State');
    await press('Same as Registered Details');
    await press('Same as Registered Details');
    expectAddress('1 Main Street', 'Texas');
    await press('Same as Registered Details');
    await press('Individual');
    expectAddress('5 King Street', 'Ontario');
  });

  test('a move abroad is saved only once it is confirmed', async () => {
    const replies = [lost, ok({IsProcessingNonUSBankTransactions: true}), ok({IsPaypalAccountExists: true})];
    const sent = await open({}, {[checkRoute]: replies});
    await press('Company');
    await press('Same as Registered Details');
    await acknowledge();
    await press('Continue');
    expect(screen.getByText(/Check your connection/)).toBeVisible();
    for (const answer of ['Ok', 'Cancel']) {
      await press('Continue');
      await press(answer);
    }
    expect([sent(draftRoute), currentStep()]).toEqual([[], 'IDVPersonalInformation']);

    await press('Continue');
    await press('Confirm Changes');
    expect(sent(draftRoute)).toMatchObject([{AccountType: 1, FirstName: 'Noah', CountryID: 2, State: 'Ontario'}]);
  });
});

test('the selfie: camera denied, then cancelled, file refused, then taken with the front camera and drafted', async () => {
  const sent = await resume(
    {IsSelfieAccepted: false, SelfiePhotoFileURL: null, SelfiePhotoFileGroupID: null},
    {
      [uploadRoute]: [ok({Data: {result: [{errorMessage: 'Invalid File Type'}]}}), uploaded(20)],
      'POST kyc/draftuserkycattachments/20/0': ok(),
    },
  );
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValueOnce({granted: false} as PermissionResponse);
  await press('Capture a Selfie');
  expect(screen.getByText(/allow Ruvo to use the camera in your phone's settings/)).toBeVisible();

  jest.mocked(launchCameraAsync).mockResolvedValueOnce({canceled: true, assets: null}).mockResolvedValue(photo());
  await press('Capture a Selfie');
  expect(screen.queryByTestId('ErrorBanner')).toBeNull();
  await press('Continue');
  expect(screen.getByText('Please select photo')).toBeVisible();
  await press('Capture a Selfie');
  expect(screen.getByText('Invalid File Type')).toBeVisible();
  await press('Capture a Selfie');
  await press('Retake Selfie');

  expect(launchCameraAsync).toHaveBeenLastCalledWith(expect.objectContaining({cameraType: 'front'}));
  expect(sent(uploadRoute).map((form) => `${form.get('source')} ${form.get('GroupId')}`)).toEqual([
    '13 0',
    '13 0',
    '13 20',
  ]);
  expect(sent('POST kyc/draftuserkycattachments/20/0')).toHaveLength(2);
  expect(screen.queryByTestId('ErrorBanner')).toBeNull();
});

test('a document of 5 MB is uploaded, one of a byte more is not, and a lost upload can be repeated', async () => {
  const sent = await resume(
    {IsAPAccepted: false, APFileURL: null, APFileGroupID: null},
    {[uploadRoute]: [lost, uploaded(23)], 'POST kyc/draftuserkycattachments/23/3': ok()},
  );
  await uploadPhoto('Upload', 5 * 1024 * 1024 + 1);
  expect(screen.getByText('Image size exceeds 5 MB. Please upload a different image.')).toBeVisible();
  await uploadPhoto('Upload', 5 * 1024 * 1024);
  expect(screen.getByText(/Check your connection/)).toBeVisible();
  await uploadPhoto('Upload', 5 * 1024 * 1024);

  await press('Utility Bill');
  await press('Other');
  await press('Continue');
  expect(screen.getByText('Enter other details')).toBeVisible();
  await type('Please Specify', 'Tax notice');
  await press('Continue');
  expect(sent(draftRoute)).toMatchObject([{APDocumentType: 'Other', APDocumentTypeDetail: 'Tax notice'}]);
  expect(currentStep()).toBe('IDVReviewSubmission');
});

describe.each([
  {paper: 'selfie', record: {IsSelfieAccepted: false, SelfiePhotoFileURL: null}, buttons: ['Capture a Selfie']},
  {paper: 'document', record: {IsAPAccepted: false, APFileURL: null}, buttons: ['Upload', 'Select Photos']},
])("the picker's copy of a $paper", ({record, buttons}) => {
  const unlink = jest.mocked(Blob.fs.unlink);
  const isDeleted = () => unlink.mock.calls.flat().includes('/cache/ImagePicker/a.png');

  async function pick(picking: Promise<ReturnType<typeof photo>>) {
    unlink.mockClear();
    for (const launch of [launchCameraAsync, launchImageLibraryAsync]) jest.mocked(launch).mockReturnValue(picking);
    // `press` would wait for the upload.
    for (const button of buttons) await settle(() => void fireEvent.press(screen.getByText(button)));
    await settle();
  }

  test('is deleted when the upload has settled, even if it failed', async () => {
    const upload = later();
    await resume(record, {[uploadRoute]: upload.promise});
    await pick(Promise.resolve(photo()));
    expect(isDeleted()).toBe(false);
    await settle(() => upload.answer(refused('Try again later')));
    expect(isDeleted()).toBe(true);
  });

  test('is deleted unsent if it arrives after the flow has closed', async () => {
    const sent = await resume(record);
    const picking = later<ReturnType<typeof photo>>();
    await pick(picking.promise);
    await settle(popToTop);
    await settle(() => picking.answer(photo()));
    expect([isDeleted(), sent(uploadRoute)]).toEqual([true, []]);
  });
});

test('after a rejection both sides of the ID have to be new, nothing is drafted, and the submission carries it all', async () => {
  const submitRoute = 'POST kyc/SubmitUserKYCDetails';
  const sent = await resume(
    {VerificationStatus: 4, IsGIDAccepted: false, SelfiePhotoFileGroupID: null},
    {[uploadRoute]: [uploaded(22), uploaded(21)], [submitRoute]: ok(false)},
  );
  await uploadPhoto('Reupload');
  await press('Continue');
  expect(screen.getByText('Please update front side of ID')).toBeVisible();
  expect(screen.queryByText('Please update back side of ID')).toBeNull();
  await pressById('ActionUploadFront');
  await press('Select Photos');
  await settle();
  await pressById('ActionHeaderCross');
  expect(screen.getByText(/All changes will be discarded/)).toBeVisible();
  await press('Cancel');
  await press('Continue');
  await press('Utility Bill');
  await press('Bank Statement');
  await press('Continue');
  expect(forReview()).toEqual(['Government Issued ID', 'Proof of Address']);

  await settle(() => navigate('IDVPersonalInformation'));
  await type('City', 'Waco');
  await pressById('CheckTerms');
  for (let step = 2; step <= 5; step++) await press('Continue');
  expect(forReview()).toEqual(['Contact Information', 'Government Issued ID', 'Proof of Address']);

  await press('Resubmit');
  expect(screen.getByText('Something went wrong')).toBeVisible();
  expect(sent(draftRoute)).toEqual([]);
  expect(sent(submitRoute)).toEqual([
    {
      AccountType: 0,
      FirstName: 'Mia',
      LastName: 'van Dam',
      StreetAddress: '1 Main Street',
      City: 'Waco',
      CountryID: 1,
      Country: 'United States',
      StateID: 101,
      State: 'Texas',
      Zip: '78701',
      SelfiePhotoFileGroupID: 0,
      GIDFrontFileGroupID: 21,
      GIDBackFileGroupID: 22,
      GIDDocumentType: 'Government ID',
      APFileGroupID: 13,
      APDocumentType: 'Bank Statement',
      APDocumentTypeDetail: '',
    },
  ]);
});
