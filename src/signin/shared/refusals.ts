import {errorText, isRefusal, unexpectedAnswer, type ApiErrorResult} from '@/api/http/clients';
import {errorMsgs} from '@/foundation/tables/errorMsgs';

/**
 * The server rejected the code or answer, as opposed to a lost connection, an outage or an expired session.
 * It also rejects with status 500, but then with a message of its own. A body of `false` has none, so it does not
 * tell a wrong entry from too many of them.
 */
export const isRejected = (failure: ApiErrorResult) =>
  (isRefusal(failure) && !failure.Error.isRefusedInBody) ||
  (failure.Error.ErrorCode === 500 && errorText(failure) !== errorText(unexpectedAnswer()));

/** Compares the server's message whatever the status and letter case. */
export const hasMessage = (failure: ApiErrorResult, message: string) =>
  errorText(failure).toLowerCase() === message.toLowerCase();

/** No more codes are sent or accepted: only the support team can help. */
export const isAttemptLimit = (failure: ApiErrorResult) =>
  hasMessage(failure, errorMsgs.tooManyAttempts) || hasMessage(failure, errorMsgs.tooManyFailedAttempts);
