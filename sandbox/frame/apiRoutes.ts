/*
 * Serves declared routes through Fastify and is strict about how they are called. A hook at the
 * start of a request adds the cross-origin headers, logs the request and applies maintenance or a
 * simulated failure. The handler then checks the caller, the headers, the body, the path and the
 * query before it runs the route's own function. Refusals are thrown at any depth and become
 * responses in the error handler. The log entry travels on the request object, where the later
 * stages add the user, the body, a complaint and the status.
 */
import {setTimeout as wait} from 'node:timers/promises';
import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify';
import {z} from 'zod';
import {type Account, originMark} from '../state/accounts';
import type {Failure, LoggedRequest, Marketplace} from '../state/marketplace';
import {type Session, authenticate} from '../state/sessions';
import {readForm, readMultipart} from './readBody';
import {Refusal} from './refuse';
import type {Call, Route} from './route';

declare module 'fastify' {
  interface FastifyRequest {
    logged?: LoggedRequest;
    /** A simulated failure that replaces the response after the request has taken effect. */
    lateFailure?: Failure;
  }
  interface FastifyContextConfig {
    /** Logged instead of a path that contains a secret. */
    logAs?: string;
  }
}

type Edition = Account['edition'];

/** A malformed request: a bug in the client, not a mistake of its user. */
class BadRequest extends Refusal {
  constructor(text: string) {
    super(400, {Message: text});
  }
}

/**
 * Case does not matter. Most words match anywhere in a field name, but "pin" and "code" only at
 * its end and "value" only as the whole name: VerificationCode matches, CodeList does not.
 */
const secretFields = /password|token|answer|pin$|code$|cvv|cardno|accountnumber|authcode|secret|^value$/i;

/**
 * Copies a body for the log, going down through arrays and objects. The Buffer test has to come
 * first, since a Buffer is an object too and would otherwise be listed byte by byte.
 */
function withoutSecrets(body: unknown): unknown {
  if (Buffer.isBuffer(body)) return `${body.length} bytes`;
  if (Array.isArray(body)) return body.map(withoutSecrets);
  if (typeof body === 'string' && body.length > 2000) return `${body.slice(0, 200)}…`;
  if (typeof body !== 'object' || body === null) return body;
  // An object or array under a matching name is still walked instead of being blanked, so {Value:
  // {Id: 3}} is logged unchanged while {Value: 'x'} becomes '(left out)'.
  return Object.fromEntries(
    Object.entries(body).map(([name, value]) => [
      name,
      secretFields.test(name) && typeof value !== 'object' ? '(left out)' : withoutSecrets(value),
    ]),
  );
}

