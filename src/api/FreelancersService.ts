import {Base64} from 'js-base64';
import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {requireStatus200, requireAccepted} from './http/guards';
import {base64InQuery} from './addresses';
import {JobsService} from './JobsService';
import type {Enveloped} from './records/answers';
import type {
  AboutRecord,
  CategoryCount,
  FreelancerPage,
  FreelancerProfileDetails,
  FreelancerServiceDescription,
  FreelancerServiceItem,
  JobHitPage,
  PerformanceRecord,
  Place,
  PortfolioRecord,
  PortfolioSummary,
  ProfileFeedback,
  ProfileTestimonial,
  ReportReason,
  Tag,
} from './records/freelancers';
import type {OpenJob} from './records/jobs';

const api = settings.BASE_API_URL;
const search = settings.MS_API_URL;

type Id = number | string;

/**
 * Freelancer and job search, profiles, favourites and reports. Searches take a path such as
 * "/d/jobs/c/legal/skill/tax/". A search for a category's name fails with 301, with that category's path as the
 * message.
 */
export const FreelancersService = {
  /** `myListMode` searches the employer's favourites. */
  getFreelancers: (searchPath: string, myListMode: boolean, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<FreelancerPage>>(
      myListMode
        ? `${search}search/services/myruvo/${Base64.encode(searchPath)}`
        : `${search}search/services/?query=${base64InQuery(searchPath)}`,
      {cancelToken},
    ),

  getFindJobs: (searchPath: string, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<JobHitPage>>(`${search}search/job?query=${base64InQuery(searchPath)}`, {cancelToken}),

  /** Invitations, matches or the watch list, depending on the path's "leadType". */
  getJobLeads: (searchPath: string, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<JobHitPage>>(`${search}search/job/leads?query=${base64InQuery(searchPath)}`, {
      cancelToken,
    }),

  /** `Key` is the label, `Value` the search term. */
  getSearchSkillsSuggestions: (text: string, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<{Key: string; Value: string}[]>>(
      `${search}search/services/suggestedskills?query=${encodeURIComponent(text.trim())}`,
      {cancelToken},
    ),

  searchLocations: (text: string) =>
    authClient.get<Enveloped<Place[]>>(`${search}search/services/locations?query=${encodeURIComponent(text)}`),

  /** Sub-categories with their counts of jobs or freelancers. `JobsService` has the full list, for posting a job. */
  getSubcategory: (categoryId: Id, forJobs: boolean) =>
    authClient.get<Enveloped<CategoryCount[]>>(
      `${search}search/${forJobs ? 'jobs' : 'services'}/subcategorycount/${categoryId}`,
    ),

  getSubSubcategory: (categoryId: Id, subCategoryId: Id, forJobs: boolean) =>
    authClient.get<Enveloped<CategoryCount[]>>(
      `${search}search/${forJobs ? 'jobs' : 'services'}/subsubcategorycount/${categoryId}/${subCategoryId}`,
    ),

  getFreelancerDetails: (ruvoId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<FreelancerProfileDetails>>(`${api}profile/GetFLProfileDetails/${ruvoId}`, {cancelToken}),

  getFreelancerAbout: (ruvoId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<AboutRecord>>(`${api}profile/GetProfileOverview/${ruvoId}`, {cancelToken}),

  getFreelancerPortfolio: (ruvoId: Id, page: number, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<{Portfolios: PortfolioSummary[] | null; TotalPortfolioCount: number}>>(
      `${api}profile/getprofileportfolios/${ruvoId}/${page}/8`,
      {cancelToken},
    ),

  getFreelancerPortfolioDetails: (portfolioId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<PortfolioRecord>>(`${api}profile/GetPortfolioDescription/${portfolioId}`, {cancelToken}),

  getFreelancerServices: (ruvoId: Id, page: number, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<FreelancerServiceItem[]>>(`${api}profile/getprofileservices/${ruvoId}/${page}/8`, {
      cancelToken,
    }),

  getFreelancerServiceDetails: (ruvoId: Id, serviceId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<FreelancerServiceDescription>>(
      `${api}profile/GetServiceDescription/${ruvoId}/${serviceId}`,
      {
        cancelToken,
      },
    ),

  getFreelancerFeedbacks: (ruvoId: Id, page: number, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<{LstFeedbacks: ProfileFeedback[] | null; TotalFeedbackCount: number}>>(
      `${api}profile/getprofilefeedbacks/${ruvoId}/${page}/8`,
      {cancelToken},
    ),

  getFreelancerSkills: (ruvoId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<string[]>>(`${api}profile/GetExpertises/${ruvoId}/50/0`, {cancelToken}),

  getFreelancerPermformanceData: (ruvoId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<PerformanceRecord>>(`${api}search/common/account/reviews/${ruvoId}`, {cancelToken}),

  getFreelancerTestimonials: (ruvoId: Id, page: number, pageSize = 8, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<{Testimonials: ProfileTestimonial[] | null; TotalTestimonialCount: number}>>(
      `${api}profile/getprofiletestimonials/${ruvoId}/${page}/${pageSize}`,
      {cancelToken},
    ),

  addFavoriteFreelancer: (ruvoIds: number[]) => authClient.post(`${api}search/common/myruvo/`, ruvoIds),

  removeFavoriteFreelancer: (ruvoIds: number[]) => authClient.delete(`${api}search/common/myruvo/`, {data: ruvoIds}),

  getFreelancerTags: (cancelToken?: CancelToken) =>
    authClient.get<Enveloped<Tag[]>>(`${api}search/common/myruvo/tags/all`, {cancelToken}),

  /** Creates the tag and assigns it to the freelancer. */
  addNewTag: ({FreelancerId, Tag}: {FreelancerId: number; Tag: string}) =>
    requireStatus200(
      authClient.post<Enveloped<{Name: string; Id: number}>>(`${api}search/common/myruvo/tags/add/new/`, {
        FreelancerId,
        Tag,
      }),
    ),

  editTagName: ({Id, Name}: {Id: number; Name: string}) =>
    requireStatus200(authClient.post(`${api}search/common/myruvo/tags/update`, {Id, Name})),

  removeTag: (tagId: Id) => requireStatus200(authClient.post(`${api}search/common/myruvo/tags/remove/${tagId}`)),

  /** `tagIds` replaces all of the freelancer's tags. */
  assignUnassignTags: (freelancerId: Id, tagIds: number[]) =>
    requireStatus200(
      authClient.post(`${api}search/common/myruvo/tags/assignunassigntagstofreelancer/${freelancerId}/false`, tagIds),
    ),

  getExistingJobs: ({isRehire, RuvoId}: {isRehire: boolean; RuvoId: Id}, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<OpenJob[]>>(
      `${api}jobs/getjobstorehireandgetquote/?isRehire=${isRehire}&ruvoId=${RuvoId}`,
      {cancelToken},
    ),

  /** With `isRehire` the freelancer is hired for the job instead. */
  inviteFreelancerToQuote: (invitation: {
    ProjectID: number;
    Approved: boolean;
    FreelancerIds: number[];
    Message: string;
    isRehire?: boolean;
  }) => {
    const {ProjectID, Approved, FreelancerIds, Message, isRehire} = invitation;
    const body = {FreelancerIds, JobID: ProjectID, Message, isJobApproved: Approved};
    return isRehire
      ? JobsService.hireForPrevJob(body)
      : requireAccepted(authClient.post(`${api}employer/jobs/invitefreelancerstoquote`, body));
  },

  reportFreelancer: (body: {RuvoID: number; ReportedFromPage: 1; UserComments: string}) =>
    requireStatus200(authClient.post(`${api}profile/reportprofile`, body)),

  addToWatchlist: (jobIdText: string) =>
    authClient.post(`${api}freelancer/jobs/addToWatchlist/`, {JobIds: Base64.encode(jobIdText)}),

  removeFromWatchlist: (jobIdText: string) =>
    authClient.delete(`${api}freelancer/jobs/removeFromWatchlist/`, {data: {JobIds: Base64.encode(jobIdText)}}),

  getReportJobReasons: (cancelToken?: CancelToken) =>
    authClient.get<ReportReason[]>(`${api}freelancer/jobs/getabusereasonsforreportjob`, {cancelToken}),

  reportJob: ({jobID, reasonID, otherReason}: {jobID: Id; reasonID: Id; otherReason: string}) =>
    authClient.post(`${api}freelancer/jobs/reportjob/${jobID}/${reasonID}`, JSON.stringify(otherReason)),

  /** `Value` is shown and sent. */
  getWhatsappDiscusstionTopics: () =>
    authClient.get<Partial<Enveloped<{Key: number; Value: string}[]>>>(
      `${api}whatsapp/getwhatsappdiscussiontopics/1/0`,
    ),

  updateWhatsAppConnectStatus: (allowed: boolean) =>
    requireAccepted(authClient.put(`${api}whatsapp/updatewhatsappconnectstatus/${allowed}`)),
};
