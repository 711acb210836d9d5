import type {FastifyInstance} from 'fastify';
import WebSocket from 'ws';

/** Proxies all unknown requests to Metro, so that the app is served from the marketplace's origin. */
export function addLiveReload(server: FastifyInstance, metro: string) {
  server.get('/*', async (request, reply) => {
    if (/^\/(api|ms|pictures|__test)\//.test(request.url)) return reply.callNotFound();
    const answer = await fetch(metro + request.url);
    return reply
      .code(answer.status)
      .type(answer.headers.get('content-type') ?? 'text/plain')
      .send(Buffer.from(await answer.arrayBuffer()));
  });

  // Metro's hot reload socket.
  server.get('/hot', {websocket: true}, (browser) => {
    const news = new WebSocket(`${metro.replace('http', 'ws')}/hot`);
    const waiting: string[] = [];
    browser.on('message', (message) => {
      if (news.readyState === WebSocket.OPEN) news.send(String(message));
      else waiting.push(String(message));
    });
    news.on('open', () => waiting.splice(0).forEach((message) => news.send(message)));
    news.on('message', (message) => browser.send(String(message)));
    news.on('close', () => browser.close()).on('error', () => browser.close());
    browser.on('close', () => news.close());
  });
}
