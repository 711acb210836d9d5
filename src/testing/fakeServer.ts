import axios, {AxiosError, CanceledError, type InternalAxiosRequestConfig} from 'axios';
import {Base64} from 'js-base64';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';
import {base64InQuery} from '@/api/addresses';
import {publicTokens, startNewSession} from '@/api/http/tokens';

interface Reply {
  status: number;
  body: unknown;
}
interface SentRequest {
  /** In the format of the route table: "POST accounts/register". */
  route: string;
  headers: Record<string, unknown>;
  /** JSON is parsed; forms stay strings. */
  body: any;
  /** The raw body. */
  text: unknown;
}
type Answering = Reply | Promise<Reply> | ((request: SentRequest) => Reply | Promise<Reply>);

export const ok = (body: unknown = true): Reply => ({status: 200, body});
export const refused = (Message: string, status = 400): Reply => ({status, body: {Message}});
export const page = (...rows: unknown[]) =>
  ok({Results: rows, PageData: {TotalResults: rows.length, LastResult: rows.length}});
/** A network error. */
export const lost: Reply = {status: 0, body: undefined};

/** A reply, or any other promise, that the test resolves when it chooses. */
export function later<Value = Reply>() {
  let answer!: (value: Value) => void;
  const promise = new Promise<Value>((resolve) => (answer = resolve));
  return {promise, answer};
}

/** A token as the marketplace issues them, valid for `seconds`. */
export function makeToken({SID = '1001', role = ['1'], seconds = 3600} = {}) {
  const payload = {exp: Math.floor(Date.now() / 1000) + seconds, SID, role};
  return `e30.${Base64.encodeURI(JSON.stringify(payload))}.signature`;
}

/**
 * Default replies to the requests that every signed-in screen causes: the drawer's and the first tab's. A test can
 * override them.
 */
const silent: Record<string, Reply> = {
  [`GET search/services/?query=${base64InQuery('/d/freelancers/')}`]: ok({Data: {Results: []}}),
  'GET accounts/getalerts': ok([]),
  'GET account/getannouncement': ok({Data: ''}),
  'GET kyc/getuserkycdetails': ok({Data: {}}),
  [`GET search/job?query=${base64InQuery('/d/jobs/')}`]: ok({Data: {Results: []}}),
};

const unexpected: string[] = [];
afterEach(() => {
  const routes = unexpected.splice(0);
  if (routes.length) throw new Error(`Requests that the fake server has no answer for:\n${routes.join('\n')}`);
});

const pathOf = (address: string) =>
  [settings.BASE_API_URL, settings.MS_API_URL].reduce((path, start) => path.replace(start, ''), address);

const parsed = (data: unknown) => {
  try {
    return JSON.parse(data as string);
  } catch {
    return data;
  }
};

/**
 * Answers all requests of one test, for a signed-in user:
 *
 *     const {requests} = fakeServer({
 *       'GET search/saved?page=1': [page('Copywriting', 'Web design'), page('Web design')], // one after the other
 *       'POST search/saved': ({body}) => ok({Id: 3, Name: body.Name}),
 *     });
 *
 * A route without "?" answers whatever the query says. A request that no route answers fails the test.
 */
export function fakeServer(routes: Record<string, Answering | Answering[]>) {
  const requests: SentRequest[] = [];
  const left = new Map(Object.entries(routes).map(([route, answers]) => [route, [answers].flat()]));

  startNewSession();
  TokenKeychain.setInternetCredentials('_accessToken', makeToken());
  publicTokens.accessToken = makeToken();

  const findAnswers = ({route}: SentRequest) => left.get(route) ?? left.get(route.split('?')[0]);

  async function answer(request: SentRequest): Promise<Reply> {
    const answers = findAnswers(request);
    if (!answers) {
      unexpected.push(request.route);
      return refused('The fake server has no answer for this');
    }
    const next = answers.length > 1 ? answers.shift()! : answers[0];
    return typeof next === 'function' ? next(request) : next;
  }

  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const request = {
      route: `${config.method!.toUpperCase()} ${pathOf(config.url!)}`,
      headers: config.headers.toJSON(),
      body: parsed(config.data),
      text: config.data,
    };
    const isSilent = request.route in silent && !findAnswers(request);
    if (!isSilent) requests.push(request);
    const {status, body} = await new Promise<Reply>((settle, reject) => {
      config.signal?.addEventListener?.('abort', () => reject(new CanceledError()));
      if (config.timeout) setTimeout(reject, config.timeout, new AxiosError('Timeout', AxiosError.ETIMEDOUT, config));
      (isSilent ? Promise.resolve(silent[request.route]) : answer(request)).then(settle, reject);
    });
    if (!status) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const response = {status, data: JSON.stringify(body), statusText: '', headers: {}, config};
    if (status < 300) return response;
    throw new AxiosError(`Request failed with status code ${status}`, undefined, config, undefined, response);
  };

  return {requests};
}