/** "/api/account/username" as "account/username", "/ms/search/job" as "MS/search/job". */
const apiPath = (url: string) => url.replace(/^\/(api\/)?/, '').replace(/^ms\//, 'MS/');

/**
 * Turns a declared address into Fastify's pattern: invoice/{id}/autopay becomes
 * /api/invoice/:id/autopay, and MS/search/job becomes /ms/search/job. The final {name...} has to
 * be replaced first as a wildcard, whose match Fastify files under "*".
 */
const urlOf = ({address}: Route) =>
  (address.startsWith('MS/')
    ? address.replace('MS/', '/ms/')
    : /^(__test|pictures)\//.test(address)
      ? `/${address}`
      : `/api/${address}`
  )
    .replace(/\{\w+\.\.\.\}$/, '*')
    .replace(/\{(\w+)\}/g, ':$1');

/**
 * Returns the parsed value, not the one passed in, so handlers see ids as numbers and trimmed
 * texts. Without a schema the value passes through unchanged. Only the first issue is reported.
 */
function check(type: z.ZodType | undefined, value: unknown, what: string) {
  const result = (type ?? z.unknown()).safeParse(value);
  if (result.success) return result.data;
  const [issue] = result.error.issues;
  // An unknown key is missing from the issue's path, so its name comes from keys. When neither
  // yields a name, as with a bare text body, the message starts with the general word in "what".
  const field = [...issue.path, ...(issue.code === 'unrecognized_keys' ? issue.keys : [])].join('.');
  throw new BadRequest(`${field || what}: ${issue.message}`);
}

function checkHeaders({headers}: FastifyRequest, {sent, who}: Route, hasBody: boolean) {
  const type = headers['content-type'] ?? '';
  if (sent === 'urlencoded' && !type.startsWith('application/x-www-form-urlencoded'))
    throw new BadRequest('Content-Type: must be application/x-www-form-urlencoded');
  // JSON is accepted as a label here because iOS can send a wrong content type; readMultipart goes
  // by the first line of the body instead.
  if (sent === 'multipart' && !/^(multipart\/form-data|application\/json)/.test(type))
    throw new BadRequest('Content-Type: must be multipart/form-data');
  if (sent === 'urlencoded' || sent === 'multipart') return;
  // A request with neither a body nor a content type passes, but a content type that is present
  // has to be JSON even when the body is empty.
  if (!type.startsWith('application/json') && (hasBody || type))
    throw new BadRequest('Content-Type: must be application/json');
  if (who !== 'open' && headers.pragma !== 'no-cache') throw new BadRequest('Pragma: must be no-cache');
}

/**
 * Gives undefined for an empty body in any encoding. Multipart yields a promise and the others a
 * plain value, which is why the caller awaits the result.
 */
function readBody(route: Route, raw: Buffer | undefined): unknown {
  if (!raw?.length) return undefined;
  if (route.sent === 'urlencoded') return readForm(raw);
  if (route.sent === 'multipart')
    return readMultipart(raw).catch(() => {
      throw new BadRequest('The body is not a multipart form.');
    });
  try {
    return JSON.parse(raw.toString('utf8'));
  } catch {
    if (route.sent === 'text') return raw.toString('utf8');
    throw new BadRequest('The body is not JSON.');
  }
}

/** Only a missing, unknown or expired token gives a 401; a token of the wrong kind of user does not. */
function checkCaller(market: Marketplace, request: FastifyRequest, {who}: Route) {
  if (who === 'open') return {};
  const asks = authenticate(market.state, request.headers.authorization?.replace(/^Bearer /, '') ?? '');
  if (!asks) throw new Refusal(401, {Message: 'Authorization has been denied for this request.'});
  if (asks === 'public') {
    if (who === 'public' || who === 'anyone') return {};
    throw new BadRequest("Authorization: needs a signed-in user's token");
  }
  // A session refers to its account by id; the assertion holds as long as an account stays in the
  // list while a session still names it.
  const account = market.state.accounts.find(({id}) => id === asks.accountId)!;
  // Set before the checks on the kind of user, so that a request refused below is logged with its
  // user name.
  if (request.logged) request.logged.user = account.userName;
  if (who === 'public') throw new BadRequest('Authorization: needs the public token');
  if ((who === 'employer' || who === 'freelancer') && who !== account.edition)
    throw new BadRequest(`Authorization: only for ${who}s`);
  return {account, session: asks as Session};
}

/**
 * Takes one request through the checks and into the route's function. The caller comes first, so a
 * bad token gives a 401 even if the headers or the body are malformed too.
 */
async function answer(market: Marketplace, edition: Edition, route: Route, request: FastifyRequest) {
  const {logged} = request;
  const isTestEndpoint = route.address.startsWith('__test/');
  const raw = request.body as Buffer | undefined;
  const caller = checkCaller(market, request, route);
  if (!isTestEndpoint) checkHeaders(request, route, !!raw?.length);
  const body = await readBody(route, raw);
  // Logged before the schema sees it, so the log also shows bodies that are then refused.
  if (logged) logged.body = withoutSecrets(body);
  // Null, an empty string and an empty object count as no body, because they have no keys.
  if (!route.body && body != null && Object.keys(body).length) throw new BadRequest('This request has no body.');
  const params = request.params as Record<string, string>;
  // For account/screennameexists/{name...} this is "name", and the wildcard's match is copied to
  // that key. The path schema is not strict, so the leftover "*" is dropped.
  const last = route.address.match(/\{(\w+)\.\.\.\}$/)?.[1];
  const call = {
    market,
    state: market.state,
    ...caller,
    path: check(route.path, last ? {...params, [last]: params['*']} : params, 'path'),
    query: check(route.query, request.query, 'query'),
    body: check(route.body, body, 'body'),
    edition,
    origin: `http://${request.host}`,
  };
  // Both undefined and null are replaced by true, while 0, false and an empty string are sent as
  // they are.
  return (
    (await (route.answer as (call: unknown) => unknown)(call as Call<'user', undefined, undefined, undefined>)) ?? true
  );
}

function sendFailure(reply: FastifyReply, {status, body}: Failure) {
  if (status) return reply.code(status).send(body ?? {Message: 'This request was told to fail.'});
  // Breaks off inside the body: a browser repeats a request by itself when not one byte has come back.
  reply.hijack();
  // Two bytes are announced but one is sent, so the client sees a response that was cut short. The
  // socket is destroyed in the write's callback, after that byte has been handed over.
  reply.raw.writeHead(200, {'content-length': 2}).write(' ', () => reply.raw.destroy());
  return reply;
}

/** Registers the API's routes on one port's server. */
export function addApiRoutes(server: FastifyInstance, market: Marketplace, routes: Route[], edition: Edition) {
  // Each route declares its body's encoding, so bodies stay raw until the route is known.
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', {parseAs: 'buffer'}, (_, body, done) => done(null, body));

  server.addHook('onRequest', async (request, reply) => {
    reply.headers({
      'access-control-allow-origin': '*',
      'access-control-allow-methods': 'GET, HEAD, POST, PUT, DELETE',
      'access-control-allow-headers': 'Authorization, Content-Type, Pragma, Accept, isMobileApp',
    });
    // Preflights are answered before the logging, so they are not counted and do not use up a
    // simulated failure.
    if (request.method === 'OPTIONS') return reply.code(204).send();
    const isImageService = request.url.startsWith('/pictures/v1_1/');
    if (!isImageService && !/^\/(api|ms)\//.test(request.url)) return;

    // For a route with a secret path this is the declared address with its placeholders, which is
    // then also what the path of a simulated failure is compared with.
    const path = request.routeOptions.config.logAs ?? apiPath(request.url);
    market.requestCount += 1;
    request.logged = {number: market.requestCount, method: request.method, path, user: '', status: 0};
    market.requests.push(request.logged);
    // Only the latest 1000 entries are kept. The number goes on counting, so it is not a position
    // in the list.
    if (market.requests.length > 1000) market.requests.shift();

    if (market.maintenance && !isImageService)
      return reply.code(503).send({Message: 'The marketplace is down for maintenance.'});
    const failure = market.failures.find((wanted) => wanted.method === request.method && path.startsWith(wanted.path));
    if (!failure) return;
    // Used up before the delay begins: with times at 1, a second request that arrives during the
    // wait no longer finds this failure.
    failure.times -= 1;
    market.failures = market.failures.filter(({times}) => times > 0);
    if (failure.delay) await wait(failure.delay);
    // Returning nothing lets the request go on to its handler, which looks at lateFailure once the
    // route's function is done.
    if (failure.loseAnswer) return void (request.lateFailure = failure);
    if (failure.drop) return request.raw.destroy();
    if (failure.status) return sendFailure(reply, failure);
  });

  server.addHook('onResponse', async ({logged}, reply) => {
    if (logged) logged.status = reply.statusCode;
  });

  server.setErrorHandler<Error & {statusCode?: number}>((error, request, reply) => {
    const {logged} = request;
    if (error instanceof Refusal) {
      if (logged && error instanceof BadRequest) logged.complaint = (error.body as {Message: string}).Message;
      // Serialised by hand, because Fastify sends a string as it stands, without the quotes that
      // JSON needs.
      return reply.code(error.status).type('application/json').send(JSON.stringify(error.body));
    }
    if (!error.statusCode || error.statusCode >= 500) console.error(error);
    return reply.code(error.statusCode ?? 500).send({Message: error.message});
  });

  // An unknown API address is treated as a mistake of the client, with status 400 and a complaint
  // in the log; other addresses get a plain 404.
  server.setNotFoundHandler((request, reply) => {
    const isApi = /^\/(api|ms|__test)\//.test(request.url);
    const Message = `${request.method} ${apiPath(request.url)}: there is no such request.`;
    if (request.logged) request.logged.complaint = Message;
    return reply.code(isApi ? 400 : 404).send({Message});
  });

  for (const route of routes)
    server.route({
      method: route.method,
      url: urlOf(route),
      config: {logAs: route.secretPath ? route.address : undefined},
      handler: async (request, reply) => {
        const body = await answer(market, edition, route, request);
        if (request.lateFailure) return sendFailure(reply, request.lateFailure);
        // The replacement works on the finished JSON text, so marks are found at any depth, and
        // the addresses carry the host that this caller used.
        return reply
          .type('application/json')
          .send(JSON.stringify(body).replaceAll(originMark, `http://${request.host}`));
      },
    });
}
