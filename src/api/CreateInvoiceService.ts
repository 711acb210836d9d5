import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {failUnless, requireBody, requireList, requireNotFalse, sendOnce} from './http/guards';
import type {
  AwardedProject,
  EmployerMilestoneInvoice,
  EmployerMiscInvoice,
  MilestoneOrRecurringInvoiceUpdate,
  MiscOrTaskInvoiceUpdate,
  NewMiscInvoice,
  NewTaskInvoice,
  PastEmployer,
  ReviewInvoiceSummary,
  TaskPage,
  TimeBasedInvoiceUpdate,
} from './records/createInvoice';

const api = settings.BASE_API_URL;

interface AwardedProjectFilters {
  employerID?: number;
  /** Finds a job by its title or its id. */
  searchText?: string;
}

function awardedProjectQuery({employerID, searchText}: AwardedProjectFilters) {
  const pairs = [
    employerID && `employerID=${employerID}`,
    searchText && `searchtext=${encodeURIComponent(searchText)}`,
  ].filter(Boolean);
  return pairs.length ? `?${pairs.join('&')}` : '';
}

const allTasks = {SearchText: '', SortOption: 5, AssignedTo: null, LstTags: [], TaskStatus: null};

const create = (path: string, body: object) => sendOnce((once) => requireBody(authClient.post(api + path, body, once)));

/** Sent once, like `create`: new lines have no id yet, so a repeated update would add them twice. */
const update = (path: string, body: object) => sendOnce((once) => requireBody(authClient.put(api + path, body, once)));

/** The employer goes on to pay the new invoice, so an answer without its id is of no use. */
const createForEmployer = (path: string, body: object) =>
  sendOnce((once) =>
    failUnless(authClient.post<{InvoiceID: number}>(api + path, body, once), ({data}) => data?.InvoiceID),
  );

/** What can be billed, and creating or changing an invoice of each kind. */
export const CreateInvoiceService = {
  /** `sort`: 0 hired newest, 1 hired oldest, 2 title A to Z, 3 title Z to A. */
  getAwardedProjects: (sort: number, page: number, filters: AwardedProjectFilters, cancelToken?: CancelToken) =>
    failUnless(
      authClient.get<{AwardedProjects: AwardedProject[] | null; TotalPages: number}>(
        `${api}freelancer/awardedprojects/${sort}/${page}/20${awardedProjectQuery(filters)}`,
        {cancelToken},
      ),
      ({data}) => data?.AwardedProjects !== undefined || data?.TotalPages !== undefined,
    ),

  getEmployerList: (cancelToken?: CancelToken) =>
    requireList(
      authClient.get<{EmployerID: number; ScreenName: string | null}[] | null>(
        `${api}freelancer/awardedprojectemployerinfo`,
        {cancelToken},
      ),
    ),

  getProjectInvoices: (projectId: number, page: number, cancelToken?: CancelToken) =>
    requireBody(
      authClient.get<ReviewInvoiceSummary>(`${api}invoice/getreviewinvoicesummary/${projectId}/${page}/20`, {
        cancelToken,
      }),
    ),

  getTasksListInvoices: (projectId: number, page: number) =>
    requireBody(
      authClient.post<{taskList: TaskPage | null}>(
        `${api}workrooms/task/GetTasksList/${projectId}/${page}/20`,
        allTasks,
      ),
    ),

  /** Answers with the id of an unbilled milestone of this amount, or with 0. Only an employer names the freelancer. */
  getMilestoneIDWithinAmountRange: (projectId: number, subtotal: number, net: number, freelancerId?: number) =>
    authClient.get<number | null>(
      `${api}invoice/getmilestoneidwithinamountrange/${projectId}/${subtotal}/${net}/${freelancerId ?? ''}`,
    ),

  getEmployerListByRuvoId: (userId: number, cancelToken?: CancelToken) =>
    requireList(
      authClient.get<PastEmployer[] | null>(`${api}accounts/freelancer/employersbyruvoid/${userId}`, {cancelToken}),
    ),

  getEmployerInfoFromBillingCode: (code: string) =>
    authClient.get<PastEmployer | null>(`${api}accounts/freelancer/empinfofrombillingCode/${encodeURIComponent(code)}`),

  getAwardedProjectForEmployer: (projectId: number, freelancerId: number) =>
    authClient.get<AwardedProject | null>(`${api}employer/awardedfreelancerprojects/${freelancerId}/${projectId}`),

  createMiscInvoice: (body: NewMiscInvoice) => create('freelancer/workrooms/invoice/misc/', body),

  createTaskInvoice: (body: NewTaskInvoice) => create('workrooms/task/createtaskbasedinvoice', body),

  updateMiscOrTaskInvoice: (invoiceId: number, body: MiscOrTaskInvoiceUpdate) =>
    update(`invoice/misc/${invoiceId}`, body),

  /** Makes a draft, which `updateMilestoneInvoice` sends. Its id is found in the job's summary. */
  createMilestoneInvoice: (milestoneId: number) =>
    sendOnce((once) =>
      requireNotFalse(authClient.post(`${api}workroom/status/CreateMilestoneInvoice/${milestoneId}`, undefined, once)),
    ),

  updateMilestoneInvoice: (invoiceId: number, body: MilestoneOrRecurringInvoiceUpdate) =>
    update(`invoice/milestone/${invoiceId}`, body),

  updateRecurringInvoice: (invoiceId: number, body: MilestoneOrRecurringInvoiceUpdate) =>
    update(`invoice/recurring/${invoiceId}`, body),

  updateTimeBasedInvoice: (invoiceId: number, body: TimeBasedInvoiceUpdate) =>
    update(`invoice/timebased/${invoiceId}`, body),

  createMiscInvoiceForEmp: (body: EmployerMiscInvoice) => createForEmployer('invoice/createmiscinvoice', body),

  createMilestoneInvoiceForEmp: (milestoneId: number, body: EmployerMilestoneInvoice) =>
    createForEmployer(`invoice/milestone/${milestoneId}/withdata`, body),
};
