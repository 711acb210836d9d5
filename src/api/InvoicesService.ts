import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {failUnless, requireBody, requireNotFalse, sendOnce} from './http/guards';
import type {Enveloped} from './records/answers';
import type {TransactionHistory, TransactionHistoryExport, TxnDetails} from './records/cashAccount';
import type {InvoiceListQuery, InvoiceRecord, InvoiceRefundDetails, InvoiceSummary} from './records/invoices';

const api = settings.BASE_API_URL;

interface InvoicePage {
  Invoices: InvoiceSummary[] | null;
  TotalCount: number;
}

interface NewPurchaseOrder {
  purchaseOrderNumber: string;
  jobId: number;
  freelancerId: number;
  invoiceId: number;
  /** 0 without a file. */
  attachmentGroupId: number;
}

interface PurchaseOrderChange {
  purchaseOrderId: number;
  purchaseOrderNumber: string;
  /** 0 without a new file. */
  attachmentGroupId: number;
  deletedFileId: number[];
}

function listQuery({pageNumber, invoiceType, status, searchTerm, fromDate, toDate}: InvoiceListQuery) {
  const values = {pageNumber, pageSize: 20, invoiceType, invoiceStatus: status, searchTerm, fromDate, toDate};
  return Object.entries(values)
    .flatMap(([key, value]) => (value ? [`${key}=${encodeURIComponent(value)}`] : []))
    .join('&');
}

/** Invoices, and the cash account that they are paid from and into. */
export const InvoicesService = {
  getInvoices: (query: InvoiceListQuery, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<InvoicePage>>(`${api}invoices/filter/?${listQuery(query)}`, {cancelToken}),

  /** An unknown invoice is answered with status 204 and no body. */
  getInvoiceDetail: (id: number, cancelToken?: CancelToken) =>
    authClient.get<InvoiceRecord>(`${api}Payment/invoices/${id}/GetInvoiceDetails`, {cancelToken}),

  archiveInvoice: (id: number) => authClient.put(`${api}invoice/${id}/markinvoiceasarchived`),
  unarchiveInvoice: (id: number) => authClient.put(`${api}invoice/${id}/markinvoiceasunarchived`),
  rejectInvoice: (id: number) => requireNotFalse(authClient.put(`${api}employer/invoice/${id}/markinvoiceasrejected`)),

  createPurchaseOrder: (order: NewPurchaseOrder) =>
    requireNotFalse(authClient.post(`${api}employer/purchaseorder/create/`, {...order, isPrimary: false})),

  /** A change of files reaches every invoice with this purchase order. */
  updatePurchaseOrder: (change: PurchaseOrderChange) =>
    requireNotFalse(
      authClient.put(`${api}employer/purchaseorder/updatepurchaseordernumber/${change.purchaseOrderId}`, {
        deletedFileIds: change.deletedFileId,
        attachmentGroupId: change.attachmentGroupId || undefined,
        purchaseOrderNumber: change.purchaseOrderNumber,
      }),
    ),

  deletePurchaseOrderFromInvoice: (invoiceId: number) =>
    requireNotFalse(authClient.put(`${api}employer/purchaseorder/removeinvoicepurchaseorder/${invoiceId}`)),

  /** Postpones the auto-pay date by seven days. */
  extendAutoPayDate: (id: number) =>
    sendOnce((once) => requireBody(authClient.put(`${api}invoice/${id}/autopay/extend`, undefined, once))),

  /**
   * `type`: 0 all, 1 payments, 2 deposits, 3 withdrawals, 4 cancelled, 5 on hold. Days as `date` writes them for
   * "dateQueryFormat"; `toDate` is not included.
   */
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

  getTransactionDetails: (batchId: number) =>
    authClient.get<Enveloped<TxnDetails>>(`${api}payments/getpaymentreceipt/${batchId}`),

  // Both answer with the address of the file. The server expects the time-zone offset with opposite signs.
  downloadTransactionHistoryCSV: (body: TransactionHistoryExport) =>
    authClient.post<Enveloped<string>>(
      `${api}payments/cashaccount/generateCSV/${new Date().getTimezoneOffset()}`,
      body,
    ),
  downloadTransactionHistoryPDF: (body: TransactionHistoryExport) =>
    authClient.post<Enveloped<string>>(
      `${api}payments/cashaccount/generatePDF/${-new Date().getTimezoneOffset()}`,
      body,
    ),

  leaveFeedback: (invoiceId: number, isPositive: boolean, comment: string) =>
    requireNotFalse(
      authClient.post(
        `${api}feedback/LeaveFeedback/${invoiceId}/${isPositive}/${settings.USER_TYPE}`,
        JSON.stringify(comment),
      ),
    ),

  markInvoiceAsEmpDeleted: (id: number) =>
    requireNotFalse(authClient.put(`${api}invoice/${id}/markinvoiceasempdeleted`)),
  markInvoiceAsFLDeleted: (id: number) =>
    requireNotFalse(authClient.put(`${api}invoice/${id}/markinvoiceasprodeleted`)),

  getIssueRefundDetails: (id: number) =>
    requireBody(authClient.get<InvoiceRefundDetails>(`${api}invoice/${id}/getinvoicerefunddetails`)),

  /** `amount` as the user typed it. */
  issueRefund: (id: number, amount: string) =>
    requireNotFalse(authClient.put(`${api}invoice/${id}/issueinvoicerefund/${amount}/`, undefined, {noRetry: true})),

  /** Answers with the address of the PDF. */
  downloadInvoice: (id: number) =>
    failUnless(authClient.get<{Url: string}>(`${api}invoice/download/${id}`), ({data}) => data?.Url),
};
