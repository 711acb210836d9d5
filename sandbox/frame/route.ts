import {z} from 'zod';
import type {Account} from '../state/accounts';
import type {Marketplace} from '../state/marketplace';
import type {Session} from '../state/sessions';
import type {State} from '../state/state';

/**
 * Who may call:
 * - user, employer, freelancer: the signed-in account
 * - public: someone who has not signed in, with the public token
 * - anyone: either of the two
 * - open: no token at all
 */
type Caller = 'user' | 'employer' | 'freelancer' | 'public' | 'anyone' | 'open';

type Fields = Record<string, z.ZodType>;
type Read<T> = T extends z.ZodType ? z.output<T> : T extends Fields ? z.output<z.ZodObject<T>> : undefined;

interface Checks<Who, Path, Query, Body> {
  who: Who;
  path?: Path;
  query?: Query;
  /** Fields of an object, or a schema when the body is a bare text, id or list. Without it the body has to be empty. */
  body?: Body;
  /** The body's encoding; JSON by default. "text" is JSON too, but also accepts an unquoted string. */
  sent?: 'urlencoded' | 'multipart' | 'text';
  /** The path contains a secret and must not be logged. */
  secretPath?: boolean;
}

export interface Call<Who, Path, Query, Body> {
  market: Marketplace;
  state: State;
  account: Who extends 'public' | 'open' ? undefined : Who extends 'anyone' ? Account | undefined : Account;
  /** The caller's session; absent with the public token. */
  session: Who extends 'user' | 'employer' | 'freelancer' ? Session : Session | undefined;
  path: Read<Path>;
  query: Read<Query>;
  body: Read<Body>;
  /** The edition whose port got the request. The caller can still be the other kind of user. */
  edition: 'employer' | 'freelancer';
  /** The request's origin, without a trailing slash. */
  origin: string;
}

export interface Route {
  method: string;
  /** As in the request: "account/username", "MS/search/job", "__test/codes". */
  address: string;
  who: Caller;
  path?: z.ZodType;
  query: z.ZodType;
  body?: z.ZodType;
  sent: 'json' | 'urlencoded' | 'multipart' | 'text';
  secretPath: boolean;
  answer: (call: never) => unknown;
}

const isSchema = (value: unknown): value is z.ZodType => value instanceof z.ZodType;

/**
 * Declares an endpoint: `route('PUT invoice/{id}/autopay/extend', {who: 'employer', path: {id}}, (call) => …)`.
 * `{name}` matches one path segment, a final `{name...}` the rest. The handler's return value is the response body;
 * `undefined` is sent as `true`.
 */
export function route<
  Who extends Caller,
  Path extends Fields | undefined = undefined,
  Query extends Fields | undefined = undefined,
  Body extends Fields | z.ZodType | undefined = undefined,
>(
  request: `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`,
  checks: Checks<Who, Path, Query, Body>,
  answer: (call: Call<Who, Path, Query, Body>) => unknown,
): Route {
  const [method, address] = request.split(' ');
  const named = [...address.matchAll(/\{(\w+)(?:\.\.\.)?\}/g)].map((match) => match[1]);
  if (
    named.sort().join() !==
    Object.keys(checks.path ?? {})
      .sort()
      .join()
  )
    throw new Error(`${request}: "path" has to name the type of each {…}.`);
  return {
    method,
    address,
    who: checks.who,
    path: checks.path && z.object(checks.path),
    query: z.strictObject(checks.query ?? {}),
    body: checks.body && (isSchema(checks.body) ? checks.body : z.strictObject(checks.body as Fields)),
    sent: checks.sent ?? 'json',
    secretPath: checks.secretPath ?? false,
    answer,
  };
}
