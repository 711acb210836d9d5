/*
 * Runs the contact screen as an employer against a fake server and checks what the user sees, what
 * is sent and what ends up in the store. Each test opens the screen through showContact, with the
 * answers it needs on top of the defaults, and then works with labels and test IDs. Signing out
 * before each test keeps the state of one from reaching the next.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {getItem, setItem} from '@/foundation/platform/storage';
import {bodiesOf, pressId, signOut} from '@/testing/account';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

// The company name and the tax service appear only for employers, so the user type is set for the
// whole file. The other settings stay real.
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

/**
 * Keys of the fake server consist of the method and the route. A list of answers is used up in
 * order, one for each request.
 */
const update = 'PUT accounts/Update';
const check = 'GET account/canchangecontactaddress';
const saved = ok({Data: true});
/**
 * The keys of the country and the state match the lists served below. Time zone 3 is deliberately
 * absent from its list, which holds only 4.
 */
const detail = {
  Name: 'Helena Brandt',
  CompanyName: 'Brandt Interiors',
  Email: 'helena@mail.test',
  IsEmailVerified: true,
  Street: '412 Congress Avenue',
  City: {Value: 'Austin'},
  State: {Key: 44, Value: 'Texas'},
  Country: {Key: 1, Value: 'United States'},
  Postalcode: '78701',
  Timezone: {Key: 3, Value: 'Central'},
  IsTaxService1099Enable: false,
};

/**
 * Opens the screen and returns the recorded requests. `changes` alters single fields of the
 * record; `routes` is spread last, so a test can replace any default answer.
 */
async function showContact(routes: Parameters<typeof fakeServer>[0], changes = {}) {
  const {requests} = fakeServer({
    'GET accounts/contactus/accountinfo': ok({Data: {...detail, ...changes}}),
    'GET whatsapp/getwhatsappverificationstatus/': ok({IsWhatsAppVerified: false}),
    'GET jobs/timezones': ok({Data: [{TimezoneID: 4, DisplayName: 'Eastern'}]}),
    'GET accounts/getcountrylist': ok([{Id: 1, Name: 'United States'}]),
    'GET accounts/getstatelistforcountry': ok([{Id: 44, Name: 'Texas'}]),
    ...routes,
  });
  await showScreen('ContactInformation');
  await settle();
  return requests;
}

beforeEach(signOut);

test('two fields are edited at once: saving one keeps the other, and so does a refusal', async () => {
  // The full name uses up the first answer. The two attempts at the company name get the refusal
  // and then an answer whose data is false, which must count as a failure too.
  const requests = await showContact({[update]: [saved, refused('Not this name'), ok({Data: false})]});
  await pressId('ActionSaveEditFullName');
  // The extra blanks must vanish: the first word becomes the first name, and "van Brandt" the last
  // name.
  await type('Full Name', ' Helena  van   Brandt');
  await pressId('ActionSaveEditCompanyName');
  await type('Company Name', 'Brandt & D ');
  await pressId('ActionSaveEditFullName');
  expect(screen.getByText('Helena van Brandt')).toBeVisible();

  for (const failure of ['Not this name', 'Something went wrong']) {
    await pressId('ActionSaveEditCompanyName');
    expect(screen.getByText(failure)).toBeVisible();
    // The draft keeps its trailing blank, which shows that a failed save leaves the typed text
    // untouched.
    expect(screen.getByDisplayValue('Brandt & D ')).toBeVisible();
  }
  // The third request repeats the company name, so comparing the first two is enough.
  expect(bodiesOf(requests, update).slice(0, 2)).toEqual([
    {FirstName: 'Helena', LastName: 'van Brandt'},
    {CompanyName: 'Brandt & D'},
  ]);

  // This differs from the stored name only by a blank at the end, so leaving the field discards
  // the draft and the link says "Edit" again.
  await type('Company Name', 'Brandt Interiors ');
  await fireEvent(screen.getByLabelText('Company Name'), 'blur');
  expect(screen.getByLabelText('Edit Company Name')).toBeVisible();
});

