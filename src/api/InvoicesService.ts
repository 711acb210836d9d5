import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import type {Enveloped} from './records/answers';

const api = settings.BASE_API_URL;

interface TransactionHistory {
  /** Comes also when there are no transactions. */
  CashAccountID: number;
}

export const InvoicesService = {
  /** `type`: 0 all. Days as `date` writes them for "dateQueryFormat". */
  getTransactionHistory: (
    type: number,
    fromDate: string,
    toDate: string,
    pageNumber: number,
    cancelToken?: CancelToken,
    pageSize = 20,
  ) => {
    const path = [type, fromDate, toDate, pageNumber, pageSize].join('/');
    return authClient.get<Enveloped<TransactionHistory>>(`${api}payments/getcashaccounthistory/${path}`, {cancelToken});
  },
};
