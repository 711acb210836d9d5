import {hasFailed, unexpectedAnswer, type ApiErrorResult, type CancelToken} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';

export const invoiceNotFound: ApiErrorResult = {Error: {ErrorCode: 204, ErrorMessage: 'Invoice not found'}};

/** An invoice's record. The server's status 204 for an unknown one becomes `invoiceNotFound`. */
export async function readInvoice(invoiceId: number, cancelToken?: CancelToken) {
  const answer = await InvoicesService.getInvoiceDetail(invoiceId, cancelToken);
  if (hasFailed(answer)) return answer;
  if (answer.status === 204) return invoiceNotFound;
  return answer.data?.InvoiceID ? answer : unexpectedAnswer();
}
