import {fireEvent, render, screen} from '@testing-library/react-native';
import {Alert} from 'react-native';
import {Provider} from 'react-redux';
import {OverlayProvider} from '@/foundation/overlays/OverlayProvider';
import {SnackBarProvider} from '@/foundation/overlays/SnackBar';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle} from '@/testing/showScreen';
import {setWhatsappStatus} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {RuvoWhatsappIcon} from './RuvoWhatsappIcon';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const connect = 'POST whatsapp/connectfreelancer';
const topics = 'GET whatsapp/getwhatsappdiscussiontopics/1/0';
const countries = {
  'GET accounts/getUserCountryCodeByIPAddress': ok({Data: {CountryCode: 'US'}}),
  'GET accounts/getbannedcountrylist': ok([{Abbreviation: 'CU'}]),
  'GET accounts/getsmsblockedcountries': ok(['ru']),
};
const done = 'Connect info sent to your WhatsApp';

interface Status {
  isAllowed?: boolean;
  isVerified?: boolean;
}
async function pressIcon(connectFrom: 0 | 1, {isAllowed, isVerified}: Status = {isAllowed: true, isVerified: true}) {
  store.dispatch(setWhatsappStatus({isWhatsappConnectAllowed: isAllowed, whatsappVerificationStatus: isVerified}));
  await render(
    <Provider store={store}>
      <SnackBarProvider>
        <OverlayProvider>
          <RuvoWhatsappIcon
            freelancerId={2001}
            freelancerScreenName="Tomás"
            connectFrom={connectFrom}
            jobId={connectFrom ? undefined : 7}
          />
        </OverlayProvider>
      </SnackBarProvider>
    </Provider>,
  );
  await settle(() => fireEvent.press(screen.getByTestId('ActionRuvoWhatsApp')));
}
const type = (text: string) => settle(() => fireEvent.changeText(screen.getByTestId('InputDiscussionTopic'), text));

test.each([
  {connectFrom: 0, isAllowed: false, isVerified: true, shown: /^Your account cannot use this feature/},
  {connectFrom: 1, isAllowed: false, isVerified: false, shown: /^Your account cannot use this feature/},
  {connectFrom: 0, isAllowed: true, isVerified: false, shown: 'Verify Your WhatsApp Number'},
  {connectFrom: 1, isAllowed: true, isVerified: false, shown: 'Verify Your WhatsApp Number'},
  {connectFrom: 1, isAllowed: true, isVerified: true, shown: 'Connect with Tomás on WhatsApp'},
] as const)('from $connectFrom, allowed $isAllowed, verified $isVerified: $shown', async ({shown, ...own}) => {
  fakeServer({...countries, [topics]: ok({Data: []})});
  await pressIcon(own.connectFrom, own);
  expect(screen.getByText(shown)).toBeVisible();
});

test.each([
  {about: 'at once', status: undefined},
  {about: 'also while the account’s status is unknown', status: {}},
])('from a quote the contact is sent $about', async ({status}) => {
  const {requests} = fakeServer({[connect]: ok(), 'GET whatsapp/getwhatsappverificationstatus/': lost});
  await pressIcon(0, status);
  expect(requests.flatMap(({body}) => body ?? [])).toEqual([
    {DiscussionTopic: '', JobID: 7, FreelancerID: 2001, ConnectFrom: 0},
  ]);
  expect(screen.getByText(done)).toBeVisible();
});

test('from a quote a refusal is shown', async () => {
  fakeServer({[connect]: refused('Tomás is on holiday')});
  await pressIcon(0);
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Tomás is on holiday');
});

test('from a profile the employer names a topic: one from the list, or at least 5 letters of their own', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  const {requests} = fakeServer({
    [topics]: ok({Data: [{Key: 1, Value: 'Discuss a job'}]}),
    [connect]: [refused('Tomás is on holiday'), ok()],
  });
  await pressIcon(1);
  const sent = () => requests.filter(({route}) => route === connect).map(({body}) => body.DiscussionTopic);

  await type('Menu');
  await press('Connect');
  expect(screen.getByText('Please use at least 5 characters')).toBeVisible();
  expect(sent()).toEqual([]);

  await press('Discuss a job');
  await press('Connect');
  expect(alert).toHaveBeenCalledWith('Tomás is on holiday');
  // The refused topic is no longer chosen.
  await press('Connect');
  expect(sent()).toEqual(['Discuss a job']);

  await type('Menus');
  await press('Connect');
  expect(sent()).toEqual(['Discuss a job', 'Menus']);
  expect(screen.getByText(done)).toBeVisible();
  expect(screen.queryByText('Connect')).toBeNull();
});

test('each further code to the employer counts, and a refused one leads back to the number', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  const {requests} = fakeServer({
    ...countries,
    'POST accounts/sendphoneverificationcode': [ok(), ok(), refused('Too many failed attempts', 500)],
    'POST accounts/verifyphonenumber': refused('Invalid code'),
  });
  await pressIcon(0, {isAllowed: true, isVerified: false});
  await settle(() => fireEvent.changeText(screen.getByTestId('InputPhone'), '5125550199'));
  await press('Send Code');
  await settle(() => fireEvent.changeText(screen.getByTestId('InputOtp'), '123 456'));
  await press('Verify');
  expect(alert).toHaveBeenCalledWith('Invalid code');
  expect(screen.getByTestId('InputOtp')).toHaveDisplayValue('');

  await press('Resend verification code');
  await press('Resend verification code');
  expect(requests.flatMap(({body}) => body?.resend ?? [])).toEqual([1, 2, 3]);
  expect(screen.queryByTestId('InputOtp')).toBeNull();
  expect(screen.getByText(/^You have made too many attempts/)).toBeVisible();
});
