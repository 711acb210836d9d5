/*
 * Serves a page with two links, agree and cancel, for a PayPal agreement found by its token;
 * following one stores the choice and redirects to the agreement's matching address.
 */
import type {FastifyInstance} from 'fastify';
import type {Marketplace} from '../state/marketplace';
import {html, page} from './html';

type Query = {Querystring: {token?: string}};

/** Stands in for PayPal's approval page. The apps catch the load of the address that it redirects to. */
export function addPayPalPages(server: FastifyInstance, market: Marketplace) {
  // Reads `market.state` at each call, because a reset replaces that object. A missing or empty
  // token finds nothing.
  const agreementOf = (token?: string) => market.state.payPalAgreements.find((one) => token && one.token === token);

  server.get<Query>('/site/paypal/approve', ({query: {token}}, reply) => {
    if (!agreementOf(token)) return reply.callNotFound();
    const content = html`<section>
      <p>Ruvo asks to charge your PayPal account for payments that you make, and to pay you there.</p>
      <p><a href="/site/paypal/agree?token=${token}">Agree</a></p>
      <p><a href="/site/paypal/cancel?token=${token}">Cancel</a></p>
    </section>`;
    return reply.type('text/html').send(page('PayPal', content));
  });

  for (const choice of ['agree', 'cancel'])
    server.get<Query>(`/site/paypal/${choice}`, ({query: {token}}, reply) => {
      const agreement = agreementOf(token);
      if (!agreement) return reply.callNotFound();
      agreement.isAgreed = choice === 'agree';
      // The token is appended with "&", so both addresses must already contain a query. The choice
      // has to be stored first, as it decides between them.
      return reply.redirect(`${agreement.isAgreed ? agreement.returnUrl : agreement.cancelUrl}&token=${token}`, 303);
    });

  server.get('/site/paymethods/add-replace-paypal-account', (_, reply) =>
    reply.type('text/html').send(page('PayPal', html`<p>One moment.</p>`)),
  );
}
