import {callBack, type Callback} from './stub';

interface NativeRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: {string?: string};
}

/** The origin that the bundle was built for, and the one at which that server really listens. */
export interface PortForward {
  from: string;
  to: string;
}

/** React Native's `Networking` module. Only the forwarded origin can be reached, and bodies are texts. */
export class Network {
  pending = 0;
  private lastId = 0;

  constructor(
    private readonly forward: PortForward | undefined,
    private readonly emit: (event: string, payload: unknown) => void,
  ) {}

  readonly android = {
    sendRequest: (method: string, url: string, id: number, headers: [string, string][], data: NativeRequest['data']) =>
      void this.send(id, {method, url, headers: Object.fromEntries(headers), data}),
  };

  readonly ios = {
    sendRequest: (request: NativeRequest, onId: Callback) => {
      const id = ++this.lastId;
      callBack(onId, id);
      void this.send(id, request);
    },
  };

  private async send(id: number, request: NativeRequest) {
    this.pending++;
    const response = await this.fetch(request).catch(() => undefined);
    this.pending--;
    if (response) {
      this.emit('didReceiveNetworkResponse', [id, response.status, response.headers, request.url]);
      this.emit('didReceiveNetworkData', [id, response.text]);
    }
    this.emit('didCompleteNetworkResponse', [id, response ? null : 'Host unreachable', false]);
  }

  private async fetch({method, url, headers, data}: NativeRequest) {
    if (!this.forward || !url.startsWith(this.forward.from)) return undefined;
    const {from, to} = this.forward;
    const response = await fetch(url.replace(from, to), {method, headers, body: data?.string});
    const text = (await response.text()).replaceAll(to, from);
    return {status: response.status, headers: Object.fromEntries(response.headers), text};
  }
}
