/*
 * Adds the website's routes to a Fastify server. The log-in route trades a posted token for a
 * cookie with the session's key; the catch-all route tries the plain pages first, then turns that
 * cookie into an account and asks `signedInPage`. Sessions and accounts are looked up in the
 * marketplace's state on each such request, so an ended session or a closed account loses access
 * at once.
 */
import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify';
import {readForm, readMultipart} from '../frame/readBody';
import {originMark} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import {authenticate} from '../state/sessions';
import {html, page} from './html';
import {plainPage} from './plainPages';
import {signedInPage} from './signedInPages';

/** Cookies are shared between the ports of one machine, so each port has its own. */
const cookieName = ({host}: FastifyRequest) => `ruvo-site-${host.split(':')[1] ?? '80'}`;
/**
 * Signing out repeats the same path, because a browser replaces a cookie only if its name and path
 * agree.
 */
const cookieAttributes = 'Path=/site; HttpOnly; SameSite=Lax';

/**
 * Goes from cookie to session to account. An unknown key or an ended session leaves `session`
 * undefined, which matches no account id, so the result is undefined.
 */
function visitorOf({state}: Marketplace, request: FastifyRequest) {
  const cookies = (request.headers.cookie ?? '').split(/;\s*/);
  const key = cookies.find((one) => one.startsWith(`${cookieName(request)}=`))?.split('=')[1];
  const session = state.sessions.find((one) => one.key === key && !one.hasEnded);
  return state.accounts.find(({id, isClosed}) => id === session?.accountId && !isClosed);
}

const signIn = page('Log In', html`<section><p>One moment, you are being signed in.</p></section>`);
const signInFirst = page('Log In', html`<section><p>Please log in to see this page.</p></section>`);
const missing = page('Page Not Found', html`<section><p>There is nothing at this address.</p></section>`);

/** The marketplace's website, which the apps show in web views. */
export function addSite(server: FastifyInstance, market: Marketplace) {
  const send = (request: FastifyRequest, reply: FastifyReply, text: string, status = 200) =>
    reply
      .code(status)
      .type('text/html')
      .header('cache-control', 'no-store')
      .send(text.replaceAll(originMark, `http://${request.host}`));

  server.get('/site/login.aspx', (request, reply) => send(request, reply, signIn));

  // The apps post the user's token from the page above, then go to the requested page.
  server.post<{Body?: Buffer}>('/site/login.aspx', async (request, reply) => {
    // A body that is missing or can't be parsed leaves `form` undefined, which ends in the 401
    // below instead of a server error.
    const form = request.body && (await readMultipart(request.body).catch(() => undefined));
    // `authenticate` can also answer 'public', which stands for no user and has no key to put in
    // the cookie, so it is refused too.
    const session = typeof form?.Token === 'string' ? authenticate(market.state, form.Token) : undefined;
    if (form?.isMobileUser !== '1' || !session || session === 'public')
      return reply.code(401).send({Message: 'This token does not sign anybody in.'});
    return reply.header('set-cookie', `${cookieName(request)}=${session.key}; ${cookieAttributes}`).send(true);
  });

  // For the browser edition's sign-out; phones delete their web views' cookies themselves.
  server.post('/site/logout.aspx', (request, reply) =>
    reply.header('set-cookie', `${cookieName(request)}=; ${cookieAttributes}; Max-Age=0`).send(true),
  );

  server.route<{Params: {'*': string}; Querystring: Record<string, string>; Body?: Buffer}>({
    method: ['GET', 'POST'],
    url: '/site/*',
    handler: (request, reply) => {
      const address = request.params['*'];
      // The tab becomes part of the address given to `plainPage`; other query values are left out.
      const {tab} = request.query;
      const plain = plainPage(market.state, tab ? `${address}?tab=${tab}` : address);
      // Has to come before the visitor check, or plain pages would ask for a log-in.
      if (plain) return send(request, reply, plain);
      const account = visitorOf(market, request);
      if (!account) return send(request, reply, signInFirst, 403);
      const form = request.method === 'POST' ? readForm(request.body ?? Buffer.alloc(0)) : undefined;
      const answer = signedInPage({market, state: market.state, account}, address, request.query, form);
      // Pages are strings, so an object can only be a redirect. Status 303 makes the browser fetch
      // the new address with GET, and a reload then doesn't post the form again.
      if (typeof answer === 'object') return reply.redirect(answer.moveTo, 303);
      return send(request, reply, answer ?? missing, answer ? 200 : 404);
    },
  });
}
