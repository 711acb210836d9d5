import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {requireAccepted, requireBody, requireNotFalse} from './http/guards';
import type {Enveloped} from './records/answers';
import type {Applicant, QuoteNote, SentQuotes} from './records/quotes';

const api = settings.BASE_API_URL;

type Id = number | string;

/** The freelancer's side of quotes; the employer's side is in `JobsService`. */
export const QuotesService = {
  /** `query` must be URL-encoded already. */
  getQuoteList: (query: string, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<SentQuotes>>(`${api}freelancer/quotes/filter?${query}`, {cancelToken}),

  setPriorityQuote: (quoteId: number) =>
    requireAccepted(authClient.post(`${api}freelancer/quotes/priority`, [quoteId])),
  removePriorityQuote: (quoteId: number) =>
    requireAccepted(authClient.post(`${api}freelancer/quotes/unpriority`, [quoteId])),

  /** Only the freelancer sees these notes. */
  getNotesByQuoteId: (quoteId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<QuoteNote[] | null>>(`${api}search/common/quotes/${quoteId}/notes/`, {cancelToken}),
  addNotesToQuote: (body: {quoteid: number; note: string}) =>
    requireAccepted(authClient.post<Enveloped<QuoteNote | null> | null>(`${api}search/common/quotes/note/add/`, body)),

  /** The freelancers who quoted on the job or were invited to it. */
  getApplicants: (jobId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<Applicant[] | null>>(`${api}jobs/applications/${jobId}`, {cancelToken}),

  archiveQuote: (quoteId: number) => authClient.delete(`${api}freelancer/quotes/archive`, {data: [quoteId]}),
  unarchiveQuote: (quoteId: number) => authClient.post(`${api}freelancer/quotes/unarchive`, [quoteId]),

  /** Accepts a hire. */
  acceptJob: (jobId: Id) => requireNotFalse(authClient.put(`${api}freelancer/jobs/${jobId}/accept/`)),
  declineJob: (jobId: Id) => requireNotFalse(authClient.put(`${api}freelancer/jobs/${jobId}/decline/`)),

  removeJobFromLeads: (jobId: number) =>
    requireBody(authClient.delete(`${api}freelancer/jobs/removeJobFromLeads/`, {data: [jobId]})),
};