test('a reload that is answered after a save does not bring the old name back', async () => {
  // The answer is held back until the save is done, which gives the order that the test is about.
  const reload = later();
  // With a record already stored, the screen shows its fields without waiting for the held answer.
  store.dispatch(setUserDetail(detail));
  await showContact({'GET accounts/contactus/accountinfo': reload.promise, [update]: saved});
  await pressId('ActionSaveEditFullName');
  await type('Full Name', 'Helena Roth');
  await pressId('ActionSaveEditFullName');
  // The late answer still has the old name but a new street. Seeing that street proves that the
  // answer was processed, so the name check below means something.
  await settle(() => reload.answer(ok({Data: {...detail, Street: '1 Main Street'}})));
  expect(screen.getByText('1 Main Street')).toBeVisible();
  expect(screen.getByText('Helena Roth')).toBeVisible();
});

test('a verified e-mail address is not sent again; a new one is unverified and ends the biometric log-in', async () => {
  // Gives the log-in something to lose; the last expectation reads the same key.
  await setItem('_deviceAuthEnabled', 'true');
  const requests = await showContact({'PUT account/updateemail': ok()});
  await pressId('ActionEditEmail');
  // The sheet opens with the current address filled in, so pressing Update straight away tries to
  // send the verified one.
  await press('Update');
  expect(screen.getByText('This is your current verified email address')).toBeVisible();
  await type('Enter New Email', ' new@mail.test ');
  await press('Update');
  // A single body shows both that the first attempt sent nothing and that the blanks were trimmed.
  expect(bodiesOf(requests, 'PUT account/updateemail')).toEqual([{Email: 'new@mail.test'}]);
  expect(screen.getByText('new@mail.test')).toBeVisible();
  // The e-mail mark is rendered only for a verified address, so it must be gone.
  expect(screen.queryByTestId('ActionEmailTick')).toBeNull();
  expect(await getItem('_deviceAuthEnabled')).toBe('false');
});

test('picks in the address sheet outlast a reload of the record, and are saved only after the check', async () => {
  // The first check is refused and the second passes, so Confirm is needed twice.
  const requests = await showContact({[check]: [refused('Try later'), ok({IsKYCVerified: true})], [update]: saved});
  await pressId('ActionChangeAddress');
  await settle();
  // Zone 3 is not in the served list, so this name can only come from the stored record.
  expect(screen.getByLabelText('Time Zone, Central')).toBeVisible();
  await pressId('DDTimezone');
  await press('Eastern');
  await pressId('Check1099TaxService');
  await type('Street', ' 1 Main Street ');
  // The copied time zone has equal content but a new identity, as after a real reload. Picks that
  // were reset whenever that object changed would be lost here.
  await settle(() => store.dispatch(setUserDetail({...detail, Timezone: {...detail.Timezone}})));

  await pressId('ActionConfirm');
  expect(screen.getByText('Try later')).toBeVisible();
  // A failed check must not lead to a save.
  expect(bodiesOf(requests, update)).toEqual([]);
  await pressId('ActionConfirm');
  // Zone 4 and the tax choice are the picks made before the reload, the street is trimmed, and the
  // rest comes from the stored record.
  expect(bodiesOf(requests, update)).toEqual([
    {
      CountryID: 1,
      Street: '1 Main Street',
      CityName: 'Austin',
      StateID: 44,
      PostalCode: '78701',
      TimeZoneID: 4,
      IsTaxService1099Enable: true,
    },
  ]);
  for (const text of ['Success! Your Address has been updated.', '1 Main Street', 'Eastern'])
    expect(screen.getByText(text)).toBeVisible();
  // This test ID is not that of the box in the sheet, so it checks what is shown after saving.
  expect(screen.getByTestId('CheckTaxService')).toBeChecked();
});

test('no address is saved without a time zone, or while the identity is under review', async () => {
  // With no stored zone and none picked, there is nothing to fall back on.
  await showContact({}, {Timezone: null});
  await pressId('ActionChangeAddress');
  await pressId('ActionConfirm');
  expect(screen.getByText('Please select timezone')).toBeVisible();
  await pressId('ActionCancel');

  // Only the flag is sent; the rest of the stored record stays as it is.
  await settle(() => store.dispatch(setUserDetail({idvPendingReview: true})));
  await pressId('ActionChangeAddress');
  expect(screen.getByText(/^You are not permitted to change your address/)).toBeVisible();
  // The message takes the place of the sheet, so there is no Confirm button.
  expect(screen.queryByTestId('ActionConfirm')).toBeNull();
});
