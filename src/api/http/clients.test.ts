import {renderHook} from '@testing-library/react-native';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {Sentry} from '@/foundation/platform/crashReports';
import {NavigationService} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';
import {AuthService} from '../AuthService';
import {authClient, getCancelToken, publicClient, type Answer} from './clients';
import {fakeServer, later, lost, makeToken, ok, refused} from '@/testing/fakeServer';
import {onSessionEnd, publicTokens, startNewSession} from './tokens';

const signOut = jest.fn();
onSessionEnd(signOut);
const report = jest.spyOn(Sentry, 'captureEvent').mockImplementation(() => {});
const reset = jest.spyOn(NavigationService, 'reset').mockImplementation(() => {});
jest.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

const get = (path: string) => authClient.get(settings.BASE_API_URL + path);
const sessionExpired = {Error: {ErrorCode: 401, ErrorMessage: 'Session expired'}};
const underMaintenance = {Error: {ErrorCode: 503, ErrorMessage: 'Site under maintenance'}};
const canceled = {Error: {ErrorCode: 1}};
const noAnswer = {Error: {ErrorMessage: 'Something went wrong'}};

const expired = makeToken({seconds: 0});
const renewed = makeToken({seconds: 7200});
const renewal = 'POST oauth/token/access';

async function keep(slots: Partial<Record<'_accessToken' | '_refreshToken' | '_clientId', string>>) {
  for (const slot of ['_accessToken', '_refreshToken', '_clientId'] as const) {
    await TokenKeychain.setInternetCredentials(slot, slots[slot] ?? '');
  }
}
const storedLogIn = {_accessToken: expired, _refreshToken: 'r+1', _clientId: 'c'};

const passed = () => jest.advanceTimersByTimeAsync(0);

test('requests that find the token expired share one renewal and go out with the new token', async () => {
  const {requests} = fakeServer({[renewal]: ok({access_token: renewed}), 'GET a': ok('A'), 'GET b': ok('B')});
  await keep(storedLogIn);

  const answers = await Promise.all([get('a'), get('b')]);

  expect(answers.map(({data}: any) => data)).toEqual(['A', 'B']);
  expect(requests.map(({route}) => route)).toEqual([renewal, 'GET a', 'GET b']);
  expect(requests[0].body).toBe('grant_type=refresh_token&client_id=c&refresh_token=r%2B1');
  expect(requests[1].headers).toMatchObject({
    Authorization: `Bearer ${renewed}`,
    'Content-Type': 'application/json',
    Pragma: 'no-cache',
  });
  expect(await TokenKeychain.getInternetCredentials('_accessToken')).toBe(renewed);
});

test.each([
  {why: 'nothing is stored to renew with', slots: {_accessToken: expired}, reply: ok({access_token: renewed})},
  {why: 'the answer has no token', slots: storedLogIn, reply: ok({})},
  {why: 'the log-in is no longer valid', slots: storedLogIn, reply: refused('invalid_grant')},
])('all waiting requests cause a single sign-out when $why', async ({slots, reply}) => {
  const {requests} = fakeServer({[renewal]: reply});
  await keep(slots);

  expect(await Promise.all([get('a'), get('b')])).toEqual([sessionExpired, sessionExpired]);
  expect(signOut).toHaveBeenCalledTimes(1);
  expect(requests.filter(({route}) => route !== renewal)).toEqual([]);
});

test.each([
  {why: 'the connection breaks', reply: lost},
  {why: 'the marketplace is under maintenance', reply: refused('', 503)},
  {why: 'a proxy answers with a page of its own', reply: ok('<html></html>')},
])('an expired token costs nobody the session when $why', async ({reply}) => {
  fakeServer({[renewal]: [reply, ok({access_token: renewed})], 'GET a': ok('A'), 'GET b': ok('B')});
  await keep(storedLogIn);

  expect(await Promise.all([get('a'), get('b')])).toEqual([noAnswer, noAnswer]);
  expect(await get('a')).toMatchObject({data: 'A'});
  expect(signOut).not.toHaveBeenCalled();
});

test('a renewal that hangs is given up after a minute, while other requests may take longer', async () => {
  const slow = later();
  fakeServer({[renewal]: later().promise, 'GET slow': slow.promise});
  const slowAnswer = get('slow');
  await jest.advanceTimersByTimeAsync(600_000);
  slow.answer(ok('late'));
  expect(await slowAnswer).toMatchObject({data: 'late'});

  startNewSession();
  await keep(storedLogIn);
  const waiting = get('a');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await waiting).toEqual(noAnswer);
  expect(signOut).not.toHaveBeenCalled();
});

