/*
 * Serves consent pages on which the tester picks who signs in and how it ends. Facebook, Google
 * and Apple open as a pop-up whose buttons post a JSON result to the opener; LinkedIn is a page of
 * links that carry the result in the redirect's query. Both get their choices from `peopleAt`,
 * which reads the accounts on each request, so the choices change as accounts are created or
 * linked.
 */
import type {FastifyInstance} from 'fastify';
import {provider, withoutAddress} from '../sections/signUp';
import type {Account} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import {html, page} from './html';

interface Person {
  name: string;
  about: string;
  /**
   * The e-mail address, or `withoutAddress` for the person who gives none. The app gets it back as
   * `token`, or as `code` from LinkedIn.
   */
  token: string;
}

/** One person for each outcome of a social sign-in. */
function peopleAt(type: number, accounts: Account[], edition: Account['edition']): Person[] {
  const isLinked = ({social}: Account) => social.some(({ProviderType}) => ProviderType === type);
  // Returns a list of one or none, so that an outcome without a fitting account disappears when it
  // is spread below.
  const person = (account: Account | undefined, about: string) =>
    account ? [{name: `${account.firstName} ${account.lastName}`, about, token: account.email}] : [];
  // Take the last match: the first account of each edition is for trying everything else.
  const own = accounts.filter((one) => one.edition === edition && one.id % 1000 < 100 && !one.isClosed);
  const newcomer =
    edition === 'employer'
      ? {name: 'Mia Keller', token: 'mia.keller@mail.test'}
      : {name: 'Ben Moreau', token: 'ben.moreau@mail.test'};
  // Among the accounts of `makeAccounts`, type 3 in the employer edition offers Mia (new), Marcus
  // (last one linked), Priya (last one not linked), Tomás (linked freelancer) and Robin. Mia drops
  // out once an account has her address.
  return [
    ...(accounts.some(({email}) => email === newcomer.token) ? [] : [{...newcomer, about: 'Has no account yet'}]),
    ...person(own.findLast(isLinked), 'Signs in with this network'),
    ...person(
      own.findLast((one) => !isLinked(one)),
      'Has an account, which is not linked yet',
    ),
    ...person(
      accounts.find((one) => one.edition !== edition && isLinked(one)),
      'Has an account for the other app',
    ),
    {name: 'Robin Vale', about: 'Gives no e-mail address away', token: withoutAddress},
  ];
}

export const linkedInPage = '/oauth/v2/authorization';
export const linkedInRedirect = '/social/linkedin/signed-in';
const linkedInCancelled = '/oauth/v2/login-cancel';

/**
 * The keys are the last part of the pop-up's address. LinkedIn is absent because it has a route of
 * its own.
 */
const names: Record<string, string> = {facebook: 'Facebook', googleplus: 'Google', apple: 'Apple'};

/** Fake consent pages of the social networks. */
export function addSocialNetworks(server: FastifyInstance, market: Marketplace, edition: Account['edition']) {
  const people = (name: string) => peopleAt(provider.parse(name), market.state.accounts, edition);

  // Opened as a pop-up, which posts its result to the app and is closed by it.
  server.get<{Params: {network: string}}>('/social/:network', (request, reply) => {
    const {network} = request.params;
    // A plain lookup would also find inherited names such as `constructor`; `hasOwn` accepts just
    // the three networks.
    if (!Object.hasOwn(names, network)) return reply.callNotFound();
    // The button carries its result as JSON, which the page's script parses and posts. A result
    // has a token on success, an `error` on failure and nothing when cancelled.
    const answer = (title: string, about: string, value: object) =>
      html`<section>
        <p>${about}</p>
        <button data-answer="${JSON.stringify(value)}">${title}</button>
      </section>`;
    // The split's capture group keeps everything after the first space as the last name: "Mia
    // Keller" gives "Mia" and "Keller". An undefined e-mail is left out by `JSON.stringify`. The
    // script posts to the page's own origin, so an opener from elsewhere receives nothing.
    return reply.type('text/html').send(
      page(
        `Sign in with ${names[network]}`,
        html`${people(network).map(({name, about, token}) => {
            const [firstName, lastName] = name.split(/ (.*)/);
            const email = token === withoutAddress ? undefined : token;
            return answer(`Continue as ${name}`, about, {token, email, firstName, lastName});
          })}
          ${answer('Fail', 'What if the network is out of order?', {error: 'The network is out of order'})}
          ${answer('Cancel', 'What if I change my mind?', {})}
          <script>
            for (const button of document.querySelectorAll('button'))
              button.onclick = () => opener.postMessage(JSON.parse(button.dataset.answer), location.origin);
          </script>`,
      ),
    );
  });

  // Opened in a web view; the app watches its navigation.
  server.get<{Querystring: Record<string, string>}>(linkedInPage, ({query, host}, reply) => {
    const {response_type, redirect_uri, client_id, state, scope} = query;
    // The redirect must be exactly this server's own address under the host that was asked, so a
    // different port or path gets the 400. `state` isn't checked but handed back in the link next
    // to the code.
    if (response_type !== 'code' || redirect_uri !== `http://${host}${linkedInRedirect}` || !client_id || !scope)
      return reply
        .code(400)
        .type('text/html')
        .send(page('LinkedIn', html`<p>This application is not known.</p>`));
    return reply.type('text/html').send(
      page(
        'Sign in with LinkedIn',
        html`${people('linkedin').map(
            ({name, about, token}) =>
              html`<section>
                <p>${about}</p>
                <a href="${redirect_uri}?${new URLSearchParams({code: token, state})}">Continue as ${name}</a>
              </section>`,
          )}
          <p><a href="${linkedInCancelled}">Cancel</a></p>`,
      ),
    );
  });
  // Both addresses need a page just so that the web view has something to load; the outcome is in
  // the address itself, and `code` isn't read here.
  for (const address of [linkedInRedirect, linkedInCancelled])
    server.get(address, (_, reply) => reply.type('text/html').send(page('LinkedIn', html`<p>One moment.</p>`)));
}
