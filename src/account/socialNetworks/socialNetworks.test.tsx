import {screen} from '@testing-library/react-native';
import * as networks from '@/foundation/platform/social';
import {bodiesOf, pressId, signOut} from '@/testing/account';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen} from '@/testing/showScreen';

const link = 'POST accounts/linksocialprofile';
const facebook = jest.spyOn(networks.facebook, 'logIn');
const apple = jest.spyOn(networks, 'apple');
jest.spyOn(networks, 'googleOnIPhone').mockResolvedValue('google-token');

beforeEach(async () => {
  await signOut();
  jest.clearAllMocks();
});

test('Google is unlinked and linked again under its three names; failures change no row', async () => {
  const {requests} = fakeServer({
    'GET account/socialprofiles': ok([{ProviderType: 3, Email: 'old@mail.test'}]),
    'POST accounts/delinksocialprofile/GooglePlus': [refused('Try later'), ok()],
    [link]: [refused('Bad token'), ok({Data: [{SocialIDProvider: 3, PrimaryEmail: 'new@mail.test'}]})],
  });
  await showScreen('SocialNetworks');
  for (const shown of ['Try later', 'Your Google+ account has been unlinked successfully.']) {
    await pressId('ActionGoogle');
    expect(screen.getByText("Are you sure you want to unlink 'GooglePlus' account?")).toBeVisible();
    await pressId('ActionConfirmYes');
    expect(screen.getByText(shown)).toBeVisible();
  }
  for (const shown of ['Bad token', 'new@mail.test']) {
    await press('Link Google Account');
    expect(screen.getByText(shown)).toBeVisible();
  }
  expect(bodiesOf(requests, link)[1]).toEqual({
    ShortTermAccessToken: 'google-token',
    ProviderName: 'GooglePlus',
    IsOneTapSignIn: false,
  });
});

test('one sign-in runs at a time, a cancelled one frees the others, and one that outlasts the session links nothing', async () => {
  const [first, second] = [later<undefined>(), later<{token: string}>()];
  facebook.mockReturnValue(first.promise);
  apple.mockReturnValue(second.promise);
  const {requests} = fakeServer({'GET account/socialprofiles': ok(null), [link]: ok({Data: []})});
  await showScreen('SocialNetworks');
  await pressTwice(screen.getByTestId('ActionFacebook'));
  await pressTwice(screen.getByTestId('ActionApple'));
  expect(facebook).toHaveBeenCalledTimes(1);
  expect(apple).not.toHaveBeenCalled();

  await settle(() => first.answer(undefined));
  await pressTwice(screen.getByTestId('ActionApple'));
  expect(apple).toHaveBeenCalledTimes(1);
  await signOut();
  const next = fakeServer({[link]: ok({Data: []})});
  await settle(() => second.answer({token: 'apple-token'}));
  expect(bodiesOf([...requests, ...next.requests], link)).toEqual([]);
});