test('a refused token is renewed and the request repeated; a second refusal signs out', async () => {
  const {requests} = fakeServer({
    [renewal]: ok({access_token: renewed}),
    'POST a': [refused('', 401), ok('A')],
    'GET b': refused('', 401),
  });
  await keep({...storedLogIn, _accessToken: makeToken()});

  expect(await authClient.post(`${settings.BASE_API_URL}a`, {Text: 'x'})).toMatchObject({status: 200, data: 'A'});
  expect(requests.at(-1)).toMatchObject({body: {Text: 'x'}, headers: {Authorization: `Bearer ${renewed}`}});
  expect(signOut).not.toHaveBeenCalled();

  expect(await get('b')).toEqual(sessionExpired);
  expect(signOut).toHaveBeenCalledTimes(1);
  expect(report.mock.calls).toEqual([
    [{message: '401 After generating new access token', fingerprint: ['RefreshToken']}],
  ]);
});

describe('maintenance', () => {
  const closed = refused('', 503);

  async function askThree(replies: Record<string, any>) {
    const {requests} = fakeServer(replies);
    const answers: Answer[] = [];
    ['a', 'b', 'c'].forEach((path, i) => get(path).then((answer) => (answers[i] = answer)));
    await jest.advanceTimersByTimeAsync(59_000);
    expect(answers).toEqual([]);
    expect(requests).toHaveLength(3);
    await jest.advanceTimersByTimeAsync(1_000);
    return {answers, again: requests.slice(3).map(({route}) => route)};
  }

  test('after a minute one request is retried for all, and the maintenance screen opens', async () => {
    const {answers, again} = await askThree({'GET a': closed, 'GET b': closed, 'GET c': closed});
    expect(again).toEqual(['GET a']);
    expect(answers).toEqual([underMaintenance, underMaintenance, underMaintenance]);
    expect(reset).toHaveBeenCalledWith('UnderMaintenance');
  });

  test('the maintenance screen stays away from unsaved work', async () => {
    const work = await renderHook(() => useUnsavedWork(true));
    const {answers} = await askThree({'GET a': closed, 'GET b': closed, 'GET c': closed});
    expect(answers).toEqual([underMaintenance, underMaintenance, underMaintenance]);
    expect(reset).not.toHaveBeenCalled();

    await work.unmount();
    await askThree({'GET a': closed, 'GET b': closed, 'GET c': closed});
    expect(reset).toHaveBeenCalledWith('UnderMaintenance');
  });

  test('a request that moves money fails at once and is never sent again', async () => {
    const {requests} = fakeServer({'POST a': closed});
    expect(await authClient.post(`${settings.BASE_API_URL}a`, {}, {noRetry: true})).toEqual(underMaintenance);
    await jest.advanceTimersByTimeAsync(120_000);
    expect(requests).toHaveLength(1);
  });

  test('a token that expired meanwhile does not cause a second wait', async () => {
    await keep(storedLogIn);
    const {answers} = await askThree({
      [renewal]: ok({access_token: renewed}),
      'GET a': [closed, refused('', 401), closed],
      'GET b': closed,
      'GET c': closed,
    });
    expect(answers).toEqual([underMaintenance, underMaintenance, underMaintenance]);
  });

  test('when it is over, each request gets its own response', async () => {
    const {answers} = await askThree({
      'GET a': [closed, ok('A')],
      'GET b': [closed, refused('No')],
      'GET c': [closed, ok('C')],
    });
    expect(answers).toMatchObject([{data: 'A'}, {Error: {ErrorMessage: 'No'}}, {data: 'C'}]);
    expect(reset).not.toHaveBeenCalled();
  });

  test('requests fail at once while the maintenance screen is shown', async () => {
    fakeServer({'GET a': closed});
    registerEvent('SiteDown', 'UnderMaintenance', () => {});
    expect(await get('a')).toEqual(underMaintenance);
    removeEvent('SiteDown', 'UnderMaintenance');
  });
});

test('a cancelled request settles at once and is not reported', async () => {
  fakeServer({'GET a': later().promise});
  const {token, cancel} = getCancelToken();
  const answer = authClient.get(`${settings.BASE_API_URL}a`, {cancelToken: token});
  await passed();
  cancel();
  expect(await answer).toEqual(canceled);
  expect(report).not.toHaveBeenCalled();
});

describe('after a sign-out', () => {
  test('responses and renewals of the previous session are ignored', async () => {
    const [reply, token] = [later(), later()];
    const {requests} = fakeServer({'GET a': reply.promise, 'GET b': refused('', 401), [renewal]: token.promise});
    await keep({...storedLogIn, _accessToken: makeToken()});
    const asked = [get('a'), get('b')];
    await passed();

    startNewSession();
    const next = makeToken({SID: '1002'});
    await keep({_accessToken: next});
    reply.answer(ok('A'));
    token.answer(ok({access_token: renewed}));

    expect(await Promise.all(asked)).toEqual([canceled, canceled]);
    expect(await TokenKeychain.getInternetCredentials('_accessToken')).toBe(next);
    expect(requests.filter(({route}) => route === 'GET b')).toHaveLength(1);
  });

  test('a failed renewal of the former session leaves the new one alone', async () => {
    const token = later();
    fakeServer({[renewal]: token.promise});
    await keep(storedLogIn);
    const asked = get('a');
    await passed();
    startNewSession();
    token.answer(refused('Unknown'));
    expect(await asked).toEqual(canceled);
    expect(signOut).not.toHaveBeenCalled();
  });

  test("a request waiting out maintenance is not sent with the next user's token", async () => {
    const {requests} = fakeServer({'POST a': refused('', 503)});
    const asked = authClient.post(`${settings.BASE_API_URL}a`);
    await passed();
    startNewSession();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await asked).toEqual(canceled);
    expect(requests).toHaveLength(1);
  });
});

