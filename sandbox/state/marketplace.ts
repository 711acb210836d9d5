import type {FileStore} from './files';
import type {PushListener} from './pushes';
import type {State} from './state';

/** A simulated failure for the next matching requests. */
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
  /** The validation error of a malformed request. */
  complaint?: string;
}

/** A running marketplace: its persistent state, and what lives only in memory. */
export interface Marketplace {
  state: State;
  /** The URLs of both editions, once they are listening. */
  apps: {employer: string; freelancer: string};
  requests: LoggedRequest[];
  requestCount: number;
  failures: Failure[];
  maintenance: boolean;
  /** The version in the app stores; undefined until a test sets it. */
  storeVersion?: {version: string; kind: 'major' | 'minor' | 'patch'};
  files: FileStore;
  /** Signatures issued for uploads to the image service. */
  pictureUploads: {signature: string; timestamp: number; preset: string; publicId: string; folder: string}[];
  listeners: Set<PushListener>;
  /** Prints a line for the developer, such as a code that was e-mailed. */
  say: (line: string) => void;
}
