import {screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {copy} from '@/foundation/platform/clipboard';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {signOut} from '@/testing/account';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';

jest.mock('@/foundation/platform/clipboard', () => ({copy: jest.fn(async () => true)}));

const details = 'GET accounts/accountsecurity/getaccountsecuritydetails/';
const backupCodes = 'GET accounts/get2fabackupcodes';
const security = (SecurityType: number, IsUserHasVerifiedPhoneNumber = true) =>
  ok({SecurityType, IsUserHasVerifiedPhoneNumber});
/** The reads of the screens that this one opens; they are never answered. */
const nextScreens = Object.fromEntries(
  [
    'POST accounts/gettfagaimage',
    'GET account/username',
    'GET accounts/accountsecurity/questions',
    'GET account/getuserssecurityquestions',
    'GET accounts/getbannedcountrylist',
    'GET accounts/getsmsblockedcountries',
    'GET accounts/getUserCountryCodeByIPAddress',
  ].map((route) => [route, later().promise]),
);
const topRoute = () => navigationRef.getCurrentRoute();
const withRefresh = {IsEditAccount: true, RefreshOnUpdate: true};

beforeEach(signOut);

test.each([
  {type: 0, presses: ['Two-Factor Authentication', 'Continue'], name: 'Setup2FA', params: withRefresh},
  {type: 0, presses: ['Security Questions', 'Continue'], name: 'SetupSecurityQuestions', params: withRefresh},
  {type: 0, presses: ['Continue'], name: 'EditAccountSecurity'},
  {type: 1, presses: ['Edit Security Questions'], name: 'SetupSecurityQuestions', params: {IsEditAccount: true}},
  {type: 2, presses: ['Setup 2FA Again'], name: 'Setup2FA', params: withRefresh},
  {
    type: 2,
    presses: ['Switch to Security Questions'],
    name: 'SetupSecurityQuestions',
    params: {...withRefresh, SwitchSecurityQuestions: true},
  },
  {type: 0, hasPhone: false, presses: ['Security Questions', 'Verify Phone Number'], name: 'VerifyPhone'},
  {type: 1, hasPhone: false, presses: ['Switch to Two-Factor Authentication', 'Confirm'], name: 'VerifyPhone'},
  {type: 2, hasPhone: false, presses: ['Setup 2FA Again', 'Confirm'], name: 'VerifyPhone'},
])('security type $type: $presses leads to $name', async ({type, hasPhone, presses, name, params}) => {
  fakeServer({[details]: security(type, hasPhone), [backupCodes]: refused('Busy'), ...nextScreens});
  await showScreen('EditAccountSecurity');
  for (const text of presses) await press(text);
  expect([topRoute()?.name, topRoute()?.params]).toEqual([name, params]);
});

test('only unused backup codes are copied, and none stays on show while the set-up is read again', async () => {
  const codes = ['111111', '222222', '333333'].map((Code, i) => ({
    Code,
    Status: i === 1,
    DateCreated: '2024-03-05T01:30:00Z',
  }));
  const reload = later();
  fakeServer({[details]: [security(2), reload.promise], [backupCodes]: ok(codes)});
  await showScreen('EditAccountSecurity');
  expect(screen.getByText('Backup codes generated on Mar 05, 2024')).toBeVisible();
  await press('Copy to Clipboard');
  expect(copy).toHaveBeenCalledWith('111111,333333');

  await settle(() => fireAppEvent('RefreshEditAccountSecurity'));
  expect(screen.queryByText('111111')).toBeNull();
  await settle(() => reload.answer(refused('Try later')));
  expect(screen.getByText('Try later')).toBeVisible();
  expect(topRoute()?.name).not.toBe('EditAccountSecurity');
});

test('after a recovery the drawer leads to new questions, once; a failed read beneath does not close them', async () => {
  const read = later();
  fakeServer({[details]: [read.promise, security(1)], ...nextScreens});
  await showScreen('ManageAccount');
  await settle(() => store.dispatch(setUserDetail({IsFromIncorrectSecurityAnswers: true})));
  await settle();
  await settle();
  await settle(() => read.answer(refused('Try later')));
  expect(topRoute()).toMatchObject({name: 'SetupSecurityQuestions', params: {IsFromIncorrectSecurityAnswers: true}});

  await settle(goBack);
  await settle(() => navigate('EditAccountSecurity'));
  expect(screen.getByText('Security questions are active on your account')).toBeVisible();
});