describe('before sign-in', () => {
  const publicGrant = 'PUT oauth/token/access';
  const ask = () => publicClient.get(`${settings.BASE_API_URL}a`);

  test('a refused public token is renewed, and no user is signed out over it', async () => {
    const {requests} = fakeServer({
      [publicGrant]: [ok({access_token: renewed}), lost],
      'GET a': [refused('', 401), ok('A'), refused('', 401)],
    });
    expect(await ask()).toMatchObject({data: 'A'});
    expect(requests.at(-1)!.headers.Authorization).toBe(`Bearer ${renewed}`);

    expect(await ask()).toEqual(noAnswer);
    expect(signOut).not.toHaveBeenCalled();
  });

  test('without a public token a request fails with a network error', async () => {
    fakeServer({[publicGrant]: lost});
    publicTokens.accessToken = expired;
    expect(await ask()).toEqual(noAnswer);
  });

  test('a log-in sends only its form, and gets it back when it is refused', async () => {
    const {requests} = fakeServer({[publicGrant]: {status: 400, body: {error_description: 'Wrong password'}}});
    const answer = await AuthService.getTokenAccess('ann+1', 'a&b=c', false, 'Phone', 7, 'known');
    const form =
      'grant_type=password&username=ann%2B1&password=a%26b%3Dc&isMobileAppUser=true&encrypted=false' +
      '&deviceInfo=Phone&appType=IOS%20APP&device_token=known&socialLoginProfileId=7';
    expect(requests[0].body).toBe(form);
    expect(requests[0].headers).toMatchObject({'Content-Type': 'application/x-www-form-urlencoded'});
    expect(requests[0].headers).not.toHaveProperty('Authorization');
    expect(answer).toEqual({Error: {ErrorCode: 400, ErrorMessage: 'Wrong password', data: form}});
    expect(JSON.stringify(report.mock.calls)).not.toContain('b%3Dc');
  });
});

test.each([
  {status: 400, body: {Message: 'Taken', Error: 'x'}, shown: 'Taken', reports: 1},
  {status: 500, body: 'Too many', shown: 'Too many', reports: 1},
  {status: 400, body: {Error: {Password: 'Wrong'}}, shown: {Password: 'Wrong'}, reports: 1},
  {status: 500, body: '', shown: 'Something went wrong', reports: 1},
  {status: 412, body: {Message: 'Card declined'}, shown: 'Card declined', reports: 0},
  {status: 301, body: {Message: '/d/jobs/c/legal/'}, shown: '/d/jobs/c/legal/', reports: 0},
])('a refusal with $status and $body says $shown', async ({status, body, shown, reports}) => {
  fakeServer({'GET a': {status, body}});
  expect(await get('a')).toEqual({Error: {ErrorCode: status, ErrorMessage: shown}});
  expect(report).toHaveBeenCalledTimes(reports);
});

test('no text of an answer can freeze or crash the screen that shows it', async () => {
  const withTitle = (Title: string) => ({Jobs: [{Id: 1, Title, Budget: null}]});
  fakeServer({'GET a': ok(withTitle(`Logo${'\u0301'.repeat(1000)} 🎨\ud83c`))});
  expect(await get('a')).toHaveProperty('data', withTitle(`Logo${'\u0301'.repeat(12)} 🎨`));
});

test.each([
  {list: 'bare', sent: [null, {Key: 5, Alert: 'Verify your phone'}], read: [{Key: 5, Alert: 'Verify your phone'}]},
  {
    list: 'inside the rows of another',
    sent: {Data: [{Milestones: [{MilestoneID: 1, DueDate: null}, null]}, null]},
    read: {Data: [{Milestones: [{MilestoneID: 1, DueDate: null}]}]},
  },
  {list: 'read by position', sent: {CategoryCounts: [7, null, 3]}, read: {CategoryCounts: [7, null, 3]}},
])('a null in a list that is $list', async ({sent, read}) => {
  fakeServer({'GET a': ok(sent)});
  expect(await get('a')).toHaveProperty('data', read);
});

test('other servers never get the token and cannot sign the user out', async () => {
  const {requests} = fakeServer({
    [`POST ${settings.IMAGE_UPLOAD_URL}/x`]: {status: 401, body: {error: {message: 'No'}}},
  });
  expect(await authClient.post(`${settings.IMAGE_UPLOAD_URL}/x`, {})).toMatchObject({
    Error: {ErrorCode: 401, ErrorMessage: {error: {message: 'No'}}},
  });
  expect(requests).toHaveLength(1);
  expect(requests[0].headers).not.toHaveProperty('Authorization');
  expect(signOut).not.toHaveBeenCalled();
});
