/*
 * Forwards GET requests and one WebSocket to a Metro server and passes the answers back. Both are
 * registered by a single call that takes Metro's base URL.
 */
import type {FastifyInstance} from 'fastify';
import WebSocket from 'ws';

/** Proxies all unknown requests to Metro, so that the app is served from the marketplace's origin. */
export function addLiveReload(server: FastifyInstance, metro: string) {
  server.get('/*', async (request, reply) => {
    // Without this check a mistyped API address would go to Metro and miss the server's own
    // not-found handler.
    if (/^\/(api|ms|pictures|__test)\//.test(request.url)) return reply.callNotFound();
    const answer = await fetch(metro + request.url);
    return reply
      .code(answer.status)
      .type(answer.headers.get('content-type') ?? 'text/plain')
      .send(Buffer.from(await answer.arrayBuffer()));
  });

  // Metro's hot reload socket.
  server.get('/hot', {websocket: true}, (browser) => {
    // Only the first "http" is replaced, so https turns into wss.
    const upstream = new WebSocket(`${metro.replace('http', 'ws')}/hot`);
    // Holds, in order, what the browser sends before the upstream socket is open, since sending on
    // a connecting socket throws.
    const queued: string[] = [];
    browser.on('message', (message) => {
      if (upstream.readyState === WebSocket.OPEN) upstream.send(String(message));
      else queued.push(String(message));
    });
    upstream.on('open', () => queued.splice(0).forEach((message) => upstream.send(message)));
    upstream.on('message', (message) => browser.send(String(message)));
    upstream.on('close', () => browser.close()).on('error', () => browser.close());
    browser.on('close', () => upstream.close());
  });
}
