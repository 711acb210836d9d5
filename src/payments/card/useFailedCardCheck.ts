import {useState} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed, type ApiErrorResult} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';

/** Asks the server whether it knows a number as that of a failed card. */
export function useFailedCardCheck() {
  const ask = useNewestAnswer();
  const [isFailed, setIsFailed] = useState<boolean>();

  return {
    isFailed,

    /** True when the card may be saved; false when it is a failed card, or no longer the one in the field. */
    async check(number: string): Promise<boolean | ApiErrorResult> {
      if (isFailed !== undefined) return !isFailed;
      const answer = await ask((cancelToken) => PaymentsService.checkCreditCardStatus(number, cancelToken));
      if (!answer) return false;
      if (hasFailed(answer)) return answer;
      setIsFailed(!!answer.data.Value);
      return !answer.data.Value;
    },

    /** For when the number changes. Also drops a check that is still running. */
    forget() {
      setIsFailed(undefined);
      void ask(async () => {});
    },
  };
}
