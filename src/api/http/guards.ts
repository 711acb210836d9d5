import {hasFailed, isRefusal, unexpectedAnswer, wasCanceled, type Answer, type ApiErrorResult} from './clients';

// This server also reports some failures as a 2xx. Service functions wrap their request in one of these, so that
// `hasFailed` is all that a caller has to check.

/** For a 2xx whose body says that the request was turned down. */
export const refusedInBody = (status: number, message: string): ApiErrorResult => ({
  Error: {ErrorCode: status, ErrorMessage: message, isRefusedInBody: true},
});

/**
 * Turns a success that does not pass the check into a failure, "Something went wrong" by default. Only a body of
 * `false` makes it a refusal: an empty or unreadable one does not tell what the server did.
 */
export async function failUnless<Data>(
  request: Promise<Answer<Data>>,
  isValid: (success: Exclude<Answer<Data>, ApiErrorResult>) => unknown,
  message = 'Something went wrong',
): Promise<Answer<Data>> {
  const answer = await request;
  if (hasFailed(answer) || isValid(answer)) return answer;
  if (answer.data === false) return refusedInBody(answer.status, message);
  return {Error: {ErrorCode: answer.status, ErrorMessage: message}};
}

/** A body of `false`, `null` or nothing is a failure. */
export const requireBody = <Data>(request: Promise<Answer<Data>>) => failUnless(request, ({data}) => data);

/** Any body but `true` is a failure. */
export const requireTrue = <Data>(request: Promise<Answer<Data>>) => failUnless(request, ({data}) => data === true);

/** Any 2xx status, and any body but `false`. */
export const requireNotFalse = <Data>(request: Promise<Answer<Data>>) =>
  failUnless(request, ({data}) => data !== false);

/** Any other 2xx status is a failure. */
export const requireStatus200 = <Data>(request: Promise<Answer<Data>>) =>
  failUnless(request, ({status}) => status === 200);

/** Status 200, whose body may be empty but is not `false`. */
export const requireAccepted = <Data>(request: Promise<Answer<Data>>) =>
  failUnless(request, ({status, data}) => status === 200 && data !== false);

/** For a list without an envelope: `null` is an empty one, and any other body is a failure. */
export async function requireList<Item>(request: Promise<Answer<Item[] | null>>): Promise<Answer<Item[]>> {
  const answer = await request;
  if (hasFailed(answer)) return answer;
  const data = answer.data ?? [];
  return Array.isArray(data) ? {...answer, data} : unexpectedAnswer();
}

/** Takes the value out of its `{Data}` envelope. An answer without one becomes a failure. */
export function unwrap<Value>(answer: Answer<{Data?: Value} | null>): Answer<NonNullable<Value>> {
  if (hasFailed(answer)) return answer;
  const data = answer.data?.Data;
  return data === undefined || data === null ? unexpectedAnswer() : {...answer, data};
}

/** `unwrap` for a list: `Data: null` is an empty one. */
export function unwrapList<Item>(answer: Answer<{Data?: Item[] | null} | null>): Answer<Item[]> {
  if (hasFailed(answer)) return answer;
  const data = answer.data?.Data === null ? [] : answer.data?.Data;
  return Array.isArray(data) ? {...answer, data} : unexpectedAnswer();
}

/**
 * For a request that must not take effect twice, such as one that creates a job or extends a date. `send` gets the
 * options that keep it from being repeated after a 503. Unless it is refused, its failure's `errorText` warns that it
 * may have gone through; that includes the failures of the other guards, so they go inside.
 */
export async function sendOnce<Data>(send: (once: {noRetry: true}) => Promise<Answer<Data>>): Promise<Answer<Data>> {
  const answer = await send({noRetry: true});
  if (!hasFailed(answer) || wasCanceled(answer) || isRefusal(answer)) return answer;
  return {Error: {...answer.Error, isInDoubt: true}};
}
