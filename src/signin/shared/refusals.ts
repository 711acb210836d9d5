import {errorText, type ApiErrorResult} from '@/api/http/clients';
import {errorMsgs} from '../session/signInRules';

/** The marketplace itself said no. All else is a lost connection, maintenance, a fault or an ended session. */
export const isRefusal = ({Error: {ErrorCode = 0}}: ApiErrorResult) =>
  ErrorCode >= 400 && ErrorCode < 500 && ErrorCode !== 401;

/** No more codes are sent or taken: only the support team can help. */
export const isAttemptLimit = (answer: ApiErrorResult) =>
  [errorMsgs.tooManyAttempts, errorMsgs.tooManyFailedAttempts].some((text) => text === errorText(answer));
