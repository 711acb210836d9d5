import type {FileStore} from './files';
import type {PushListener} from './pushes';
import type {State} from './state';

/** The next requests that match get this in place of their answer. */
export interface Failure {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  times: number;
  drop?: boolean;
  /** The request takes effect, and only its answer is lost: the connection breaks, or `status` comes in its place. */
  loseAnswer?: boolean;
}

export interface LoggedRequest {
  number: number;
  method: string;
  path: string;
  user: string;
  status: number;
  body?: unknown;
  /** What was wrong with the request itself. */
  complaint?: string;
}

/** A running marketplace: its state, and what a restart forgets. */
export interface Marketplace {
  state: State;
  /** The addresses of both editions, once they can be opened. */
  apps: {employer: string; freelancer: string};
  requests: LoggedRequest[];
  requestCount: number;
  failures: Failure[];
  maintenance: boolean;
  /** What the app stores offer; nothing until a test sets it. */
  storeVersion?: {version: string; kind: 'major' | 'minor' | 'patch'};
  files: FileStore;
  /** Uploads to the picture service that the marketplace has signed. */
  pictureUploads: {signature: string; timestamp: number; preset: string; publicId: string; folder: string}[];
  listeners: Set<PushListener>;
  /** Tells the developer something, such as a code that went out by mail. */
  say: (line: string) => void;
}
