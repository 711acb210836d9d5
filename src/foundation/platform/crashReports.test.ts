import * as Service from '@sentry/react-native';
import {errorFacts, Sentry} from './crashReports';
import {settings} from './settings';

jest.mock('@sentry/react-native', () => ({init: jest.fn()}));

function sent() {
  Sentry.init();
  return jest.mocked(Service.init).mock.lastCall![0];
}
const api = settings.BASE_API_URL;

test.each([
  [`${api}accounts/accountsecurity/validategoogleauthentication/123456/1`, 'validategoogleauthentication/***/1'],
  [`${api}accounts/tom%40example.com/details?page=2`, 'accounts/***/details?page=2'],
  [`${api}paymethods/getcreditcardstatus/NDI0MjQyNDI0MjQyNDI0Mg==`, 'getcreditcardstatus/***'],
  [`${api}payment/getvalidpaymethodsbyreason/16/a/s3cret`, 'getvalidpaymethodsbyreason/16/***'],
  [`${api}payment/getfreelancerscreennamebyinvoicereasonids/s3cret`, 'reasonids/***'],
  [`${api}paymethods/addreplacepaypalaccount/s3cret/false`, 'addreplacepaypalaccount/***'],
  ['see tom.b@mail.example.com, please', 'see ***, please'],
  ['GET https://files.com/a/b.pdf?Signature=s3cret failed', 'GET https://files.com/a/b.pdf failed'],
  [`${settings.BASE}/login.aspx?token=s3cret#x`, '/login.aspx'],
])('%s is reported without its secrets', async (text, reported) => {
  const {beforeSend, beforeSendTransaction, beforeBreadcrumb} = sent();
  const event = {
    release: 'com.example.ruvo@1.0.0',
    message: text,
    fingerprint: ['400', text],
    extra: {address: text},
    breadcrumbs: [{data: {url: text, 'http.query': '?Signature=s3cret'}}],
    spans: [{description: text}],
  };
  for (const clean of [beforeSend, beforeSendTransaction] as ((event: object, hint: object) => object)[]) {
    const report = await clean(event, {});
    const texts = JSON.stringify(report);
    expect(report).toMatchObject({release: event.release, message: expect.stringMatching(/./)});
    expect(texts.split(reported)).toHaveLength(6);
    expect(texts).not.toMatch(/s3cret|123456|tom/);
  }
  expect(beforeBreadcrumb!({message: text, data: {url: text}}, {})).toEqual({
    message: expect.stringContaining(reported),
    data: {url: expect.stringContaining(reported)},
  });
});

test('a breadcrumb leaves out the records that were written to the console', () => {
  const endless: Record<string, unknown> = {password: 's3cret'};
  endless.self = endless;
  const breadcrumb = {category: 'console', message: 'Log-in', data: {logger: 'console', arguments: [endless]}};
  expect(sent().beforeBreadcrumb!(breadcrumb, {})).toEqual({...breadcrumb, data: {logger: 'console'}});
});

test('an error is reported by name and message, without its attached request', () => {
  const failure = Object.assign(new TypeError('no answer'), {config: {data: 'password=s3cret'}});
  expect(errorFacts(failure)).toEqual({name: 'TypeError', message: 'no answer'});
  expect(errorFacts({password: 's3cret'})).toEqual({name: 'object', message: ''});
});
